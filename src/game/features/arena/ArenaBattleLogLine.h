#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/arena/ArenaRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <optional>

class BaseTextField;
class SkinBitmap;

// One battle of the player in one sentence. A tap on it offers to watch the battle again.
class ArenaBattleLogLine : public Sprite, public IClickable {
public:
    ArenaBattleLogLine();

    void setData(const std::optional<ArenaLogRecord>& battle); // without a battle the line is empty
    void onClick() override;

    // The question asks whether the player wants to see the battle, and names the winner.
    Callback<void(const std::string& reportId, const std::string& question)> clickCallBack;

private:
    const Ref<BaseTextField> sentence_;
    const Ref<SkinBitmap> arrow_; // how the player's rank moved
    std::optional<ArenaLogRecord> data_;
};
