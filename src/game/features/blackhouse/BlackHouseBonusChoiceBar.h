#pragma once
#include "core/ui/core/PromptPopup.h"

// What the player seeks in the house: one of three stories. The bar stays until the server has told the story.
class BlackHouseBonusChoiceBar : public PromptPopup {
public:
    BlackHouseBonusChoiceBar();

    Callback<void(int choice)> handler; // 1 to 3
};
