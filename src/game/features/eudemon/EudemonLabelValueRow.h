#pragma once
#include "core/ui/core/TipArea.h"

class BaseTextField;

// A small line with an icon, a label and a value, such as the souls that the player has, or those that something needs.
// It explains itself while it is held.
class EudemonLabelValueRow : public TipArea {
public:
    // Styles of the layout; those of the icon and of the ground behind the value name their pictures as "bg". Without a
    // ground the value follows the label.
    EudemonLabelValueRow(const std::string& labelStyle, const std::string& valueStyle, const std::string& iconStyle,
                         const std::string& groundStyle = "");

    void setLabel(const std::string& html);
    void setValue(const std::string& text);
    std::string value() const;

private:
    void arrange();

    const bool hasGround_;
    const Ref<BaseTextField> label_;
    const Ref<BaseTextField> value_;
};
