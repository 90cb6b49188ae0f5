#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(ChargeRewardMessageHandlers, GC_CHARGE_REWARD_INFO, GC_CHARGE_REWARD_GOT, GC_CHARGE_REWARD_CLOSE);
