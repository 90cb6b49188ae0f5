#pragma once
#include "core/data/Long64.h"

#include <string>

// What the client asks of the server about items. A bag is one of BagPackIds; an owner is the general whose bag it is,
// or none.
class ItemMessages {
public:
    static void CG_BAG_INFO(int bagId);
    static void CG_ITEM_TEMPLATES(int templateId);
    static void CG_OPEN_SLOT(int bagId, int index); // for gold
    static void CG_TIDY_BAG(int bagId);
    static void CG_QUICK_STORE();                         // the store, from wherever the player is
    static void CG_GET_ITEMINFO(const std::string& link); // an item that a chat line names

    static void CG_MOVE_ITEM(int fromBag, int fromIndex, int toBag, int toIndex, const Long64& ownerId);
    static void CG_USE_ITEM(int bagId, int index, const Long64& ownerId = {});
    static void CG_BATCH_USE_ITEM(int bagId, int index);
    static void CG_OPEN_ITEM(int bagId, int index, const Long64& ownerId); // uses a blueprint on what the owner wears
    static void CG_SELL_ITEM(int bagId, int index);
    static void CG_SELL_ONE_ITEM(int bagId, int index); // one item of a stack

    static void CG_MERGE_ITEM(int bagId, int index, const Long64& ownerId, int mergeType);   // see EquipMergeConstants
    static void CG_EQUIP_ENHANCE(int bagId, int index, const Long64& ownerId, bool isQuick); // without cooling down

    static void CG_PUT_MERGE_SKILL_STONE(int index);
    static void CG_MERGE_SKILL_STONE(int index);
    static void CG_BATCH_MERGE_STONE(int level);
    static void CG_WEAPON_REFINE_INFO();
    static void CG_REFINE_WEAPON(int kind, const Long64& generalId); // 1 to 3
    static void CG_SHENBING_ENHANCE(int bagId, int index, const Long64& ownerId, int pieceIndex);
};
