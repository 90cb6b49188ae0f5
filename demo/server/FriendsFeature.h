/*
 * Declares the feature that holds the player's lists of neighbours; other features ask it through
 * isFriend() and isBlocked().
 */
#pragma once
#include "demo/server/DemoFeature.h"
#include "runtime/time/Timer.h"

struct DemoNeighbour;

// Knows which neighbours are the player's friends and whom he has blocked, and sends him their letters.
class FriendsFeature : public DemoFeature {
public:
    explicit FriendsFeature(DemoPlayer& owner);

    bool isFriend(const DemoNeighbour& who);
    bool isBlocked(const DemoNeighbour& who);

    void enter() override;

private:
    // These values travel in messages and are kept as numbers, so they must not be renumbered.
    enum List { FRIENDS = 0, BLOCKED = 1, NONE = 2 };

    void CG_FRIEND_ADD(ByteReader& body);
    void CG_FRIEND_DEL(ByteReader& body);
    void CG_FRIEND_SEARCH(ByteReader& body);
    void CG_FRIEND_PRESENT(ByteReader& body);
    void CG_GET_SCENE_PLAYERS(ByteReader&);

    int& listOf(const DemoNeighbour& who);
    int& presentTo(const DemoNeighbour& who);
    void put(const DemoNeighbour& who, int list);
    void sendLetter(int kind);
    void visit();

    // Its three rounds match the three ticks that visit() tells apart.
    Timer visits_{60'000, 3, {this, &FriendsFeature::visit}};
};
