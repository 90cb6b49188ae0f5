#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/arena/ArenaRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <optional>

class BaseTextField;
class LoadImage;

// Somebody who can be challenged: a tap does so, and holding him tells what his rank is worth.
class ArenaOpponentHead : public Sprite, public IClickable, public ILongPressTip {
public:
    explicit ArenaOpponentHead(int size = 128); // of the picture

    const std::optional<ArenaRankRecord>& data() const { return data_; }
    void setData(const std::optional<ArenaRankRecord>& opponent); // nobody leaves it empty

    Callback<void(int rank)> clickCallBack;

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    Ref<BaseTextField> addText();
    void showPicture();

    const int size_;
    const Ref<LoadImage> picture_;
    Ref<BaseTextField> rank_, name_, level_;
    std::optional<ArenaRankRecord> data_;
};
