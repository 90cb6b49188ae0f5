#pragma once
#include "core/mvc/IController.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/cooldowns/CdRecord.h"
#include "game/widgets/PriceQuestion.h"

#include <map>

// The queues in which the player waits, and what it costs to end a wait. The controller tells the view of a queue's
// feature of each change.
class CooldownQueueController : public IController {
public:
    // Whether all queues of a type (CdQueueTypes) are busy or locked. True while the server has told of none.
    bool isCdBusy(int type) const;
    Ref<CdRecord> getCdRecord(int type, int index) const; // nothing when there is none
    const std::vector<Ref<CdRecord>>& cdList() const { return cdList_; }
    int getClearPrice(int type) const;         // gold for each minute that has begun; -1 when gold does not help
    int costOfEnd(const CdRecord& wait) const; // gold to end the wait now; 0 when gold does not help, or it is over
    // For PriceQuestion::ask: the end of a wait. The text of `questionKey` takes the price.
    Offer endOf(int type, int index, const std::string& neverAskKey = "",
                const std::string& questionKey = "cd_quick_alert") const;

    // ---- What the server says

    void setCdList(const std::vector<Ref<CdRecord>>& list);
    void updateCdRecord(const Ref<CdRecord>& record); // of a queue that is known, or of a new one
    void setClearPrice(int type, int price) { ybConsume_[type] = price; }

    void clear() override;

private:
    void tellFeature(const Ref<CdRecord>& record) const;

    std::vector<Ref<CdRecord>> cdList_;
    std::map<int, int> ybConsume_; // see getClearPrice; by type
};
