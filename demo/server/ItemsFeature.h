#pragma once
#include "core/data/Long64.h"
#include "demo/server/DemoFeature.h"
#include "demo/server/DemoItem.h"

#include <map>
#include <vector>

// What the player and his generals own. Other features give and take here, and the client hears of it:
//
//   player.feature<ItemsFeature>().give(BagPackIds::PRIM, 2010, 5);
class ItemsFeature : public DemoFeature {
public:
    explicit ItemsFeature(DemoPlayer& owner);

    // Onto a stack, or into the first free slot. What a full bag has no room for goes into the vault. Gives the bag
    // where it lies.
    int give(int bag, int kind, int amount = 1);
    void present(const std::vector<DemoItem>& items); // into the player's bag, and tells him what it was
    int put(int bag, DemoItem item);                  // into the first free slot, whatever lies there; gives the slot
    bool isFull(int bag);
    void take(int bag, int slot, int amount = 1);
    int count(int bag, int kind);
    void takeKind(int bag, int kind, int amount); // wherever it lies
    int owned(int kind);                          // in the bag and in the vault, as the client counts it
    void spend(int kind, int amount);             // from there
    DemoItem* find(int bag, int slot, const Long64& owner = {});
    void change(int bag, int slot, const Long64& owner = {}); // tells the client what is there now

    // What lies there already goes the other way, where it fits.
    void move(int fromBag, int fromSlot, int toBag, int toSlot, const Long64& owner);

    void sendWorn(const Long64& general);
    int given(const Long64& general, int property); // by all that he wears
    int forceOfWorn(const Long64& general);

    static void describe(ByteWriter& body, const DemoItem& item); // as messages name one that lies nowhere

    void enter() override;

private:
    using Slots = std::map<int, DemoItem>;

    void CG_ITEM_TEMPLATES(ByteReader& body);
    void CG_BAG_INFO(ByteReader& body);
    void CG_TIDY_BAG(ByteReader& body);
    void CG_MOVE_ITEM(ByteReader& body);
    void CG_USE_ITEM(ByteReader& body);
    void CG_BATCH_USE_ITEM(ByteReader& body);
    void CG_SELL_ITEM(ByteReader& body);
    void CG_SELL_ONE_ITEM(ByteReader& body);
    void CG_OPEN_SLOT(ByteReader& body);
    void CG_QUICK_STORE(ByteReader&);
    void CG_SHOW_FASHION(ByteReader& body);

    Slots& slots(int bag, const Long64& owner = {});
    int freeSlot(int bag);
    int& capacity(int bag);
    int gemSets(const Long64& general);
    void pack(); // what the player begins with, once
    void sendBag(int bag, const Long64& owner = {});
    void use(int bag, int slot, const Long64& owner, int amount);
    bool isForLater(const DemoItem& item);
    void sell(int bag, int slot, int amount);
    void buyBack(int slot);
    void dressHero(); // everybody sees what he wears

    int& lastId() const { return player.number("last item"); }
};
