#pragma once

// Two interface pictures that make the looks of a button: as it stands there, and while a finger is on it.
//
//   make<Button>(ResourceStore::getLang("guild_leave"), ButtonLook::NO);
struct ButtonLook {
    const char* up;
    const char* down;

    static const ButtonLook MAIN;       // jade: what the window is there for
    static const ButtonLook SMALL_MAIN; // the same, a little smaller
    static const ButtonLook GREAT_MAIN; // the same, and large
    static const ButtonLook PLAIN;      // brown: all else that it offers
    static const ButtonLook WIDE_PLAIN; // the same, with room for a sentence
    static const ButtonLook NO;         // red: refuses, leaves or warns
    static const ButtonLook BRONZE;     // one of a row of equals
    static const ButtonLook RETURN;     // an arrow back
};

inline constexpr ButtonLook ButtonLook::MAIN{"component_btn_up1", "component_btn_down1"};
inline constexpr ButtonLook ButtonLook::SMALL_MAIN{"component_btn_up", "component_btn_down"};
inline constexpr ButtonLook ButtonLook::GREAT_MAIN{"component_btn_up9", "component_btn_down9"};
inline constexpr ButtonLook ButtonLook::PLAIN{"component_btn_up2", "component_btn_down2"};
inline constexpr ButtonLook ButtonLook::WIDE_PLAIN{"component_btn_up6", "component_btn_down6"};
inline constexpr ButtonLook ButtonLook::NO{"component_btn_up3", "component_btn_down3"};
inline constexpr ButtonLook ButtonLook::BRONZE{"component_btn_up4", "component_btn_down4"};
inline constexpr ButtonLook ButtonLook::RETURN{"component_btn_return", "component_btn_return"};
