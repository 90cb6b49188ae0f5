/*
 * Checks how the roster of generals is filled, sorted, changed and emptied, partly by direct calls
 * and partly by messages sent through the handlers. The roster works closely with the player's
 * property store: a general's current values are read from there, and the leader's level is the
 * player's own. Both are shared between tests, so the fixture clears them before and after each
 * one. Most order checks compare the names joined in list order.
 */
#include "game/features/generals/PetRosterController.h"

#include "game/config/OpcodeTable.h"
#include "game/features/formation/ArrayRecord.h"
#include "game/features/generals/HireablePetRecord.h"
#include "game/features/generals/PetMessageHandlers.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"

namespace {

using Keys = GamePropertyKeys;

// The high half comes first, then the low half. In a message GUAN is therefore 0, 0, 0, 7, 0, 0,
// 0, 2.
const Long64 ZHAO{7, 1}, GUAN{7, 2}, ZHANG{7, 3};

Ref<PetInfoRecord> general(const Long64& id, const std::string& name, int level, bool leads = false) {
    const auto pet = make<PetInfoRecord>();
    pet->petId = id;
    pet->name = name;
    pet->level = level;
    pet->leaderFlag = leads;
    pet->bodyImg = name + "'s body";
    return pet;
}

class PetRosterControllerTest : public LayersFixture {
protected:
    PetRosterControllerTest() { forget(); }
    ~PetRosterControllerTest() override { forget(); }

    void forget() {
        roster.clear();
        controllers().playerProps().clear();
    }
    void fill() {
        // The leader is put last and the others in rising level, so that the expected order can
        // only come from sorting.
        roster.setPetList({general(GUAN, "Guan", 20), general(ZHANG, "Zhang", 30), general(ZHAO, "Zhao.s1", 9, true)});
    }
    std::string names() const {
        std::string text;
        for (const Ref<PetInfoRecord>& pet : roster.petList)
            text += pet->name + " ";
        return text;
    }

    PetRosterController& roster = controllers().pet();
};

} // namespace

TEST_F(PetRosterControllerTest, TheHeroLeadsAndIsSelected) {
    fill();
    // The leader comes first in spite of his level 9. The others follow by falling level, 30
    // before 20.
    EXPECT_EQ(names(), "Zhao Zhang Guan ");
    EXPECT_EQ(roster.leaderPetId, ZHAO);
    // The ending ".s1" is cut off the leader's name when the list is set.
    EXPECT_EQ(roster.getSelectedPet()->name, "Zhao");
    EXPECT_EQ(controllers().playerProps().level(), 9);
    EXPECT_EQ((*roster.getPetProps(GUAN))[Keys::LEVEL], 20);
}

TEST_F(PetRosterControllerTest, WhoStandsInTheFormationComesFirst) {
    fill();
    ArrayRecord array;
    // The second place has a zero id, which means that nobody stands there. Guan's place in the
    // formation outweighs his level, so he passes Zhang.
    array.members = {{GUAN, 4}, {{}, 5}};
    roster.markArrayMembers(array);
    EXPECT_EQ(names(), "Zhao Guan Zhang ");
    EXPECT_EQ(roster.getPetById(ZHANG)->inFormation, 0);

    // The substitute is named only by a property, as a hex string, until placeSubstitute() makes a
    // member of him. Marking again must also take the mark from Guan, or he would stay level with
    // Zhang in this respect.
    array.props = {{Keys::ARRAY_SUPPLEMENT_PET, ZHANG.toHexString()}};
    array.members = {{{}, 4}};
    array.placeSubstitute();
    roster.markArrayMembers(array);
    EXPECT_EQ(names(), "Zhao Zhang Guan ");
    // A repeated call must not add him twice: the empty place 4 and Zhang are still the two
    // members.
    array.placeSubstitute(); // he waits there already
    ASSERT_EQ(array.members.size(), 2);
    EXPECT_EQ(array.members[1].petUid, ZHANG);
}

TEST_F(PetRosterControllerTest, GeneralsComeAndGo) {
    ArrayRecord array;
    roster.markArrayMembers(array); // before there is anybody
    fill();
    // A known id is updated in place without sorting. With level 40 Guan belongs before Zhang, but
    // he moves only when Huang, who is new, makes the list sort itself: 40, 35, 30.
    roster.updatePetInfo(general(GUAN, "Guan", 40));
    EXPECT_EQ(names(), "Zhao Zhang Guan ") << "he keeps his place until the next change";
    EXPECT_EQ((*roster.getPetProps(GUAN))[Keys::LEVEL], 40);
    roster.updatePetInfo(general({7, 4}, "Huang", 35));
    EXPECT_EQ(names(), "Zhao Guan Huang Zhang ");

    // The slot capacity is kept by id apart from the general's record, so removing him has to drop
    // it as well.
    roster.setFateSlotCapacity(GUAN, 3);
    roster.removePet(GUAN);
    EXPECT_EQ(roster.getFateSlotCapacity(GUAN), 0);
    EXPECT_FALSE(roster.getPetById(GUAN));
    // The leader goes first here, so the roster must also cope with having others but no leader,
    // and then with nobody.
    for (const Long64& rest : {ZHAO, ZHANG, Long64{7, 4}})
        roster.removePet(rest);
    EXPECT_EQ(names(), "");
}

