/*
 * Shows one card at a time and reports the player's progress through callBack and exit. setData
 * empties the old card and offers either the dice button or the close button. With a throw, the
 * click reports CALLBACK_CARDDICE, showResult lets the points fly and reports
 * CALLBACK_CARDBUFFSTART, and the close button appears only with onFinish. Without a throw the
 * card can be closed at once, while its outcome lines flash. outcomes_ finds the line for an id,
 * both for the flash and for getBuffPoint.
 */
#include "game/features/blackhouse/BlackHouseRoadCard.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/StringUtil.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseRecords.h"
#include "game/widgets/DigitNumber.h"
#include "runtime/time/Tween.h"

#include <algorithm>

using Constants = BlackHouseConstants;

namespace {

constexpr double ENTRANCE = 0.6; // seconds
constexpr double SMALL = 0.1, FAINT = 0.3;
constexpr double OUTCOME_WIDTH = 240, OUTCOME_GAP = 5;
constexpr double FLASH = 0.5, FLASH_ALPHA = 0.1;
constexpr double FLIGHT = 1, BEFORE_FLIGHT = 0.3;
constexpr Point TOTAL_PLACE{20, 25}; // where the dice button was

struct Look {
    const char* ground;
    const char* icon;
};
const std::map<int, Look> LOOKS = {
    {Constants::CARD_ITEM, {"blackhouse_org", "blackhouse_item"}},
    {Constants::CARD_EVENT, {"blackhouse_blue", "blackhouse_event"}},
    {Constants::CARD_OMEN, {"blackhouse_red", "blackhouse_omen"}},
    {Constants::CARD_NONE, {"blackhouse_green", "blackhouse_none"}},
    {Constants::CARD_START, {"blackhouse_red", "blackhouse_occur"}},
    {Constants::CARD_OVER, {"blackhouse_blue", "blackhouse_over"}},
};

} // namespace

BlackHouseRoadCard::BlackHouseRoadCard()
    : closeBtn_(make<Button>("", "blackhouse_close", "blackhouse_close")),
      diceBtn_(make<Button>("", "blackhouse_btn2", "blackhouse_btn2")), total_(make<DigitNumber>("blackhouse_num_")) {
    closeBtn_->glowOnPress = true;
    closeBtn_->clickCallBack = {this, &BlackHouseRoadCard::onClick};
    diceBtn_->setStyleName("basecard_diceBtn");
    diceBtn_->resetScaleOnRelease = true;
    ColorStateFilters::setGlow(diceBtn_, true, QualityColors::ORANGE, 1, 6, 6, 10);
    diceBtn_->clickCallBack = {this, [this] {
                                   // The button goes before the report, so that a second click
                                   // cannot ask for another throw.
                                   diceBtn_->removeFromParent();
                                   callBack(Constants::CALLBACK_CARDDICE);
                               }};
    buffArea_->setStyleName("basecard_buffArea");
    add(buffArea_);
}

void BlackHouseRoadCard::setData(const BlackHouseEventRecord& card) {
    clear();
    kind_ = card.cardType;
    if (const auto look = LOOKS.find(kind_); look != LOOKS.end())
        setLook(look->second.ground, look->second.icon);
    setTexts(card.cardName, card.cardDesc);
    addOutcomes(card);
    closeBtn_->setPosition(size().x - 60, 20);
    // Without the close button onClick does nothing, so a card that wants a throw cannot be closed
    // before it.
    if (card.needDice)
        return add(diceBtn_);
    add(closeBtn_);
    // callBack comes once for each line that flashes, and not at all when the card has no lines.
    for (const auto& [id, outcome] : outcomes_)
        flash(*outcome, Constants::CALLBACK_NOCARDDICE);
}

