#pragma once
#include "game/frame/NotBuilt.h"

#include <string>

class SettingsPanel : public UnbuiltView {
public:
    void applySettings() { notBuilt("SettingsPanel::applySettings"); } // shows what GameSettingsData says now

    // The account that the player has registered or bound here last.
    std::string userName() const {
        notBuilt("SettingsPanel::userName");
        return "";
    }
    std::string passWord() const {
        notBuilt("SettingsPanel::passWord");
        return "";
    }
};
