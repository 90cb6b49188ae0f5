#pragma once
#include "core/ui/core/Button.h"

// The player's name and level. A tap opens the window of his hero.
class MoneyBarNameItem : public Button {
public:
    MoneyBarNameItem();

    void setPlayerName(const std::string& name) { showText(*nameText_, name); }
    void setLevel(int level) { showText(*levelText_, std::to_string(level)); }
    void clear();

    void onClick() override;

private:
    void showText(BaseTextField& field, const std::string& text) const; // in the middle of the plate

    const Ref<BaseTextField> nameText_;
    const Ref<BaseTextField> levelText_;
};
