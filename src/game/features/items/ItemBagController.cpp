/*
 * Keeps the items by bag and owner and the templates by id, and changes them when a server message
 * is handed on to it. A player's action goes out through ItemMessages and leaves the bags as they
 * are. The answers come back through put, take or setBagContent, which change the list first and
 * then let a window know, for single slots through showSlot. A template that is not known yet is
 * asked for, and its callbacks wait until addItemTemplates brings it.
 */
#include "game/features/items/ItemBagController.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/divineweapons/WeaponFallDownPanel.h"
#include "game/features/draug/DraugPanel.h"
#include "game/features/fates/FateHuntMapView.h"
#include "game/features/fates/FateSlotPanel.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/items/ItemTypes.h"
#include "game/features/items/QuickMergePanel.h"
#include "game/features/role/RolePanel.h"
#include "game/features/skillstones/SkillStonePanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ItemTipManager.h"

#include <algorithm>
#include <ranges>

namespace {

using Items = ItemBagController::Items;

// mergeCost and showMergeInfo both cut the list to this length. If they differed, the price would
// count materials that the window does not show.
constexpr int MERGE_SOURCES = 6; // that the window has room for

PetRosterController& roster() {
    return controllers().pet();
}

// Searches by the number that the item carries, not by its position in the list, because lists may
// have gaps and buyback is sorted otherwise. An empty slot gives the end of the list.
auto slot(auto& items, int index) {
    return std::ranges::find_if(items, [index](const auto& item) { return item->index == index; });
}

// Such a window looks itself what has changed, when it is open. One that has never been open is not made for that.
template <class Window> void refresh(const Single<Window>& window) {
    window.tell(&Window::refresh);
}

void showInRole(int bagId, int index, ItemInstanceRecord* item, const Long64& ownerId) {
    views().role.tell(&RolePanel::setItem, bagId, index, item, ownerId);
}

// Works on the numeric range, so PRIM and FASHION must stay its lowest and highest ids. Items for
// an id outside it are not kept.
bool isBag(int bagId) { // the server may know more
    return bagId >= BagPackIds::PRIM && bagId <= BagPackIds::FASHION;
}

} // namespace

// ---- Kinds of items

Ref<ItemTemplateRecord> ItemBagController::getItemTemplate(int templateId, const TemplateAnswer& callBack) {
    if (const auto found = itemTmplMap.find(templateId); found != itemTmplMap.end()) {
        // Holds a reference of its own, because the callback may replace or clear the entry in the
        // map.
        const Ref<ItemTemplateRecord> known = found->second;
        callBack(known);
        return known;
    }
    ItemMessages::CG_ITEM_TEMPLATES(templateId);
    // The entry is made even without a callback. A callback that already waits is not added again,
    // so it is called once when the template comes.
    std::vector<TemplateAnswer>& waiting = itemTmplCatch_[templateId];
    if (callBack && std::ranges::find(waiting, callBack) == waiting.end())
        waiting.push_back(callBack);
    return nullptr;
}

void ItemBagController::addItemTemplates(const std::vector<Ref<ItemTemplateRecord>>& templates) {
    for (const Ref<ItemTemplateRecord>& known : templates) {
        // The template is stored before anyone is called, so a callback that asks for the same id
        // is answered at once.
        itemTmplMap[known->templateId] = known;
        // The waiting list leaves the map before its callbacks run. They may ask for further
        // templates and so change the map without disturbing this loop.
        const auto waiting = itemTmplCatch_.extract(known->templateId);
        if (!waiting)
            continue;
        for (const TemplateAnswer& callBack : waiting.mapped())
            callBack(known);
    }
}

// ---- Items

const Items& ItemBagController::getBagItems(int bagId, const Long64& ownerId) const {
    // A shared empty list lets an unknown bag be returned by reference. Reading must not create
    // the bag, since enhanceDone takes an entry in the map as a sign that the bag has been told.
    static const Items none;
    const auto bag = bags_.find(placeOf(bagId, ownerId));
    return bag == bags_.end() ? none : bag->second;
}

Ref<ItemInstanceRecord> ItemBagController::getItem(int bagId, int index, const Long64& ownerId) const {
    const Items& items = getBagItems(bagId, ownerId);
    const auto found = slot(items, index);
    return found == items.end() ? nullptr : *found;
}

int ItemBagController::getCapacity(int bagId) const {
    const auto held = capacities_.find(bagId);
    return held == capacities_.end() ? 0 : held->second;
}

