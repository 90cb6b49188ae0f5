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

    void show(const std::vector<Ref<QuestRecord>>& quests,
              const Ref<QuestRecord>& chosen); // in the order of their kinds

    Callback<void(const Ref<QuestRecord>&)> questCallBack; // a title has been tapped

private:
    void fold(int kind);

    const Ref<ScrollList> rows_;
    std::set<int> folded_;
    std::vector<Ref<QuestRecord>> quests_;
    Ref<QuestRecord> chosen_;
};
