#pragma once
#include "game/boot/ILoginScreenUi.h"
#include "game/boot/IRegistrationForm.h"

#include <string>
#include <vector>

struct AccountRecord;
struct QuickLoginRecord;
class Xml;

// The start screen as the login flow drives it. It holds four forms, one of them for registration, and shows one. What
// the player does there comes back as notifications, see LoginTypes.
class IAccountLoginUi : public ILoginScreenUi, public IRegistrationForm {
public:
    virtual void switchView(int viewId) = 0; // PanelIds::MOBILE_LOGIN ... MOBILE_QUICK
    virtual void setTitle(const std::string& loginTitle, const std::string& registerTitle) = 0; // the region's own

    // ---- The account form

    virtual void setServerLabel(const std::string& text) = 0; // the chosen region and server, or what went wrong
    virtual void setEnterDisabled(bool disabled) = 0;
    virtual void setAccount(const std::string& userName, const std::string& password) = 0;
    virtual void setSaveUser(bool save) = 0;
    virtual void setAutoLogin(bool automatic) = 0;

    // ---- The server view. Entries are elements with a "name" and a "default"; no name, no selection.

    virtual void setRegionList(const std::vector<Xml>& regions, const std::string& selectedName) = 0;
    virtual void setServerList(const std::vector<Xml>& servers, const std::string& selectedName) = 0;
    virtual void setServerOkDisabled(bool disabled) = 0;
    virtual void hideServerReturn() = 0;

    // ---- The cards that the player sees first. Each leads to the server of its hero; but when the player has chosen
    // another one, it is named here, and they all lead there.

    virtual void showQuickCards(const QuickLoginRecord& quick, const AccountRecord& account,
                                const std::string& regionName, const std::string& serverName) = 0;
};
