#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

#include <string>

class BaseTextField;
class SkinBitmap;

// What the cards of the black house have in common: a ground, a picture, a title and a text, and how they go.
class BlackHouseCardBase : public StyledSprite, public IMouseBlocker {
public:
    Callback<void(int step)> callBack; // what has been played, see BlackHouseConstants

    virtual void clear(); // off the display at once: nothing on it moves any more, and no step follows

protected:
    BlackHouseCardBase();

    void setLook(const std::string& ground, const std::string& icon);
    void setTexts(const std::string& title, const std::string& detail); // the second one is rich text
    Point size() const;                                                 // of its ground
    void exit(int step);                                                // it shrinks away, and the step follows
    bool isLeaving() const { return isLeaving_; }

private:
    const Ref<SkinBitmap> ground_;
    const Ref<SkinBitmap> stateIcon_;
    const Ref<BaseTextField> title_;
    const Ref<BaseTextField> detail_;
    bool isLeaving_ = false;
};
