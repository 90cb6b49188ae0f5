#pragma once
#include "core/ui/tab/CheckBox.h"

// A check box for the rows of a scroll list, with its label on a wide button: the list can be dragged from it, and the
// end of such a drag does not tick it.
class ScrollSafeCheckBox : public CheckBox, public IPassThroughBlocker, public IPressable {
public:
    explicit ScrollSafeCheckBox(const std::string& label, const std::string& buttonSkin = "component_btn_up6",
                                bool selected = false, const std::string& chosenSkin = "bg_choose",
                                const std::string& normalSkin = "bg_normal",
                                const std::string& textStyle = "CheckBox.text");

    void relayout(); // to be called when the label has changed

    void onClick() override;
    bool passThrough() override { return true; }
    void onPress() override {}
    bool pressEnabled() override; // never, since the press is for the list below

private:
    const Ref<SkinBitmap> cbImg_;
    double oldY_ = 0; // where on the stage the finger came down
};
