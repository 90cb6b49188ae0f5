/*
 * Shows the stages of one mission as a scrolling grid of pooled items, with the totals and a mark
 * around a chosen stage. Presses leave through callbacks, and the owner fills the window through
 * the setters. stageId_ is kept apart from the items: a stage can be selected before its list
 * arrives, and setStages then places the mark, or afterwards, and selectStage does it.
 */
#include "game/features/mission/MissionStageWindow.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/NarrowText.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/PanelIds.h"
#include "game/features/cooldowns/CdButton.h"
#include "game/features/mission/MissionStageItem.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

constexpr int NAME_X = 70;
// Added to the position of the marked stage, so the mark stands 27 to the right and 60 higher.
constexpr Point MARK_OFFSET{27, -60}; // from a stage; the place of the whole list is added

} // namespace

MissionStageWindow::MissionStageWindow()
    : ground_(make<LoadImage>()), name_(make<LoadImage>()),
      progress_(BaseTextField::styled("missionStage_progessText")),
      stars_(BaseTextField::styled("missionStage_starText")),
      refresh_(addButton(*this, "missionStage_refresh", "refreshMission", {this, [this] { refreshCallback(); }},
                         ButtonLook::PLAIN)),
      wipeout_(make<CdButton>("MissionMap_wipeout", CdQueueTypes::MISSION_WIPEOUT)),
      scrollList_(make<ScrollList>("missionStageContent", this)) {
    panelId = PanelIds::MISSIONSTAGE;
    add(SkinResources::getRectShape("component_bg_rect", "missionStageUIBg"));
    ground_->setStyleName("missionStageGround");
    add(ground_);
    add(make<SkinBitmap>("component_bg_line", "missionStageUIline"));
    add(make<SkinBitmap>("misson_p", "missionStagePro"));
    add(make<SkinBitmap>("component_star_light", "missionStageStar"));
    // The list got this window in the initialiser, so the backgrounds added since then would
    // otherwise cover it.
    scrollList_->bringToFront();

    addButton(*this, "missionStagebackBtn", "", {this, [this] { backCallback(); }}, ButtonLook::RETURN);
    name_->setStyleName("missionStageName");
    add(name_);
    add(progress_);
    add(stars_);

    refresh_->setVisible(false);
    add(refresh_);
    wipeout_->setStyleName("missionStage_quick");
    wipeout_->clickCallBack = {this, [this] { wipeoutCallback(); }};
    wipeout_->setVisible(false);
    add(wipeout_);
    tips->fitText(ResourceStore::getLang("panel_zhanyi"));
    // The hint gets the space up to the refresh button: with the hint at 20 and the button at 400,
    // that is 380.
    narrow(*tips, refresh_->x() - tips->x());
    // A player may have won more or less than the guide thinks: it means the stage that he can win next.
    TutorTargets::offer(TutorTargets::STAGE, {this, [this](int index) -> DisplayObject* {
                                                  // The first stage that is open but not won takes
                                                  // precedence over the index asked for.
                                                  const auto next =
                                                      std::ranges::find_if(items_, &MissionStageItem::isNext);
                                                  if (next != items_.end())
                                                      return next->get();
                                                  // The cast turns a negative index into a huge
                                                  // number, so one comparison covers both ends, and an
                                                  // index outside the list gives nullptr.
                                                  return size_t(index) < items_.size() ? items_[index].get() : nullptr;
                                              }});
}

void MissionStageWindow::onCloseClick() {
    // The base class closes first, then the owner learns that the player leaves the mission. The
    // back button reports through backCallback instead.
    WindowPanel::onCloseClick();
    exitCallback();
}

void MissionStageWindow::setTotals(int progress, int stars, int starTotal) {
    progress_->fitText(std::to_string(progress) + "%");
    stars_->fitText(std::to_string(stars) + "/" + std::to_string(starTotal));
}

