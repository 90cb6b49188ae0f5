#pragma once
#include "core/ui/core/BasePanel.h"
#include "game/features/arena/ArenaRecords.h"

#include <vector>

class ArenaHeroListRow;
class ScrollList;
class SkinBitmap;

// The window of the ranking. It has no close button: any tap closes it.
class ArenaHeroListPopup : public BasePanel, public IClickable {
public:
    ArenaHeroListPopup();

    void show() override;
    void hide() override;
    void update(const std::vector<ArenaOpponentRecord>& players);
    void onClick() override { closeCallBack(); }

    Callback<void()> closeCallBack;
    Callback<void(const Long64& playerId, int choice)> menuCallBack; // see ArenaHeroListRow

private:
    const Ref<SkinBitmap> background_;
    const Ref<ScrollList> list_;
    std::vector<Ref<ArenaHeroListRow>> rows_;
};
