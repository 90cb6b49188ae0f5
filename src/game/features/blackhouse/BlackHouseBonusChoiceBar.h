#pragma once
#include "core/ui/core/PromptPopup.h"

// Asks which of three stories the player wants to follow in the house. The bar stays until the server has told the
// story.
class BlackHouseBonusChoiceBar : public PromptPopup {
public:
    BlackHouseBonusChoiceBar();

    Callback<void(int choice)> handler; // 1 to 3
};
