#include "core/ui/core/LabeledProgressBar.h"

#include "core/config/FontSizes.h"
#include "core/res/LayoutKeys.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/time/Tween.h"

#include <algorithm>

LabeledProgressBar::LabeledProgressBar() : text(make<BaseTextField>()) {
    text->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL));
    text->setPosition(-6, -6);
    add(bg);
    add(bar);
    add(text);
}

void LabeledProgressBar::setStyleName(const std::string& name) {
    const StyleRecord style = ResourceStore::getStyle(name);
    setPosition(style.place());
    w = style.w;
    labelText = ResourceStore::getHtmlLang(style.text(LayoutKeys::TITLE));
    bar->setPicture(ResourceStore::getImgData(style.text(LayoutKeys::ICON)));
    DisplayUtil::drawRect(bg, {0, 0, double(w), style.h ? bar->height() + 2 : 0});
    if (const std::string mark = style.text("point"); !mark.empty()) {
        if (!point)
            point = make<Bitmap>();
        point->setPicture(ResourceStore::getImgData(mark));
        point->setY((bar->height() - point->height()) / 2);
        add(point);
    }
    DisplayUtil::bringTop(text);
    DisplayUtil::drawHitByRect(this, {-30, 0, w + 30.0, 35});
}

void LabeledProgressBar::updateValues(int cur, int max, bool animate) {
    text->fitText(" " + std::to_string(cur) + "/" + std::to_string(max));
    const double part = max > 0 ? double(cur) / max : cur > 0;
    const double width = std::max(std::min(part, 1.0) * w, 1.0);
    if (isFrist || (animate && lastcur > cur)) {
        Tween::stopAll(bar);
        bar->setWidth(isFrist ? width : 0);
    }
    if (!isFrist)
        Tween::to(bar, 0.8).width(width);
    isFrist = false;
    lastcur = cur;
    if (point)
        point->setX(width - point->width() / 2);
}

void LabeledProgressBar::clear() {
    isFrist = true;
    lastcur = 0;
}

void LabeledProgressBar::showLongPressTip() {
    ToolTip::show(labelText + "  " + text->text());
}

void LabeledProgressBar::hideLongPressTip() {
    ToolTip::hide();
}
