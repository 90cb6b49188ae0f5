/*
 * Drives the levy window: which general and grade are chosen, what they yield, and what the one
 * button does at the moment. showLevy takes over the server's data and selects the general of the
 * highest level. Each later change, be it another general, a cooldown or a daily counter, ends in
 * refreshState, which derives action_ anew, and showAction puts it into words. A tap on the button
 * acts on action_, and the offers check the state again before they let anything be sent. A timer
 * repaints the remaining time while the button offers to end a wait.
 */
#include "game/features/tax/TaxPanel.h"

#include "core/res/ResourceStore.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/cooldowns/CdQueueItem.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tax/TaxLevyWindow.h"
#include "game/features/tax/TaxMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Numbers.h"

#include <algorithm>
#include <cmath>

using Keys = GamePropertyKeys;

namespace {

int timesLeft(int counter) {
    return controllers().dailyCounter().times(counter);
}

// Null when the general is unknown. The pointer leads into the controller's map, so callers look
// it up afresh and do not keep it.
const PropertyMap* propsOf(const Long64& petId) {
    const auto& props = controllers().playerProps().petProps;
    const auto found = props.find(petId);
    return found == props.end() ? nullptr : &found->second;
}

} // namespace

TaxPanel::TaxPanel() : window_(own<TaxLevyWindow>()), wait_(make<CdQueueItem>()) {
    window_->closeCallBack = {this, &TaxPanel::close};
    window_->gradeCallBack = {this, &TaxPanel::refreshYields};
    window_->buttonCallBack = {this, &TaxPanel::onButton};
}

void TaxPanel::relayout() {
    window_->layout();
}

void TaxPanel::onClose() {
    tick_.stop();
    // The strip of heads is a view of its own and would stay on the screen without this.
    views().petHeadStrip().hide();
}

void TaxPanel::showLevy(int chancePrice, const std::vector<TaxFactorRecord>& grades,
                        std::vector<Ref<PetInfoRecord>> generals) {
    chancePrice_ = chancePrice;
    grades_ = grades;
    // Highest level first, and equals keep their order: levels 30, 45, 30 become 45, then the two
    // 30s as they came.
    std::ranges::stable_sort(generals, std::greater(), [](const auto& pet) { return pet->level; });
    if (!isOpen())
        show();
    views().petHeadStrip().show(generals, {this, [this](const Ref<PetInfoRecord>& pet) { selectPet(pet->petId); }});
    // The grades must be in the window before selectPet runs, because the yields depend on the
    // type chosen there.
    window_->showGrades(grades_);
    if (!generals.empty())
        views().petHeadStrip().selectById(generals.front()->petId);
    selectPet(generals.empty() ? Long64() : generals.front()->petId);
}

void TaxPanel::playLevyEffect() {
    window_->playEffect();
}

// ---- The chosen general

void TaxPanel::selectPet(const Long64& petId) {
    // Set first, since both refreshes below read it.
    curPetId_ = petId;
    if (const PropertyMap* props = propsOf(petId))
        window_->setPet((*props)[Keys::BODY_IMG].toText(), (*props)[Keys::NAME].toText(),
                        (*props)[Keys::LEVEL].toInt());
    refreshYields();
    refreshState();
}

// Crops grow with the level of the general, experience with that of the player. Fractions are
// rounded up: a cropFactor of 2.5 at level 15 gives 37.5, shown as 38.
void TaxPanel::refreshYields() {
    const PropertyMap* props = propsOf(curPetId_);
    const TaxFactorRecord* grade = chosenGrade();
    if (!props || !grade)
        return;
    const int level = controllers().playerProps().level();
    window_->setYields(toInt(std::ceil(grade->cropFactor * (*props)[Keys::LEVEL].toInt())),
                       toInt(std::ceil(grade->expFactor * level)));
}

// Points into grades_, so it holds only until showLevy replaces the list. Null when the window's
// type is not among the grades.
const TaxFactorRecord* TaxPanel::chosenGrade() const {
    const auto found = std::ranges::find(grades_, window_->chosenType(), &TaxFactorRecord::type);
    return found == grades_.end() ? nullptr : &*found;
}

// A tax queue names its general in its first property, as a hexadecimal id. The list must be
// checked for emptiness before front() is read.
Ref<CdRecord> TaxPanel::findTaxCd(const Long64& petId) const {
    for (const Ref<CdRecord>& queue : controllers().cd().cdList())
        if (queue->id == CdQueueTypes::TAX && !queue->propList.empty() &&
            Long64::compare(Long64::hexToLong(queue->propList.front().value), petId))
            return queue;
    return nullptr;
}

// ---- What the general can do now