int ItemBagController::getItemCount(int templateId, int enough, const Long64& ownerId) const {
    // The owner matters for PET_EQUIP alone, as placeOf drops it for the other two. With 30 in the
    // bag and 25 in the store, an `enough` of 40 gives 40, and 0 sets no limit and gives 55.
    int count = 0;
    for (const int bagId : {BagPackIds::PRIM, BagPackIds::STORE, BagPackIds::PET_EQUIP})
        for (const Ref<ItemInstanceRecord>& item : getBagItems(bagId, ownerId))
            if (item->templateId == templateId)
                count += item->amount;
    return enough > 0 ? std::min(count, enough) : count;
}

Ref<ItemInstanceRecord> ItemBagController::findBagItemByTemplate(int templateId) const {
    for (const int bagId : {BagPackIds::PRIM, BagPackIds::STORE})
        for (const Ref<ItemInstanceRecord>& item : getBagItems(bagId))
            if (item->templateId == templateId)
                return item;
    return nullptr;
}

std::optional<std::pair<int, int>> ItemBagController::findItemPos(int templateId) const {
    // The position is read from the record itself. It is right because put and setBagContent write
    // the bag into what they store.
    const Ref<ItemInstanceRecord> item = findBagItemByTemplate(templateId);
    if (!item)
        return {};
    return std::pair(item->bagId, item->index);
}

void ItemBagController::moveItem(int fromBag, int fromIndex, int toBag, int toIndex, const Long64& ownerId) {
    // Sends the wish and moves nothing. The lists change when the server's answer reaches
    // swapBagItems or one of the other methods for messages.
    ItemMessages::CG_MOVE_ITEM(fromBag, fromIndex, toBag, toIndex, ownerId);
}

void ItemBagController::useItem(int bagId, int index, const Long64& ownerId) {
    ItemMessages::CG_USE_ITEM(bagId, index, ownerId);
}

void ItemBagController::sellItem(int bagId, int index) {
    ItemMessages::CG_SELL_ITEM(bagId, index);
}

// The player's own bags are there once, whoever a message names.
ItemBagController::Place ItemBagController::placeOf(int bagId, const Long64& ownerId) {
    // Lookups in the bags must go through here, or they miss the entry. For a general with id 7,
    // PET_EQUIP gives {PET_EQUIP, 7}, but PRIM gives {PRIM, zero id}.
    static constexpr int OF_GENERALS[] = {BagPackIds::PET_EQUIP, BagPackIds::PET_FATESLOT,
                                          BagPackIds::WEAPON_FALLDOWN_PET, BagPackIds::FASHION};
    const bool isOfGeneral = std::ranges::find(OF_GENERALS, bagId) != std::end(OF_GENERALS);
    return {bagId, isOfGeneral ? ownerId : Long64()};
}

void ItemBagController::put(const Ref<ItemInstanceRecord>& item, int bagId, int index, const Long64& ownerId) {
    // The item must not be null. It learns its place even when the bag is not one that is kept
    // here.
    item->bagId = bagId;
    item->index = index;
    item->ownerPetId = ownerId;
    if (!isBag(bagId))
        return;
    Items& items = bags_[placeOf(bagId, ownerId)];
    // A slot holds one item: a new one takes the former one's position in the list, and without a
    // former one it goes to the end.
    if (const auto held = slot(items, index); held != items.end())
        *held = item;
    else
        items.push_back(item);
    showSlot(bagId, index, item, ownerId);
}

Ref<ItemInstanceRecord> ItemBagController::take(int bagId, int index, const Long64& ownerId) {
    const Ref<ItemInstanceRecord> item = getItem(bagId, index, ownerId);
    if (!item)
        return nullptr;
    // The local reference keeps the item alive after it has left the list. The window is told
    // afterwards, so that it finds the slot empty if it looks. The record keeps its old place
    // until put writes a new one.
    std::erase(bags_[placeOf(bagId, ownerId)], item);
    showSlot(bagId, index, nullptr, ownerId);
    return item;
}

void ItemBagController::setBagContent(const Long64& ownerId, int bagId, int capacity, const Items& items) {
    // Comes first, so that the windows hear of new slots before the items that lie in them.
    setBagCapacity(bagId, capacity, ownerId);
    if (!isBag(bagId))
        return;
    for (const Ref<ItemInstanceRecord>& item : items) {
        item->bagId = bagId;
        item->ownerPetId = ownerId;
    }
    // The new list is in place before any window is told. The former one is kept to find the slots
    // that have become empty: with 1, 2 and 5 before and 2 and 3 now, slots 1 and 5 are cleared,
    // then 2 and 3 are shown.
    const Items former = std::exchange(bags_[placeOf(bagId, ownerId)], items);

    // This window reads the whole bag itself, so one call does for all slots.
    if (bagId == BagPackIds::WEAPON_SKILL)
        return refresh(views().skillStone);
    // One call stands for the whole list. Going through showSlot would sort it and turn the role
    // window to the buyback page for each item.
    if (bagId == BagPackIds::BUYBACK) // in the server's order
        return showInRole(bagId, 0, nullptr, ownerId);
    for (const Ref<ItemInstanceRecord>& item : former)
        if (slot(items, item->index) == items.end())
            showSlot(bagId, item->index, nullptr, ownerId);
    for (const Ref<ItemInstanceRecord>& item : items)
        showSlot(bagId, item->index, item, ownerId);
}

