/*
 * Turns the JSON text of a report into the records that a battle plays. decode() wraps the root in
 * Entries, which reads a list by number whichever way it is written, and hands its parts to
 * readFighters(), readRounds() and readResult(). These fill the records and, on the way, note in
 * the report which files will be needed. Entries that are absent read as nothing, 0 or an empty
 * text; the one thing insisted on here is the bonus list within the result. The remaining methods
 * answer questions about the decoded report.
 */
#include "game/features/battle/BattleReportParser.h"

#include "core/config/ResourcePaths.h"
#include "core/utils/StringUtil.h"
#include "game/features/battle/BattleConstants.h"
#include "game/features/battle/BattleReportFieldIndexes.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/files/Json.h"

#include <nlohmann/json.hpp>

namespace {

using Action = BattleRoundActionData;
using Index = BattleReportFieldIndexes;

// A report is made of lists whose entries count, however they are written: as an array, or as an object whose keys are
// the numbers.
class Entries {
public:
    // Only borrows the JSON, which must outlive this object and all that entries() and each() hand
    // out. decode() keeps the root in a local variable until everything has been read.
    explicit Entries(const Json* json) : json_(json) {}

    explicit operator bool() const { return json_ && json_->is_structured(); }
    // Gives a null pointer alike for a missing list, an index past the end, an absent key and a
    // JSON null, so callers need a single check. In an object, index 3 is looked up as the key
    // "3". The index must not be negative, since an array is checked only at its upper end.
    const Json* at(int index) const {
        if (!*this)
            return nullptr;
        if (json_->is_array())
            return index < int(json_->size()) ? present((*json_)[size_t(index)]) : nullptr;
        const auto found = json_->find(std::to_string(index));
        return found == json_->end() ? nullptr : present(*found);
    }
    Entries entries(int index) const { return Entries(at(index)); }
    // Accepts a number in whatever form it was written: 12, 12.0 and "12" are all converted to
    // int. Lists and absent entries give 0, so a caller cannot tell an absent number from a real
    // 0.
    int number(int index) const {
        const Json* value = at(index);
        if (!value || value->is_structured())
            return 0;
        if (value->is_number_integer())
            return int(value->get<int64_t>());
        if (value->is_number())
            return toInt(value->get<double>());
        // Nulls, lists and numbers have been dealt with above, so what is not a text here is a
        // bool, and true counts as 1.
        return value->is_string() ? toInt(value->get_ref<const std::string&>()) : value->get<bool>();
    }
    std::string text(int index) const {
        const Json* value = at(index);
        if (!value || value->is_structured())
            return "";
        // dump() writes out a value that is no text: the number 7001 becomes "7001".
        return value->is_string() ? value->get<std::string>() : value->dump();
    }
    // Calls back with the number and the content of each entry, as they are written.
    template <class Visit> void each(const Visit& visit) const {
        if (!*this)
            return;
        // Counts null entries too, although they are not visited, so that later ones keep their
        // places: [a, null, b] calls back with 0 and 2.
        int index = 0;
        for (auto entry = json_->begin(); entry != json_->end(); ++entry, ++index)
            if (present(*entry))
                visit(json_->is_array() ? index : toInt(entry.key()), Entries(&*entry));
    }

private:
    static const Json* present(const Json& json) { return json.is_null() ? nullptr : &json; }

