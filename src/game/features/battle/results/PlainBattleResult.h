#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

// Says who has won, and lets the player leave. For battles that bring nothing that could be shown.
class PlainBattleResult : public Sprite, public IMouseBlocker {
public:
    explicit PlainBattleResult(bool hasWon);
};
