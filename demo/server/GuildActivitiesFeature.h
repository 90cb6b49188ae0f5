#pragma once
#include "demo/server/DemoFeature.h"
#include "runtime/time/Timer.h"

#include <vector>

// What the members of a guild do together, but for the incense of GuildFeature: they hold off a demon, hunt a beast at
// the hours that their leader has chosen, and water a tree full of coins.
class GuildActivitiesFeature : public DemoFeature {
public:
    explicit GuildActivitiesFeature(DemoPlayer& owner);

    void open(int activity); // GuildConstants::GUILDACTIVETY_BOSS ...

private:
    struct Seat {
        std::string name;
        int figure;
        int state; // SevenStarConstants::JOIN ...
    };

    void CG_JOIN_BLOCKADE_DEMON(ByteReader&);
    void CG_CALL_CELESTIAL(ByteReader&);
    void CG_CALL_MEMBER(ByteReader&);
    void CG_GUILD_BOSS_SETTING(ByteReader& body);
    void CG_MONEY_TREE_JOIN(ByteReader&);
    void CG_MONEY_TREE_GETBONUS(ByteReader&);
    void CG_MONEY_TREE_JOIN_MEMBER(ByteReader&);
    void ripen(); // the tree bears

    void gather();            // some sit there already when he comes
    bool seatNext(int state); // of his guild, as long as there is somebody
    bool isSeated(const std::string& name) const;
    void sitDown();
    int& elders() const { return player.number("guild's star elders"); } // who have been paid for
    void sendSeats(bool opens);
    void sendBossTimes();
    void sendTree();

    int& hasWatered() const { return player.number("today's tree is watered"); }
    int& hasPicked() const { return player.number("today's tree is picked"); }
    int treeState() const; // MoneyTreeRecord::GROWS ...

    std::vector<Seat> seats_;
    // So soon that the player still looks at the tree. Later, its window would open wherever he has gone.
    Timer ripening_{3'000, 1, {this, &GuildActivitiesFeature::ripen}};
};
