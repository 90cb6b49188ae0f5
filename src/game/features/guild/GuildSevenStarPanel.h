/*
 * Takes lists of members for a view that is not built yet, drops them, and reports the called
 * method through notBuilt.
 */
#pragma once
#include "game/features/guild/SevenStarMemberRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class GuildSevenStarPanel : public UnbuiltView {
public:
    void updateSeats(const std::vector<SevenStarMemberRecord>&) { notBuilt("GuildSevenStarPanel::updateSeats"); }
    void checkJoinResult(const std::vector<SevenStarMemberRecord>&) {
        notBuilt("GuildSevenStarPanel::checkJoinResult");
    } // all seats are taken
};