void ItemBagController::updateBagItem(const Long64& ownerId, int bagId, const Ref<ItemInstanceRecord>& item) {
    put(item, bagId, item->index, ownerId);
}

void ItemBagController::removeBagItem(int bagId, int index, const Long64& ownerId) {
    take(bagId, index, ownerId);
}

void ItemBagController::swapBagItems(int fromBag, int fromIndex, int toBag, int toIndex, const Long64& ownerId) {
    // Both slots are emptied before either is filled, since put would otherwise overwrite the item
    // that has to go back. An empty target makes this a plain move, and when both places are the
    // same the item returns to where it was.
    const Ref<ItemInstanceRecord> moved = take(fromBag, fromIndex, ownerId);
    const Ref<ItemInstanceRecord> replaced = take(toBag, toIndex, ownerId);
    if (moved)
        put(moved, toBag, toIndex, ownerId);
    if (replaced)
        put(replaced, fromBag, fromIndex, ownerId);
}

void ItemBagController::clear() {
    // No window is told. Callbacks that still wait are dropped, so a template that comes later is
    // stored without calling them.
    bags_.clear();
    capacities_.clear();
    itemTmplMap.clear();
    itemTmplCatch_.clear();
    weaponFallDownValues.clear();
}

// ---- The windows

void ItemBagController::showSlot(int bagId, int index, const Ref<ItemInstanceRecord>& item, const Long64& ownerId) {
    // Expects the bag to be changed already, because some windows read it again instead of using
    // the item given here. A null item means that the slot is now empty.
    switch (bagId) {
    case BagPackIds::PET_EQUIP:
        refresh(views().skillStone); // a weapon tells which stone is in it
        [[fallthrough]];
    case BagPackIds::PRIM:
    case BagPackIds::STORE:
    case BagPackIds::FASHION:
        return showInRole(bagId, index, item, ownerId);
    case BagPackIds::BUYBACK: // what was sold last comes first
        // put adds a new item at the end, so the order has to be restored: 3, 2, 1 and a new 4
        // become 4, 3, 2, 1.
        std::ranges::stable_sort(bags_[placeOf(bagId, ownerId)], std::greater(), &ItemInstanceRecord::index);
        if (item)
            views().role.tell(&RolePanel::turnTo, PanelIds::ROLE_MALL_BOX); // where the player can buy it back
        return showInRole(bagId, index, item, ownerId);
    // A general's fates are shown in two windows, the player's own in one.
    case BagPackIds::PET_FATESLOT:
        showInRole(bagId, index, item, ownerId);
        [[fallthrough]];
    case BagPackIds::FATESLOT:
        views().fateSlot.tell(&FateSlotPanel::updateCell, bagId, index, item, ownerId);
        return;
    case BagPackIds::HUNTFATE:
        views().fateHunt.tell(&FateHuntMapView::updateCell, index, item);
        return;
    case BagPackIds::FENGLING:
    case BagPackIds::PET_FENGLING:
        views().draug.tell(&DraugPanel::updateCell, bagId, index, item);
        return;
    case BagPackIds::WEAPON_SKILL:
    case BagPackIds::PET_WEAPON_SKILL:
        return refresh(views().skillStone);
    case BagPackIds::WEAPON_FALLDOWN:
    case BagPackIds::WEAPON_FALLDOWN_PET:
        return refresh(views().weaponFallDown);
    }
}

void ItemBagController::setBagCapacity(int bagId, int count, const Long64& ownerId) {
    if (bagId == BagPackIds::PRIM || bagId == BagPackIds::STORE || bagId == BagPackIds::FATESLOT) {
        // A bag not heard of yet starts at 0. With 40 open slots, a count of 36 changes nothing,
        // and 48 is stored and shown.
        int& held = capacities_[bagId];
        if (count <= held)
            return; // slots never close again
        held = count;
        if (bagId != BagPackIds::FATESLOT)
            return views().role.tell(&RolePanel::setCapacity, bagId, count);
    }
    // Each general has a capacity of his own, while capacities_ knows bags without owners. So the
    // roster keeps this one.
    if (bagId == BagPackIds::PET_FATESLOT) {
        if (count <= roster().getFateSlotCapacity(ownerId))
            return;
        roster().setFateSlotCapacity(ownerId, count);
    }
    if (bagId == BagPackIds::FATESLOT || bagId == BagPackIds::PET_FATESLOT)
        views().fateSlot.tell(&FateSlotPanel::setCapacity, bagId, count, ownerId);
}

