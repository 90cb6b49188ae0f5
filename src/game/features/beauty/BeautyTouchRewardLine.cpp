/*
 * Builds a reward line from left to right, placing each piece by the measured end of the one
 * before. A text must therefore be filled before its neighbour is placed. The arrow and the
 * increment go into a sprite of their own, which showUp turns on and off.
 */
#include "game/features/beauty/BeautyTouchRewardLine.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

namespace {

constexpr double GAP = 5, BEFORE_ARROW = 15;

Ref<BaseTextField> addText(Sprite& parent, const std::string& style, const std::string& text, double x) {
    const Ref<BaseTextField> field = BaseTextField::styled(style);
    field->fitText(text);
    // An x of 0 leaves the field where its style puts it.
    if (x > 0)
        field->setX(x);
    parent.add(field);
    return field;
}

double endOf(const BaseTextField& field) {
    return field.x() + field.textWidth();
}

} // namespace

BeautyTouchRewardLine::BeautyTouchRewardLine(const std::string& label, const std::string& value,
                                             const std::string& increment) {
    const Ref<BaseTextField> name = addText(*this, "beautyBottom_propText", label, 0);
    const Ref<BaseTextField> amount = addText(*this, "beautyBottom_propNumText", value, endOf(*name) + GAP);
    const Ref<SkinBitmap> arrow = make<SkinBitmap>("beauty_up", "beautyBottom_upImg");
    // If the amount ends at 100, the arrow starts at 115.
    arrow->setX(endOf(*amount) + BEFORE_ARROW);
    next_->add(arrow);
    addText(*next_, "beautyBottom_upText", increment, arrow->x() + arrow->width() + GAP);
    next_->setVisible(false);
    add(next_);
}
