#pragma once
#include "game/boot/LoginFlowView.h"

// The start screen of an operator who logs players in by himself: they only choose a server.
class FixedServerLoginFlow : public LoginFlowView {
public:
    using LoginFlowView::LoginFlowView;

protected:
    void switchView(int viewId) override;
    void confirmServer() override;
    void connect(const std::string& userName, const std::string& password, int loginType) override;
};
