#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/eudemon/EudemonRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
class Effect;
class LoadImage;
class SkinBitmap;

// A place of the roster: with an eudemon, free, or locked. The animation plays only while the card can be seen.
class EudemonRosterCard : public Sprite, public IClickable {
public:
    explicit EudemonRosterCard(int index);

    const int index; // 0 to 14

    const Ref<EudemonRecord>& data() const { return data_; }
    bool isBattle() const { return isBattle_; }
    bool holds(const Long64& eudemonId) const { return data_ && Long64::compare(data_->eudemonId, eudemonId); }
    void setData(const Ref<EudemonRecord>& eudemon, bool isBattle); // `isBattle`: the eudemon goes along with the hero
    void setLock(bool locked);                                      // has no effect on a place with an eudemon
    void setVisiblePage(bool visible);
    void setHighlight(bool chosen);

    void onClick() override { clickCallBack(*this); }

    Callback<void(EudemonRosterCard&)> clickCallBack, unlockCallBack, battleCallBack;

private:
    void update();
    void updateEffect();
    void endWaiting();

    Ref<EudemonRecord> data_;
    bool isBattle_ = false;
    bool isLock_ = true;
    bool isOnPage_ = false;

    const Ref<Sprite> stage_ = make<Sprite>(); // holds the eudemon's effect
    Ref<Effect> effect_;
    std::string effectId_;
    const Ref<LoadImage> waiting_;
    const Ref<SkinBitmap> battleIcon_;
    const Ref<SkinBitmap> nameBg_;
    const Ref<BaseTextField> name_;
    const Ref<Button> lockBtn_;
    const Ref<Button> battleBtn_;
};
