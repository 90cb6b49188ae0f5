#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/guild/GuildNameLevelRecord.h"
#include "runtime/time/Tween.h"

#include <vector>

class Effect;
class LoadImage;
class MoneyTreeJoinListPopup;
struct MoneyTreeRecord;

// The money tree, who has watered it, and what it bears. When it begins to bear, it shakes and sheds coins.
class MoneyTreeView : public WindowPanel {
public:
    MoneyTreeView();

    void setInfo(const MoneyTreeRecord& tree);
    void openJoinList(const std::vector<GuildNameLevelRecord>& joined);
    void rest();        // stands still, and without the list
    void forgetState(); // for the next player

    Callback<void()> joinCallBack;
    Callback<void()> bonusCallBack;
    Callback<void()> lookCallBack; // who has joined?

private:
    Ref<BaseTextField> addLine(const char* label, const char* value);
    Ref<Button> addButton(const char* key, Callback<void()>& tapped, bool isSmall = false);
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
    int lastState_ = -1; // none yet
};
