#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/arena/ArenaRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <optional>

class BaseTextField;
class LoadImage;

// The head of a player who can be challenged. A tap challenges him, and holding it tells which prize his rank brings.
class ArenaOpponentHead : public Sprite, public IClickable, public ILongPressTip {
public:
    explicit ArenaOpponentHead(int size = 128); // the width and height of the picture

    const std::optional<ArenaRankRecord>& data() const { return data_; }
    void setData(const std::optional<ArenaRankRecord>& opponent); // without an opponent the place is empty

    Callback<void(int rank)> clickCallBack;

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    void showPicture();

    const int size_;
    const Ref<LoadImage> picture_;
    Ref<BaseTextField> rank_, name_, level_;
    std::optional<ArenaRankRecord> data_;
};
