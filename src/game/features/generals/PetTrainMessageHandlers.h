#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(PetTrainMessageHandlers, GC_TRAIN_PANEL, GC_TRAIN_RESULT);
