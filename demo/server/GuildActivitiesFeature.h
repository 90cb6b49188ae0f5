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

    int& ripeAt() const { return player.number("today's tree is ripe at"); } // 0 before he has watered it
    int& hasPicked() const { return player.number("today's tree is picked"); }
    bool hasWatered() const { return ripeAt() != 0; }
    int treeState() const; // MoneyTreeRecord::GROWS ...

    static constexpr int RIPENS = 20; // seconds after the player has watered the tree

    std::vector<Seat> seats_;
    Timer ripening_{RIPENS * 1000, 1, {this, &GuildActivitiesFeature::ripen}};
};