void TaxPanel::onCdChange(const Ref<CdRecord>&) {
    if (isOpen())
        refreshState();
}

void TaxPanel::onTaxCounterChange() {
    if (isOpen())
        selectPet(curPetId_); // he may have risen by his levy
}

// The order of the cases decides. With no levy and no purchase left the result is USED_UP even
// while the general is away; with no levy but two purchases left it is END_WAIT while he is away,
// and BUY_CHANCE once he is back.
void TaxPanel::refreshState() {
    const Ref<CdRecord> queue = findTaxCd(curPetId_);
    const bool isAway = queue && !queue->isFree();
    const bool canLevy = timesLeft(DailyCounterTypes::TAX_CAN_DO_NUMBER) > 0;
    const bool canBuy = timesLeft(DailyCounterTypes::TAX_INCREASE_NUM) > 0;
    // Must come before showAction, which takes the remaining time from wait_.
    wait_->setData(isAway ? queue : nullptr);
    action_ = !propsOf(curPetId_)   ? Action::NONE
              : !canLevy && !canBuy ? Action::USED_UP
              : isAway              ? Action::END_WAIT
              : canLevy             ? Action::LEVY
                                    : Action::BUY_CHANCE;
    window_->setAway(isAway);
    showAction();
    // The timer runs only during END_WAIT, and a refresh in the middle of a wait leaves it
    // running.
    if (action_ != Action::END_WAIT)
        tick_.stop();
    else if (!tick_.running())
        tick_.start();
}

void TaxPanel::showAction() {
    const auto counter = controllers().dailyCounter().get(DailyCounterTypes::TAX_CAN_DO_NUMBER);
    const int left = counter ? counter->times : 0, ofAll = counter ? counter->maxTimes : 0;
    // Once the levies are spent, the count tells how many can still be bought, also during a wait.
    // A missing counter reads as 0 of 0.
    if (action_ == Action::BUY_CHANCE || (action_ == Action::END_WAIT && left <= 0))
        window_->setCount(ResourceStore::getLang("tax_extCount", {timesLeft(DailyCounterTypes::TAX_INCREASE_NUM)}));
    else
        window_->setCount(ResourceStore::getLang("tax_count", {left, ofAll}));

    if (action_ == Action::END_WAIT)
        window_->setButton(ResourceStore::getLang("cd_timer", {wait_->timeLeftText()}));
    else
        window_->setButton(ResourceStore::getLang(action_ == Action::BUY_CHANCE ? "tax_buyNum" : "tax_title"));
    window_->setButtonDisabled(action_ == Action::NONE);
    window_->setUsedUp(action_ == Action::USED_UP);
}

void TaxPanel::tick() {
    // While the wait lasts only the texts change; when it is over, the action has to be chosen
    // anew.
    wait_->isCooling() ? showAction() : refreshState();
}

// levy and chance are passed as functions, so an offer is built from the state at the time it is
// asked for, not at the tap.
void TaxPanel::onButton() {
    switch (action_) {
    case Action::LEVY:
        return PriceQuestion::ask(*window_, {this, &TaxPanel::levy});
    case Action::BUY_CHANCE:
        return PriceQuestion::ask(*window_, {this, &TaxPanel::chance});
    case Action::END_WAIT:
        return endWait();
    case Action::NONE:
    case Action::USED_UP:
        return;
    }
}

// Only the higher grades cost gold, and have a question.
Offer TaxPanel::levy() const {
    const TaxFactorRecord* grade = chosenGrade();
    if (!grade || action_ != Action::LEVY)
        return Offer::none();
    return {.question = grade->yuanbao > 0 ? ResourceStore::getLang("tax_yuanbaoTax", {grade->yuanbao}) : "",
            .pay = [petId = curPetId_, type = grade->type] { TaxMessages::CG_TAX_BEGIN(petId, type); },
            .subject = {curPetId_.toHexString(), grade->type, timesLeft(DailyCounterTypes::TAX_CAN_DO_NUMBER)}};
}

Offer TaxPanel::chance() const {
    const int left = timesLeft(DailyCounterTypes::TAX_INCREASE_NUM);
    if (left <= 0)
        return Offer::none();
    return {.question = ResourceStore::getLang("tax_buyExtTaxCnt", {chancePrice_}),
            .pay = &TaxMessages::CG_TAX_PURCHASE_CHANCE,
            .subject = {left}};
}

void TaxPanel::endWait() {
    // Type and slot are copied at the tap, because a later refresh may give wait_ another queue or
    // none.
    PriceQuestion::ask(*window_, [type = wait_->getTypeId(), index = wait_->getSlotIndex()] {
        return controllers().cd().endOf(type, index, "", "tax_clearCD");
    });
}
