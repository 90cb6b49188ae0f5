#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/eudemon/EudemonLevelRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <optional>

class BaseTextField;
class SkinBitmap;

// A cell of an eudemon's meridian: what it gives, and whether it stays when the others are made anew. A tap locks or
// frees it.
class EudemonMeridianCell : public Sprite, public IClickable, public ILongPressTip {
public:
    explicit EudemonMeridianCell(int pos);

    const int pos; // 0 to 8, row by row

    void setData(const std::optional<EudemonLevelRecord>& record, int eudemonLevel);
    void setActive(bool active); // the meridian itself; else no cell gives anything yet
    bool isOpen() const { return data_ && eudemonLevel_ >= data_->level; }
    bool isLocked() const { return data_ && !data_->freeFlag; }

    // The player wants it freed, or locked. Whether that can be: then it shows so at once, before the server's answer.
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
