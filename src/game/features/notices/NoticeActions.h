#pragma once

struct PopupNoticeRecord;

// What the button of a notice does, see NoticeActionTypes.
struct NoticeActions {
    static void run(const PopupNoticeRecord& notice); // nothing for what the client does not know
};
