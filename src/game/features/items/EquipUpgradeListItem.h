#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/widgets/IconHeadItem.h"

class BaseTextField;
struct ItemTemplateRecord;

// A piece of equipment in a list of those that can be made better, with its name and grade. The chosen one bears a
// badge that says what another tap does.
class EquipUpgradeListItem : public IconHeadItem, public IClickable, public ILongPressTip {
public:
    EquipUpgradeListItem();

    void setData(const Ref<ItemInstanceRecord>& item); // nullptr hides the row
    const Ref<ItemInstanceRecord>& data() const { return item_; }

    enum State { INIT, OK, CD, DISABLE }; // not chosen; can be made better; has to wait for that; cannot
    void setState(State state);
    State state() const { return state_; }

    Callback<void(EquipUpgradeListItem&)> clickCallBack;

    // "green 2" for level 12.
    static std::string gradeText(const ItemInstanceRecord* item);

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;
    void destroy() override;

private:
    void onTemplate(const Ref<ItemTemplateRecord>& kind);

    Ref<ItemInstanceRecord> item_;
    State state_ = INIT;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> level_;
};
