#pragma once
#include "core/ui/core/Button.h"

// Who plays, and his level. A tap opens his role.
class MoneyBarNameItem : public Button {
public:
    MoneyBarNameItem();

    void setPlayerName(const std::string& name) { showText(*nameText_, name); }
    void setLevel(int level) { showText(*levelText_, std::to_string(level)); }
    void clear();

    void onClick() override;

private:
    void showText(BaseTextField& field, const std::string& text) const; // in the middle

    const Ref<BaseTextField> nameText_;
    const Ref<BaseTextField> levelText_;
};
