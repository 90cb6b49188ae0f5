#pragma once

// How items are merged, and the colours of equipment, as templates name them.
struct EquipMergeConstants {
    static constexpr int MERGE_TYPE_NORMAL = 0;
    static constexpr int MERGE_TYPE_DIRECT = 1; // at once, for a price

    static constexpr int EQUIP_WHITE = 0;
    static constexpr int EQUIP_GREEN = 1;
    static constexpr int EQUIP_BLUE = 2;
    static constexpr int EQUIP_PURPLE = 3;
    static constexpr int EQUIP_ORANGE = 4;
    static constexpr int EQUIP_RED = 5;
    static constexpr int EQUIP_YELLOW = 7;
};
