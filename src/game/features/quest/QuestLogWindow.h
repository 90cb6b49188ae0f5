#pragma once
#include "core/ui/core/WindowPanel.h"

#include <vector>

class QuestListBox;
class ScrollTextArea;
class TabBar;
struct QuestRecord;

// At the left the quests of one tab, at the right what the chosen quest is about.
class QuestLogWindow : public WindowPanel {
public:
    static constexpr int DOING = 0; // the tabs
    static constexpr int ACCEPTABLE = 1;

    QuestLogWindow();

    int tab() const; // -1 before the first choice
    void selectTab(int tab);
    void showQuests(const std::vector<Ref<QuestRecord>>& quests, const Ref<QuestRecord>& shown);
    void rest(); // another quest has come by itself: for a moment, nobody gives that one up by mistake

    Callback<void()> tabCallBack; // another tab is to be filled
    Callback<void(const Ref<QuestRecord>&)> questCallBack;
    Callback<void()> actionCallBack; // the player wants to go on with the quest that is shown
    Callback<void()> giveUpCallBack;
    Callback<void(const std::string&)> linkCallBack; // in its text: "acceptNpc", "finishNpc" or "findquest"

private:
    const Ref<TabBar> tabs_;
    const Ref<QuestListBox> list_;
    const Ref<ScrollTextArea> text_;
    const Ref<Button> actionButton_;
    const Ref<Button> giveUpButton_;
};
