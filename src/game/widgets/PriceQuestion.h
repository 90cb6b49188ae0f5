#pragma once
#include "runtime/base/Callback.h"
#include "runtime/base/Value.h"

#include <source_location>
#include <string>

class DisplayObject;

// What the player can pay for now: the words that he reads, and the request that a yes sends. One function makes both,
// out of what the controllers know at that moment, so nobody pays for anything else than he has read.
struct Offer {
    std::string question{};  // with the price in it. Without one nothing is asked, as when it is free today
    Callback<void()> pay{};  // sends the request; it holds ids by value
    Value::List subject{};   // what the words do not tell: whose ids it needs, how often it has been done
    bool isRepeated = false; // tapped again and again on purpose: each tap counts once the server has answered the last
    bool costsMoney = true;  // gold or coins: then the server's answer is another purse
    bool getsCheaper = false;  // by itself, as the end of a wait does: then other words need no new question
    std::string neverAskKey{}; // of LocalSettingKeys, where the player can choose not to be asked again
    std::string yes{};         // what the button for yes reads, where it is to say more than that
    std::string refusal{};     // what the player reads when there is nothing to pay for, where he would wonder
    // Filled in by itself: offers made in different places are never the same one, whatever their subjects are.
    std::source_location madeAt = std::source_location::current();

    static Offer none(const std::string& why = "") { return {.refusal = why}; }
};

// Whatever costs the player something is paid through here, so that he pays what he has read, and once.
//
//   PriceQuestion::ask(*scene_, {this, &EudemonMapView::nextPlace});
//
//   Offer EudemonMapView::nextPlace() const {
//       if (isFull())
//           return Offer::none();
//       return {.question = ResourceStore::getHtmlLang("UnlockBag_alert", {price()}),
//               .pay = &EudemonMessages::CG_OPEN_EUDEMON_BAG};
//   }
//
// A yes makes the offer anew. When it is another one by now, that one is asked; when there is none any more, nothing is
// paid. What has been paid for is not offered again before the server has taken the price, or some seconds have passed.
//
// The question goes when the window or scene in which the asker stands is closed, when a battle or another scene comes
// over it, when the link is lost, and when the next one is asked.
class PriceQuestion {
public:
    static void ask(DisplayObject& asker, const Callback<Offer()>& offer);
    // The same for a button that names its price itself, and asks nothing. Two quick taps on one spot pay once,
    // unless the offer is one that is repeated on purpose.
    static void pay(const Offer& offer);
    // Whether it has been paid for and the server may not have answered yet: what it changes is not to be relied on.
    static bool isUnderWay(const Offer& offer);
    // The server has taken gold or coins. That answers the oldest payment in money, and all those before it that cost
    // none: whoever buys two things on a slow line does not pay twice for the second one when the price of the first is
    // taken.
    static void onAnswer();
    // The same for a refusal and for a question of the server's own. It ends each PendingRequest as well.
    static void onRefusal();

    // For questions that cost nothing, but could outlive what they ask about. Only a yes does anything. The callback
    // holds all that was tapped by value: until the answer comes, a row may show something else.
    static void ask(DisplayObject& asker, const std::string& html, const Callback<void()>& agreed,
                    const std::string& neverAskKey = "", const std::string& yes = "");
};
