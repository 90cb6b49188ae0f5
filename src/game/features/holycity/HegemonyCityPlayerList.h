#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/PlayerListRowRecord.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Tween.h"

#include <vector>

class Button;
class GridList;

// The list of all players who are in the holy city, at the right edge of the window. The player can push it aside, and
// hide the figures of the others.
class HegemonyCityPlayerList : public Sprite, public IMouseBlocker {
public:
    explicit HegemonyCityPlayerList(int height);

    void update(const std::vector<Ref<PlayerListRowRecord>>& players);
    void addItem(const Ref<PlayerListRowRecord>& player); // a player who is listed already gets his row updated
    void removeRow(const Long64& roleId);

    Callback<void(bool)> showFiguresCallBack;

private:
    void toggleFold();
    void toggleFigures();

    const Ref<GridList> players_;
    const Ref<Button> foldBtn_;
    const Ref<Button> hideHerosBtn_;
    double width_ = 0;
    bool isShowing_ = true;
    bool areFiguresShown_ = true;
    Tween fold_;
};
