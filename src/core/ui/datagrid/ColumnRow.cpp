/*
 * Draws a row's dividing line once and fills its texts as often as the list gives the row another
 * record. Fields are matched to columns by index.
 */
#include "core/ui/datagrid/ColumnRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

ColumnRow::ColumnRow(const std::string& listStyle, int height, int letterSize, const std::string& columnStyle)
    : GridListItem(ResourceStore::getStyle(listStyle).w, height),
      columns(columnStyle.empty() ? listStyle : columnStyle), letterSize_(letterSize) {
    const Ref<SkinBitmap> line = make<SkinBitmap>("component_bg_line2");
    line->setWidth(ResourceStore::getStyle(listStyle).w);
    line->setPosition(0, height - line->height());
    line->setAlpha(0.5);
    add(line);
}

void ColumnRow::setTexts(const std::vector<std::string>& texts, uint32_t colour) {
    // Fields are made only when there are more texts than before: the first call with three texts
    // makes three, and later calls with three reuse them.
    while (texts_.size() < texts.size()) {
        texts_.push_back(make<BaseTextField>());
        add(texts_.back());
    }
    for (size_t i = 0; i < texts.size(); ++i) {
        texts_[i]->setDefaultFormat(BaseTextField::getTextFormat(letterSize_, colour));
        texts_[i]->fitText(texts[i], columns.width(int(i)));
        columns.centre(*texts_[i], int(i), itemHeight);
    }
}
