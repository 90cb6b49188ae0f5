#pragma once
#include "game/features/player/AssistantCheckRecord.h"
#include "game/frame/NotBuilt.h"

#include <string>
#include <vector>

class SettingsPanel : public UnbuiltView {
public:
    void applySettings() { notBuilt("SettingsPanel::applySettings"); } // shows what GameSettingsData says now

    // The options of the assistant, as the server offers them.
    std::vector<AssistantCheckRecord> assistantChecks;
    void buildAssistantChecks() { notBuilt("SettingsPanel::buildAssistantChecks"); }
    void updateAssistantChecks(const std::vector<AssistantCheckRecord>&) {
        notBuilt("SettingsPanel::updateAssistantChecks");
    }
    void setAssistantCheck(int, int) { notBuilt("SettingsPanel::setAssistantCheck"); }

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
