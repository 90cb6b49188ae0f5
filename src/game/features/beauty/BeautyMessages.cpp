/*
 * Sends the player's requests about beauties through the shared NetworkFacade. Three of them are a
 * bare opcode; the other two carry a beauty, a number and a list of properties. Nothing is
 * returned here, as send gives no answer to the caller.
 */
#include "game/features/beauty/BeautyMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void BeautyMessages::CG_BEAUTY_TMPL_INFO() {
    NetworkFacade::instance().send(OpcodeTable::CG_BEAUTY_TMPL_INFO);
}

void BeautyMessages::CG_BEAUTY_PANEL_INFO() {
    NetworkFacade::instance().send(OpcodeTable::CG_BEAUTY_PANEL_INFO);
}

void BeautyMessages::CG_BEAUTY_ACT_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_BEAUTY_ACT_PANEL);
}

// The order of the writes is the layout of the message. Without properties an empty list is still
// written.
void BeautyMessages::CG_BEAUTY_OP(int beautyId, int action, const std::vector<PropertyPair>& props) {
    NetworkFacade::instance().send(OpcodeTable::CG_BEAUTY_OP,
                                   ByteWriter().writeInt(beautyId).writeInt(action).writeList(props));
}

void BeautyMessages::CG_BEAUTY_ACT_OP(int beautyId, int condition, const std::vector<PropertyPair>& props) {
    NetworkFacade::instance().send(OpcodeTable::CG_BEAUTY_ACT_OP,
                                   ByteWriter().writeInt(beautyId).writeInt(condition).writeList(props));
}
