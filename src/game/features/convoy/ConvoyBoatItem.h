#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/convoy/ConvoyRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
class LoadImage;
class SkinBitmap;

// A boat on the river. A tap on it or a long press tells all about it; its button attacks it.
class ConvoyBoatItem : public Sprite, public ILongPressTip, public IDragScrollSurface, public IClickable {
public:
    static constexpr int MOST_INTERCEPTS = 2; // a boat is attacked no more often

    ConvoyBoatItem();
    ~ConvoyBoatItem() override;

    Callback<void(const ConvoyBoatRecord&)> attackCallBack;

    const ConvoyBoatRecord& data() const { return data_; }
    void setData(const ConvoyBoatRecord& boat, const ConvoyBoatTemplateRecord* grade); // null: the grade is unknown
    void setEnemy(bool isEnemy);
    void showEnemyMark(); // appears with the boat's picture, when the owner is an enemy
    void rock(int now);

    // The share of an amount on board for whoever stops the boat. The weaker the owner, the smaller it is.
    static int interceptShare(int amount, int ownerLevel, int playerLevel);

    void onClick() override { showLongPressTip(); }
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    bool isOwn() const;
    bool canAttack() const;
    void attack();
    void markEnemy();
    void showGlow(bool isExplained);
    void watchTip();
    std::string tip() const;

    ConvoyBoatRecord data_;
    std::string gradeName_; // as rich text, in the colour of the grade
    bool isEnemy_ = false;
    bool wantsMark_ = false;
    bool isLoaded_ = false;

    const Ref<LoadImage> picture_;
    const Ref<SkinBitmap> enemyMark_;
    const Ref<Button> attackButton_;
    const Ref<BaseTextField> level_, owner_;
};
