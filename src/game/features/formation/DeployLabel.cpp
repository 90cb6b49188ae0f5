/*
 * Draws one formation as a line of text with its name, level and state, next to a button that puts
 * it to use. setData may be called again at any update and sets everything that can change; the
 * index is fixed and goes out with both callbacks.
 */
#include "game/features/formation/DeployLabel.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/formation/ArrayRecord.h"

namespace {

constexpr double ALIGN_LEFT_X = 10;
constexpr int SIZE = FontSizes::FONT_SIZE_NORMAL;

} // namespace

DeployLabel::DeployLabel(int index)
    : index_(index), text_(make<BaseTextField>()),
      useButton_(make<Button>(ResourceStore::getLang("deploy_btn"), "deploy_usebg", "deploy_usebg")) {
    const StyleRecord style = ResourceStore::getStyle("deploy_label");
    SkinResources::drawByScaleBitmap("deploy_label", drawing(), style.w, style.h);
    text_->setStyleName("deploy_label_txt");
    add(text_);
    useButton_->setStyleName("deploy_label_btn");
    // Reads useCallBack at the moment of the click, because the owner sets it after construction.
    useButton_->clickCallBack = {this, [this] { useCallBack(index_); }};
    add(useButton_);
}

void DeployLabel::setData(const ArrayRecord& array, bool selected) {
    desc_ = array.desc;
    std::string text = Html::plain(array.name) + Html::coloured(ResourceStore::getLang("deploy_label", {array.level}),
                                                                QualityColors::ORANGE, SIZE);
    if (array.inUse)
        text += Html::coloured(ResourceStore::getLang("deploy_using"), QualityColors::GREEN, SIZE);
    // Must come before the text is fitted, since the room for the text depends on the button.
    useButton_->setVisible(selected && !array.inUse);
    const double width = ResourceStore::getStyle("deploy_label").w;
    // With a label 200 wide and the button at 140, the text gets 140 - 10 = 130; without the
    // button it gets 200 - 10 - 10 = 180 and is centred.
    text_->singleLineHtml(text, (useButton_->visible() ? useButton_->x() : width - ALIGN_LEFT_X) - ALIGN_LEFT_X);
    text_->setX(useButton_->visible() ? ALIGN_LEFT_X : (width - text_->width()) / 2);
}

void DeployLabel::showLongPressTip() {
    ToolTip::showPos(desc_, this);
}

void DeployLabel::hideLongPressTip() {
    ToolTip::hide();
}
