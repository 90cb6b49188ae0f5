#pragma once
#include "core/ui/core/WindowView.h"
#include "game/frame/PendingRequest.h"

#include <map>
#include <string>
#include <vector>

class NpcDialogOptionItem;
class NpcDialogWindow;
struct NpcFunctionRecord;
struct SceneNpcRecord;

// The talk with an NPC: his words, and up to four answers. An answer is a quest, or something else that the NPC can do
// for the player. A chosen quest shows in the same window, to be taken or handed in.
class NpcDialogPanel : public WindowView {
public:
    NpcDialogPanel();

    // Opens the talk. Nothing opens outside of a city, or while a new feature is being announced.
    void showDialog(const SceneNpcRecord& npc, const std::string& text, const std::vector<NpcFunctionRecord>& options);
    // What the NPC says of the quest that the player has chosen. These change an open talk, but never open one.
    void setAcceptDialog(const std::string& text, int exp, int coin, int questId);
    void setFinishDialog(const std::string& text, int questId);

    // Chooses the answer that carries on the quest which the HUD follows; false when there is none to choose.
    bool answerForQuest();

private:
    void onShow() override;
    void onClose() override;
    void showOptions(const std::string& text, const std::vector<NpcFunctionRecord>& options);
    void choose(const NpcFunctionRecord& option);
    void showQuest(const std::string& text, const std::string& answer, const Callback<void()>& chosen);

    const Ref<NpcDialogWindow> window_;
    int npcId_ = 0;
    std::map<int, PendingRequest> asked_; // the quests of this talk that the player has chosen
    Ref<NpcDialogOptionItem> questRow_;   // the answer that carries on the quest which the HUD follows
};
