/*
 * Binds four opcodes to methods that decode the body and give the result to
 * ActivityBonusController. Nothing is kept here, and the controller is looked up for each message.
 */
#include "game/features/noticeboard/ActivityBonusMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/noticeboard/ActivityBonusController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

ActivityBonusController& bonus() {
    return controllers().activityBonus();
}

} // namespace

ActivityBonusMessageHandlers::ActivityBonusMessageHandlers() {
    // A message reaches its method only through this binding, so a new handler needs a line here
    // as well as its method.
    on(OpcodeTable::GC_NOTICE_BOARD_LIST, &ActivityBonusMessageHandlers::GC_NOTICE_BOARD_LIST);
    on(OpcodeTable::GC_NOTICE_BOARD_ACTIVITY_LIST, &ActivityBonusMessageHandlers::GC_NOTICE_BOARD_ACTIVITY_LIST);
    on(OpcodeTable::GC_NOTICE_BOARD_ACTIVITY_UPDATE, &ActivityBonusMessageHandlers::GC_NOTICE_BOARD_ACTIVITY_UPDATE);
    on(OpcodeTable::GC_NOTICE_BOARD_ACTIVITY_STATUS, &ActivityBonusMessageHandlers::GC_NOTICE_BOARD_ACTIVITY_STATUS);
}

void ActivityBonusMessageHandlers::GC_NOTICE_BOARD_LIST(ByteReader& body) {
    bonus().onLoginBonusList(body.readList(NoticeBoardEntryRecord::read));
}

void ActivityBonusMessageHandlers::GC_NOTICE_BOARD_ACTIVITY_LIST(ByteReader& body) {
    bonus().onBoardActivityList(body.readList(NoticeBoardActivityRecord::read));
}

void ActivityBonusMessageHandlers::GC_NOTICE_BOARD_ACTIVITY_UPDATE(ByteReader& body) {
    bonus().onBoardActivityAdd(NoticeBoardActivityRecord::read(body));
}

void ActivityBonusMessageHandlers::GC_NOTICE_BOARD_ACTIVITY_STATUS(ByteReader& body) {
    // The id is read in a statement of its own, because C++ does not fix the order in which
    // arguments are evaluated, and the status byte could otherwise be read first.
    const int bonusId = body.readInt();
    bonus().onBonusStatus(bonusId, body.readByte(), NoticeBoardTypes::ACTIVITY);
}
