/*
 * Packs requests about formations and talents into messages and sends them through NetworkFacade.
 * No method returns a result or changes any state here, and the two list requests go out without a
 * body.
 */
#include "game/features/formation/FormationArrayMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void FormationArrayMessages::CG_TALENT_LIST() {
    NetworkFacade::instance().send(OpcodeTable::CG_TALENT_LIST);
}

void FormationArrayMessages::CG_UPDATE_TALENT(int talentId, bool isQuick) {
    NetworkFacade::instance().send(OpcodeTable::CG_UPDATE_TALENT,
                                   ByteWriter().writeInt(talentId).writeBoolean(isQuick));
}

void FormationArrayMessages::CG_ARRAY_LIST() {
    NetworkFacade::instance().send(OpcodeTable::CG_ARRAY_LIST);
}

// The index goes first and the list of changes after it; the chained writer calls fix that order.
void FormationArrayMessages::CG_CHANGE_PET_ARRAY(int index, const std::vector<ArrayMemberRecord>& changes) {
    NetworkFacade::instance().send(OpcodeTable::CG_CHANGE_PET_ARRAY, ByteWriter().writeInt(index).writeList(changes));
}

void FormationArrayMessages::CG_USE_ARRAY(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_USE_ARRAY, ByteWriter().writeInt(index));
}

void FormationArrayMessages::CG_CHANGE_LEADER(int index, int position) {
    NetworkFacade::instance().send(OpcodeTable::CG_CHANGE_LEADER, ByteWriter().writeInt(index).writeInt(position));
}
