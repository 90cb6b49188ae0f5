/*
 * Builds a small window of a heading, three tick boxes and one button, and leaves the sense of the
 * boxes to derived classes. A click on a box ends in onChange(), one on the button in confirm() if
 * a box is ticked. The boxes hold the only copy of the choice, which isTicked() reads.
 */
#include "game/features/tavern/TavernOneKeyPopupBase.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/tab/CheckBox.h"

#include <algorithm>

namespace {

constexpr double DISTANCE = 50; // from one box to the next

} // namespace

TavernOneKeyPopupBase::TavernOneKeyPopupBase(const std::string& title, const std::string& labels,
                                             const std::string& boxStyle, const std::string& button) {
    setStyleName("BaseOneKey_bg");
    const Ref<BaseTextField> heading = addText(*this, "oneKeySend_Title");
    heading->fitText(ResourceStore::getLang(title));
    centre(*heading, 0, width());
    const Point place = ResourceStore::getStyle(boxStyle).place();
    for (size_t i = 0; i < BOXES; ++i) {
        // Keys count from 1 and boxes from 0: labels "oneKeycbk" gives box 0 the text of
        // "oneKeycbk1".
        boxes[i] = make<CheckBox>(ResourceStore::getLang(labels + std::to_string(i + 1)));
        boxes[i]->setStyleName(boxStyle);
        boxes[i]->setY(place.y + double(i) * DISTANCE);
        boxes[i]->clickCallBack = {this, &TavernOneKeyPopupBase::onChange};
        add(boxes[i]);
    }
    addButton(*this, "oneKeySend_sendBtn", button, {this, &TavernOneKeyPopupBase::onConfirmClick});
}

void TavernOneKeyPopupBase::open(BasePanel& window) {
    window.addChildPanel(this);
    setPosition((StageLayers::WIN_WIDTH_MIN - width()) / 2, (StageLayers::WIN_HEIGHT_MIN - height()) / 2);
}

void TavernOneKeyPopupBase::clear() {
    for (const Ref<CheckBox>& box : boxes)
        box->setSelected(false);
    // Comes once after the loop, so that a derived window works out its texts with all boxes
    // cleared.
    onChange();
}

bool TavernOneKeyPopupBase::isTicked(size_t box) const {
    return boxes[box]->selected();
}

void TavernOneKeyPopupBase::onCloseClick() {
    FramedClosablePanel::onCloseClick();
    clear();
}

void TavernOneKeyPopupBase::onConfirmClick() {
    if (std::ranges::any_of(boxes, &CheckBox::selected))
        confirm();
    else
        FloatingNotice::showFailTip(ResourceStore::getLang("oneKeyNoCheck"));
}
