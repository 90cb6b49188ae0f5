#pragma once
#include "core/mvc/IView.h"
#include "core/mvc/Subscriptions.h"
#include "game/features/arena/ArenaRecords.h"
#include "game/features/cooldowns/CdRecord.h"

#include <vector>

class ArenaSceneView;

// Leads the player through the arena. He challenges whoever stands above him, some times a day, and has to rest after
// each battle; both more challenges and less rest can be had for gold.
class ArenaMapView : public IView {
public:
    ArenaMapView();
    ~ArenaMapView() override;

    void show() override;
    void close() override;
    void clear() override;

    void setMyInfo(const ArenaInfoRecord& info);
    void setChallengers(const std::vector<ArenaRankRecord>& challengers);
    void setLogs(const std::vector<ArenaLogRecord>& battles);
    void updateCd(const Ref<CdRecord>& record);

private:
    void refreshChallengeTimes();
    void challenge(int rank);
    void buyChallenge();
    void endWait();
    void askReplay(const std::string& reportId, const std::string& question);

    const Ref<ArenaSceneView> scene_;
    Subscriptions heard_; // until the scene is gone, also below a battle
};
