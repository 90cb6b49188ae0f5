#pragma once
#include "core/mvc/IController.h"
#include "game/features/player/DailyCounterRecord.h"

#include <map>
#include <vector>

// What the server counts for each day, by DailyCounterTypes.
//
// A window that shows a counter reads it when it opens, and follows DAILY_UPDATE, whose body is the DailyCounterRecord.
class DailyCounterController : public IController {
public:
    Ref<DailyCounterRecord> get(int type) const; // nothing until the server has told of the counter
    int times(int type) const;                   // 0 until then

    void setCounters(const std::vector<Ref<DailyCounterRecord>>& records); // the others stay as they are
    void updateCounter(const Ref<DailyCounterRecord>& record);

    void clear() override { dailyCounters_.clear(); }

private:
    void showInfo(int type) const;

    std::map<int, Ref<DailyCounterRecord>> dailyCounters_;
};
