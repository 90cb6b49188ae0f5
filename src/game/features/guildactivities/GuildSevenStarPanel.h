#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/guildactivities/SevenStarMemberRecord.h"

class GuildSevenStarView;

// Seven members of the guild sit down in the shape of the Dipper to hold off a demon. Whoever has a seat can call
// others, and the celestial. It opens when the server tells who sits there.
class GuildSevenStarPanel : public WindowView {
public:
    GuildSevenStarPanel();

    void updateSeats(const std::vector<SevenStarMemberRecord>& taken);
    void
    checkJoinResult(const std::vector<SevenStarMemberRecord>& seats); // once all are taken, tells a player who has one

    void clear() override { taken_.clear(); }

private:
    void onShow() override { fill(); }
    void fill();
    void callCelestial();

    const Ref<GuildSevenStarView> window_;
    std::vector<SevenStarMemberRecord> taken_;
};
