/*
 * Holds a fixed row of head buttons and fits the frame to the NPCs that it is given. The buttons
 * are made once and stay in the grid; `showInfo` fills them from the left, empties the rest, and
 * then sets the width and centres both the grid and the window.
 */
#include "game/features/scene/NpcGroupWindow.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/PanelIds.h"
#include "game/features/quest/QuestController.h"
#include "game/features/scene/NpcGroupHeadButton.h"
#include "game/features/scene/SceneNpcRecord.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

constexpr int ITEMWIDTH = 130;
constexpr int MARGINS = 70;
constexpr int HEIGHT = 150;
constexpr int LEAST = 3; // the window is never narrower than for so many heads

// The comma expression calls `make` once for each index, so every place gets its own button. The
// array is const and must be complete in the initializer list.
template <size_t... I> auto makeButtons(std::index_sequence<I...>) {
    return std::array{(static_cast<void>(I), make<NpcGroupHeadButton>())...};
}

} // namespace

NpcGroupWindow::NpcGroupWindow() : buttonsById(makeButtons(std::make_index_sequence<ITEMMAX>())) {
    panelId = PanelIds::NPCGROUP;
    modal = false;
    setStyleName("npcGroupUI");
    const StyleRecord place = ResourceStore::getStyle("npcGroupGrid");
    for (int i = 0; i < ITEMMAX; ++i) {
        buttonsById[i]->setPosition(place.x + i * ITEMWIDTH, place.y);
        grid_->add(buttonsById[i]);
    }
    add(grid_);
    TutorTargets::offer(
        TutorTargets::NPC_HEAD,
        {this, [this](int index) { return index < ITEMMAX ? buttonsById[size_t(index)]->ground() : nullptr; }});
}

void NpcGroupWindow::showInfo(const std::vector<SceneNpcRecord>& npcs) {
    const int count = int(npcs.size());
    for (int i = 0; i < ITEMMAX; ++i)
        if (i < count)
            buttonsById[i]->showInfo(npcs[i], controllers().quest().getNpcQuestState(npcs[i].id));
        else
            buttonsById[i]->clear();
    // Two NPCs still get the width of three: 3 * 130 + 70 = 460, and the grid moves to (460 - 70 -
    // 260) / 2 = 65. With four the width is 590 and the grid stays at 0.
    const int width = std::max(LEAST, count) * ITEMWIDTH + MARGINS;
    resizeFrame(width, HEIGHT);
    grid_->setX((width - MARGINS - count * ITEMWIDTH) / 2.0);
    setX((StageLayers::WIN_WIDTH - width) / 2.0);
    // Sent last, when the buttons hold their NPCs and the window has its place.
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, {}, {},
                                      {TutorConstants::AUTO_FINDWAY, 0, "npcgroup"});
}
