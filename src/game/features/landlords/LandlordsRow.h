#pragma once
#include "core/ui/datagrid/GridListItem.h"
#include "game/features/landlords/LandlordPlayerRecord.h"

class BaseTextField;
class IconHeadItem;

// A player in one of the lists: his head, his name and his level, with buttons for what can be done to him.
class LandlordsRow : public GridListItem {
public:
    void setSelected(bool) override {} // only the buttons of a row do anything
    virtual void tick() {}             // once a second: writes the countdowns

protected:
    // These are the styles of the head and of the texts beside it.
    LandlordsRow(const std::string& head, const std::string& name, const std::string& level);

    void showPlayer(const LandlordPlayerRecord& player, const std::string& levelKey = "landlords_labour_level");
    Ref<LandlordPlayerRecord> player() const { return Ref(data()).as<LandlordPlayerRecord>(); }
    // Does what LandlordConstants calls PACIFY and so on to the player in this row. With a question, only after a yes;
    // in its text {0} is the price of all the rest of his work, and {1} his name.
    void act(int action);
    void askToAct(int action, const std::string& questionKey);

    // Holds all that shows a player, so that a row without one can hide it.
    const Ref<Sprite> area = make<Sprite>();
    const double textWidth; // the room that a text has beside the buttons

private:
    const Ref<IconHeadItem> head_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> level_;
};
