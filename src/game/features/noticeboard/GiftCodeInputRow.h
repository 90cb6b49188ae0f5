#pragma once
#include "runtime/display/Sprite.h"

class InputBox;

// A field for the code of a gift, and the button that sends the code.
class GiftCodeInputRow : public Sprite {
public:
    GiftCodeInputRow();

private:
    void send();

    const Ref<InputBox> codeInput_;
};
