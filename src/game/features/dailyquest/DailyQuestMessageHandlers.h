#pragma once
#include "game/frame/UnbuiltHandlers.h"

class DailyQuestMessageHandlers : public UnbuiltHandlers {
public:
    DailyQuestMessageHandlers();

private:
    void GC_USE_CR_DETAIL(ByteReader& body);
};
