#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/guildactivities/SevenStarMemberRecord.h"

class GuildSevenStarSeat;

// The demon before the gate, and below it the seven seats.
class GuildSevenStarView : public WindowPanel {
public:
    GuildSevenStarView();

    void updateSeats(const std::vector<SevenStarMemberRecord>& seats); // all seven, from the left
    void updateNeedPeople(int needed, bool isSeated);                  // the player has a seat himself

    Callback<void()> joinCallBack;
    Callback<void()> callCelestialCallBack;
    Callback<void()> callMembersCallBack;

private:
    std::vector<Ref<GuildSevenStarSeat>> seats_;
    const Ref<BaseTextField> needed_;
    const Ref<Button> callMembersBtn_;
};