void MissionStageWindow::setTitleImage(const std::string& name) {
    if (name.empty())
        return name_->destroy();
    // NAME_X is applied when the picture has arrived, not when loading begins.
    name_->load(ResourcePaths::getSceneTextIcon(name), {this, [this] { name_->setX(NAME_X); }});
}

void MissionStageWindow::setMissionKind(int kind) {
    const bool isElite = kind == MissionStageStates::MISSION_BEST;
    // The kind picks the map: 2, an elite mission, loads "map2".
    ground_->load(ResourcePaths::getMissionIcon("map" + std::to_string(kind)), {}, 0, "",
                  {ground_.get(), [this] { ground_->clear(); }}); // without a map, the frame is enough
    wipeout_->setVisible(isElite);
    // The counter is read at this moment; a later change of it shows when the kind is set again.
    refresh_->setVisible(isElite && controllers().dailyCounter().times(DailyCounterTypes::REFRESH_RAID) > 0);
}

void MissionStageWindow::updateWipeout(bool hasPassedStage) {
    // Without a stage that has been won there is nothing to sweep. Whether the button can be seen
    // at all is decided by setMissionKind.
    wipeout_->setPointless(!hasPassedStage);
}

// ---- The stages

void MissionStageWindow::setStages(const MissionController::Stages& stages) {
    const StyleRecord size = ResourceStore::getStyle("missionStageItem");
    // The mark lies inside the list, so it is taken away before the list is cleared, while effect_
    // still owns it.
    showMark(nullptr);
    scrollList_->clearList();
    // The cleared items may be back in the pool and serve elsewhere, so no references to them are
    // kept.
    items_.clear();
    for (const Ref<StageRecord>& stage : stages) {
        const int place = int(items_.size());
        const Ref<MissionStageItem> item = MissionStageItem::fetch();
        item->setData(place + 1, stage);
        // Set for every item, since destroy empties the callback before an item returns to the
        // pool.
        item->clickCallBack = {this, [this](int stageId) { stageCallback(stageId); }};
        // With 5 columns, place 7 stands in column 2 of row 1.
        item->setPosition(place % COLUMNS * size.w, double(place / COLUMNS) * size.h);
        scrollList_->add(item);
        items_.push_back(item);
        // Comes after setPosition, because showMark computes the place of the mark from the item's
        // position.
        if (stage->id == stageId_)
            showMark(item);
    }
    scrollList_->reset();
}

void MissionStageWindow::selectStage(int stageId, bool select) {
    // Kept even when no item has this id, so that a list set later can still mark the stage.
    stageId_ = stageId;
    const auto found = std::ranges::find(items_, stageId, &MissionStageItem::getStageId);
    showMark(select && found != items_.end() ? found->get() : nullptr);
}

void MissionStageWindow::showMark(MissionStageItem* item) {
    // The old mark goes first in every case, so there is at most one. The exchange empties effect_
    // before the effect is destroyed.
    if (effect_)
        std::exchange(effect_, nullptr)->destroy();
    if (!item)
        return;
    effect_ = Effect::fetch();
    effect_->load(ResourcePaths::MISSIONSTAGE_SELECTED);
    // An item at (100, 80) in a list placed at (10, 20) gets its mark at (137, 40).
    const Point place = item->position() + ResourceStore::getStyle("missionStageContent").place() + MARK_OFFSET;
    effect_->setPosition(place);
    // Index 0 puts the mark before the items that are in the list.
    scrollList_->addAt(effect_, 0);
    scrollList_->scrollToItem(item);
}

// The first stage needs no scrolling: it can be seen anyway.
void MissionStageWindow::scrollToLastOpen() {
    // A remembered stage has priority, since showMark scrolls to it by itself.
    if (stageId_ != -1)
        return;
    // The test compares before it decrements: with 3 items the body sees 2, then 1, and never 0.
    // An empty list ends at the first test.
    for (size_t i = items_.size(); i-- > 1;)
        if (items_[i]->isEnterable())
            return scrollList_->scrollToItem(items_[i]);
}
