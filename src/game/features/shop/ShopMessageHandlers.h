#pragma once
#include "game/frame/UnbuiltHandlers.h"

class ShopMessageHandlers : public UnbuiltHandlers {
public:
    ShopMessageHandlers();

private:
    void GC_CARRYSHOP_GOODS(ByteReader& body);
};
