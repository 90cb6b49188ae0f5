/*
 * Offers the button for the white die and rolls the dice beside it. init clears the last throw and
 * shows the button, a click leads through PriceQuestion to the BLACKHOUSE_ROOMDICE notification,
 * and play shows the result once it is known. The end is reported under CALLBACK_ROOMDICE, which
 * the constructor sets.
 */
#include "game/features/blackhouse/BlackHouseRoomDiceRoll.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/ColorStateFilters.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int IN_A_ROW = 4;
constexpr Point STEP{100, 95}; // from die to die
constexpr double ABOVE_BUTTON = 30;
constexpr double MARGIN = 50;

} // namespace

BlackHouseRoomDiceRoll::BlackHouseRoomDiceRoll()
    : BlackHouseDiceRoll({"blackhouse_white_", 1, 6, 0.9}),
      button_(make<Button>("", "blackhouse_btn1", "blackhouse_btn1")) {
    callBackIndex = BlackHouseConstants::CALLBACK_ROOMDICE;
    button_->resetScaleOnRelease = true;
    button_->setPosition(StageLayers::WIN_WIDTH - button_->width() - MARGIN,
                         StageLayers::WIN_HEIGHT - button_->height() - MARGIN);
    ColorStateFilters::setGlow(button_);
    button_->clickCallBack = {this, &BlackHouseRoomDiceRoll::askForThrow};
}

void BlackHouseRoomDiceRoll::init() {
    clear();
    // Gives the coming throw a number of its own, which askForThrow uses as the subject of its
    // question.
    ++throws_;
    add(button_);
}

// The answer to a second throw would end the first turn before anybody has seen its card.
void BlackHouseRoomDiceRoll::askForThrow() {
    PriceQuestion::pay({.pay = [] { NotificationBus::sendNotification(NotificationIds::BLACKHOUSE_ROOMDICE); },
                        .subject = {throws_},
                        .costsMoney = false});
}

bool BlackHouseRoomDiceRoll::play(int total, int dice) {
    // A refused result starts no roll, so the caller has to carry on by itself when this is false.
    if (!isPossible(total, dice))
        return false;
    std::vector<Point> places;
    // Four dice fill a row, counted from the button's corner: die 0 lies at (0, -30), and die 5 in
    // the second row at (100, 65).
    for (int i = 0; i < dice; ++i)
        places.push_back(button_->position() +
                         Point{i % IN_A_ROW * STEP.x, i / IN_A_ROW * STEP.y - ABOVE_BUTTON}); // row below row
    roll(total, places);
    return true;
}

void BlackHouseRoomDiceRoll::clear() {
    BlackHouseDiceRoll::clear();
    button_->removeFromParent();
}
