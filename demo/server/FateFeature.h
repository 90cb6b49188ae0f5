#pragma once
#include "core/data/Long64.h"
#include "demo/server/DemoFeature.h"
#include "demo/server/DemoItemKinds.h"

#include <random>

// Keeps the player's fates: those on the ground of the hunt, those in the bag, and those of his generals. Fates are
// items, so the ItemsFeature hands on the requests for their bags.
class FateFeature : public DemoFeature {
public:
    explicit FateFeature(DemoPlayer& owner);

    static std::vector<DemoItemKind> kinds();
    static bool owns(int bag);

    void enter() override;
    void sendBag(int bag, const Long64& owner = {});
    void move(int fromBag, int fromSlot, int toBag, int toSlot, const Long64& owner);
    void openCells(int slot);                       // opens the cells of the bag up to this one
    void bring(int kind);                           // a fate of this kind falls to the ground
    int given(const Long64& general, int property); // by those that he wears
    int forceOfWorn(const Long64& general);

private:
    using Fate = DemoFate;
    using Fates = std::map<int, Fate>; // by slot

    void CG_START_HUNTFATE(ByteReader&);
    void CG_HUNT_FATE(ByteReader& request);
    void CG_AUTO_HUNT(ByteReader&);
    void CG_CALL_HUNTER(ByteReader&);
    void CG_GET_FATESLOT(ByteReader& request) { pickUp(request.readByte()); }
    void CG_GETALL_FATESLOT(ByteReader&);
    void CG_SELL_FATESLOT(ByteReader& request) { sell(request.readByte()); }
    void CG_SELLALL_FATESLOT(ByteReader&);
    void CG_SWALLOWALL_FATESLOT(ByteReader&);
    void CG_FATESLOT_DEBRIS_PANEL(ByteReader&);
    void CG_FATESLOT_DEBRIS_EXCHAGE(ByteReader& request);

    void pack(); // what the player begins with, once
    Fates& fates(int bag, const Long64& owner = {});
    Fate* find(int bag, int slot, const Long64& owner = {});
    int freeSlot(int bag);
    int capacity(int bag, const Long64& owner = {}) const;
    int put(int bag, int kind, int exp = 0); // gives the slot that the fate has got
    void change(int bag, int slot, const Long64& owner = {});
    void write(ByteWriter& body, int slot, const Fate& fate) const;
    bool hunt(int master, ByteWriter& told);
    void sendHunted(int count, const ByteWriter& told);
    void sendState();
    bool pickUp(int slot);
    void sell(int slot);
    int& masters() const { return player.number("masters", 1); } // a bit for each master who is here
    void say(const std::string& text);

    int& lastId() const { return player.number("last fate"); }

    std::mt19937 dice_{5};
};
