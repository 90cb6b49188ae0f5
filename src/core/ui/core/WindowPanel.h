#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/res/StyleRecord.h"
#include "core/ui/core/BasePanel.h"

#include <string>

class BaseTextField;
class Button;

// The standard window: 960 x 640, with a close button, a title, and a hint near the bottom. A feature's window derives
// from it and adds its content in its constructor.
class WindowPanel : public BasePanel, public IPressable {
public:
    explicit WindowPanel(const std::string& bgSkin = "component_bg_panelBg");

    void show() override;
    void hide() override;
    void setTitle(const std::string& text);
    // Turns it into a framed window that is as large as the style says, has its `bg` and `title`, and leaves the rest
    // of the screen alone. To be called once, from the constructor.
    void applyWindowStyle(const std::string& styleName, bool divider = true);
    void addScaledBg(const std::string& skinName, const Rect& rect); // draws a frame around this area

    const Ref<BaseTextField> tips; // the hint near the bottom

    void onPress() override;
    bool pressEnabled() override { return BasePanel::pressEnabled(); }

protected:
    virtual void onCloseClick(); // asks the owning view to close

    const Ref<Button> closeBtn;
    Ref<BaseTextField> titleField; // made with the first title
    StyleRecord layoutStyle;       // the style of a framed window
};
