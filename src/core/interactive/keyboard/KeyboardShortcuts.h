#pragma once
#include "runtime/base/Callback.h"

#include <string>

// Codes for shortcuts. Those of all other keys are in Key (KeyEvent.h).
struct KeyCode {
    static constexpr int ENTER = 13;
    static constexpr int SPACE = 32;
    static constexpr int NUMBER_0 = 48, NUMBER_1 = 49, NUMBER_2 = 50, NUMBER_3 = 51, NUMBER_4 = 52, NUMBER_5 = 53,
                         NUMBER_6 = 54, NUMBER_7 = 55;
    static constexpr int SHIFT = 16'000; // added to the code while the key is held
    static constexpr int CTRL = 17'000;
};

// Calls what is bound to a key, with Shift and Ctrl as part of its code.
class KeyboardShortcuts {
public:
    using Action = Callback<void(int code)>;

    static void init();
    static void setKey(int code, const Action& action); // none removes it
    static void createSetting(const std::string& key);
    static void changeSetting(const std::string& key);

    static bool isCtrl, isShift, isSettingKey;
};
