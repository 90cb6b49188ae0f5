#pragma once
#include "game/boot/LoginMemory.h"
#include "game/frame/NotBuilt.h"

class LoginFlowView : public UnbuiltView {
public:
    // Each changes what is given, and keeps the rest.
    void setQuickShO(int, const std::string & = "", const std::string & = "") {
        notBuilt("LoginFlowView::setQuickShO");
    }
    void setUserShO(const std::string & = "", const std::string & = "", const std::string & = "",
                    const std::string & = "") {
        notBuilt("LoginFlowView::setUserShO");
    }
    void onAccountBound() { notBuilt("LoginFlowView::onAccountBound"); }
};
