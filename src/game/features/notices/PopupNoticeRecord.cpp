/*
 * Decodes one notice from a message body; displayMode keeps its NEWS_BOX default unless the caller
 * reads one afterwards.
 */
#include "game/features/notices/PopupNoticeRecord.h"

Ref<PopupNoticeRecord> PopupNoticeRecord::read(ByteReader& body) {
    const auto notice = make<PopupNoticeRecord>();
    // The reads follow the order of the message, so none may move.
    notice->id = body.readInt();
    notice->noticeType = body.readInt();
    notice->icon = body.readUTF();
    notice->title = body.readUTF();
    notice->desc = body.readUTF();
    notice->buttonText = body.readUTF();
    notice->actionType = body.readInt();
    notice->actionParam = body.readUTF();
    return notice;
}
