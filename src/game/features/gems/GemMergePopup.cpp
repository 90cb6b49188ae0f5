/*
 * Hands the shared merge popup what is particular to gems: how many one merge takes, the id of the
 * result, the text and the message that confirms.
 */
#include "game/features/gems/GemMergePopup.h"

#include "game/features/gems/JewelMessages.h"
#include "game/features/gems/JewelNameRecord.h"

GemMergePopup::GemMergePopup(const Ref<ItemInstanceRecord>& gem, const JewelNameRecord& merged)
    : ItemMergePopup(gem, JewelNameRecord::GEMS_EACH, merged.id, "GemStoneMerge_infoText",
                     &JewelMessages::CG_CONFIRM_MERGE_JEWEL) {}
