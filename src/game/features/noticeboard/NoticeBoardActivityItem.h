#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/noticeboard/NoticeBoardActivityRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// A reward. A tap takes it when it can be taken; a tap on its picture tells what it is.
class NoticeBoardActivityItem : public Sprite, public IClickable {
public:
    static constexpr int HEIGHT = 151;

    NoticeBoardActivityItem();

    void setData(const Ref<NoticeBoardActivityRecord>& reward); // the same again shows its changes
    void onClick() override;

    Callback<void(int type, int bonusId)> claimCallBack;

private:
    class IconBox;

    Ref<BaseTextField> addText(const std::string& styleName);
    void showStatus();
    void showTip() const;

    Ref<NoticeBoardActivityRecord> data_;
    const Ref<Sprite> content_ = make<Sprite>();
    Ref<IconBox> icon_;
    Ref<BaseTextField> title_, time_, desc_, status_;
};
