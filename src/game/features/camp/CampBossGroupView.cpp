/*
 * Lays two player lists side by side over a dimmed window and fills each from the record of its
 * side. The close button takes the view off its parent and empties both lists, so setData has to
 * run again before the next showing.
 */
#include "game/features/camp/CampBossGroupView.h"

#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/camp/CampGroupAccordion.h"

namespace {

constexpr double DIM = 0.7;
constexpr double GAP = 90;
constexpr double HEIGHT = 550;
constexpr double BELOW_MIDDLE = 15; // so that the money bar covers nothing
constexpr double EDGE = 5;

} // namespace

CampBossGroupView::CampBossGroupView()
    : left_(make<CampGroupAccordion>("campboss_drovaneBg")), right_(make<CampGroupAccordion>("campboss_luanwuBg")) {
    DisplayUtil::drawRect(this, StageLayers::window(), DIM);
    const double y = (StageLayers::WIN_HEIGHT - HEIGHT) / 2 + BELOW_MIDDLE;
    // The gap is halved about the middle: the left list ends 45 px before it, and the right one
    // starts 45 px after it.
    left_->setPosition((StageLayers::WIN_WIDTH - GAP) / 2 - left_->width(), y);
    right_->setPosition((StageLayers::WIN_WIDTH + GAP) / 2, y);
    add(left_);
    add(right_);
    const auto close = make<Button>("", "component_close_btn_light", "component_close_btn_down");
    close->setPosition(StageLayers::WIN_WIDTH - close->width() - EDGE, EDGE);
    close->clickCallBack = {this, [this] {
                                removeFromParent();
                                clear();
                            }};
    add(close);
}

CampBossGroupView::~CampBossGroupView() = default;

void CampBossGroupView::setData(const std::vector<CampSideRecord>& sides) {
    // A side that is not in the records keeps the players it had; numbers other than 1 and 2 are
    // passed over.
    for (const CampSideRecord& side : sides) {
        if (side.side == 1)
            left_->setSide(side);
        if (side.side == 2)
            right_->setSide(side);
    }
}

void CampBossGroupView::clear() {
    left_->clearGroups();
    right_->clearGroups();
}