    const Json* json_;
};

// The side follows from the slot, by a different rule for each list: a substitute attacks only in
// slot 18, while for the others BattleConstants::attacks() decides.
std::vector<Ref<BattleFighterData>> readFighters(const Entries& list, BattleReportParser& report, bool areSubstitutes) {
    constexpr int LEFT_SUBSTITUTE = 18; // all others stand on the right
    std::vector<Ref<BattleFighterData>> fighters;
    list.each([&](int, const Entries& entry) {
        const auto fighter = make<BattleFighterData>();
        fighter->pos = entry.number(Index::FIGHTER_POS);
        fighter->isAttacker = areSubstitutes ? fighter->pos == LEFT_SUBSTITUTE : BattleConstants::attacks(fighter->pos);
        fighter->hp = entry.number(Index::FIGHTER_CUR_HP);
        fighter->maxHp = entry.number(Index::FIGHTER_MAX_HP);
        fighter->morale = entry.number(Index::FIGHTER_CUR_MORALE);
        fighter->maxMorale = entry.number(Index::FIGHTER_MAX_MORALE);
        fighter->head = entry.text(Index::FIGHTER_HEAD);
        fighter->body = entry.text(Index::FIGHTER_BODY);
        fighter->name = StringUtil::getPlayerName(entry.text(Index::FIGHTER_NAME));
        fighter->skillName = entry.text(Index::FIGHTER_SKILL_NAME);
        fighter->level = entry.number(Index::FIGHTER_LEVEL);
        fighter->abilishType = entry.number(Index::FIGHTER_ABILISH_TYPE);
        fighter->leaderFlag = entry.number(Index::FIGHTER_GENERAL_FLAG);
        fighter->color = entry.number(Index::FIGHTER_COLOR);
        // Noted for substitutes as well, so their bodies are on the list before they enter the
        // battle.
        report.addRes(ResourcePaths::getCharPath(fighter->body));
        fighters.push_back(fighter);
    });
    return fighters;
}

// Round and type are handed in because they are the numbers under which the entry stands in the
// report, not fields within it.
Action readAction(const Entries& entry, int round, int type, BattleReportParser& report) {
    Action action;
    action.roundIndex = round;
    action.actionType = type;
    action.sourcePos = entry.number(Index::SINGLEACTION_SOURCE_POS);
    action.targetPos = entry.number(Index::SINGLEACTION_TARGET_POS);
    // A loss of 120 becomes -120, and a loss of -30 becomes a gain of 30. The value is widened
    // first because turning the sign of the lowest int would overflow.
    action.hpChange = int(-int64_t(entry.number(Index::SINGLEACTION_HP_CHANGE))); // the report tells the loss
    action.moraleChange = entry.number(Index::SINGLEACTION_MORALE);
    action.roleEffect = entry.text(Index::SINGLEACTION_ROLE_EFFECT);
    action.buffAdd = entry.text(Index::SINGLEACTION_BUFF_ADD);
    action.buffFlag = entry.number(Index::SINGLEACTION_BUFF_FLAG);
    action.actionStatus = entry.number(Index::SINGLEACTION_ACTION_STATUS);
    if (!action.roleEffect.empty() && action.roleEffect != "0")
        report.addRes(ResourcePaths::getEffectPath(action.roleEffect));
    return action;
}

std::vector<Action> readRounds(const Entries& rounds, BattleReportParser& report) {
    std::vector<Action> actions;
    rounds.each([&](int round, const Entries& kinds) {
        kinds.each([&](int type, const Entries& entry) {
            // A defence entry is itself a list, with a record for each fighter who is hit. They
            // are gathered in the actionList of one outer action: an attack that hits three
            // fighters yields one action with three records. The outer action has only its round
            // and type set, so its slots stay 0 and must not be read as a fighter's.
            if (type == Action::DEFENCE_ACTION) {
                Action defence;
                defence.roundIndex = round;
                defence.actionType = type;
                entry.each([&](int, const Entries& one) {
                    defence.actionList.push_back(readAction(one, round, type, report));
                });
                actions.push_back(std::move(defence));
            } else if (type >= Action::BUFF_ACTION && type <= Action::ONDEPLOY_ACTION) {
                // Takes the kinds 0, 1 and 3, as 2 has its own branch above. Entries under other
                // numbers are left out.
                actions.push_back(readAction(entry, round, type, report));
            }
        });
    });
    // Playback needs rounds in order and the kinds in order within a round, but an object may list
    // its key "10" before "2". Pairs compare the round first, so round 1 kind 3 comes before round
    // 2 kind 0. Being stable, the sort leaves actions with equal pairs as they were read.
    std::stable_sort(actions.begin(), actions.end(), [](const Action& a, const Action& b) {
        return std::pair(a.roundIndex, a.actionType) < std::pair(b.roundIndex, b.actionType);
    });
    return actions;
}

// "7001,Herb,1,2;7002,Sword,3,1;"
std::vector<BattleResultData::Item> readItems(const std::string& text) {
    // The first piece above gives icon "7001", name "Herb", color "1" and count "2". Pieces with
    // fewer than four fields are dropped, which covers an empty one after the last semicolon;
    // fields beyond the fourth are ignored.
    std::vector<BattleResultData::Item> items;
    for (const std::string& piece : split(text, ";"))
        if (const std::vector<std::string> fields = split(piece, ","); fields.size() >= 4)
            items.push_back({fields[0], fields[1], fields[2], fields[3]});
    return items;
}

// "type=3,count=50;"
std::vector<BattleResultData::Money> readMoney(const std::string& text) {
    std::vector<BattleResultData::Money> money;
    for (const std::string& piece : split(text, ";")) {
        const std::vector<std::string> fields = split(piece, ",");
        if (fields.size() < 2)
            continue;
        // Goes by position and not by the word before the equals sign: the first field gives the
        // type, here "3", and the second the count, here "50". A field without an equals sign
        // makes the whole piece drop out.
        const std::vector<std::string> type = split(fields[0], "="), count = split(fields[1], "=");
        if (type.size() > 1 && count.size() > 1)
            money.push_back({type[1], count[1]});
    }
    return money;
}

// Holds bare pointers, so the texts must last as long as the table does, as literals do.
// readResult() copies them into strings.
struct Ground {
    const char* background;
    const char* title;
};

// What a battle looks like, but for those of a stage, whose report says it.
const std::map<int, Ground> GROUNDS = {
    {BattleConstants::ARENA_PVP, {ResourcePaths::AREA_BATTLE_BG, "arena"}},
    {BattleConstants::CAMP_PVP, {ResourcePaths::CAMP_BATTLE_BG, "camp"}},
    {BattleConstants::BOSS_PVE, {ResourcePaths::BOSS_BATTLE_BG, "boss"}},
    {BattleConstants::GUILD_BOSS_PVE, {ResourcePaths::BOSS_BATTLE_BG, "guildboss"}},
    {BattleConstants::CONVOY_PVE, {ResourcePaths::CONVOY_BG, "convoy"}},
    {BattleConstants::FORMATION_PVE, {ResourcePaths::FORMATION_BG, "formation"}},
    {BattleConstants::ASSISTROLE_PVE, {ResourcePaths::ASSISTROLE_BG, "assistrole"}},
    {BattleConstants::LANDLORDS_PVP, {ResourcePaths::TWELVEHERO_BG, "landlords"}},
    {BattleConstants::LANDLORDS_HELP_PVP, {ResourcePaths::TWELVEHERO_BG, "landlords"}},
    {BattleConstants::HEGEMONWAR_PVP, {ResourcePaths::HEGEMON_BATTLE, "landlords"}},
    {BattleConstants::TWELVEHERO_PVE, {ResourcePaths::TWELVEHERO_BG, "twelvehero"}},
};
const Ground OTHER_GROUND = {ResourcePaths::CAMP_BATTLE_BG, ""}; // no title would be right for all of them

BattleResultData readResult(const Entries& entry, BattleReportParser& report) {
    // An absent result yields empty Entries, whose own entries are empty too, so the one check
    // below catches both a report without a result and a result without a bonus list.
    const Entries bonus = entry.entries(Index::RESULT_BATTLE_BONUS);
    if (!bonus)
        throw DataError("a battle without a result");
    BattleResultData result;
    result.id = entry.text(Index::RESULT_REPORT_ID);
    result.attackWin = entry.number(Index::RESULT_ATTACK_WIN);
    result.battleType = entry.number(Index::RESULT_BATTLE_TYPE);
    // Only a stage names its own map and title. For other types the report's values are not read,
    // and a type that GROUNDS does not list gets OTHER_GROUND.
    if (result.battleType == BattleConstants::STAGE_PVE) {
        result.background = entry.text(Index::RESULT_BACKGROUND);
        result.title = entry.text(Index::RESULT_BATTLE_TITLE);
    } else {
        const auto ground = GROUNDS.find(result.battleType);
        const Ground& shown = ground == GROUNDS.end() ? OTHER_GROUND : ground->second;
        result.background = shown.background;
        result.title = shown.title;
    }
    constexpr int ELITE = 1, FIRST_FIGHT = 2;
    // Either bit rules out another fight: 1, 2 and 3 give false, while 0 and 4 give true. An
    // absent entry reads as 0 and so allows it.
    result.canFightAgain = !(entry.number(Index::RESULT_STAGE_INFO) & (ELITE | FIRST_FIGHT));
    result.attackFirstBattVal = entry.number(Index::RESULT_ATTACK_FIRST_BATT_VAL);
    result.defenceFirstBattVal = entry.number(Index::RESULT_DEFENCE_FIRST_BATT_VAL);
    result.cultivatePet = entry.text(Index::RESULT_CULTIVATE_PET);
    result.attackTeamSkillType = entry.number(Index::ATTACK_TEAM_SKILL_TYPE);
    result.defenceTeamSkillType = entry.number(Index::DEFENCE_TEAM_SKILL_TYPE);
    result.landownerResultType = entry.text(Index::RESULT_LANDOWNER_RESULT_TYPE);
    result.attackerEudemon = entry.text(Index::RESULT_ATACKER_EUDEMON);
    result.defencerEudemon = entry.text(Index::RESULT_DEFENCER_EUDEMON);

    result.bonusItems = readItems(bonus.text(Index::BONUS_ITEM_BONUS));
    result.expBonus = bonus.number(Index::BONUS_EXP_BONUS);
    result.coinBonuses = readMoney(bonus.text(Index::BONUS_COIN_BONUS));
    result.prestigeBonus = bonus.number(Index::BONUS_PRESITGE_BONUS);
    result.yueliBonus = bonus.number(Index::BONUS_YUELI_BONUS);
    result.stageStar = bonus.number(Index::BONUS_STAGE_STAR);
    result.attackScore = bonus.number(Index::BONUS_ATTACK_SCORE);
    result.defenceScore = bonus.number(Index::BONUS_DEFENCE_SCORE);
    result.totalDamage = bonus.number(Index::BONUS_TOTAL_DAMAGE);
    result.extraCoinCoeff = bonus.number(Index::BONUS_EXTRACOINCOEFF_DAMAGE);
    result.maxHpBonus = bonus.number(Index::BONUS_MAXHP_BONUS);
    result.cultivateLevel = bonus.text(Index::BONUS_CULTIVATE_LEVEL);
    // Has to follow the choice above, since the map's path is made from the background that was
    // chosen.
    report.addRes(ResourcePaths::getMapPath(result.background));
    return result;
}

} // namespace

