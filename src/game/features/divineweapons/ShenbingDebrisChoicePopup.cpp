/*
 * Lets the player pick which piece a quest brings, as a scrolling list of boxes of which one is
 * chosen. updateInfo rebuilds the boxes for each offer, with the random piece first and selected,
 * and onChoice shows the cost only for a particular piece. confirm sends the chosen box's id
 * together with the stored `direct_` and takes the popup away, so updateInfo has to come before
 * it.
 */
#include "game/features/divineweapons/ShenbingDebrisChoicePopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/RadioGroup.h"
#include "core/ui/tab/ScrollSafeCheckBox.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/dailyquest/DailyQuestMessages.h"

namespace {

constexpr Rect AREA{0, 0, 480, 360};
// The id of the first box, which goes to the server in place of a piece's template id.
constexpr int ANY_PIECE = -1;
constexpr int ROW = 52;

} // namespace

ShenbingDebrisChoicePopup::ShenbingDebrisChoicePopup()
    : list_(make<ScrollList>("WeaponfallDownPopUI_rdSrcoll", this, false, true, true)), choices_(make<RadioGroup>()),
      cost_(make<BaseTextField>()) {
    DisplayUtil::drawRect(this, AREA, 0.7);
    const auto ground = make<SkinBitmap>("component_tip_tipbg");
    ground->setSize(AREA.width, AREA.height);
    addAt(ground, 0);
    add(make<StyledLabel>("weaponFallDownPop_selectLabel", "weaponFallDownPopUI_selectLabel"));
    cost_->setStyleName("weaponFallDownPopUI_costText");
    add(cost_);
    addButton(*this, "weaponFallDownPopUI_confirmBtn", "weaponFallDownPop_confirmBtn",
              {this, &ShenbingDebrisChoicePopup::confirm});
}

void ShenbingDebrisChoicePopup::updateInfo(int cost, const std::vector<DailyQuestItemRecord>& pieces, int direct) {
    direct_ = direct;
    cost_->fitHtml(ResourceStore::getHtmlLang("weaponFallDownPop_costText", {cost}));
    narrow(*cost_, "weaponFallDownPopUI_costText");
    // The boxes of the last offer leave both the group and the list, as addBox puts each new one
    // into both.
    choices_->release();
    choices_->onClick = {this, &ShenbingDebrisChoicePopup::onChoice};
    list_->removeAll();
    addBox(ResourceStore::getLang("weaponFallDownPop_random"), ANY_PIECE);
    // A piece without a name gets no box and so cannot be chosen.
    for (const DailyQuestItemRecord& piece : pieces)
        if (!piece.itemName.empty())
            addBox(piece.itemName, piece.itemTmplId);
    list_->layoutRows(ROW);
    list_->reset();
    choices_->setSelectedIndex(0);
    // Called directly, so that the cost is hidden at the start even if setting the index reports
    // no click.
    onChoice();
}

void ShenbingDebrisChoicePopup::addBox(const std::string& label, int piece) {
    const auto box =
        make<ScrollSafeCheckBox>(label, "component_btn_up7", false, "component_btn_down5", "component_btn_up5");
    box->id = piece;
    choices_->add(box);
    list_->addListItem(box);
}

void ShenbingDebrisChoicePopup::onChoice() {
    // Index 0 is the random piece, which costs nothing; this holds because updateInfo adds that
    // box before the others.
    cost_->setVisible(choices_->selectedIndex() > 0);
}

void ShenbingDebrisChoicePopup::confirm() {
    DailyQuestMessages::CG_DQ_SELECT_DEBRIS(direct_, choices_->selectedBox->id);
    hide();
}
