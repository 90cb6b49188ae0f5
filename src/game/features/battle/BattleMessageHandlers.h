#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(BattleMessageHandlers, GC_BATTLE_REPORT, GC_PVP_BATTLE_REPORT);
