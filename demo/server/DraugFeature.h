#pragma once
#include "core/data/Long64.h"
#include "demo/server/DemoFeature.h"

#include <map>
#include <random>
#include <vector>

// One line of a draug.
struct DemoDraugLine {
    int key = 0; // the property that it raises, of GamePropertyKeys
    int value = 0;
    int grade = 0; // the grade of its quality
};

struct DemoDraug {
    int kind = 0;
    int id = 0;                         // no other item has the same
    std::vector<DemoDraugLine> lines{}; // the lines that are awake
    int locks = 0;                      // a bit for each line
    int weapon = 0;                     // the id of the weapon in which it lives
};

// The player's draugs: those that he carries, and those that live in his generals' weapons.
class DraugFeature : public DemoFeature {
public:
    explicit DraugFeature(DemoPlayer& owner);

    static bool isBag(int bag);
    void move(int fromBag, int fromSlot, int toBag, int toSlot, const Long64& general);
    void sell(int bag, int slot);

    DemoDraug& find(int bag, int slot);
    bool has(int bag, int slot) const;

    void enter() override;

private:
    using Lines = std::vector<DemoDraugLine>;

    void CG_DRAUG_ACTIVE_PROP(ByteReader& body);
    void CG_DRAUG_LOCK_PROP(ByteReader& body);
    void CG_DRAUG_SIFT_PROP(ByteReader& body);
    void CG_DRAUG_SAVE_PROP(ByteReader& body);
    void CG_CLOSE_BATCH_PANEL(ByteReader&) { outcomes_.clear(); }

    DemoDraug make(int position, int type, int lines);
    DemoDraugLine roll(int type, const Lines& others);
    Lines refined(const DemoDraug& draug);
    std::map<int, int> priceOf(const DemoDraug& draug, int times);
    void pay(const std::map<int, int>& price);
    int weaponOf(const Long64& general) const; // the id of his weapon; 0 when he has none
    int freeSlot(int bag);
    void sendRanges();
    void sendBag(int bag);
    void sendOutcomes(int bag, int slot);
    void change(int bag, int slot); // tells the client what is there now

    std::map<int, std::map<int, DemoDraug>> bags_;
    std::vector<Lines> outcomes_; // of the last batch, until the player has decided
    std::mt19937 dice_{3};
    int lastId_ = 50'000;
};
