#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"
#include "game/features/sixarts/SixArtsLevelRecord.h"
#include "runtime/base/Callback.h"

class BaseTextField;
class SkinBitmap;

// One art with its picture and name, and how much stronger it makes the player. A tap chooses it to be studied.
class SixArtsPropertyItem : public StyledSprite, public IClickable, public IMouseBlocker {
public:
    explicit SixArtsPropertyItem(int propertyKey);

    void setData(const SixArtsLevelRecord& art, int playerLevel); // flashes when the value has changed
    void setSelected(bool selected);

    int slotIndex() const { return art_.index + 1; } // as the request to study the art names it
    const std::string& name() const { return name_; }
    double percentValue() const;

    void onClick() override { clickCallBack(*this); }
    Callback<void(SixArtsPropertyItem&)> clickCallBack;

private:
    const std::string name_;
    const Ref<SkinBitmap> icon_;
    const Ref<BaseTextField> value_;
    SixArtsLevelRecord art_;
    std::string shown_;
};
