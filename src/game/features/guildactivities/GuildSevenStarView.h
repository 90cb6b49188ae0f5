#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/guildactivities/SevenStarMemberRecord.h"

class GuildSevenStarSeat;

// The window with the demon before the gate, and the seven seats below it.
class GuildSevenStarView : public WindowPanel {
public:
    GuildSevenStarView();

    void updateSeats(const std::vector<SevenStarMemberRecord>& seats); // all seven, from the left
    void updateNeedPeople(int needed, bool isSeated);                  // isSeated: the player has a seat

    Callback<void()> joinCallBack;
    Callback<void()> callCelestialCallBack;
    Callback<void()> callMembersCallBack;

private:
    std::vector<Ref<GuildSevenStarSeat>> seats_;
    const Ref<BaseTextField> needed_;
    Ref<Button> callMembersBtn_;
};
