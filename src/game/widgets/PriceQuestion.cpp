#include "game/widgets/PriceQuestion.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/core/TapVeil.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/PendingRequest.h"
#include "game/frame/ViewManager.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <optional>
#include <vector>

namespace {

constexpr double PATIENCE = 6'000; // milliseconds; not every payment has an answer that can be seen here

AlertDialog::Answer question; // the one that has no answer yet
Weak<DisplayObject> place;    // where it was asked
int scene;                    // and in which scene, of SceneTypeIds

void watch();

void forget() {
    question = nullptr;
    NotificationBus::removeFromFrameProcessList(&watch);
}

void withdraw() {
    AlertDialog::withdraw(std::exchange(question, nullptr));
    forget();
}

void watch() {
    if (!place || !place->stage() || views().curSceneType != scene)
        withdraw();
}

struct Payment {
    Offer offer;
    double time;
    std::optional<double> answeredAt{};
    bool isWantedAgain = false; // the player has tapped in vain before the answer

    bool isUnderWay() const { return !answeredAt && !Clock::reached(time + PATIENCE); }
};

// Those that the server may not have answered yet.
struct Payments : Object {
    std::vector<Payment> list;
};
OnePerStage<Payments> payments;

bool isOneKind(const Offer& a, const Offer& b) {
    return a.madeAt.line() == b.madeAt.line() && std::string_view(a.madeAt.file_name()) == b.madeAt.file_name();
}

bool isSame(const Offer& a, const Offer& b) {
    return isOneKind(a, b) && a.subject == b.subject && (a.question == b.question || (a.getsCheaper && b.getsCheaper));
}

Payment* findUnderWay(const Offer& offer) {
    const auto found = std::ranges::find_if(
        payments->list, [&](const Payment& paid) { return paid.isUnderWay() && isSame(paid.offer, offer); });
    return found == payments->list.end() ? nullptr : &*found;
}

// Whether the server still has to answer an earlier tap, so that this one is in vain.
bool hasToWait(const Offer& offer) {
    Payment* earlier = findUnderWay(offer);
    if (earlier)
        earlier->isWantedAgain = true;
    return earlier;
}

// Whether the player cannot have seen yet what the last payment has changed: it came from an earlier one of these quick
// taps, or he has tapped again and again while he waited, and the answer has come just now.
bool isBlind(const Offer& offer) {
    const auto isUnseen = [&](const Payment& paid) {
        return paid.isWantedAgain && paid.answeredAt && !Clock::reached(*paid.answeredAt + TapVeil::SECOND_TAP) &&
               isOneKind(paid.offer, offer);
    };
    return std::ranges::any_of(payments->list, isUnseen) ||
           (!payments->list.empty() && MouseDispatcher::hasNotPausedSince(payments->list.back().time));
}

void settle(const Offer& offer) {
    std::erase_if(payments->list, [](const Payment& paid) { return Clock::reached(paid.time + PATIENCE); });
    payments->list.push_back({offer, Clock::milliseconds()});
    offer.pay();
}

// Whether there is something to pay for. Where a player would wonder why not, he is told.
bool isOffered(const Offer& offer) {
    if (offer.pay)
        return true;
    if (!offer.refusal.empty())
        FloatingNotice::showImportantTip(offer.refusal);
    return false;
}

// Asks for one offer. When another one has taken its place by the answer, that one is asked in any case: whoever has
// just ticked that he needs no more questions has not read its price.
void put(DisplayObject& asker, const Callback<Offer()>& make, const Offer& offer, const std::string& neverAskKey) {
    const auto agreed = [make, offer, from = Weak<DisplayObject>(StageLayers::placeOf(asker))] {
        const Offer now = make();
        if (!isOffered(now))
            return;
        if (isSame(now, offer) || now.question.empty())
            settle(now);
        else if (const Ref<DisplayObject> where = from.get())
            put(*where, make, now, "");
    };
    PriceQuestion::ask(asker, offer.question, agreed, neverAskKey, offer.yes);
}

} // namespace

bool PriceQuestion::isUnderWay(const Offer& offer) {
    return findUnderWay(offer);
}

void PriceQuestion::onRefusal() {
    PendingRequest::onRefusal();
    onAnswer();
}

void PriceQuestion::onAnswer() {
    for (Payment& payment : payments->list) {
        if (!payment.isUnderWay())
            continue;
        payment.answeredAt = Clock::milliseconds();
        if (payment.offer.costsMoney)
            return; // answers come in order, and each is for one price
    }
}

void PriceQuestion::pay(const Offer& offer) {
    if (isOffered(offer) && !hasToWait(offer) && (offer.isRepeated || !isBlind(offer)))
        settle(offer);
}

void PriceQuestion::ask(DisplayObject& asker, const Callback<Offer()>& make) {
    const Offer offer = make();
    if (!isOffered(offer) || hasToWait(offer))
        return;
    if (offer.question.empty() || (!offer.neverAskKey.empty() && !GameSettingsData::isConfirmOn(offer.neverAskKey)))
        return pay(offer);
    put(asker, make, offer, offer.neverAskKey);
}

void PriceQuestion::ask(DisplayObject& asker, const std::string& html, const Callback<void()>& agreed,
                        const std::string& neverAskKey, const std::string& yes) {
    withdraw();
    place = StageLayers::placeOf(asker); // a row or button may be gone before the answer
    scene = views().curSceneType;
    question = [agreed](int, uint32_t button) {
        forget();
        if (button == AlertType::YESBTN)
            agreed();
    };
    NotificationBus::addToFrameProcessList(&watch);
    const AlertDialog::Answer answer = question; // it may come at once
    if (neverAskKey.empty())
        AlertDialog::askshow(html, answer, 0, yes);
    else
        AlertDialog::askCheckShow(html, neverAskKey, answer, 0, yes);
}
