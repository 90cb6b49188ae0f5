/*
 * Holds what the throwing views share: the background, the player's figure, the dice, the flying
 * numbers and the button that asks for a throw. `start` prepares a new encounter and shows the
 * button, whose press sends the notification given to the constructor. `startRound` then stores
 * the result, and the derived class plays its steps with `roll` and `fly`, which both report to
 * `callBack`. `endRound` either offers the next throw or announces that the encounter is over.
 */
#include "game/features/blackhouse/BlackHouseDiceView.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "game/features/blackhouse/BlackHouseBattleDiceRoll.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseRoleInfoPanel.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/DigitNumber.h"
#include "runtime/time/Tween.h"

using Constants = BlackHouseConstants;

namespace {

constexpr double DICE_BELOW_MIDDLE = 150;
constexpr double FLIGHT = 0.8; // seconds

} // namespace

BlackHouseDiceView::BlackHouseDiceView(const Ref<BlackHouseRoleInfoPanel>& role, uint32_t notification)
    : roleInfoArea(role), body(make<LoadImage>()), ground_(make<LoadImage>()),
      diceBtn_(make<Button>("", "blackhouse_btn2", "blackhouse_btn2")), roll_(make<BlackHouseBattleDiceRoll>()) {
    body->setStyleName("blackhousebattleui_body");
    diceBtn_->setStyleName("blackhousebattleui_diceBtn");
    diceBtn_->setX((StageLayers::WIN_WIDTH - diceBtn_->width()) / 2);
    diceBtn_->glowOnPress = true;
    diceBtn_->clickCallBack = {this, [this, notification](Button&) {
                                   // A press sends the notification only if a throw can begin;
                                   // `clear` ends the throw again.
                                   if (throw_.begin())
                                       NotificationBus::sendNotification(notification);
                               }};
    roll_->callBack = {this, &BlackHouseDiceView::callBack};
    add(ground_);
    add(body);
    add(numbers);
    add(roll_);
}

void BlackHouseDiceView::start() {
    clear();
    ground_->load(ResourcePaths::getBlackHouseImg("effect"),
                  {this, [this] {
                       // The height is known only once the picture has loaded, and it is read
                       // after the width has been set, to put the lower edge at the bottom of the
                       // window.
                       ground_->setWidth(StageLayers::WIN_WIDTH);
                       ground_->setY(StageLayers::WIN_HEIGHT - ground_->height());
                   }});
    const std::string figure = controllers().playerProps().playerBrief.bodyImg;
    body->load(ResourcePaths::getNpcBodyHeadIcon(figure + "0"));
    add(diceBtn_);
}

void BlackHouseDiceView::startRound(int result) {
    // Clearing resets the busy state, so it has to come before `setBusy(true)`.
    clear();
    result_ = result;
    setBusy(true);
}

void BlackHouseDiceView::roll(int total, int dice, int step) {
    roll_->callBackIndex = step;
    // When the dice cannot be played, the step is reported at once, and the chain goes on instead
    // of stopping here.
    if (!roll_->play(total, dice, {StageLayers::WIN_WIDTH / 2.0, StageLayers::WIN_HEIGHT / 2.0 + DICE_BELOW_MIDDLE}))
        callBack(step); // the total shows all the same
}

void BlackHouseDiceView::fly(DigitNumber& number, Point from, Point to, int step) {
    number.setPosition(from);
    // `clear` stops only the numbers that it finds in this layer, so a flying number has to be in
    // it.
    numbers->add(&number);
    Tween::to(&number, FLIGHT).x(to.x).y(to.y).done({this, [this, step] { callBack(step); }});
}

void BlackHouseDiceView::setBusy(bool busy) {
    // `handler` hears only changes, so clearing an idle view does not call it.
    if (std::exchange(isBusy_, busy) != busy)
        handler(busy);
}

void BlackHouseDiceView::endRound() {
    numbers->removeAll();
    // Another round needs a clean view and the button. After a win of either side the view stays
    // as it is, without the button, and only the exit is announced.
    if (result_ == Constants::RESULT_NONE) {
        clear();
        add(diceBtn_);
    } else if (result_ == Constants::RESULT_SELF_WIN || result_ == Constants::RESULT_BOSS_WIN) {
        NotificationBus::sendNotification(NotificationIds::BLACKHOUSE_EXITBATTLE);
    }
}

Point BlackHouseDiceView::middleTo(const DisplayObject& opponent) const {
    // Midway between the left edge of the player and the right edge of the opponent: with the
    // player at 100 and an opponent 200 wide at 500, that is 100 + (400 + 200) / 2 = 400.
    return {body->x() + (opponent.x() - body->x() + opponent.width()) / 2, body->y() + body->height() / 2};
}

void BlackHouseDiceView::clear() {
    setBusy(false);
    roll_->clear();
    // The flights are stopped before the layer is emptied, or their ends would still report steps
    // of the old round.
    for (const Ref<DisplayObject>& number : numbers->children())
        Tween::stopAll(number);
    numbers->removeAll();
    throw_.end();
    diceBtn_->removeFromParent();
}
