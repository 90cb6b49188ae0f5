#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;
class Button;
struct ArrayRecord;

// A formation in the list. The one that is shown has the button that puts it to use, unless it is in use.
class DeployLabel : public Sprite, public IClickable, public ILongPressTip {
public:
    explicit DeployLabel(int index);

    void setData(const ArrayRecord& array, bool selected);

    Callback<void(int index)> clickCallBack;
    Callback<void(int index)> useCallBack;

    void onClick() override { clickCallBack(index_); }
    void showLongPressTip() override; // tells what the formation is good for
    void hideLongPressTip() override;

private:
    const int index_;
    std::string desc_;
    const Ref<BaseTextField> text_;
    const Ref<Button> useButton_;
};
