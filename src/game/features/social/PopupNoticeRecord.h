#pragma once
#include "runtime/base/Ref.h"

#include <string>

// A notice of the news box.
struct PopupNoticeRecord : Object {
    int id = 0;
    int noticeType = 0; // 4: the icon is the head of an NPC, else an item's
    std::string icon;
    std::string title; // rich text, as the next one
    std::string desc;
    std::string buttonText; // empty: no button
    int actionType = 0;     // NoticeActionTypes
    std::string actionParam;
    int displayMode = 0; // 0: the news box, 1: the helper's hint
};
