#pragma once
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <set>
#include <vector>

class ScrollList;
struct QuestRecord;

// Titles of quests below the names of their kinds. A tap on a kind folds its quests away.
class QuestListBox : public Sprite {
public:
    QuestListBox();

    // The quests have to come in the order of their kinds.
    void show(const std::vector<Ref<QuestRecord>>& quests, const Ref<QuestRecord>& chosen);

    Callback<void(const Ref<QuestRecord>&)> questCallBack; // a title has been tapped

private:
    void fold(int kind);

    const Ref<ScrollList> rows_;
    std::set<int> folded_; // the kinds whose quests are hidden
    std::vector<Ref<QuestRecord>> quests_;
    Ref<QuestRecord> chosen_;
};
