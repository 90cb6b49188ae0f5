/*
 * Accepts the money tree's record and join list but keeps neither: both calls ignore their
 * arguments and only pass their own name to notBuilt.
 */
#pragma once
#include "game/features/guild/GuildNameLevelRecord.h"
#include "game/features/moneytree/MoneyTreeRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class MoneyTreePanel : public UnbuiltView {
public:
    // Opens it too.
    void setInfo(const MoneyTreeRecord&) { notBuilt("MoneyTreePanel::setInfo"); }
    void showJoinList(const std::vector<GuildNameLevelRecord>&, int /*nextLevelCount*/) {
        notBuilt("MoneyTreePanel::showJoinList");
    }
};
