/*
 * Tells one battle in a sentence with an arrow beside it, and turns a tap into the question
 * whether to watch it. setData keeps its own copy of the record and onClick builds the question
 * from that copy, so the sentence and the question speak of the same battle. Without a battle, a
 * tap does nothing.
 */
#include "game/features/arena/ArenaBattleLogLine.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"

namespace {

constexpr double ARROW_GAP = 20;
constexpr double ARROW_LIFT = 3;

// The attacker is named first, whoever won. If the player was attacked and won, the values are the
// opponent, "battleFail", you, "battleSuccess".
std::string questionOf(const ArenaLogRecord& battle) {
    const std::string you = ResourceStore::getLang("you"), other = Html::plain(battle.opponentName);
    const std::string won = ResourceStore::getLang("battleSuccess"), lost = ResourceStore::getLang("battleFail");
    const std::string &yours = battle.isWin ? won : lost, &others = battle.isWin ? lost : won;
    return battle.isAttack ? ResourceStore::getLang("arena_playBattleReport", {you, yours, other, others})
                           : ResourceStore::getLang("arena_playBattleReport", {other, others, you, yours});
}

} // namespace

ArenaBattleLogLine::ArenaBattleLogLine() : sentence_(make<BaseTextField>()), arrow_(make<SkinBitmap>()) {
    sentence_->setStyleName("ArenaLogText");
    add(sentence_);
    add(arrow_);
}

void ArenaBattleLogLine::setData(const std::optional<ArenaLogRecord>& battle) {
    data_ = battle;
    // No battle counts as no change, so the arrow is renewed before the early return and does not
    // keep the direction of an earlier battle.
    const int change = battle ? battle->rankChange : 0;
    arrow_->setBg(change > 0 ? "component_arrowUp" : change < 0 ? "component_arrowDown" : "");
    if (!battle)
        return sentence_->setText("");
    // Attack or defence is decided first, then the outcome: a lost defence gives
    // "challenge_defined_fail".
    const char* key = battle->isAttack ? battle->isWin ? "challenge_attack_win" : "challenge_attack_fail"
                      : battle->isWin  ? "challenge_defined_win"
                                       : "challenge_defined_fail";
    sentence_->fitHtml(ResourceStore::getHtmlLang(key, {StringUtil::secondtoDelayTime(battle->secondsAgo),
                                                        Html::plain(battle->opponentName)}) +
                       ResourceStore::getHtmlLang(change ? "challenge_rank" : "challenge_rank_nomove", {battle->rank}));
    // Must follow the new text, as textWidth depends on it. With a sentence 30 high at y 0 and an
    // arrow 20 high, y becomes (30 - 20) / 2 - 3 = 2.
    arrow_->setPosition(sentence_->x() + sentence_->textWidth() + ARROW_GAP,
                        sentence_->y() + (sentence_->height() - arrow_->height()) / 2 - ARROW_LIFT);
}

void ArenaBattleLogLine::onClick() {
    if (data_)
        clickCallBack(data_->battleReportId, questionOf(*data_));
}
