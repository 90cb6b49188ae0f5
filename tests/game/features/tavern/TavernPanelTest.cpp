/*
 * Tests the tavern from both ends: taps go in through the panel, answers of the server through
 * TavernController, and the requests are compared byte by byte. Drawn cards are named by their
 * places and teachers by their ids, so the tests for cards watch how places shift while answers
 * are outstanding. Requests stay in the record until server.requests() fetches them, which after()
 * and answer() do at once. Time matters too: whatever has newly come under the finger takes no tap
 * for a moment, so tapLater() and answer() let 500 ms pass first.
 */
#include "game/features/tavern/TavernPanel.h"

#include "core/config/NotificationIds.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/OpcodeTable.h"
#include "game/features/generals/HireablePetRecord.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tavern/TavernController.h"
#include "game/features/tavern/TavernHeroData.h"
#include "game/features/tavern/TavernMessageHandlers.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/PendingRequest.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

using Keys = GamePropertyKeys;
using Ops = OpcodeTable;
using Hero = TavernHeroRecord;

namespace {

// Single bytes, because they are also written straight into the expected messages.
constexpr uint8_t LEADER = 1, SECOND = 2;

class TavernPanelTest : public PackFixture {
protected:
    TavernPanelTest() {
        controllers().pet().setPetList({pet(LEADER, "Zhao Yun", 1), pet(SECOND, "Guan Yu", 0)});
        const auto left = [](int type) {
            const auto counter = make<DailyCounterRecord>();
            counter->dataType = type;
            counter->times = 3;
            return counter;
        };
        // Three visits of either sort are left, so no test is stopped by the counters.
        controllers().dailyCounter().setCounters(
            {left(DailyCounterTypes::TAVERN_FREE_TIME), left(DailyCounterTypes::TAVERN_YUANBAO_TIME)});
        // 25'000 coins pay for a plain lesson at 10'000 but not for one at 80'000.
        props(LEADER)[Keys::COIN] = 25'000;
        views().tavernVisit().show();
        // The second state gives the feast its price of 50 gold, which the question before it
        // names.
        tavern.onOperStates({{1, 0, 0}, {2, 1, 50}});
        server.requests();
    }

    static Ref<PetInfoRecord> pet(uint32_t id, const std::string& name, int leaderFlag) {
        const auto made = make<PetInfoRecord>();
        made->petId = {0, id};
        made->name = name;
        made->leaderFlag = leaderFlag;
        // The template has the same number as the general, which is what the sets of the
        // collection are compared with.
        made->props = {{Keys::TEMPLATE_ID, std::to_string(id)}};
        return made;
    }
    // The leader's values lie in the map of the player himself, together with coins and prestige;
    // those of other generals are kept by id.
    PropertyMap& props(uint32_t pet) {
        PlayerPropertyController& store = controllers().playerProps();
        return pet == LEADER ? store.playerPropMap : store.petProps[{0, pet}];
    }
    template <class Record = Hero>
    static Ref<Record> hero(int kind, const std::string& name, int color = 1, std::vector<PropertyPair> props = {}) {
        const auto made = make<Record>();
        made->kind = kind;
        made->name = name;
        made->color = color;
        made->props = std::move(props);
        return made;
    }
    // The attribute names what is taught: "1" is strength and "3" is intellect, each with a count
    // of past lessons that sets the price.
    static Ref<Hero> teacher(int id, const std::string& name, int color = 1, const char* attribute = "1") {
        const Ref<Hero> made = hero(Hero::FOOD, name, color, {{Keys::HERO_PROP_TYPE, attribute}});
        made->id = id;
        return made;
    }
    // What has come to lie under the finger by itself takes no tap for a moment.
    void tapLater(const Point& place) {
        pass(500);
        tap(place);
    }
    GameServer::Requests after(const std::string& tapped) {
        tapOn(tapped);
        return server.requests();
    }

    GameServer::Requests answer(const std::string& button) {
        pass(500); // a question is not answered by mistake
        return after(button);
    }

