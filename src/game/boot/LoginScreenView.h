#pragma once
#include "game/boot/IAccountLoginUi.h"
#include "game/frame/NotBuilt.h"
#include "runtime/display/Sprite.h"

class LoginScreenView : public Sprite, public IAccountLoginUi {
public:
    Sprite &content() override { return *this; }
    void refresh() override { notBuilt("LoginScreenView::refresh"); }
    void clear() override { notBuilt("LoginScreenView::clear"); }
    void switchView(int) override { notBuilt("LoginScreenView::switchView"); }
    void setTitle(const std::string &, const std::string &) override { notBuilt("LoginScreenView::setTitle"); }
    void setServerLabel(const std::string &) override { notBuilt("LoginScreenView::setServerLabel"); }
    void setEnterDisabled(bool) override { notBuilt("LoginScreenView::setEnterDisabled"); }
    void setAccount(const std::string &, const std::string &) override { notBuilt("LoginScreenView::setAccount"); }
    void setSaveUser(bool) override { notBuilt("LoginScreenView::setSaveUser"); }
    void setAutoLogin(bool) override { notBuilt("LoginScreenView::setAutoLogin"); }
    void setNotice(const std::string &, int, uint32_t) override { notBuilt("LoginScreenView::setNotice"); }
    void submitRegister() override { notBuilt("LoginScreenView::submitRegister"); }
    void resetRegister() override { notBuilt("LoginScreenView::resetRegister"); }
    void setRegionList(const std::vector<Xml> &, const std::string &) override {
        notBuilt("LoginScreenView::setRegionList");
    }
    void setServerList(const std::vector<Xml> &, const std::string &) override {
        notBuilt("LoginScreenView::setServerList");
    }
    void setServerOkDisabled(bool) override { notBuilt("LoginScreenView::setServerOkDisabled"); }
    void hideServerReturn() override { notBuilt("LoginScreenView::hideServerReturn"); }
    void showQuickCards(const QuickLoginRecord &, const AccountRecord &, const std::string &,
                        const std::string &) override {
        notBuilt("LoginScreenView::showQuickCards");
    }
};
