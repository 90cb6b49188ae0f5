#include "game/features/items/BagPackIds.h"

#include "game/widgets/ItemCell.h"

std::map<std::string, Weak<ItemCell>> BagPackIds::NEED_LEVEL_ITEM;

void BagPackIds::updateLevel() {
    const auto waiting = NEED_LEVEL_ITEM; // cells leave it while they are told
    for (const auto& [place, held] : waiting)
        if (const Ref<ItemCell> cell = held.get())
            cell->updateLevel();
}
