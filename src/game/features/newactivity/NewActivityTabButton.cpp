/*
 * Shows the title of an activity as a row of the list, white when calm and orange when chosen. The
 * list hands over the record through setData and the choice through setSelected, which also
 * remembers it so that onClick can drop a tap on the chosen row.
 */
#include "game/features/newactivity/NewActivityTabButton.h"

#include "core/config/FontSizes.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/newactivity/NewActivityRecord.h"

namespace {

constexpr int WIDTH = 200, HEIGHT = 79;
constexpr uint32_t CALM = 0xFFFFFF, CHOSEN = 0xFF8400;
constexpr double MARGIN = 8;

} // namespace

NewActivityTabButton::NewActivityTabButton()
    : GridListItem(WIDTH, HEIGHT), background_(make<SkinBitmap>("newactivity_btnup")), text_(make<BaseTextField>()) {
    text_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL, CALM));
    add(background_);
    add(text_);
}

void NewActivityTabButton::setData(const Ref<DataGridRowBase>& data) {
    GridListItem::setData(data);
    // Leaves MARGIN free on both sides: a background 200 wide gives the title 184.
    if (const Ref<NewActivityRecord> activity = data.as<NewActivityRecord>())
        text_->fitText(activity->title, background_->width() - 2 * MARGIN);
}

void NewActivityTabButton::setSelected(bool selected) {
    isSelected_ = selected;
    text_->setTextColor(selected ? CHOSEN : CALM);
    // Centring needs the size that the title got in setData, so setData has to come before this
    // call.
    text_->setPosition((background_->width() - text_->width()) / 2, (background_->height() - text_->height()) / 2);
}

void NewActivityTabButton::onClick() {
    if (!isSelected_)
        GridListItem::onClick();
}
