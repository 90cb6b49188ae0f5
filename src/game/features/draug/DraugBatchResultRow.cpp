/*
 * Shows one batch outcome as a row of text fields, each coloured by its line's grade. setData
 * fills the fields from the record, and setSelected shows the take button, which passes the row's
 * current record to takeCallBack.
 */
#include "game/features/draug/DraugBatchResultRow.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "game/features/draug/DraugController.h"
#include "game/features/draug/DraugInfo.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

namespace {

constexpr int WIDTH = 800, HEIGHT = 70, GAP = 4;

} // namespace

DraugBatchResultRow::DraugBatchResultRow()
    : GridListItem(WIDTH, HEIGHT),
      takeButton_(addButton(*this, "draugBatchSiftItem_cbx", "draugBatch_replacebtn",
                            {this, [this] { takeCallBack(static_cast<const DraugColorPropsRecord&>(*data())); }},
                            ButtonLook::PLAIN)) {
    add(make<SkinBitmap>("component_tip_line", "draugBatchSiftItem_line"));
    for (int i = 0; i < DraugInfo::MOST; ++i) {
        texts_.push_back(addText(*this, "draugBatchSiftItem_prop" + std::to_string(i)));
    }
}

void DraugBatchResultRow::setSelected(bool selected) {
    GridListItem::setSelected(selected);
    takeButton_->setVisible(selected);
}

void DraugBatchResultRow::setData(const Ref<DataGridRowBase>& data) {
    GridListItem::setData(data);
    // The fields are cleared before the checks below, so a row without a usable outcome is blank
    // and a shorter one leaves no old lines behind.
    for (const Ref<BaseTextField>& text : texts_)
        text->setText("");
    const Ref<DraugColorPropsRecord> result = data.as<DraugColorPropsRecord>();
    const std::vector<std::string> grades = result ? split(result->color, ",") : std::vector<std::string>();
    // Grades and properties are matched by place: "3,0,1" needs exactly three properties. If the
    // counts differ, the row stays blank.
    if (!result || grades.size() != result->props.size())
        return;
    // Lines beyond the number of text fields are left out.
    for (size_t i = 0; i < std::min(grades.size(), texts_.size()); ++i) {
        const PropertyPair& prop = result->props[i];
        // The bare key has no type in front, so the answer rests on the ranges that the controller
        // keeps by property alone.
        const bool isPercent = controllers().draug().isPercentProp(std::to_string(prop.key));
        texts_[i]->singleLineHtml(ItemTipView::getDraugAttrByAttInfoData(
            prop, result->draugType, QualityColors::getColorByType(toInt(grades[i])), isPercent));
        narrow(*texts_[i], ResourceStore::getStyle("draugBatchSiftItem_prop" + std::to_string(i)).w);
    }
}

double DraugBatchResultRow::rowHeight() const {
    return HEIGHT + GAP;
}
