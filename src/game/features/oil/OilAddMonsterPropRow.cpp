/*
 * Lays out a name, the present value, an arrow picture and a box for the next value, which stays
 * empty until setNextValue() is called.
 */
#include "game/features/oil/OilAddMonsterPropRow.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

// next_ is made in the initialiser, so its box is the first child, before the label.
OilAddMonsterPropRow::OilAddMonsterPropRow(const std::string& name, const std::string& value)
    : next_(addValue("AddMonsterPropUI_nextText")) {
    const Ref<BaseTextField> label = BaseTextField::styled("AddMonsterPropUI_nameText");
    label->fitText(name);
    add(label);
    const Ref<BaseTextField> present = addValue("AddMonsterPropUI_preText");
    present->fitText(value, present->width());
    add(make<SkinBitmap>("oil_addmonster_to", "AddMonsterPropUI_toImg"));
}

Ref<BaseTextField> OilAddMonsterPropRow::addValue(const std::string& styleName) {
    const Ref<BaseTextField> text = BaseTextField::styled(styleName);
    const Ref<SkinBitmap> ground = make<SkinBitmap>("component_textbg");
    // The ground starts 2 to the left of and above the text and is added first, to lie behind it.
    ground->setPosition(text->x() - 2, text->y() - 2);
    add(ground);
    add(text);
    return text;
}

void OilAddMonsterPropRow::setNextValue(const std::string& value) {
    next_->fitText(value, next_->width());
}