int ItemBagController::mergeCost(int equipCost, int fullCost, const std::vector<Ref<ItemSourceRecord>>& sources,
                                 const Long64& ownerId) const {
    // Say equipCost is 100 and fullCost 400, one equipment is missing, and 15 of 30 other
    // materials are. That gives (100 * 30 + 15 * 300) / 30 = 250. Dividing once at the end rounds
    // down once, and 64 bits leave room for the products. With equipment alone, needed is 0 and
    // nothing is divided.
    int64_t cost = 0, needed = 0, missing = 0;
    for (const Ref<ItemSourceRecord>& source : sources | std::views::take(MERGE_SOURCES)) { // that can be seen
        const bool isEquip = source->itemType == ItemTypes::EQUIP;
        // Never below 0, so that plenty of one material does not make up for the lack of another.
        const int lacks = std::max(source->needCount - getItemCount(source->templateId, 0, ownerId), 0);
        if (isEquip && lacks > 0)
            cost += equipCost;
        if (!isEquip) {
            needed += source->needCount;
            missing += lacks;
        }
    }
    return int(needed > 0 ? (cost * needed + missing * (fullCost - equipCost)) / needed : cost);
}

void ItemBagController::showMergeInfo(int bagId, int index, const Long64& ownerId, int equipCost, int fullCost,
                                      const std::vector<Ref<ItemSourceRecord>>& sources,
                                      const Ref<ItemInstanceRecord>& item) {
    // When this says no, the message is dropped and the window stays as it is.
    if (!AwaitedWindow<OpcodeTable::CG_USE_ITEM, OpcodeTable::CG_OPEN_ITEM>::takeFor(views().merge))
        return;
    // Short lists are filled up with null, so that each place is written and none keeps a material
    // of the merge before. Longer lists are cut.
    std::vector<Ref<ItemSourceRecord>> shown = sources;
    shown.resize(MERGE_SOURCES);
    QuickMergePanel& window = views().merge();
    window.updateData(bagId, index, ownerId);
    window.updateGrid(0, item);
    for (int i = 0; i < MERGE_SOURCES; ++i)
        window.updateGrid(i + 1, shown[i]);
    // The window gets a function, not a number, so the price follows what the player holds when it
    // is called. It captures copies, because the parameters are gone by then.
    window.setPrice({this, [=, this] { return mergeCost(equipCost, fullCost, sources, ownerId); }});
}

void ItemBagController::showChatItemInfo(const std::string& ownerName, const Ref<ItemInstanceRecord>& item) {
    ItemTipManager::show(item, ItemTypes::CHAT, ownerName);
}

void ItemBagController::openStorePage() {
    views().role().showPage(PanelIds::ROLE_STORE_BOX);
}

void ItemBagController::enhanceDone(int bagId, int index, const Long64& ownerId) {
    // The record is sent as the bag holds it now, so its update has to arrive before this message.
    // It is null when the slot is empty.
    if (bags_.contains(placeOf(bagId, ownerId)))
        NotificationBus::sendNotification(NotificationIds::UPGRADE_UPDATE, getItem(bagId, index, ownerId));
}

void ItemBagController::setWeaponFallDownValues(const std::vector<WeaponFallDownValueRecord>& values) {
    // Stored first, since refresh passes no values and the window has to fetch them here.
    weaponFallDownValues = values;
    refresh(views().weaponFallDown);
}

void ItemBagController::showSkillStoneMergePreview(const Ref<ItemTemplateRecord>& kind) {
    // With the template stored, whoever asks for the kind of this stone is answered without a
    // request. The stone itself is made for show and enters no bag.
    addItemTemplates({kind});
    const Ref<ItemInstanceRecord> stone = make<ItemInstanceRecord>();
    stone->amount = 1;
    stone->templateId = kind->templateId;
    views().skillStone.tell(&SkillStonePanel::onMergePreview, stone);
}

void ItemBagController::skillStoneMergeResult(int result) {
    views().skillStone.tell(&SkillStonePanel::onMergeResult, result);
}

void ItemBagController::setSkillStoneList(int kind, const std::vector<SkillStoneRecord>& records) {
    // The records are passed on and not kept here, unlike the values for weaponFallDown.
    views().skillStone.tell(&SkillStonePanel::updateQuenchList, kind, records);
}

int ItemBagController::functionId() const {
    return SceneTypeIds::FUNC_OPEN_STORE;
}

// The parameter makes no difference: the store page is the one thing that opens here.
bool ItemBagController::openFunction(int) {
    openStorePage();
    return true;
}