// Everything is copied out of the JSON, which ends with this call. If a step throws, the caller
// gets no half-filled report. isWatchedAgain and sides are not set here and keep their defaults.
Ref<BattleReportParser> BattleReportParser::decode(std::string_view reportText, int replayFlag, int skipFlag) {
    const Json json = parseJson(reportText);
    const Entries report(&json);
    const auto battle = make<BattleReportParser>();
    battle->replay = replayFlag != 0;
    battle->allowSkip = skipFlag;
    battle->substitutes = readFighters(report.entries(Index::SUB_FIGHTER_RECORD), *battle, true);
    battle->fighters = readFighters(report.entries(Index::BATTLE_FIGHTER_RECORD), *battle, false);
    battle->roundActions = readRounds(report.entries(Index::BATTLE_ROUND_RECORD), *battle);
    battle->result = readResult(report.entries(Index::BATTLE_RESULT_RECORD), *battle);
    return battle;
}

// Drops empty paths and repeats, so two fighters with the same body add one file. Paths stay in
// the order in which they were first added.
void BattleReportParser::addRes(const std::string& path) {
    if (!path.empty() && std::find(resList_.begin(), resList_.end(), path) == resList_.end())
        resList_.push_back(path);
}

// Looks at the kind of battle alone. Whether this player may skip is a separate matter, told by
// allowSkip, and beginBattle() asks for both.
bool BattleReportParser::skippable() const {
    return result.battleType != BattleConstants::BOSS_PVE && result.battleType != BattleConstants::GUILD_BOSS_PVE;
}

