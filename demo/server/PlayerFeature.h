#pragma once
#include "demo/server/DemoFeature.h"
#include "game/config/GamePropertyKeys.h"

#include <map>
#include <string>

// The player's role and what he owns, by the keys of GamePropertyKeys. It stays with the account. Other features change
// it here, and the client hears of it:
//
//   PlayerFeature &role = player.feature<PlayerFeature>();
//   if (role.has(GamePropertyKeys::COIN) < 500) ...
//   role.change(GamePropertyKeys::COIN, -500);
//   role.change(GamePropertyKeys::GUILDID, "7");
class PlayerFeature : public DemoFeature {
public:
    using DemoFeature::DemoFeature;

    int& has(int property) const;
    void change(int property, int by);
    int canSpend(int property) const; // of gold there is also some that was a gift
    // Takes the price, in gold where nothing else is said. False when he has less, of which he hears.
    bool pay(int price, int property = GamePropertyKeys::YUANBAO);
    std::map<int, std::string> texts() const;
    void change(int property, const std::string& text);
    int figure() const; // the name of his body and head
    // The level at which he began. Whoever began early owns no more than he has found since, see isBeginner.
    int firstLevel() const { return player.number("first level", player.server.firstLevel); }
    bool isBeginner() const { return firstLevel() <= 10; }

    void enter() override;
};
