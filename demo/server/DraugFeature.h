#pragma once
#include "demo/server/DemoFeature.h"
#include "demo/server/DemoItem.h"

#include <map>
#include <random>
#include <vector>

// The player's draugs: those that he carries, and those that live in his generals' weapons.
class DraugFeature : public DemoFeature {
public:
    explicit DraugFeature(DemoPlayer& owner);

    static bool isBag(int bag);
    void move(int fromBag, int fromSlot, int toBag, int toSlot, const Long64& general);
    void sell(int bag, int slot);

    DemoDraug& find(int bag, int slot);
    bool has(int bag, int slot) const { return draugs(bag).contains(slot); }
    int given(int general, int property); // by those in his weapon
    int forceOfWorn(int general);
    void follow(const Long64& general); // into the weapon that he has now

    void enter() override;

private:
    using Lines = std::vector<DemoDraugLine>;
    using Draugs = std::map<int, DemoDraug>; // by slot

    void CG_DRAUG_ACTIVE_PROP(ByteReader& body);
    void CG_DRAUG_LOCK_PROP(ByteReader& body);
    void CG_DRAUG_SIFT_PROP(ByteReader& body);
    void CG_DRAUG_SAVE_PROP(ByteReader& body);
    void CG_CLOSE_BATCH_PANEL(ByteReader&) { outcomes_.clear(); }

    void pack(); // what the player begins with, once
    Draugs& draugs(int bag) const { return player.account->draugs.of(bag, {}); }
    int& lastId() const { return player.number("last draug"); }
    DemoDraug make(int position, int type, int lines);
    DemoDraugLine roll(int type, const Lines& others);
    Lines refined(const DemoDraug& draug);
    std::map<int, int> priceOf(const DemoDraug& draug, int times);
    void pay(const std::map<int, int>& price);
    int weaponOf(int general) const; // the id of his weapon; 0 when he has none
    int freeSlot(int bag);
    void sendRanges();
    void sendBag(int bag);
    void sendOutcomes(int bag, int slot);
    void change(int bag, int slot); // tells the client what is there now

    std::vector<Lines> outcomes_; // of the last batch, until the player has decided
    std::mt19937 dice_{3};
};
