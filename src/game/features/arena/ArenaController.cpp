/*
 * Takes in what the server says of the arena and spreads it over the arena view, the ranking
 * window and the HUD. The only battles it stores are those in challengeLog: a full arena message
 * replaces them, while a challenge result brings a single battle that is put before the ones
 * already there. Both end in show, which passes the whole state to the view.
 */
#include "game/features/arena/ArenaController.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/features/arena/ArenaHeroListPanel.h"
#include "game/features/arena/ArenaMapView.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr size_t MOST_BATTLES = 5; // the lines of the arena

void show(const ArenaInfoRecord& info, const std::vector<ArenaRankRecord>& challengers,
          const std::vector<ArenaLogRecord>& log) {
    views().arena.tell(&ArenaMapView::setMyInfo, info);
    views().arena.tell(&ArenaMapView::setChallengers, challengers);
    views().arena.tell(&ArenaMapView::setLogs, log);
}

} // namespace

void ArenaController::onArenaInfo(const ArenaInfoRecord& info, const std::vector<ArenaRankRecord>& challengers,
                                  const std::vector<ArenaLogRecord>& log) {
    // Taken over at the length the server sent; only onChallengeResult cuts the log.
    challengeLog = log;
    show(info, challengers, challengeLog);
}

void ArenaController::onChallengeResult(const ArenaInfoRecord& info, const std::vector<ArenaRankRecord>& challengers,
                                        const ArenaLogRecord& battle) {
    challengeLog.insert(challengeLog.begin(), battle);
    // The minimum keeps resize from adding empty battles: 2 old ones and the new one stay 3, while
    // 5 and the new one are cut from 6 to 5, which drops the oldest.
    challengeLog.resize(std::min(challengeLog.size(), MOST_BATTLES));
    show(info, challengers, challengeLog);
}

void ArenaController::onHeroList(const std::vector<ArenaOpponentRecord>& players) {
    views().arenaPlayerList().update(players);
}

void ArenaController::onBuyResult(bool success) {
    // A refusal shows no notice here. Its count is part of the subject of ArenaMapView's next
    // offer, which therefore differs from the refused one.
    if (success)
        FloatingNotice::showFailTip(ResourceStore::getLang("arena_buy_challenge_succ"));
    else
        ++refusedPurchases;
}

void ArenaController::onBonusInfo(int rank, int copper, int prestige) {
    MainHudView& hud = views().mainHud();
    hud.showTopFunc(TopFunctionIds::ARENA_BONUS);
    hud.setTopFuncDesc(TopFunctionIds::ARENA_BONUS,
                       ResourceStore::getLang("top_arena_bonus_tip", {rank, copper, prestige}));
}

void ArenaController::onBonusClear() {
    views().mainHud().hideTopFunc(TopFunctionIds::ARENA_BONUS);
}