void BlackHouseRoadCard::addOutcomes(const BlackHouseEventRecord& card) {
    // The style gives the highest place of the list; a description that reaches further down
    // pushes it below its end.
    buffArea_->setY(std::max(double(ResourceStore::getStyle("basecard_buffArea").y), textEnd()));
    double y = 0;
    for (const BlackHouseOutcomeLineRecord& line : card.buffList) {
        const auto outcome = make<BaseTextField>();
        outcome->setWidth(OUTCOME_WIDTH);
        outcome->fitHtml(StringUtil::styleStr(line.desc, QualityColors::ORANGE, FontSizes::FONT_SIZE_SMALLL));
        outcome->setY(y);
        // The lines stack by their real height: after one of height 20 at y 0, the next stands at
        // 25.
        y += outcome->textHeight() + OUTCOME_GAP;
        buffArea_->add(outcome);
        outcomes_[line.id] = outcome;
    }
}

void BlackHouseRoadCard::flash(BaseTextField& outcome, int step) {
    outcome.setTextColor(QualityColors::GREEN);
    Tween::to(&outcome, FLASH).alpha(FLASH_ALPHA).yoyo(3).done({this, [this, step] { callBack(step); }});
}

void BlackHouseRoadCard::show() {
    const Point middle{StageLayers::WIN_WIDTH / 2.0, StageLayers::WIN_HEIGHT / 2.0};
    const Point place = middle - size() * 0.5;
    setScale(SMALL);
    setAlpha(FAINT);
    // The small card is centred as well: at a width of 400 it starts 20 left of the middle and
    // ends 200 left of it. Position and scale run in one tween, so the centre stays in place while
    // it grows.
    setPosition(middle - size() * (SMALL / 2));
    Tween::to(this, ENTRANCE).x(place.x).y(place.y).scale(1).alpha(1);
}

void BlackHouseRoadCard::showResult(int total, const BlackHouseCardRecord& won) {
    diceBtn_->removeFromParent();
    total_->setNumber(total);
    total_->setPosition((size().x - total_->width()) / 2, (size().y - total_->height()) / 2);
    add(total_);
    // The id is copied because won is a reference and may be gone when the points land, 1.3
    // seconds later.
    const auto arrive = [this, id = won.id] {
        const auto outcome = outcomes_.find(id);
        // A prize without a line on the card has nothing to flash, but the same step is reported,
        // so the turn goes on either way.
        if (outcome == outcomes_.end())
            callBack(Constants::CALLBACK_CARDBUFFSTART);
        else
            flash(*outcome->second, Constants::CALLBACK_CARDBUFFSTART);
    };
    // The button keeps its position after it has left the card, so it can still mark the goal.
    const Point place = diceBtn_->position() + TOTAL_PLACE;
    Tween::to(total_, FLIGHT).delay(BEFORE_FLIGHT).x(place.x).y(place.y).done({this, arrive});
}

void BlackHouseRoadCard::onFinish() {
    add(closeBtn_);
}

Point BlackHouseRoadCard::getBuffPoint(const BlackHouseCardRecord& won) const {
    // A prize without a line starts from the middle of the card.
    const auto outcome = outcomes_.find(won.id);
    return outcome == outcomes_.end() ? toStage(size() * 0.5) : outcome->second->toStage({});
}

void BlackHouseRoadCard::clear() {
    BlackHouseCardBase::clear();
    // Stopping the points and the lines also drops their reports, which would otherwise reach the
    // owner while the next card is shown. The lines have to be stopped before outcomes_ lets go of
    // them.
    Tween::stopAll(total_);
    total_->removeFromParent();
    for (const auto& [id, outcome] : outcomes_)
        Tween::stopAll(outcome);
    outcomes_.clear();
    buffArea_->removeAll();
    closeBtn_->removeFromParent();
    diceBtn_->removeFromParent();
}

void BlackHouseRoadCard::onClick() {
    if (!closeBtn_->parent())
        return;
    // The kind of the card decides the step that follows: the end of a run leads to the reward,
    // the start card has a step of its own, and the others share CALLBACK_CLOSECARD.
    exit(kind_ == Constants::CARD_OVER    ? Constants::CALLBACK_VIPBONUS
         : kind_ == Constants::CARD_START ? Constants::CALLBACK_STARTCARD
                                          : Constants::CALLBACK_CLOSECARD);
}
