#pragma once
#include "core/mvc/IView.h"
#include "game/features/arena/ArenaRecords.h"
#include "game/features/cooldowns/CdRecord.h"
#include "game/widgets/PriceQuestion.h"

#include <vector>

class ArenaSceneView;

// Leads the player through the arena. Some times a day he can challenge somebody who stands above him, and after each
// battle his men have to rest. Gold buys further challenges, and ends the rest.
class ArenaMapView : public IView {
public:
    ArenaMapView();
    ~ArenaMapView() override;

    void show() override;
    void close() override;

    // ---- What the server says

    void setMyInfo(const ArenaInfoRecord& info);
    void setChallengers(const std::vector<ArenaRankRecord>& challengers);
    void setLogs(const std::vector<ArenaLogRecord>& battles);
    void updateCd(const Ref<CdRecord>& record); // of the rest

private:
    void refreshChallengeTimes();
    void challenge(int rank);
    Offer anotherChallenge() const;
    void endWait();
    void askReplay(const std::string& reportId, const std::string& question);

    const Ref<ArenaSceneView> scene_;
};
