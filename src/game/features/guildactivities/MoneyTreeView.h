#pragma once
#include "core/ui/core/ButtonLook.h"
#include "core/ui/core/WindowPanel.h"
#include "game/features/guild/GuildNameLevelRecord.h"
#include "runtime/time/Tween.h"

#include <vector>

class Effect;
class LoadImage;
class MoneyTreeJoinListPopup;
struct MoneyTreeRecord;

// The window with the money tree: how many have watered it, and what it bears. When the tree begins to bear, it shakes
// and sheds coins.
class MoneyTreeView : public WindowPanel {
public:
    MoneyTreeView();

    void setInfo(const MoneyTreeRecord& tree);
    void openJoinList(const std::vector<GuildNameLevelRecord>& joined);
    void rest(); // the window closes: the tree stands still, and the list goes

    Callback<void()> joinCallBack;
    Callback<void()> bonusCallBack;
    Callback<void()> lookCallBack; // the player wants to see who has watered it

private:
    Ref<BaseTextField> addLine(const char* label, const char* value);
    Ref<Button> addAction(const char* key, Callback<void()>& tapped, const ButtonLook& look = ButtonLook::MAIN);
    void playEffect();
    void stopEffect();

    const Ref<Sprite> area_ = make<Sprite>();
    const Ref<LoadImage> picture_;
    const Ref<BaseTextField> joined_;
    const Ref<BaseTextField> bonus_;
    const Ref<Button> joinBtn_;
    const Ref<Button> bonusBtn_;
    const Ref<MoneyTreeJoinListPopup> joinList_;
    Ref<Effect> effect_;
    Tween shaking_;
    int lastState_ = -1; // of the tree; none before the first news
};
