/*
 * Puts a label and a value over optional pictures, and narrows each new label to the width that
 * its style gives.
 */
#include "game/features/eudemon/EudemonLabelValueRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"

EudemonLabelValueRow::EudemonLabelValueRow(const std::string& labelStyle, const std::string& valueStyle,
                                           const std::string& iconStyle, const std::string& groundStyle)
    : label_(make<BaseTextField>()), value_(make<BaseTextField>()), labelWidth_(ResourceStore::getStyle(labelStyle).w) {
    // The ground is added before the icon and both before the texts, so that no picture covers a
    // text. An empty style name adds no picture.
    for (const std::string& style : {groundStyle, iconStyle})
        if (!style.empty())
            add(make<SkinBitmap>(ResourceStore::getStyle(style).text("bg"), style));
    label_->setStyleName(labelStyle);
    value_->setStyleName(valueStyle);
    add(label_);
    add(value_);
}

void EudemonLabelValueRow::setLabel(const std::string& html) {
    label_->singleLineHtml(html);
    narrow(*label_, labelWidth_);
}

void EudemonLabelValueRow::setValue(const std::string& text) {
    value_->fitText(text);
}

std::string EudemonLabelValueRow::value() const {
    return value_->text();
}
