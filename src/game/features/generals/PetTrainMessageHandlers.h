#pragma once
#include "core/net/MessageHandlerBase.h"

class PetTrainMessageHandlers : public MessageHandlerBase {
public:
    PetTrainMessageHandlers();

private:
    void GC_TRAIN_PANEL(ByteReader& body);
    void GC_TRAIN_RESULT(ByteReader& body);
};
