#pragma once
#include "core/ui/core/StyledSprite.h"

#include <string>

class BaseTextField;

// A picture, and beside it how many of such things somebody has: "× 3".
class BlackHouseCounter : public StyledSprite {
public:
    BlackHouseCounter(const std::string& picture, Point place);

    int count() const { return count_; }
    virtual void setCount(int count); // below 0 counts as 0

private:
    const Ref<BaseTextField> text_; // empty until the first count
    int count_ = 0;
};
