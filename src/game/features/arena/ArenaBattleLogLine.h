#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/arena/ArenaRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <optional>

class BaseTextField;
class SkinBitmap;

// A battle of the player in one sentence. A tap on it offers to watch it again.
class ArenaBattleLogLine : public Sprite, public IClickable {
public:
    ArenaBattleLogLine();

    void setData(const std::optional<ArenaLogRecord>& battle); // none leaves it empty
    void onClick() override;

    // The question is whether he wants to see it, with who has won.
    Callback<void(const std::string& reportId, const std::string& question)> clickCallBack;

private:
    const Ref<BaseTextField> sentence_;
    const Ref<SkinBitmap> arrow_; // how his rank moved
    std::optional<ArenaLogRecord> data_;
};
