#pragma once

// The slots of a general's equipment. EQUIP_POSITION of a template is one more, but 7 for fashion.
struct EquipPositions {
    static constexpr int HUNQI_POSITION = 0;  // the soul item
    static constexpr int WUQI_POSITION = 1;   // the weapon
    static constexpr int MAPI_POSITION = 2;   // the horse
    static constexpr int TOUKUI_POSITION = 3; // the helmet
    static constexpr int YIFU_POSITION = 4;   // the clothes
    static constexpr int XIEZI_POSITION = 5;  // the shoes
    static constexpr int EQUIP_POSITION = 7;  // fashion
};
