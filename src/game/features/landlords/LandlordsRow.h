#pragma once
#include "core/ui/datagrid/GridListItem.h"
#include "game/features/landlords/LandlordPlayerRecord.h"

class BaseTextField;
class Button;
class IconHeadItem;

// Somebody in one of the lists: his head, his name and his level, and what the player can do about him.
class LandlordsRow : public GridListItem {
public:
    void setSelected(bool) override {} // only its buttons do anything
    virtual void tick() {}             // once a second

protected:
    // `head` is a style, as all those below.
    LandlordsRow(const std::string& head, const std::string& name, const std::string& level);

    void showPlayer(const LandlordPlayerRecord& player, const std::string& levelKey = "landlords_labour_level");
    Ref<BaseTextField> addText(const std::string& style);
    Ref<Button> addButton(const std::string& key, const std::string& style, const Callback<void()>& tapped);
    Ref<LandlordPlayerRecord> player() const { return Ref(data()).as<LandlordPlayerRecord>(); }
    // What LandlordConstants calls PACIFY and so on, to whoever is shown now. With a question, only after a yes: its
    // {0} is the price, and its {1} his name.
    void act(int action);
    void askToAct(int action, const std::string& questionKey, int price = 0);

    // All that shows a player: a row without one can hide it.
    const Ref<Sprite> area = make<Sprite>();

private:
    const Ref<IconHeadItem> head_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> level_;
};
