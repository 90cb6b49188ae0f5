#pragma once
#include "core/data/Long64.h"
#include "core/mvc/IController.h"

#include <array>
#include <string>

// The training of generals: each try rolls new values for three attributes, and the player keeps them or not. Hands
// what the server says to the training page of the role window.
class PetTrainController : public IController {
public:
    // Strength, courage and wisdom: STRENGTH, UNIQUESKILL and INTELLECT of GamePropertyKeys.
    using Values = std::array<int, 3>;

    // What the general has by himself, what training has added, and what the first way to train him costs.
    void onTrainPanel(const Long64& petId, const Values& base, const Values& trained, int price);
    void onTrainResult(const Long64& petId, const std::string& words, const Values& rolled);
};
