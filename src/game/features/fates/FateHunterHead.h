#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/fates/FateRecords.h"
#include "runtime/display/Sprite.h"

#include <optional>

class BaseTextField;
class LoadImage;
class SkinBitmap;

// One of the five masters. A tap asks him to hunt, if he is here now.
class FateHunterHead : public Sprite, public IClickable, public ILongPressTip {
public:
    FateHunterHead();

    void setData(const FateHunterRecord& hunter);
    const std::optional<FateHunterRecord>& record() const { return record_; } // none until the server has told
    void setState(bool isActive);                                             // the master is here now
    void select(); // puts the one selection border around this head
    Point extent() const;

    Callback<void(int hunterIndex)> clickCallBack;

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    std::optional<FateHunterRecord> record_;
    bool isActive_ = false;
    const Ref<SkinBitmap> bg_;
    const Ref<LoadImage> icon_;
    const Ref<BaseTextField> desc_;
};
