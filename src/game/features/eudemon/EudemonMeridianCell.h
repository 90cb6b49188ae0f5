#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/eudemon/EudemonLevelRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <optional>

class BaseTextField;
class SkinBitmap;

// A cell of an eudemon's meridian, which adds to a property. A tap locks or frees the cell; a locked one stays when the
// others are made anew.
class EudemonMeridianCell : public Sprite, public IClickable, public ILongPressTip {
public:
    explicit EudemonMeridianCell(int pos);

    const int pos; // 0 to 8, row by row

    void setData(const std::optional<EudemonLevelRecord>& record, int eudemonLevel);
    void setActive(bool active); // whether the whole meridian is awake; before that, no cell adds anything
    bool isOpen() const { return data_ && eudemonLevel_ >= data_->level; }
    bool isLocked() const { return data_ && !data_->freeFlag; }

    // The player wants to free or to lock the cell. When the callback returns true, the cell shows it at once, before
    // the server's answer.
    Callback<bool(int pos, bool free)> clickCallBack;

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    void update();

    std::optional<EudemonLevelRecord> data_;
    int eudemonLevel_ = 0;
    bool isActive_ = false;
    Point size_;
    const Ref<BaseTextField> line1_, line2_, inactive_;
    const Ref<SkinBitmap> lock_;
};
