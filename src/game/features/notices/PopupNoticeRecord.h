#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

#include <string>

// A notice of the news box.
struct PopupNoticeRecord : Object {
    int id = 0;
    int noticeType = 0; // 4: the icon is the head of an NPC; else it is that of an item
    std::string icon;
    std::string title; // rich text, and so is the description
    std::string desc;
    std::string buttonText; // without a text there is no button
    int actionType = 0;     // one of NoticeActionTypes
    std::string actionParam;
    int displayMode = NEWS_BOX;

    static constexpr int NEWS_BOX = 0;
    static constexpr int HELPER_HINT = 1;

    static Ref<PopupNoticeRecord> read(ByteReader& body); // all but displayMode, which not every message has
};
