/*
 * Decodes battle reports written as JSON text and checks the fighters, actions, resources and
 * bonuses that come out. The same report may use arrays or objects with numbers as keys, so the
 * tests compare the results and not the form. Damaged bonuses are skipped one by one, whereas a
 * text without a usable result is refused with a DataError.
 */
#include "game/features/battle/BattleReportParser.h"

#include "core/config/ResourcePaths.h"
#include "runtime/base/Bytes.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

// A report with these rounds; the result of an arena battle, whose own background does not count.
std::string reportWith(const std::string& rounds, const std::string& bonus = R"(["",0,""])") {
    // Key 1 holds the fighters, 2 the rounds, 3 the result and 4 the substitutes. Slots 8 and 18
    // belong to the attackers, 9 and 19 to the defenders. The 2 after "r1" says that the defenders
    // have won.
    return R"({"1":[[8,500,900,0,100,"h1","b1","Hero","Slash","10",0,1,1],[9,500,500,0,100,"h2","b1","Foe","Bite",8,2,1,1]],)"
           R"("4":{"0":[18,1,1,0,0,"","b2","Left"],"1":[19,1,1,0,0,"","b3","Right"]},)"
           R"("2":)" +
           rounds + R"(,"3":["r1",2,"50001",2,)" + bonus + R"(,"t1",3]})";
}

TEST(BattleReportParserTest, ActionsComeInTheirOrderHoweverTheReportIsWritten) {
    const std::string action = R"([0,9,0,"120",5,"0","",0,1,80])";
    // An action may also be an object that names only some of its fields by index. The loss of
    // -50.9 is a gain, cut down to 50.
    const std::string effect = R"({"1":8,"3":-50.9,"5":"777","9":44})";
    // Two ways to write the same four actions. The first has its keys out of order and an empty
    // list under 7, which adds nothing; the second fills gaps with null. In both, round 1 has one
    // action under 0 and two under 2, and round 2 has one each under 1 and 3.
    for (const std::string& rounds : {
             R"({"2":{"3":)" + action + R"(,"1":)" + effect + R"(},"1":{"2":[)" + action + "," + effect +
                 R"(],"7":[],"0":)" + action + "}}",
             "[null,[" + action + R"(,null,{"5":)" + action + R"(,"6":)" + effect + "}],[null," + effect + ",null," +
                 action + "]]",
         }) {
        const auto battle = BattleReportParser::decode(reportWith(rounds), 1, 0);
        std::vector<std::pair<int, int>> order;
        for (const BattleRoundActionData& each : battle->roundActions)
            order.emplace_back(each.roundIndex, each.actionType);
        ASSERT_THAT(order, ElementsAre(std::pair(1, 0), std::pair(1, 2), std::pair(2, 1), std::pair(2, 3))) << rounds;

        EXPECT_EQ(battle->roundActions[0].hpChange, -120); // lost
        ASSERT_EQ(battle->roundActions[1].actionList.size(), 2U);
        const BattleRoundActionData& healed = battle->roundActions[1].actionList[1];
        EXPECT_EQ(healed.hpChange, 50);
        EXPECT_FALSE(healed.isClose()); // far wins over close
        EXPECT_FALSE(healed.isCommon());
        EXPECT_TRUE(battle->replay);
    }
}

TEST(BattleReportParserTest, WhatABattleShowsIsNamedOnce) {
    const auto battle = BattleReportParser::decode(
        reportWith(R"({"0":{"0":[0,8,0,0,0,"777"],"1":[0,8,9,0,0,""],"3":[0,8,9,0,0,"0"]}})"), 0, 1);
    // Both fighters wear b1, yet it is listed once, after the bodies of the substitutes. The
    // effects "" and "0" name nothing to load.
    EXPECT_THAT(battle->resList(), ElementsAre(ResourcePaths::getCharPath("b2"), ResourcePaths::getCharPath("b3"),
                                               ResourcePaths::getCharPath("b1"), ResourcePaths::getEffectPath("777"),
                                               ResourcePaths::getMapPath(ResourcePaths::AREA_BATTLE_BG)));
    EXPECT_EQ(battle->result.title, "arena");
    EXPECT_FALSE(battle->result.canFightAgain);
    EXPECT_TRUE(battle->substitutes[0]->isAttacker);
    EXPECT_FALSE(battle->substitutes[1]->isAttacker);
    EXPECT_EQ(battle->getWinnerLeader()->name, "Foe");
    EXPECT_EQ(battle->getLoserLeader()->name, "Hero");
}

TEST(BattleReportParserTest, ABattleWithoutATitleOfItsOwnBearsNone) {
    const auto battle = BattleReportParser::decode(R"({"3":["r1",1,"",7,["",0,""],""]})", 0, 0);
    EXPECT_EQ(battle->result.title, "") << "guilds are no camps";
}

TEST(BattleReportParserTest, DamagedBonusesAreLeftOut) {
    const auto battle = BattleReportParser::decode(
        reportWith("{}", R"(["i1,Herb,1,2;i1,Herb,1,2;broken,1;",7,"type=3,count=100;type=4;3,100;",0,0,3])"), 0, 0);
    ASSERT_EQ(battle->result.bonusItems.size(), 2U);
    EXPECT_EQ(battle->result.bonusItems[1].name, "Herb");
    ASSERT_EQ(battle->result.coinBonuses.size(), 1U);
    EXPECT_EQ(battle->result.coinBonuses[0].count, "100");
    EXPECT_EQ(battle->result.stageStar, 3);
}

TEST(BattleReportParserTest, WhatIsNoReportIsRefused) {
    // In turn: no JSON, JSON of the wrong kind, a text that breaks off, a result that is too
    // short, and one with null in place of its bonuses.
    for (const char* text : {"", "null", "7", "[]", "{", R"({"3":["r1",1]})", R"({"3":["r1",1,"",1,null]})"})
        EXPECT_THROW(BattleReportParser::decode(text, 0, 0), DataError) << text;
}

} // namespace
