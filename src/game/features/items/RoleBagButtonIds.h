#pragma once

// The buttons on the pages of the role window: the body of ONCLICK_ROLE_BTN.
struct RoleBagButtonIds {
    // Tabs of the bag.
    static constexpr int BAG_ROLE_BTN = 0; // shows the role beside it
    static constexpr int BAG_SHOP_BTN = 1; // the carry shop
    static constexpr int BAG_STORE_BTN = 2;

    static constexpr int BAG_TIDY_BTN = 3;
    static constexpr int BAG_SECRIT_BTN = 4;      // the mystery shop
    static constexpr int ROLE_CHANGE_PET_BTN = 5; // shows another general
    static constexpr int ROLE_LEAVETEAM_BTN = 6;
    static constexpr int ROLE_TRAIN_BTN = 7;
    static constexpr int ROLE_DETAILED_INFO_BTN = 8; // all properties, in the place of the bag
    static constexpr int ROLE_BACK_DETAILED_BTN = 9;
    static constexpr int STORE_TIDY_BTN = 10;
    static constexpr int STORE_EXPEND_BTN = 11; // more slots
    static constexpr int PROP2_RETURN = 12;
    static constexpr int TRAIN_RETURN = 13;
    static constexpr int TRAIN_START = 14;
    static constexpr int TRAIN_SAVE = 15;          // keeps what the training has brought
    static constexpr int ASSIST_OPEN = 16;         // chooses a general to assist
    static constexpr int GEMSTONE_ROLECHANGE = 17; // and one whose gems are shown

    // What the list of heads is open for; BAG_ROLE_BTN when the shown general is to be changed.
    static constexpr int BAG_ASSIST_BTN = 5;
    static constexpr int BAG_GEMSTONE = 6;

    // The two halves of the window.
    static constexpr const char* LEFT = "left";
    static constexpr const char* RIGHT = "right";
};
