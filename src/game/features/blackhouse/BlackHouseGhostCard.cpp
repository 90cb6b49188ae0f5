/*
 * Presents a ghost's title, text and condition with one or two buttons, and reports which one was
 * pressed. setData fills the card and lays out the buttons, show brings it to the middle of the
 * window, and a press starts the exit and sends the choice. Both buttons come from addChoice and
 * differ only in label and choice.
 */
#include "game/features/blackhouse/BlackHouseGhostCard.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseRecords.h"
#include "runtime/time/Tween.h"

using Constants = BlackHouseConstants;

namespace {

constexpr double ENTRANCE = 1; // seconds
constexpr double SMALL = 0.1, FAINT = 0.3;
constexpr double BUTTON_GAP = 20;

} // namespace

BlackHouseGhostCard::BlackHouseGhostCard()
    : condition_(BaseTextField::styled("blackhouseCardGhost_conditionDetail")),
      delayBtn_(addChoice("blackhouseCardGhost_btn1", Constants::CARDGHOST_DELAY)),
      startBtn_(addChoice("blackhouseCardGhost_btn2", Constants::CARDGHOST_START)) {
    setLook("blackhouse_org", "blackhouse_occur");
    add(make<StyledLabel>("blackhouseCardGhost_condition", "blackhouseCardGhost_condition"));
    add(condition_);
}

// Runs in the constructor's initialiser list, before the buttons' own members are set, so it must
// not touch delayBtn_ or startBtn_.
Ref<Button> BlackHouseGhostCard::addChoice(const std::string& label, int choice) {
    const auto button = make<Button>(ResourceStore::getLang(label));
    button->setStyleName("blackhouseCardGhost_btn1");
    button->clickCallBack = {this, [this, choice] {
                                 // A second tap while the card is leaving is dropped, so one card
                                 // sends one choice.
                                 if (isLeaving())
                                     return;
                                 exit(Constants::CALLBACK_CLOSECARDGHOST);
                                 NotificationBus::sendNotification(NotificationIds::BLACKHOUSE_ISENTER, choice);
                             }};
    add(button);
    return button;
}

void BlackHouseGhostCard::setData(const BlackHouseEncounterRecord& encounter) {
    clear();
    setTexts(encounter.ghostTitle, encounter.ghostDesc);
    condition_->fitHtml(StringUtil::styleStr(encounter.ghostCondition, QualityColors::GREEN));
    // On a card 300 wide with buttons of 80, both is 180, so the buttons stand at 60 and 160. If
    // the player cannot delay, the start button stands alone at 110.
    const double both = delayBtn_->width() + BUTTON_GAP + startBtn_->width();
    delayBtn_->setVisible(encounter.canDelay);
    delayBtn_->setX((size().x - both) / 2);
    startBtn_->setX(encounter.canDelay ? delayBtn_->x() + delayBtn_->width() + BUTTON_GAP
                                       : (size().x - startBtn_->width()) / 2);
}

void BlackHouseGhostCard::show() {
    // Worked out before the card shrinks, so that the scale has no part in the goal. A card of 300
    // by 400 in a window of 1000 by 600 goes to (350, 100).
    const Point place = (Point{double(StageLayers::WIN_WIDTH), double(StageLayers::WIN_HEIGHT)} - size()) * 0.5;
    setScale(SMALL);
    setAlpha(FAINT);
    Tween::to(this, ENTRANCE).x(place.x).y(place.y).scale(1).alpha(1);
}
