#pragma once
#include "core/ui/core/PromptPopup.h"
#include "game/data/ItemInstanceRecord.h"

#include <string>

class BaseTextField;

// Asks how many times three gems of a kind shall become another one. The player types the number or steps to it; it is
// never more than he has gems for. There is one such question at a time.
class GemCountPopup : public PromptPopup {
public:
    void show() override;

protected:
    // The gem lies in the player's bag. The styles begin with `name`.
    GemCountPopup(const Ref<ItemInstanceRecord>& gem, const std::string& name, const std::string& confirmKey);

    static constexpr int GEMS_EACH = 3;

    virtual std::string tipText() const = 0;           // what is going to happen, as rich text
    virtual void confirm(int bagIndex, int count) = 0; // the gem is still there
    void updateTip();
    void addLine(const Ref<BaseTextField>& text); // in the middle of the screen
    int count() const;

    const std::string name;
    const Ref<Sprite> content; // 960 wide, in the middle of the screen

private:
    int limit() const;
    void step(int by);
    void onTyped(BaseTextField& field);
    void onConfirm();

    const Ref<ItemInstanceRecord> gem_;
    const Ref<BaseTextField> tip_;
    const Ref<BaseTextField> times_;
};
