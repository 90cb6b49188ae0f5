#pragma once
#include "core/data/Long64.h"

// Requests to train a general.
struct PetTrainMessages {
    static void CG_TRAIN_PANEL(const Long64& petId);
    static void CG_TRAIN(const Long64& petId, int mode); // rolls new values; the modes are 1 to 5
    static void CG_TRAIN_SAVE(const Long64& petId);      // keeps them
};
