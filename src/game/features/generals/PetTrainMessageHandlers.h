#pragma once
#include "core/net/MessageHandlerBase.h"

// The answers of the server about the training of generals.
class PetTrainMessageHandlers : public MessageHandlerBase {
public:
    PetTrainMessageHandlers();

private:
    void GC_TRAIN_PANEL(ByteReader& body);
    void GC_TRAIN_RESULT(ByteReader& body);
};
