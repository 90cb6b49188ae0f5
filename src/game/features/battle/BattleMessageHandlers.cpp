/*
 * Reads battle reports from server messages and passes them to the battle controller. The
 * constructor ties each opcode to its method. Fields have no names in the body, so each method
 * must read them in exactly the order in which they were written.
 */
#include "game/features/battle/BattleMessageHandlers.h"

#include "core/data/Long64.h"
#include "game/config/OpcodeTable.h"
#include "game/features/battle/BattleController.h"
#include "game/frame/ControllerRegistry.h"

BattleMessageHandlers::BattleMessageHandlers() {
    on(OpcodeTable::GC_BATTLE_REPORT, &BattleMessageHandlers::GC_BATTLE_REPORT);
    on(OpcodeTable::GC_PVP_BATTLE_REPORT, &BattleMessageHandlers::GC_PVP_BATTLE_REPORT);
}

void BattleMessageHandlers::GC_BATTLE_REPORT(ByteReader& body) {
    const std::string report = body.readUTF();
    const int replayFlag = body.readByte();
    const int skipFlag = body.readInt();
    body.readInt();
    controllers().battle().playReport(report, replayFlag, skipFlag);
}

void BattleMessageHandlers::GC_PVP_BATTLE_REPORT(ByteReader& body) {
    const std::string report = body.readUTF();
    const auto readSide = [&body] {
        BattleSideRecord side;
        Long64::read(body); // whose role it is
        side.sideName = cleanPlayerName(body.readUTF());
        side.sideHead = body.readUTF();
        // Not used, but it has to be read, or level and hearten would be taken from the wrong
        // bytes.
        body.readInt();
        side.level = body.readInt();
        side.hearten = body.readInt();
        return side;
    };
    BattleReportParser::Sides sides;
    // Two separate statements fix the order: the attacker's fields come first in the body, then
    // the defender's.
    sides.attacker = readSide();
    sides.defender = readSide();
    const int outcome = body.readByte();
    const int coins = body.readInt();
    const int prestige = body.readInt();
    controllers().battle().playPvpReport(report, sides, outcome, coins, prestige);
}
