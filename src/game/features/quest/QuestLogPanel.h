#pragma once
#include "core/ui/core/WindowView.h"

class QuestLogWindow;
struct QuestRecord;

// All quests of the player: what he has taken, what he could take, and what each of them is about. It opens with the
// one that he has read last.
class QuestLogPanel : public WindowView {
public:
    QuestLogPanel();

    void refresh(); // the quests have changed while the log is open

private:
    void onShow() override { refresh(); }
    void showQuest(const Ref<QuestRecord>& quest);
    void fill();
    void follow();
    void followLink(const std::string& link);

    const Ref<QuestLogWindow> window_;
    int lastShown_[2] = {}; // the quest's id, in each tab
    Ref<QuestRecord> quest_;
};
