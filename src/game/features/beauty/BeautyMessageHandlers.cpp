/*
 * Turns the server's messages about beauties into calls on BeautyController. The constructor ties
 * each opcode to the method of the same name; that method reads the body field by field and hands
 * the values on at once. Reading moves through the body, so the order of the reads has to follow
 * the layout of the message, and fields without use must still be read if others come after them.
 */
#include "game/features/beauty/BeautyMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/beauty/BeautyController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

BeautyController& beauties() {
    return controllers().beauty();
}

} // namespace

BeautyMessageHandlers::BeautyMessageHandlers() {
    on(OpcodeTable::GC_BEAUTY_TMPL_INFO, &BeautyMessageHandlers::GC_BEAUTY_TMPL_INFO);
    on(OpcodeTable::GC_BEAUTY_ACT_OP_RESULT, &BeautyMessageHandlers::GC_BEAUTY_ACT_OP_RESULT);
    on(OpcodeTable::GC_BEAUTY_PANEL_INFO, &BeautyMessageHandlers::GC_BEAUTY_PANEL_INFO);
    on(OpcodeTable::GC_BEAUTY_ACT_PANEL, &BeautyMessageHandlers::GC_BEAUTY_ACT_PANEL);
    on(OpcodeTable::GC_BEAUTY_OP_RESULT, &BeautyMessageHandlers::GC_BEAUTY_OP_RESULT);
    on(OpcodeTable::GC_BEAUTY_ACT_TMPL, &BeautyMessageHandlers::GC_BEAUTY_ACT_TMPL);
    on(OpcodeTable::GC_BEAUTY_SKILL_INFO, &BeautyMessageHandlers::GC_BEAUTY_SKILL_INFO);
    on(OpcodeTable::GC_BEAUTY_LEVEL_UP, &BeautyMessageHandlers::GC_BEAUTY_LEVEL_UP);
    on(OpcodeTable::GC_BEAUTY_STATE, &BeautyMessageHandlers::GC_BEAUTY_STATE);
}

void BeautyMessageHandlers::GC_BEAUTY_TMPL_INFO(ByteReader& body) {
    beauties().receiveTemplateInfo(body.readList(BeautyRecord::read));
}

void BeautyMessageHandlers::GC_BEAUTY_ACT_OP_RESULT(ByteReader& body) {
    const int kind = body.readInt();
    // The kind is read in a statement of its own because C++ leaves the order in which arguments
    // are evaluated open; two reads within one call could be swapped.
    beauties().receiveActOpResult(kind, body.readInt());
}

void BeautyMessageHandlers::GC_BEAUTY_PANEL_INFO(ByteReader& body) {
    // The states come before the results in the body, hence the variable.
    const std::vector<BeautyStateRecord> states = body.readList(BeautyStateRecord::read);
    beauties().receivePanelInfo(states, body.readList(BeautyResultRecord::read));
}

void BeautyMessageHandlers::GC_BEAUTY_ACT_PANEL(ByteReader& body) {
    beauties().receiveActPanel(body.readList(BeautyActionResultRecord::read));
}

void BeautyMessageHandlers::GC_BEAUTY_OP_RESULT(ByteReader& body) {
    // Declarators are evaluated from left to right, so the id is read first.
    const int beautyId = body.readInt(), action = body.readInt();
    // The properties are read and dropped; the controller gets only the beauty and the action.
    body.readList(PropertyPair::read);
    beauties().receiveOpResult(beautyId, action);
}

void BeautyMessageHandlers::GC_BEAUTY_ACT_TMPL(ByteReader& body) {
    beauties().receiveActTemplateInfo(body.readList(BeautySignRecord::read));
}

void BeautyMessageHandlers::GC_BEAUTY_SKILL_INFO(ByteReader& body) {
    beauties().receiveSkillInfo(BeautySkillLevelRecord::read(body));
}

void BeautyMessageHandlers::GC_BEAUTY_LEVEL_UP(ByteReader& body) {
    body.readInt(); // the beauty who has learned something
    body.readInt(); // her new level
    beauties().receiveLevelUp();
}

void BeautyMessageHandlers::GC_BEAUTY_STATE(ByteReader& body) {
    // Skipped, so that the next read lands on the state byte.
    body.readInt();
    beauties().receiveBeautyState(body.readByte());
}
