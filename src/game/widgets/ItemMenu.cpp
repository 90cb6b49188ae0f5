/*
 * Works out the menu for an item as rows of a text key and a choice. The page open in the role
 * window is asked first, then the kind of the item together with its bag; an empty list means that
 * there is nothing to choose. choices() looks the texts up at the end, so one choice can appear
 * under several texts.
 */
#include "game/widgets/ItemMenu.h"

#include "core/res/ResourceStore.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemTypes.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Numbers.h"

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;

struct Row {
    const char* text; // without "itemMenu_"
    ItemMenu::Choice choice;
};
using Rows = std::vector<Row>;

// EXCHANGE differs from SELL in its text alone: whoever handles the choice gets SELL for both.
constexpr Row USE{"use", ItemMenu::USE}, EQUIP{"equip", ItemMenu::EQUIP}, SELL{"sell", ItemMenu::SELL},
    OPEN{"open", ItemMenu::OPEN}, TAKE_OFF{"getdown", ItemMenu::TAKE_OFF}, EXCHANGE{"exchange", ItemMenu::SELL};

int property(const ItemTemplateRecord& kind, int key) {
    return toInt(ItemTemplateRecord::getSpecProByKey(&kind, key));
}

Rows withBatch(const ItemTemplateRecord& kind, Row one, Row batch) {
    return property(kind, Keys::BATCH_USE) == 1 ? Rows{one, batch} : Rows{one};
}

// A gem in the GEMSTONE bag can only be taken off. One in PRIM can be merged and transferred, and
// gets the row for its use on top if the feature is visible, its ITEM_LEVEL is not 0 and
// ROLE_GEM_BOX is not the open page.
Rows ofGem(const ItemInstanceRecord& item, const ItemTemplateRecord& kind, int page) {
    if (item.bagId == Bags::GEMSTONE)
        return {TAKE_OFF};
    if (item.bagId != Bags::PRIM)
        return {};
    Rows rows{{"merge", ItemMenu::MERGE_GEM}, {"transfer", ItemMenu::TRANSFER_GEM}};
    if (FeatureGate::isVisable(FunctionRightIds::GEMSTONE) && property(kind, Keys::ITEM_LEVEL) != 0 &&
        page != PanelIds::ROLE_GEM_BOX)
        rows.insert(rows.begin(), {"use", ItemMenu::USE_GEM});
    return rows;
}

// Some cases go by packId, which the caller passes, others by item.bagId from the record itself;
// these are separate values, so one cannot simply replace the other. Kinds that the switch does
// not list go on to the checks below it.
Rows byKind(const ItemInstanceRecord& item, const ItemTemplateRecord& kind, int packId, int page) {
    switch (kind.type) {
    case ItemTypes::CONSUME:
    case ItemTypes::FUMOSHI:
        return withBatch(kind, USE, {"batchuse", ItemMenu::BATCH_USE});
    case ItemTypes::GIFTBOX:
        return withBatch(kind, OPEN, {"batchopen", ItemMenu::BATCH_OPEN});
    case ItemTypes::DANYAO:
        return {{"eat", ItemMenu::EAT}};
    case ItemTypes::TUZHI:
        return {OPEN};
    case ItemTypes::MATERIAL:
    case ItemTypes::QUEST:
        return {SELL};
    case ItemTypes::EQUIP:
        if (packId == Bags::PRIM)
            return {EQUIP};
        return packId == Bags::PET_EQUIP || packId == Bags::FASHION ? Rows{TAKE_OFF} : Rows();
    case ItemTypes::GEMSTONE:
        return ofGem(item, kind, page);
    case ItemTypes::TALENT_ITEM:
        return item.bagId == Bags::PRIM ? Rows{{"merge", ItemMenu::MERGE_TALENT}, SELL} : Rows();
    case ItemTypes::SHENBING_PIECE:
        if (item.bagId != Bags::WEAPON_FALLDOWN)
            return {};
        // Merging is reported as OPEN here, and exchanging the whole stack as SELL.
        return {{"merge", ItemMenu::OPEN}, {"exchange", ItemMenu::EXCHANGE_ONE}, {"exchangeall", ItemMenu::SELL}};
    }
    // Concerns only the kinds below; the cases above have returned already, whatever packId is.
    if (packId == Bags::NONE)
        return {};
    if (kind.type == ItemTypes::SHENBING && item.bagId == Bags::WEAPON_FALLDOWN)
        return {EQUIP, EXCHANGE};
    if (kind.type == ItemTypes::SKILL_WEAPON && item.bagId == Bags::WEAPON_SKILL)
        return {USE, SELL};
    if ((kind.type == ItemTypes::SHENBING && item.bagId == Bags::WEAPON_FALLDOWN_PET) ||
        (kind.type == ItemTypes::SKILL_WEAPON && item.bagId == Bags::PET_WEAPON_SKILL))
        return {TAKE_OFF};
    return {};
}

// The mall page decides for every bag: PRIM gets the row for selling, whatever the kind, and the
// others get nothing. The store page decides for PRIM and STORE only; items in other bags still
// get the rows of their kind.
Rows rowsOf(const ItemInstanceRecord& item, const ItemTemplateRecord& kind, int packId, int page) {
    if (page == PanelIds::ROLE_MALL_BOX)
        return packId == Bags::PRIM ? Rows{SELL} : Rows();
    if (page == PanelIds::ROLE_STORE_BOX && packId == Bags::PRIM)
        return {{"toStore", ItemMenu::TO_STORE}};
    if (page == PanelIds::ROLE_STORE_BOX && packId == Bags::STORE)
        return {{"toBag", ItemMenu::TO_BAG}};
    return byKind(item, kind, packId, page);
}

} // namespace

PopupMenu::Items ItemMenu::choices(const ItemInstanceRecord& item, const ItemTemplateRecord& kind, int packId,
                                   int page) {
    PopupMenu::Items items;
    for (const Row& row : rowsOf(item, kind, packId, page))
        items.emplace_back(ResourceStore::getLang(std::string("itemMenu_") + row.text), row.choice);
    return items;
}

int ItemMenu::openPage() {
    const RolePanel* role = views().role.ifMade();
    return role && role->isOpen() ? role->leftPageId() : 0;
}
