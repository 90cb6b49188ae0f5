#pragma once
#include "core/ui/core/WindowView.h"

class QuestLogWindow;
struct QuestRecord;

// All quests of the player: those that he has taken, those that he could take, and what each of them is about. The log
// opens with the quest that he has read last, and keeps it whatever happens to others.
class QuestLogPanel : public WindowView {
public:
    QuestLogPanel();

    void refresh(); // the quests have changed

private:
    void onShow() override;
    void showQuest(const Ref<QuestRecord>& quest);
    void fill();
    void follow();
    void followLink(const std::string& link);

    const Ref<QuestLogWindow> window_;
    int lastShown_[2] = {};  // for each tab, the id of the quest that was read there last
    Ref<QuestRecord> quest_; // the one that is being read
};