    // Members are set up before the body of the constructor runs, which already needs both the
    // controller and the server.
    TavernController& tavern = controllers().tavern();
    GameServer server;
    const GameServer::Requests nothing;
    const Point start{812, 433}, food{363, 570}, well{597, 570}, friends{831, 570}, feast{872, 162}, hire{129, 570};
};

// The id of the general takes eight bytes and that of the teacher four, with the high bytes first,
// so these small ids fill just the last byte of each.
GameServer::Requests eats(uint8_t pet, uint8_t hero) {
    return {{Ops::CG_EAT_FOOD_HERO, {0, 0, 0, 0, 0, 0, 0, pet, 0, 0, 0, hero}}};
}

} // namespace

// Cards are named by their places, which shift with every card that leaves: a wrong one would send a hero home for
// ever.
TEST_F(TavernPanelTest, ACardIsTakenOnceAndNoOtherInItsPlace) {
    const GameServer::Requests hireFirst = {{Ops::CG_HIRE_HERO, {0}}}, sellFirst = {{Ops::CG_SELL_HERO, {0}}};
    tavern.onVisitResult({hero(Hero::UNIQUE, "Ma Chao"), hero(Hero::JUNK, "The cook"), hero(Hero::FOOD, "Lu Su")});
    EXPECT_EQ(after("Get to know"), hireFirst);
    EXPECT_EQ(after("Get to know"), nothing);
    // The cook is at place 1 now and at 0 as soon as Ma Chao has left. Neither number is certain
    // until the answer comes.
    EXPECT_EQ(after("Farewell"), nothing) << "he may be the first one by now";
    // The cook moves from place 1 to 0, and the request below has to name the new place.
    tavern.onCardRemove(0);
    pass(600);
    EXPECT_FALSE(reads("Ma Chao"));
    EXPECT_EQ(after("Farewell"), sellFirst);
    // A request without an answer blocks its card for a while and may then be sent again; a
    // refusal, as below, frees it at once.
    pass(6'000); // the server has passed over it
    EXPECT_EQ(after("Farewell"), sellFirst);
    PendingRequest::onRefusal();
    EXPECT_EQ(after("Farewell"), sellFirst);
}

TEST_F(TavernPanelTest, ARefusedCardWaitsForThoseThatHaveBeenTakenBeforeIt) {
    const GameServer::Requests hireSecond = {{Ops::CG_HIRE_HERO, {1}}};
    tavern.onVisitResult({hero(Hero::JUNK, "The cook"), hero(Hero::UNIQUE, "Ma Chao"), hero(Hero::FOOD, "Lu Su")});
    EXPECT_EQ(after("Get to know"), hireSecond);
    // The cook stands before Ma Chao, so his place does not change whether Ma Chao leaves or not,
    // and he need not wait.
    EXPECT_EQ(after("Farewell"), (GameServer::Requests{{Ops::CG_SELL_HERO, {0}}}));
    PendingRequest::onRefusal();
    EXPECT_EQ(after("Get to know"), nothing) << "Lu Su may have his place by now";
    // With the cook gone Ma Chao is known to be at place 0, and he is asked for there instead of
    // at 1.
    tavern.onCardRemove(0);
    pass(600);
    EXPECT_EQ(after("Get to know"), (GameServer::Requests{{Ops::CG_HIRE_HERO, {0}}}));
}

TEST_F(TavernPanelTest, AllCardsAreTakenFromTheLastOneOn) {
    tavern.onVisitResult({hero(Hero::UNIQUE, "Ma Chao"), hero(9, "Nobody knows him"), hero(Hero::JUNK, "The cook")});
    // From the last place to the first, as a card that leaves then shifts none that is still to be
    // named. A kind that is not known is hired, not sold.
    const GameServer::Requests all = {{Ops::CG_SELL_HERO, {2}}, {Ops::CG_HIRE_HERO, {1}}, {Ops::CG_HIRE_HERO, {0}}};
    tapLater(start);
    // The second tap must add nothing, since the cards are on their way already.
    tap(start);
    EXPECT_EQ(server.requests(), all);
    tavern.onCardRemove(2);
    EXPECT_FALSE(reads("The cook"));
    EXPECT_TRUE(reads("Ma Chao"));
    tavern.onCardRemove(1);
    tavern.onCardRemove(0);
    tavern.onCardRemove(0); // there is none any more
    pass(5'000);
    EXPECT_FALSE(reads("Ma Chao"));
}

TEST_F(TavernPanelTest, GoldIsSpentOnlyAfterAYesAndOnlyOnce) {
    const GameServer::Requests feasts = {{Ops::CG_VISIT_TAVERN, {2}}};
    tap(feast);
    // The feast has been chosen, so this button now asks for its price before it sends anything.
    tap(start);
    EXPECT_EQ(answer("No"), nothing);
    tap(start);
    EXPECT_EQ(answer("Yes"), feasts);
    tapLater(start);
    EXPECT_FALSE(reads("A feast costs 50 gold")) << "the cards of the first feast would be lost";
    // The answer ends the wait for the feast; without the states there is no price to ask about,
    // and then nothing is sent.
    tavern.onVisitResult({});
    tavern.operStates.clear();
    tap(start);
    EXPECT_EQ(server.requests(), nothing) << "nobody knows the price";
}

TEST_F(TavernPanelTest, OnlyATapOnTheOpenCardFeeds) {
    // Each lesson had raises the price: 10'000 * (1 + 100 / 100)^3 = 80'000.
    props(SECOND)[Keys::FED_STRENGTH] = 100; // 80'000 coins
    // They come unsorted and are shown as 3, 7, 9: by colour first, by id within a colour.
    tavern.onFoodHeroList({teacher(9, "Gan Ning", 2), teacher(7, "Dian Wei", 0), teacher(3, "Zhou Cang", 0)});
    tap(food);
    EXPECT_TRUE(reads("Zhou Cang")) << "common ones first, then the older ones";
    EXPECT_EQ(server.requests(), nothing);
    const Point second{522, 148};
    tapLater(second);
    EXPECT_TRUE(reads("Dian Wei"));
    EXPECT_EQ(server.requests(), nothing);
    tapLater(second);
    EXPECT_EQ(server.requests(), eats(LEADER, 7));

    tavern.onFoodHeroEaten(7);
    EXPECT_TRUE(reads("Gan Ning")) << "he has moved into the second place";
    EXPECT_EQ(server.requests(), nothing);
    // Guan Yu becomes the pupil, and the coins are still those in the leader's map.
    NotificationBus::sendNotification(NotificationIds::SELECT_PET, controllers().pet().petList[1]);
    EXPECT_TRUE(reads("Guan Yu"));
    tapLater({404, 148});
    tapLater({404, 148});
    EXPECT_EQ(server.requests(), nothing) << "too dear for the second general";
    // Exactly the price is enough.
    props(LEADER)[Keys::COIN] = 80'000;
    tapLater({404, 148}); // looks again
    tapLater({404, 148});
    EXPECT_EQ(server.requests(), eats(SECOND, 3));
}

// After a lesson the next teacher moves under the finger, with his card open.
TEST_F(TavernPanelTest, WhoeverTapsOnHasOneLesson) {
    tavern.onFoodHeroList({teacher(3, "Zhou Cang"), teacher(7, "Dian Wei"), teacher(9, "Gan Ning")});
    tap(food);
    // The first teacher's card is open from the start, so a single tap is a lesson.
    tapLater({404, 148});
    EXPECT_EQ(server.requests(), eats(LEADER, 3));
    pass(600); // the server is slow
    tavern.onFoodHeroEaten(3);
    // Dian Wei has only just moved here, and this tap was still meant for Zhou Cang.
    tap({404, 148});
    EXPECT_EQ(server.requests(), nothing);
    tapLater({404, 148});
    EXPECT_EQ(server.requests(), eats(LEADER, 7));
}

TEST_F(TavernPanelTest, ANewTeacherDoesNotTakeThePlaceOfTheChosenOne) {
    tavern.onFoodHeroList({teacher(3, "Zhou Cang"), teacher(7, "Dian Wei")});
    tap(food);
    tapLater({522, 148});
    EXPECT_TRUE(reads("Dian Wei"));
    // By colour the new one is sorted before both others, which shifts Dian Wei to the third
    // place; the choice follows the teacher and not the place.
    tavern.onFoodHeroAdd(teacher(1, "Gan Ning", 0));
    EXPECT_TRUE(reads("Dian Wei"));
    EXPECT_FALSE(reads("Gan Ning"));
}

TEST_F(TavernPanelTest, LessonsCostMoreEachTime) {
    const Ref<PetInfoRecord> general = controllers().pet().petList[1];
    PropertyMap& known = props(SECOND);
    const auto cost = [&](const Ref<Hero>& who) { return TavernHeroData(*general).costOf(*who); };
    // The price is 10'000 * (1 + n / 100)^3 for n earlier lessons, cut to whole coins: 2 lessons
    // give 10'612. With 2'000 the cube of 2'100 is 9'261'000'000, too much for 32 bits, and the
    // price 92'610'000.
    known[Keys::FED_STRENGTH] = 2;
    known[Keys::FED_INTELLECT] = 2'000; // more than 32 bits
    EXPECT_EQ(cost(teacher(1, "")), 10'612);
    EXPECT_EQ(cost(teacher(1, "", 1, "2")), 10'000);
    EXPECT_EQ(cost(teacher(1, "", 1, "3")), 92'610'000);
    EXPECT_EQ(cost(teacher(1, "", 1, "0")), 10'000);

    const Ref<Hero> skilled = teacher(1, "", 1, "2");
    // A team skill costs extra: 10'000 for a general who has none, 160'000 for one who has it as
    // "Iron Gate 3", and nothing for one who keeps a different skill.
    skilled->props.push_back({Keys::TEAM_SKILL, "Iron Gate"});
    EXPECT_EQ(cost(skilled), 20'000);
    general->props.insert(general->props.end(), {{Keys::TEAM_SKILL, "Iron Gate 3"}, {Keys::TEAM_SKILL_ID, "1003"}});
    EXPECT_EQ(cost(skilled), 170'000);
    // Index 1 is the team skill, because pet() has put the template id at index 0.
    general->props[1].value = "Water Mirror";
    EXPECT_EQ(cost(skilled), 10'000) << "he keeps the one that he has";

    // Those at the well have a fixed price by colour, and colours outside of 1 to 4 cost nothing.
    for (const auto& [color, price] : {std::pair(0, 0), {1, 10'000}, {2, 80'000}, {3, 500'000}, {4, 2'000'000}, {5, 0}})
        EXPECT_EQ(cost(hero(Hero::WELL, "", color)), price);
}

TEST_F(TavernPanelTest, ManyAreSentHomeAsTicked) {
    tavern.onFoodHeroList({hero(Hero::WELL, "Hua Tuo", 2)});
    tap(well);
    pass(500);
    EXPECT_FALSE(reads("All teach"));
    tapOn("Send home");
    EXPECT_EQ(after("Farewell"), nothing) << "nothing is ticked";
    tapOn("Blue");
    tapOn("Farewell");
    EXPECT_EQ(answer("No"), nothing);
    tapOn("Farewell");
    // Blue alone is ticked, which gives the 1 in the middle of the last three bytes.
    EXPECT_EQ(answer("Yes"), (GameServer::Requests{{Ops::CG_SELL_ALL_FOOD, {3, 0, 1, 0}}}));
    // hero() sets no id, so this one is known by 0.
    tavern.onFoodHeroRemove(0);
    EXPECT_FALSE(reads("Farewell")) << "the last one has gone";
}

TEST_F(TavernPanelTest, ManyTeachAsTickedUpToTheMost) {
    // Eight lessons of ten leave room for two, although three teachers of strength are there.
    props(LEADER)[Keys::FED_STRENGTH] = 8;
    props(LEADER)[Keys::FED_MAX] = 10;
    tavern.onFoodHeroList(
        {teacher(1, "Zhou Cang"), teacher(2, "Gan Ning"), teacher(3, "Dian Wei"), teacher(4, "Lu Su", 1, "3")});
    tap(food);
    pass(500);
    tapOn("All teach");
    tapOn("Strength");
    EXPECT_TRUE(reads("+2 (all there is)"));
    EXPECT_TRUE(reads("Together: 25547 coins")); // 12'597 and 12'950
    // Lu Su is the one teacher for "3", so he adds a single lesson.
    tapOn("Wisdom");
    EXPECT_TRUE(reads("+1"));
    tapOn("Teach");
    // After the eight bytes of the id comes a flag for each attribute: strength and wisdom are
    // ticked, the one between them is not.
    EXPECT_EQ(answer("Yes"),
              (GameServer::Requests{{Ops::CG_EAT_ALL_FOOD_HERO, {0, 0, 0, 0, 0, 0, 0, LEADER, 1, 0, 1}}}));
}

TEST_F(TavernPanelTest, ANewOfferOfGeneralsTakesThePlaceOfTheOldOne) {
    const auto offer = [](const std::string& name) {
        const auto general = make<HireablePetRecord>();
        general->petTemplate.name = name;
        controllers().pet().setHireablePets(9, {general});
    };
    tap(hire);
    offer("Wei Yan");
    EXPECT_TRUE(reads("Wei Yan"));
    // The new list replaces the old one while the page is open, without a tap.
    offer("Xu Chu"); // by itself
    EXPECT_TRUE(reads("Xu Chu"));
    EXPECT_FALSE(reads("Wei Yan"));
}

TEST_F(TavernPanelTest, OnlyWhoeverHasTheWholeSetCanInvite) {
    const auto general = [](int id, const std::string& name) {
        return hero<TavernCollectionHeroRecord>(Hero::UNIQUE, name, 3, {{Keys::TEMPLATE_ID, std::to_string(id)}});
    };
    const auto former = make<HireablePetRecord>(); // was with the player before
    former->petTemplate.tmplId = 3;
    former->returnFlag = 1;
    former->needPrestige = 100;
    const auto invites = [&] {
        controllers().pet().setHireablePets(9, {former});
        pass(500); // the button is a new one
        tapOn("Invite");
        return server.requests();
    };
    tap(friends);
    server.requests();
    // Set 7 asks for the generals 2 and 3 and gives 4. Guan Yu is 2 and already here; 3 is the
    // former one, who counts as soon as he could be called back.
    tavern.onCollectInfo({general(2, "Guan Yu"), general(3, "Zhang Fei"), general(4, "Liu Bei")}, {{7, {2, 3}, {4}}});
    EXPECT_EQ(invites(), nothing) << "too little prestige to call him back";
    // Prestige equal to what he needs is enough; the request then names the set and the general,
    // four bytes each.
    props(LEADER)[Keys::PRESTIGE] = 100;
    EXPECT_EQ(invites(), (GameServer::Requests{{Ops::CG_HIRE_COLLECT_HERO, {0, 0, 0, 7, 0, 0, 0, 4}}}));
    controllers().pet().updatePetInfo(pet(4, "Liu Bei", 0));
    EXPECT_EQ(after("Invite"), nothing) << "he is here already";
}

// A message that ends too early leaves everything as it was.
TEST_F(TavernPanelTest, DamagedMessagesChangeNothing) {
    tavern.onFoodHeroList({teacher(1, "Zhou Cang")});
    tavern.onVisitResult({hero(Hero::FOOD, "Lu Su")});
    // The text breaks off after two numbers. A handler has to read its message to the end before
    // it stores anything, or the error would leave half of it behind.
    for (const int opcode : {Ops::GC_TAVERN_OPER_STATES, Ops::GC_TAVERN_VISIT_RESULT, Ops::GC_TAVERN_COLLECT_INFO,
                             Ops::GC_TAVERN_FOOD_HERO_LIST, Ops::GC_TAVERN_FOOD_HERO_ADD})
        EXPECT_THROW(GameServer::say<TavernMessageHandlers>(opcode, ByteWriter().writeShort(3).writeShort(3)),
                     DataError);
    // These two states are still the ones from the fixture.
    EXPECT_EQ(tavern.operStates.size(), 2u);
    EXPECT_EQ(tavern.foodHeroes.size(), 1u);
    EXPECT_EQ(tavern.drawnCards.size(), 1u);
}
