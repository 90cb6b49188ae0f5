#pragma once
#include "core/data/Long64.h"
#include "game/frame/NotBuilt.h"

class PrivateChatPanel : public UnbuiltView {
public:
    void openPartner(const Long64&, const std::string& /*headName*/, const std::string& /*name*/, int /*level*/) {
        notBuilt("PrivateChatPanel::openPartner");
    }
    // Whether the player talks with him already. The line is kept only with `store`.
    bool appendMessage(const Long64&, const std::string&, bool /*store*/ = true) {
        notBuilt("PrivateChatPanel::appendMessage");
        return false;
    }
};
