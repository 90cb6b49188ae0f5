#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <cstdint>
#include <string>

class BaseTextField;
class SkinBitmap;

// A box with a label beside it. A tap ticks it or takes the tick away.
class CheckBox : public Sprite, public IClickable, public IMouseBlocker, public ILongPressTip {
public:
    explicit CheckBox(const std::string& label, bool selected = false, const std::string& chosenSkin = "bg_choose",
                      const std::string& normalSkin = "bg_normal", const std::string& textStyle = "CheckBox.text");

    void setStyleName(const std::string& name); // gives the box its place, and the label a colour for each state

    bool selected() const { return selectState; }
    void setSelected(bool selected);
    void setSelectedSilent(bool selected); // the label keeps its colour
    bool disabled() const { return isDisable_; }
    void setDisabled(bool disabled); // a disabled box is grey and takes no taps

    const std::string& label() const { return labelString; }
    void setLabel(const std::string& label);
    void fitText(const std::string& text); // shows a plain text in place of the label
    void fitHtml(const std::string& html); // the same with a rich text, which wraps only where there is a width
    void setTextWidth(int width);
    void setSelectedTextColor(uint32_t colour);
    void setNormalTextColor(uint32_t colour);
    BaseTextField& text() const { return *textBox; }
    // Lays a picture behind box and label. Its middle is that of the box, and the label moves there too.
    void addBackground(const std::string& skin = "component_bg_basebg", bool centreLabel = true);

    Callback<void(CheckBox&)> clickCallBack; // a tap has changed the box
    Callback<void()> longPressCallBack;
    Callback<void()> longPressEndCallBack; // the finger has let go, also after a short tap
    int id = 0;                            // whatever the owner attaches
    bool defaultSingle = false;            // the box is one of a group, so a tap does not take its tick away

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

protected:
    void centreText(); // puts the label at the height of the box

    std::string labelString;
    const std::string chosenSkinName;
    const std::string normalSkinName;
    uint32_t selectedColor = 0xFFFFFF;
    uint32_t unselectedColor = 0xFFFFFF;
    bool selectState = false;
    const Ref<SkinBitmap> boxImage;
    const Ref<BaseTextField> textBox;

private:
    void showColor();

    bool isDisable_ = false;
    bool hasTextWidth_ = false;
    double room_ = 0; // of the label, where the style names a width
};
