#pragma once

struct PopupNoticeRecord;

// Carries out what the button of a notice offers, see NoticeActionTypes.
struct NoticeActions {
    static void run(const PopupNoticeRecord& notice); // ignores an action that the client does not know
};
