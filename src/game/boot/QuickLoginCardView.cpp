/*
 * Decides which of three cards are shown, what they say and where they stand. The cards are made
 * once, and showQuickCards may be called repeatedly: it rewrites the texts, takes all cards off
 * and adds the chosen ones from left to right. The state of the quick login picks the set, and a
 * remembered account decides whether the card to continue belongs to it. Taps leave as
 * notifications, so the view itself logs nobody in.
 */
#include "game/boot/QuickLoginCardView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/utils/StringUtil.h"
#include "game/boot/LoginMemory.h"
#include "game/boot/QuickLoginCard.h"
#include "game/config/PanelIds.h"
#include "mobile/MobilePlatformUtils.h"
#include "runtime/base/Text.h"

namespace {

Ref<QuickLoginCard> makeCard(const std::string& introKey, const std::string& styleName, const std::string& titleImage,
                             const Callback<void()>& tap) {
    const Ref<QuickLoginCard> card =
        make<QuickLoginCard>("bg_card", introKey, tap, styleName, ResourceStore::ACCOUNT_COMPANY);
    card->setTitleImage(titleImage);
    return card;
}

// Where a card leads, as markup.
struct Destination {
    std::string region;
    std::string hero; // "S12-Lin", or the whole name of a server on which there is no hero yet

    // With both names given, only the part of the server before its first dash is kept:
    // "S12-Dragon" and "Lin" become "S12-Lin". A server without a dash stays whole. The names are
    // escaped because the card shows its text as markup.
    Destination(const std::string& regionName, const std::string& server, const std::string& role)
        : region(escapeMarkup(regionName)),
          hero(escapeMarkup(role.empty()     ? server
                            : server.empty() ? role
                                             : server.substr(0, server.find('-')) + "-" + role)) {}

    std::string onTwoLines() const { return region + (region.empty() ? "" : "<br>") + hero; }
    // Where the card is too narrow for both, the role still stands together with its server.
    std::string onOneLine() const {
        // Blanks in the hero become no-break spaces and a word joiner follows each dash, so that a
        // line breaks beside the hero and not within it.
        return (region.empty() ? "" : region + " ") + replaceAll(replaceAll(hero, " ", "\u00A0"), "-", "-\u2060");
    }
};

} // namespace

QuickLoginCardView::QuickLoginCardView()
    : guest_(makeCard("quickIntro", "mobile_quick", "text_start",
                      [] { NotificationBus::sendNotification(NotificationIds::QUICK_LOGIN_BTN); })),
      account_(makeCard("accountIntro", "mobile_quick1", "text_login", [] { switchTo(PanelIds::MOBILE_LOGIN); })),
      continue_(makeCard("accountInfoIntro", "mobile_quick2", "text_goon",
                         [] { NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_BTN); })) {}

void QuickLoginCardView::showQuickCards(const QuickLoginRecord& quick, const AccountRecord& account,
                                        const std::string& regionName, const std::string& serverName) {
    const bool isRemembered = !account.username.empty() || (!account.uName.empty() && !account.password.empty());
    const auto destination = [&](const std::string& region, const std::string& server, const std::string& role) {
        // A chosen server other than the remembered one is shown without a role, since the
        // remembered role belongs elsewhere. With Lin remembered on S1 and S2 chosen, the card
        // names S2 alone. The same server, or no choice at all, keeps the role.
        const bool isElsewhere = !serverName.empty() && (region != regionName || server != serverName);
        return isElsewhere ? Destination(regionName, serverName, "") : Destination(region, server, role);
    };
    const Destination guest = destination(quick.region, quick.server, quick.name);
    const Destination player = destination(
        account.region, account.server,
        quick.state == QuickLoginRecord::BOUND ? account.username : StringUtil::getSelfName(account.username));

    std::vector<Ref<QuickLoginCard>> cards;
    switch (quick.state) {
    case QuickLoginRecord::NONE:
        guest_->setText(guest.onTwoLines());
        guest_->setTitleImage("text_start");
        continue_->setText(player.onTwoLines());
        // A remembered account takes the place of the guest here, so there are two cards in either
        // case.
        cards = {isRemembered ? continue_ : guest_, account_};
        break;
    case QuickLoginRecord::GUEST:
        guest_->setText(guest.onOneLine());
        guest_->setTitleImage("text_goon");
        continue_->setText(player.onOneLine());
        cards = {guest_, account_};
        if (isRemembered)
            cards.push_back(continue_);
        break;
    case QuickLoginRecord::BOUND:
        continue_->setText(player.onTwoLines());
        cards = {account_};
        if (isRemembered)
            cards.push_back(continue_);
        break;
    default:
        break;
    }
    // Must come before the gap is worked out, so that the cards that remain are spread over the
    // room.
    if (!MobilePlatformUtils::QUICK_OPEN)
        std::erase(cards, guest_);

    // All three are taken off, because one from the last call may not be in the new set.
    for (const Ref<QuickLoginCard>& card : {guest_, account_, continue_})
        card->removeFromParent();
    // Fewer cards stand further apart. Two give a gap of 341 - 114 = 227 and x = 407 and 634;
    // three give 170 and x = 350, 520 and 690. Only x is set, so y stays as the style of the card
    // has it.
    const double gap = 341 - 57.0 * double(cards.size());
    for (size_t i = 0; i < cards.size(); ++i) {
        cards[i]->setX(180 + gap * double(i + 1));
        add(cards[i]);
    }
}
