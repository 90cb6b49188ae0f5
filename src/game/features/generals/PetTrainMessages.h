#pragma once
#include "core/data/Long64.h"

struct PetTrainMessages {
    static void CG_TRAIN_PANEL(const Long64& petId);
    static void CG_TRAIN(const Long64& petId, int mode); // 1 to 5; rolls new values,
    static void CG_TRAIN_SAVE(const Long64& petId);      // which count from then on
};