// The list shares its records with fighters, so a change of health made through one is seen
// through the other.
std::vector<Ref<BattleFighterData>> BattleReportParser::getAttackerFighters() const {
    std::vector<Ref<BattleFighterData>> attackers;
    for (const Ref<BattleFighterData>& fighter : fighters)
        if (fighter->isAttacker)
            attackers.push_back(fighter);
    return attackers;
}

// Only 1 and 2 name a winner: 1 looks for the attackers' leader, 2 for the defenders'. Other
// values give nothing, not a guess at a side.
Ref<BattleFighterData> BattleReportParser::getWinnerLeader() const {
    return result.attackWin == 1 || result.attackWin == 2 ? leaderOf(result.attackWin == 1) : nullptr;
}

// The mirror of getWinnerLeader(): attackWin 1 looks among the defenders and 2 among the
// attackers.
Ref<BattleFighterData> BattleReportParser::getLoserLeader() const {
    return result.attackWin == 1 || result.attackWin == 2 ? leaderOf(result.attackWin == 2) : nullptr;
}

// The first one flagged on that side counts, in the order of the report. Substitutes are not
// searched.
Ref<BattleFighterData> BattleReportParser::leaderOf(bool attackers) const {
    for (const Ref<BattleFighterData>& fighter : fighters)
        if (fighter->leaderFlag && fighter->isAttacker == attackers)
            return fighter;
    return nullptr;
}
