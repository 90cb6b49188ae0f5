#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/guildactivities/SevenStarMemberRecord.h"

class GuildSevenStarView;
struct Offer;

// Seven members of the guild sit down in the shape of the Dipper to hold off a demon. Whoever has a seat can call other
// members, and the celestial. The window opens when the server tells of the seats. Its messages: guild/GuildMessages.
class GuildSevenStarPanel : public WindowView {
public:
    GuildSevenStarPanel();

    void updateSeats(const std::vector<SevenStarMemberRecord>& taken);
    // All seats are taken: a player who has one reads that it is done.
    void checkJoinResult(const std::vector<SevenStarMemberRecord>& seats);

private:
    void onShow() override { fill(); }
    void fill();
    Offer celestial() const;

    const Ref<GuildSevenStarView> window_;
    std::vector<SevenStarMemberRecord> taken_;
};
