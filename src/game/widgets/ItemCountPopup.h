#pragma once
#include "core/ui/core/PromptPopup.h"
#include "game/data/ItemInstanceRecord.h"

#include <string>

class BaseTextField;

// Asks how many times some items of a kind shall become another one. The player types the number or steps to it; it is
// never more than he has items for. There is one such question at a time.
class ItemCountPopup : public PromptPopup {
public:
    void show() override;

protected:
    // `itemsEach` of the item become one new item. The item lies in the player's bag. The names of all styles begin
    // with `name`.
    ItemCountPopup(const Ref<ItemInstanceRecord>& item, const std::string& name, const std::string& confirmKey,
                   int itemsEach);

    virtual std::string tipText() const = 0;           // what is going to happen, as rich text
    virtual void confirm(int bagIndex, int count) = 0; // the player wants it so, and the item is still there
    void updateTip();
    void addLine(const Ref<BaseTextField>& text); // in the middle of the screen
    int count() const;

    const std::string name;
    const int itemsEach;
    const Ref<Sprite> content; // 960 wide, in the middle of the screen

private:
    int limit() const;
    void step(int by);
    void onTyped(BaseTextField& field);
    void onConfirm();

    const Ref<ItemInstanceRecord> item_;
    const Ref<BaseTextField> tip_;
    const Ref<BaseTextField> times_;
};
