#pragma once
#include "core/ui/core/TipArea.h"

class BaseTextField;

// An icon, a label and a value, such as the souls that the player has, or those that a new level needs. Holding it
// shows a tip.
class EudemonLabelValueRow : public TipArea {
public:
    // Styles of the layout. Those of the icon and of the ground behind the value name their pictures as "bg".
    EudemonLabelValueRow(const std::string& labelStyle, const std::string& valueStyle, const std::string& iconStyle,
                         const std::string& groundStyle = "");

    void setLabel(const std::string& html);
    void setValue(const std::string& text);
    std::string value() const;

private:
    const Ref<BaseTextField> label_;
    const Ref<BaseTextField> value_;
    const double labelWidth_;
};
