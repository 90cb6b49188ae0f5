/*
 * Writes the player's requests about activities and the debate and sends them through the
 * NetworkFacade. The methods return nothing and do not wait; what the server says comes in
 * separately, through ActivityMessageHandlers.
 */
#include "game/features/activity/ActivityMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void ActivityMessages::CG_ENTER_ACTIVITY(int activityId) {
    NetworkFacade::instance().send(OpcodeTable::CG_ENTER_ACTIVITY, ByteWriter().writeInt(activityId));
}

void ActivityMessages::CG_DOLL_STATUS() {
    NetworkFacade::instance().send(OpcodeTable::CG_DOLL_STATUS);
}

// The id goes before the flag; true sends the double, false calls it back.
void ActivityMessages::CG_VIP_DOLL_REGIST(int activityId, bool isOn) {
    NetworkFacade::instance().send(OpcodeTable::CG_VIP_DOLL_REGIST,
                                   ByteWriter().writeInt(activityId).writeBoolean(isOn));
}

// The answer travels as a single byte.
void ActivityMessages::CG_DEBATE_ANSWER(int answer) {
    NetworkFacade::instance().send(OpcodeTable::CG_DEBATE_ANSWER, ByteWriter().writeByte(answer));
}

void ActivityMessages::CG_QUIT_DEBATE_ACTIVITY() {
    NetworkFacade::instance().send(OpcodeTable::CG_QUIT_DEBATE_ACTIVITY);
}

void ActivityMessages::CG_GIFT_RANK() {
    NetworkFacade::instance().send(OpcodeTable::CG_GIFT_RANK);
}
