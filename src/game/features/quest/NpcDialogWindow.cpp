/*
 * Lays out the band of a talk: the picture of the NPC, his name, his words and a column of
 * answers. The panel calls setNpc once for a talk and setTalk whenever text or answers change;
 * optionRows then matches the given answers one by one. clear empties the band when the talk
 * closes.
 */
#include "game/features/quest/NpcDialogWindow.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/quest/NpcDialogOptionItem.h"
#include "game/features/scene/SceneNpcRecord.h"
#include "game/features/tutor/TutorTargets.h"

#include <algorithm>

namespace {

constexpr int HEIGHT = 300; // of the answers together
constexpr int ITEMHEIGHT = 80;
constexpr int USUAL_COUNT = 4; // fewer answers lie further apart
constexpr int SPREAD = 17;
constexpr int FOOT = 80; // room for the name below the picture
constexpr int WIDEST_TALK = 560;
constexpr int SHADOW = 6; // around the frame

} // namespace

NpcDialogWindow::NpcDialogWindow()
    : body_(make<LoadImage>()), name_(BaseTextField::styled("npcDialogName")),
      talk_(BaseTextField::styled("npcDialogDesc")) {
    panelId = PanelIds::NPCDIALOG;
    modal = false;
    setStyleName("npcDialogUI");
    add(body_);
    add(make<SkinBitmap>("npcDialog_name", "npcDialogNameBg"));
    add(name_);
    // The text gains what the screen has beyond the least width: a style width of 400 grows to 500
    // on a screen 100 wider, but 300 wider gives 700, which is cut to 560.
    talk_->setWidth(
        std::min<double>(talk_->width() + StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN, WIDEST_TALK));
    add(talk_);
    options_->setPosition(ResourceStore::getStyle("funLayer").place());
    add(options_);
    TutorTargets::offer(TutorTargets::NPC_OPTION,
                        {this, [this](int index) {
                             // Child 0 is the button picture, which the row adds first. A negative
                             // index turns into a huge size_t and so gives null too.
                             return size_t(index) < optionRows.size() ? optionRows[size_t(index)]->childAt(0) : nullptr;
                         }});
}

// The given position is ignored: the band always takes the full width at the lower edge.
void NpcDialogWindow::updatePosition(double, double) {
    const StyleRecord style = ResourceStore::getStyle("npcDialogUI");
    resizeFrame(StageLayers::WIN_WIDTH, style.h);
    // Lower by SHADOW, so that the shadow below the frame falls outside the screen.
    setPosition(0, StageLayers::WIN_HEIGHT - style.h + SHADOW);
}

void NpcDialogWindow::setNpc(const SceneNpcRecord& npc) {
    // The picture is placed by its height, which is known only once it has loaded.
    body_->load(ResourcePaths::getNpcBodyHeadIcon(npc.bodyImg), {this, &NpcDialogWindow::placeBody});
    name_->fitText(npc.name);
    const StyleRecord plate = ResourceStore::getStyle("npcDialogName");
    // Centred on its plate again for each name, since the width changes with the text.
    name_->setX(plate.x + (plate.w - name_->width()) / 2);
}

void NpcDialogWindow::placeBody() {
    body_->setPosition(0, ResourceStore::getStyle("npcDialogUI").h - body_->height() - FOOT);
}

void NpcDialogWindow::setTalk(const std::string& html, const std::vector<Answer>& answers) {
    talk_->fitHtml(html);
    const int count = int(answers.size());
    // Rows that exist are used again, surplus ones are dropped, and new places are empty until the
    // loop fills them.
    optionRows.resize(answers.size());
    options_->removeAll();
    for (int i = 0; i < count; ++i) {
        Ref<NpcDialogOptionItem>& row = optionRows[size_t(i)];
        if (!row)
            row = make<NpcDialogOptionItem>();
        row->setAnswer(answers[size_t(i)].html, answers[size_t(i)].chosen);
        // Four answers begin at (300 - 320) / 2 = -10 and lie 80 apart. Two begin at 70 and lie 80
        // + 2 * 17 = 114 apart, at 70 and 184. With five the step shrinks to 63, so they overlap a
        // little but stay near the column.
        row->setY((HEIGHT - count * ITEMHEIGHT) / 2 + i * (ITEMHEIGHT + (USUAL_COUNT - count) * SPREAD));
        options_->add(row);
    }
}

void NpcDialogWindow::clear() {
    body_->destroy();
    // An empty list of answers also drops the rows together with their callbacks.
    setTalk("", {});
}

void NpcDialogWindow::onCloseClick() {
    // Closed through the owner, so that the panel's own state is cleared as well.
    ownerView()->close();
}
