/*
 * Ties the opcodes of general server messages to handlers that decode the body and pass the values
 * on. A ping reply goes to the ServerClock, and the rest goes to the SystemNoticeController, which
 * decides how it is shown. The handlers keep no state of their own, so each message is dealt with
 * on its own.
 */
#include "game/features/notices/SystemMessageHandlers.h"

#include "core/net/ServerClock.h"
#include "game/config/OpcodeTable.h"
#include "game/features/notices/PopupNoticeRecord.h"
#include "game/features/notices/SystemNoticeController.h"
#include "game/features/player/AssistantCheckRecord.h"
#include "game/frame/ControllerRegistry.h"

namespace {

SystemNoticeController& notices() {
    return controllers().common();
}

} // namespace

// A new message needs its handler declared in the class and registered here.
SystemMessageHandlers::SystemMessageHandlers() {
    on(OpcodeTable::GC_SYSTEM_TIP, &SystemMessageHandlers::GC_SYSTEM_TIP);
    on(OpcodeTable::GC_PING_REPLY, &SystemMessageHandlers::GC_PING_REPLY);
    on(OpcodeTable::GC_CONFIRM_DIALOG, &SystemMessageHandlers::GC_CONFIRM_DIALOG);
    on(OpcodeTable::GC_POPUP_NEWS, &SystemMessageHandlers::GC_POPUP_NEWS);
    on(OpcodeTable::GC_POPUP_NOTICE, &SystemMessageHandlers::GC_POPUP_NOTICE);
    on(OpcodeTable::GC_ASSISTANT_PANEL, &SystemMessageHandlers::GC_ASSISTANT_PANEL);
    on(OpcodeTable::GC_ASSISTANT_CHECK_STATE, &SystemMessageHandlers::GC_ASSISTANT_CHECK_STATE);
}

void SystemMessageHandlers::GC_SYSTEM_TIP(ByteReader& body) {
    const std::string text = body.readUTF();
    const int kind = body.readShort();
    notices().showSystemTip(text, kind);
}

void SystemMessageHandlers::GC_PING_REPLY(ByteReader& body) {
    ServerClock::recive(body.readInt());
}

void SystemMessageHandlers::GC_CONFIRM_DIALOG(ByteReader& body) {
    // Each field is read into its own variable because C++ does not fix the order in which
    // arguments are evaluated. Reads placed inside the call could swap the text and the labels.
    const int dialogId = body.readInt();
    const std::string text = body.readUTF();
    const std::string yesLabel = body.readUTF();
    const std::string noLabel = body.readUTF();
    notices().askServerQuestion(dialogId, text, yesLabel, noLabel);
}

void SystemMessageHandlers::GC_POPUP_NEWS(ByteReader& body) {
    notices().showPopupNotice(PopupNoticeRecord::read(body));
}

void SystemMessageHandlers::GC_POPUP_NOTICE(ByteReader& body) {
    // The body begins like that of GC_POPUP_NEWS, with the display mode after it. The record must
    // therefore be read first, and its default mode is then replaced.
    const Ref<PopupNoticeRecord> notice = PopupNoticeRecord::read(body);
    notice->displayMode = body.readInt();
    notices().showPopupNotice(notice);
}

void SystemMessageHandlers::GC_ASSISTANT_PANEL(ByteReader& body) {
    notices().showAssistantChecks(body.readList(AssistantCheckRecord::read));
}

void SystemMessageHandlers::GC_ASSISTANT_CHECK_STATE(ByteReader& body) {
    const int checkId = body.readInt();
    const int state = body.readInt();
    notices().setAssistantCheckState(checkId, state);
}
