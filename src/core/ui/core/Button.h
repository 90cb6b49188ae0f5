#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/ButtonLook.h"
#include "core/ui/core/StyledSprite.h"
#include "runtime/base/Value.h"
#include "runtime/display/Bitmap.h"

#include <cstdint>
#include <string>

class BaseTextField;
struct TextFormat;

// The push button: interface pictures for its looks, a label or a picture of a word on top.
class Button : public StyledSprite,
               public IClickable,
               public ILongPressTip,
               public IDoubleClickable,
               public IDraggable,
               public IDragScrollSurface {
public:
    // Where the label stands on the skin.
    static constexpr int TextSideLeft = 1;
    static constexpr int TextSideMiddle = 2;
    static constexpr int TextSideRight = 3;

    // The pictures of its looks by name. `widen` lets it take taps 20 px around itself.
    explicit Button(const std::string& label = "", const std::string& up = "component_btn_up1",
                    const std::string& down = "component_btn_down1", const std::string& chosen = "",
                    const std::string& disabled = "", bool widen = false);
    Button(const std::string& label, const ButtonLook& look);

    // Other looks; `disabled` and `chosen` are to be set again afterwards.
    void setStyle(const std::string& up, const std::string& down, const std::string& chosen = "",
                  const std::string& disabled = "");
    void setStyle(const ButtonLook& look);
    void setTextImage(const std::string& name);

    std::string text() const;
    // An empty text takes the label away. One that is too long for the skin gets smaller letters.
    virtual void setText(const std::string& text);
    void setHtmlText(const std::string& html);
    void setLabelY(int y);
    void setTextSide(int side);

    virtual bool disabled() const { return isDisabled; }
    virtual void setDisabled(bool disabled);
    virtual bool chosen() const { return isChosen; }
    virtual void setChosen(bool chosen);
    int skinHeight() const;

    Callback<void(Button&)> clickCallBack;
    Callback<void(Button&)> preClickCallBack; // comes before `clickCallBack`, also while the button is chosen
    Callback<void(Button&)> doubleClickCallBack;
    Callback<void()> tipShowCallBack; // a long press begins, also on a disabled button
    Callback<void()> tipHideCallBack; // the finger has let go, also after a short tap
    uint32_t id = 0;
    Value link; // whatever the owner attaches
    std::string tipText;
    bool glowOnPress = false;
    bool resetScaleOnRelease = false;
    uint32_t chosenColor = 0xFFEDC4;
    uint32_t normalColor = 0xC5BA9C;
    uint32_t disabledColor = 0xA89E90;
    std::string labelAlign = "center";
    Ref<Picture> upSkin;
    Ref<Picture> chosenSkin;
    Ref<Bitmap> image;
    Ref<BaseTextField> labelField;

    void onClick() override;
    void doubleClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;
    void onDragMove() override {}
    void onDragEnd() override;

protected:
    void placeLabel();

    Ref<Picture> downSkin;
    Ref<Picture> disabledSkin;
    Ref<Bitmap> textImage;
    Ref<Bitmap> pressOverlay; // shows while it is held; a subclass that wants one gives it a picture and adds it
    bool isDisabled = false;
    bool isChosen = false;

private:
    void makeLabel(const TextFormat& format);
    void removeLabel();
    void showHeld(bool held); // shows or hides the overlay and the glow
    void showUp();

    int textY_ = -1;
    int textSide_ = TextSideMiddle;
};
