#pragma once

// What the button of a notice in the news box does.
struct NoticeActionTypes {
    static constexpr int ACTION_FIND_PATH = 1;
    static constexpr int ACTION_USE_CLIENT_FUNC = 2;
    static constexpr int ACTION_USE_ITEM = 3;
    static constexpr int ACTION_OPEN_PANLE = 4;
    static constexpr int ACTION_USE_DAILY_DATA = 5;
    static constexpr int ACTION_NO_FUNC = 6;
    static constexpr int ACTION_QUICK_BIND = 1000; // opens the settings, where a guest gets an account
};
