/*
 * Turns server messages into calls on the daily quest controller. The constructor ties each opcode
 * to a method, which reads the body from front to back and passes the values on; nothing is kept
 * here between messages. The body carries no field names, so the order and width of the reads are
 * the format itself.
 */
#include "game/features/dailyquest/DailyQuestMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/frame/ControllerRegistry.h"

using Handlers = DailyQuestMessageHandlers;

namespace {

// Looked up for each message instead of being stored, so building the handlers does not need the
// controller.
DailyQuestController& controller() {
    return controllers().dailyTask();
}

} // namespace

DailyQuestMessageHandlers::DailyQuestMessageHandlers() {
    on(OpcodeTable::GC_USE_CR_DETAIL, &Handlers::GC_USE_CR_DETAIL);
    on(OpcodeTable::GC_DQ_STATE, &Handlers::GC_DQ_STATE);
    on(OpcodeTable::GC_DQ_INFO, &Handlers::GC_DQ_INFO);
    on(OpcodeTable::GC_DQ_STAR_REWARD, &Handlers::GC_DQ_STAR_REWARD);
    on(OpcodeTable::GC_DQ_TARGET_LIST, &Handlers::GC_DQ_TARGET_LIST);
    on(OpcodeTable::GC_DQ_STATE_LIST, &Handlers::GC_DQ_STATE_LIST);
    on(OpcodeTable::GC_DQ_BONUS_ITEMS, &Handlers::GC_DQ_BONUS_ITEMS);
    on(OpcodeTable::GC_OFFLINE_BONUS_ICON, &Handlers::GC_OFFLINE_BONUS_ICON);
    on(OpcodeTable::GC_OFFLINE_BONUS_ICON_CLEAR, &Handlers::GC_OFFLINE_BONUS_ICON_CLEAR);
}

void Handlers::GC_USE_CR_DETAIL(ByteReader& body) {
    // Read into a local first: C++ does not fix the order in which arguments are evaluated, so two
    // reads within one call could swap the values.
    const int cost = body.readShort();
    controller().showCoinRuneDetail(cost, body.readInt());
}

void Handlers::GC_DQ_STATE(ByteReader& body) {
    controller().setChooseType(body.readByte());
}

void Handlers::GC_DQ_INFO(ByteReader& body) {
    // Filled completely before the controller gets it. A read that is moved, or left out, would
    // shift all the fields after it.
    DailyQuestInfo info;
    info.chooseType = body.readByte();
    info.star = body.readByte();
    info.lilianBonus = body.readShort();
    info.extraItem = DailyQuestRewardRecord::read(body);
    info.questList = body.readList(DailyQuestTargetRecord::read);
    info.weeklyMaxStar = body.readByte();
    info.shenBingBonus = DailyQuestRewardRecord::read(body);
    controller().setQuestInfo(info);
}

void Handlers::GC_DQ_STAR_REWARD(ByteReader& body) {
    const int star = body.readByte();
    const int lilianBonus = body.readShort();
    // Only one read may stand among the arguments; the star and the bonus precede it in the body
    // and are already taken.
    controller().setStarReward(star, lilianBonus, DailyQuestRewardRecord::read(body));
}

void Handlers::GC_DQ_TARGET_LIST(ByteReader& body) {
    controller().setQuestTargets(body.readList(DailyQuestTargetRecord::read));
}

void Handlers::GC_DQ_STATE_LIST(ByteReader& body) {
    controller().setRefreshCostList(body.readList(DailyQuestStateRecord::read));
}

void Handlers::GC_DQ_BONUS_ITEMS(ByteReader& body) {
    const int direct = body.readByte();
    const int cost = body.readInt();
    // The list comes last in the body, after the byte and the int, and is the only read left for
    // this call.
    controller().showDebrisChoice(direct, cost, body.readList(DailyQuestItemRecord::read));
}

void Handlers::GC_OFFLINE_BONUS_ICON(ByteReader& body) {
    controller().addOfflineBonusIcon(DailyQuestTipRecord::read(body));
}

void Handlers::GC_OFFLINE_BONUS_ICON_CLEAR(ByteReader& body) {
    controller().removeOfflineBonusIcon(body.readByte());
}
