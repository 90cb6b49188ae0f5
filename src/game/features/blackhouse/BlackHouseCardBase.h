#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

#include <string>

class BaseTextField;
class SkinBitmap;

// What all cards of the black house have in common: a ground, a picture, a title and a text, and how a card vanishes.
class BlackHouseCardBase : public StyledSprite, public IMouseBlocker {
public:
    Callback<void(int step)> callBack; // the animation of this step of BlackHouseConstants has ended

    virtual void clear(); // takes the card away at once; `callBack` does not come any more

protected:
    BlackHouseCardBase();

    void setLook(const std::string& ground, const std::string& icon);
    void setTexts(const std::string& title, const std::string& detail); // the detail is rich text
    double textEnd() const;                                             // the lower edge of the detail
    Point size() const;                                                 // of the whole card
    void exit(int step); // the card shrinks away, and `callBack` is told this step
    bool isLeaving() const { return isLeaving_; }

private:
    const Ref<SkinBitmap> ground_;
    const Ref<SkinBitmap> stateIcon_;
    const Ref<BaseTextField> title_;
    const Ref<BaseTextField> detail_;
    bool isLeaving_ = false;
};
