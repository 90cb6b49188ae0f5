#pragma once
#include "runtime/display/Sprite.h"

#include <string>

// Names the condition that wins a beauty, on her card.
class BeautyConditionBadge : public Sprite {
public:
    explicit BeautyConditionBadge(const std::string& condition); // the picture of its words
};
