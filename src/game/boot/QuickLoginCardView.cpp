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

// "S12-" of "S12-Lake", to be followed by the name of a role.
std::string shortServer(const std::string& server) {
    return server.empty() ? "" : server.substr(0, server.find('-')) + "-";
}

// When that is too long for the card, the role still stands together with its server.
std::string onOneLine(const std::string& region, const std::string& role) {
    return (region.empty() ? "" : region + " ") + replaceAll(replaceAll(role, " ", "\u00A0"), "-", "-\u2060");
}

} // namespace

QuickLoginCardView::QuickLoginCardView()
    : guest_(makeCard("quickIntro", "mobile_quick", "text_start",
                      [] { NotificationBus::sendNotification(NotificationIds::QUICK_LOGIN_BTN); })),
      account_(makeCard("accountIntro", "mobile_quick1", "text_login", [] { switchTo(PanelIds::MOBILE_LOGIN); })),
      continue_(makeCard("accountInfoIntro", "mobile_quick2", "text_goon",
                         [] { NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_BTN); })) {}

void QuickLoginCardView::showQuickCards(const QuickLoginRecord& quick, const AccountRecord& account) {
    const bool isRemembered = !account.username.empty() || (!account.uName.empty() && !account.password.empty());
    const std::string region = escapeMarkup(account.region);
    const std::string server = escapeMarkup(shortServer(account.server));
    const std::string role = escapeMarkup(account.username);
    const std::string roleName = escapeMarkup(StringUtil::getSelfName(account.username));
    const auto showAccount = [&](const std::string& text) {
        if (!role.empty() || !server.empty() || !region.empty())
            continue_->setText(text);
    };

    std::vector<Ref<QuickLoginCard>> cards;
    switch (quick.state) {
    case QuickLoginRecord::NONE:
        if (isRemembered)
            showAccount(region + "<br>" + server + roleName);
        else
            guest_->setTitleImage("text_start");
        cards = {isRemembered ? continue_ : guest_, account_};
        break;
    case QuickLoginRecord::GUEST:
        guest_->setText(onOneLine(region, escapeMarkup(shortServer(quick.server) + quick.name)));
        guest_->setTitleImage("text_goon");
        showAccount(onOneLine(region, server + roleName));
        cards = {guest_, account_};
        if (isRemembered)
            cards.push_back(continue_);
        break;
    case QuickLoginRecord::BOUND:
        showAccount(region + "<br>" + server + role);
        cards = {account_};
        if (isRemembered)
            cards.push_back(continue_);
        break;
    default:
        break;
    }
    if (!MobilePlatformUtils::QUICK_OPEN)
        std::erase(cards, guest_);

    for (const Ref<QuickLoginCard>& card : {guest_, account_, continue_})
        card->removeFromParent();
    const double gap = 341 - 57.0 * double(cards.size());
    for (size_t i = 0; i < cards.size(); ++i) {
        cards[i]->setX(180 + gap * double(i + 1));
        add(cards[i]);
    }
}