TEST_F(PetRosterControllerTest, TheNextPlayerFindsNobody) {
    GameServer server;
    fill();
    roster.setFateSlotCapacity(GUAN, 3);
    // This leaves a question without an answer. If clear() kept the note of it, the same question
    // further down would be held back as a repetition.
    roster.requestPetBProps(GUAN);
    server.requests();
    roster.clear();
    EXPECT_EQ(names(), "");
    EXPECT_TRUE(roster.leaderPetId.isZero());
    EXPECT_FALSE(roster.getSelectedPet());
    EXPECT_EQ(roster.getFateSlotCapacity(GUAN), 0);
    roster.requestPetBProps(GUAN); // the answer may have been lost with the link
    EXPECT_EQ(server.requests().size(), 1u);
}

TEST_F(PetRosterControllerTest, HisFashionShows) {
    // Without an id the hero is meant, and an empty roster gives an empty name, as an unknown id
    // does.
    EXPECT_EQ(roster.getBodyImage(), "");
    fill();
    EXPECT_EQ(roster.getBodyImage(), "Zhao.s1's body");
    EXPECT_EQ(roster.getBodyImage(GUAN), "Guan's body");
    EXPECT_EQ(roster.getBodyImage({9, 9}), "");
    // A fashion among the general's properties takes precedence over the body picture of his
    // record.
    const Ref<PetInfoRecord> dressed = general(GUAN, "Guan", 20);
    dressed->props = {{Keys::FASHION_BODY, "green robe"}};
    roster.updatePetInfo(dressed);
    EXPECT_EQ(roster.getBodyImage(GUAN), "green robe");
    // The hero's fashion is looked up in the player's own properties instead. There "0" means that
    // he wears none, so his ordinary body shows.
    PropertyMap& hero = controllers().playerProps().playerPropMap;
    hero[Keys::FASHION_BODY] = "0";
    EXPECT_EQ(roster.getBodyImage(ZHAO), "Zhao.s1's body");
    hero[Keys::FASHION_BODY] = "silk";
    EXPECT_EQ(roster.getBodyImage(), "silk");
}

TEST_F(PetRosterControllerTest, AsksForPropertiesOnceUntilTheyCome) {
    GameServer server;
    const GameServer::Request asked{OpcodeTable::CG_PET_B_PROPS, {0, 0, 0, 7, 0, 0, 0, 2}};
    roster.requestPetBProps(GUAN);
    roster.requestPetBProps(GUAN);
    EXPECT_EQ(server.requests(), GameServer::Requests{asked});
    // Even an answer without any properties ends the waiting, and the next request goes out again.
    controllers().playerProps().updateIntProps(Keys::PET, GUAN, {});
    roster.requestPetBProps(GUAN);
    EXPECT_EQ(server.requests(), GameServer::Requests{asked});
}

TEST_F(PetRosterControllerTest, AListThatEndsTooEarlyChangesNothing) {
    fill();
    // The count promises two generals, but the bytes end within the first. The whole list has to
    // be read before the roster is touched, or Guan would be lost or changed halfway.
    ByteWriter message;
    message.writeShort(2);
    GUAN.write(message);
    message.writeByte(0).writeByte(0).writeUTF("Guan").writeShort(50);
    EXPECT_THROW(GameServer::say<PetMessageHandlers>(OpcodeTable::GC_PET_LIST, message), DataError);
    EXPECT_EQ(names(), "Zhao Zhang Guan ");
    EXPECT_EQ((*roster.getPetProps(GUAN))[Keys::LEVEL], 20);
}

TEST_F(PetRosterControllerTest, TheTavernsOfferBeginsWithWhoNeedsLittle) {
    ByteWriter message;
    message.writeInt(8).writeShort(3);
    // The offer is sorted by prestige and then by template id: 9 needs only 10, and of the two
    // that need 100, number 4 comes before 5 although it was sent later.
    for (const auto& [tmplId, prestige] : std::vector<std::pair<int, int>>{{5, 100}, {9, 10}, {4, 100}}) {
        message.writeInt(1).writeInt(prestige).writeInt(-1).writeInt(500).writeInt(-1).writeInt(0);
        message.writeInt(tmplId).writeUTF("Huang").writeInt(12).writeInt(80).writeInt(90);
        message.writeInt(1).writeInt(2).writeInt(3).writeInt(2); // strength, unique skill, intellect, job
        message.writeUTF("Thrust").writeUTF("hits a row").writeUTF("21003");
        message.writeShort(1).writeShort(Keys::HERO_COLOR).writeUTF("4");
    }
    GameServer::say<PetMessageHandlers>(OpcodeTable::GC_HIREABLE_PET_LIST, message);
    ASSERT_EQ(roster.hireablePets.size(), 3);
    EXPECT_EQ(roster.hireablePets[0]->petTemplate.tmplId, 9);
    EXPECT_EQ(roster.hireablePets[1]->petTemplate.tmplId, 4);
    // Neighbouring numbers were sent with different values, so reading two of them in the wrong
    // order would show here.
    const Ref<HireablePetRecord> huang = roster.getHireablePet(5);
    EXPECT_EQ(huang->needCoin, 500);
    EXPECT_EQ(huang->petTemplate.uniqueSkill, 2);
    EXPECT_EQ(huang->petTemplate.intellect, 3);
    // The answer names the hired general by template id, and he leaves the offer without a new
    // list being sent.
    GameServer::say<PetMessageHandlers>(OpcodeTable::GC_HIRE_PET_SUCCESS, ByteWriter().writeInt(5));
    EXPECT_FALSE(roster.getHireablePet(5));
}
