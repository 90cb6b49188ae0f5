#pragma once
#include "core/mvc/IController.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/cooldowns/CdRecord.h"
#include "game/widgets/PriceQuestion.h"

#include <map>

// The queues in which the player waits, and what it costs to end a wait. The view of a queue's feature is told of each
// change.
class CooldownQueueController : public IController {
public:
    // Whether nothing of this type (CdQueueTypes) can be started now; also while the server has told of no queue.
    bool isCdBusy(int type) const;
    Ref<CdRecord> getCdRecord(int type, int index) const; // nothing when there is none
    const std::vector<Ref<CdRecord>>& cdList() const { return cdList_; }
    int getClearPrice(int type) const;         // gold for each minute that has begun; -1 when it cannot be bought
    int costOfEnd(const CdRecord& wait) const; // in gold, now; 0 when it cannot be ended, or has ended
    // To end a wait for gold, for PriceQuestion::ask. The question's key is that of a text which takes the price.
    Offer endOf(int type, int index, const std::string& neverAskKey = "",
                const std::string& questionKey = "cd_quick_alert") const;

    // ---- What the server says

    void setCdList(const std::vector<Ref<CdRecord>>& list);
    void updateCdRecord(const Ref<CdRecord>& record); // a new one too
    void setClearPrice(int type, int price) { ybConsume_[type] = price; }

    void clear() override;

private:
    void tellFeature(const Ref<CdRecord>& record) const;

    std::vector<Ref<CdRecord>> cdList_;
    std::map<int, int> ybConsume_; // clearing prices by type
};
