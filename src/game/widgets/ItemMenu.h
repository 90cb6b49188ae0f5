#pragma once
#include "core/ui/core/PopupMenu.h"

struct ItemInstanceRecord;
struct ItemTemplateRecord;

// What the player can do with an item. That depends on its kind, on the bag whose cell shows it, and on the page that
// is open beside that bag in the role window.
class ItemMenu {
public:
    enum Choice {
        USE = 0,
        EQUIP = 1,
        EAT = 2,
        OPEN = 3,
        SELL = 5,
        TAKE_OFF = 7,
        TO_STORE = 8,
        TO_BAG = 9,
        BATCH_USE = 11,
        BATCH_OPEN = 12,
        EXCHANGE_ONE = 14, // of a stack of pieces
        USE_GEM = 15,
        MERGE_GEM = 16,
        TRANSFER_GEM = 17,
        MERGE_TALENT = 18,
    };

    static PopupMenu::Items choices(const ItemInstanceRecord& item, const ItemTemplateRecord& kind, int packId,
                                    int page);
    static int openPage(); // PanelIds::ROLE_..., or 0 while the role window is closed
};
