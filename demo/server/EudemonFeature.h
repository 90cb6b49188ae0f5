#pragma once
#include "core/data/Long64.h"
#include "demo/server/DemoFeature.h"

#include <random>
#include <vector>

// A kind of spirit beast. Its animation is effect/IMAGE.img, its head npcHead/small/IMAGE.jpg.
struct DemoEudemonKind {
    int id;
    const char* name;
    int colour;         // EudemonConstants::GREEN_EUDEMON to ORANGE_EUDEMON
    int jing, qi, shen; // how fast its souls grow
    const char* desc;

    std::string image() const { return std::to_string(32'000 + id); }
    std::string follower() const { return std::to_string(33'000 + id); } // a smaller animation, beside the hero
    void write(ByteWriter& body) const;                                  // as the client reads an EudemonTemplateRecord

    static const std::vector<DemoEudemonKind>& all();
    static const DemoEudemonKind& of(int id);
};

// The spirit beasts that a player has. They stay with the account. Other features give beasts and souls:
//
//   player.feature<EudemonFeature>().win(16);
//   player.feature<PlayerFeature>().change(GamePropertyKeys::EUDEMON_GREEN_SPRIT, 30);
class EudemonFeature : public DemoFeature {
public:
    // For the hunt: the price for closing a way, by how far the cell is, and the souls for a token, by its kind.
    static inline const std::vector<int> LOCKS = {10, 10, 20, 40}, SOULS_FOR_PIECE = {6, 4, 2, 1};

    explicit EudemonFeature(DemoPlayer& owner);

    bool win(int kind);            // false when there is no place for another beast; the player is told then
    std::string companion() const; // the animation of the beast that goes along, "" for none
    int given(int property) const; // to each general, by the spirits of all beasts
    void enter() override;

private:
    void CG_EUDEMON_INFO(ByteReader&);
    void CG_EUDEMON_BATTLE(ByteReader& request);
    void CG_EUDEMON_SELL(ByteReader& request);
    void CG_OPEN_EUDEMON_BAG(ByteReader&);
    void CG_EUDEMON_SUPER_STAR(ByteReader&);
    void CG_EUDEMON_POWER_UPDATE(ByteReader& request);
    void CG_ACUPOINT_POWER_REFRESH(ByteReader& request);
    void CG_EUDEMON_REFESH_LOCK(ByteReader& request);
    void CG_EUDEMON_TALENT_OPEN(ByteReader& request);
    void CG_EUDEMON_TALENT_UPDATE(ByteReader& request);
    void CG_MERGE_TALENT(ByteReader& request);
    void CG_CONFIRM_MERGE_TALENT(ByteReader& request);

    std::vector<int> eudemons() const; // their ids
    int& of(int id, const std::string& what, int first = 0) const;
    const DemoEudemonKind& kindOf(int id) const { return DemoEudemonKind::of(of(id, "kind")); }
    int& deployed() const { return player.number("eudemon that goes along"); }
    int readId(ByteReader& request) const; // the id of one of the player's beasts
    int add(int kind);

    int needOf(int id, int soul) const; // souls for the next level
    std::vector<std::pair<int, int>> givenBySpirit(int id) const;
    void rollMeridian(int id, int cell);
    void write(ByteWriter& body, int id) const;
    void sendList();
    void sendChanged(int id);
    void sendTalent(int id);
    bool study(int id); // one lesson
    void goAlong(int id);

    std::mt19937 dice_{17};
};
