/*
 * Holds its own copy of a piece, shows it and passes it to clickCallBack on a tap.
 */
#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/oil/OilEquipSlotData.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;
class SkinBitmap;

// A piece of equipment that can be chosen, with its level of oil.
class OilAddMonsterEquipCell : public Sprite, public IClickable {
public:
    OilAddMonsterEquipCell();

    // Must be set before the first tap; the owning list does so when it creates the cell.
    Callback<void(const OilEquipSlotData&)> clickCallBack;

    const OilEquipSlotData& data() const { return data_; }
    // The piece needs its kind, which supplies icon and colour.
    void setData(const OilEquipSlotData& piece);
    void setChosen(bool chosen);

    void onClick() override { clickCallBack(data_); }

private:
    OilEquipSlotData data_;
    const Ref<LoadImage> icon_;
    const Ref<SkinBitmap> border_;
    const Ref<BaseTextField> stars_, title_;
};
