#pragma once
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <string>

class InputBox;

// A field for words, and the button that looks for goods with these words in their names.
class MarketSearchBar : public Sprite {
public:
    MarketSearchBar();

    void setWords(const std::string& words);

    Callback<void(const std::string& words)> searchCallBack;

private:
    void search();

    const Ref<InputBox> input_;
};
