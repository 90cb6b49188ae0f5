#pragma once
#include "game/features/camp/CampBattleRecords.h"
#include "runtime/display/Sprite.h"

#include <deque>

class CampResultLine;
class ScrollList;

// The last fights, the newest at the end. The log follows them only while the player reads at its end.
class CampBattleResultLog : public Sprite {
public:
    static constexpr size_t MAXLINE = 30;

    CampBattleResultLog();
    ~CampBattleResultLog() override;

    void addItem(const CampFightRecord& fight);
    void clearList();

private:
    const Ref<ScrollList> list_;
    std::deque<Ref<CampResultLine>> lines_;
};
