/*
 * Declares a private method for each of three server messages about charge rewards; the
 * constructor registers them.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class ChargeRewardMessageHandlers : public MessageHandlerBase {
public:
    ChargeRewardMessageHandlers();

private:
    void GC_CHARGE_REWARD_INFO(ByteReader& body);
    void GC_CHARGE_REWARD_GOT(ByteReader& body);
    void GC_CHARGE_REWARD_CLOSE(ByteReader& body);
};
