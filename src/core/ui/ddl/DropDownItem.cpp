/*
 * Draws one entry of a drop-down, its face or a row, from a background, a skin, a label and an
 * optional arrow. The setters run layout after a change, which fits the label and places the parts
 * anew. A tap hands the item itself to answerCallBack, so one handler can serve all rows.
 */
#include "core/ui/ddl/DropDownItem.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/ui/txt/BaseTextField.h"

DropDownItem::DropDownItem(const std::string& label, const std::string& skin, int labelX, bool isFace)
    : isFace_(isFace), labelX_(labelX), labelText_(make<BaseTextField>()) {
    setChildrenTakePointer(false); // a tap may begin on the label and end beside it
    add(bgImage_);
    add(skinImage_);
    skinImage_->setVisible(isFace);
    labelText_->setStyleName("dropDownList");
    labelText_->setSize(FontSizes::FONT_SIZE_NORMAL);
    labelText_->setTextColor(QualityColors::RED);
    add(labelText_);
    skinImage_->setBg(skin);
    if (isFace)
        setArrowSkin("component_scrollBar_arrowUp");
    setLabel(label);
}

void DropDownItem::setLabel(const std::string& html) {
    // The full text is kept, because a later width may have room for more than the shortened one
    // on show.
    label_ = html;
    layout();
}

void DropDownItem::setLayoutWidth(double width) {
    width_ = width;
    layout();
}

void DropDownItem::setSkin(const std::string& name) {
    skinImage_->setBg(name);
    layout();
}

void DropDownItem::setSkinBitmap(const Ref<Picture>& picture) {
    skinImage_->setPicture(picture);
    layout();
}

void DropDownItem::setArrowSkin(const std::string& name) {
    if (!arrowImage_) {
        if (name.empty())
            return;
        arrowImage_ = make<SkinBitmap>();
        add(arrowImage_);
    }
    arrowImage_->setBg(name);
    layout();
}

void DropDownItem::setBg(const std::string& name) {
    bgImage_->setBg(name);
    layout();
}

// A label that is wider than its place ends in "…".
void DropDownItem::fitLabel(double room) {
    // A new row has width 0, so an indent of 7 gives a room of -7; its label stays uncut until
    // setLayoutWidth is called.
    if (room > 0)
        labelText_->singleLineHtml(label_, room);
    else
        labelText_->singleLineHtml(label_);
    // BaseTextField's own setSize takes a font size; the cast reaches the one for width and
    // height.
    static_cast<DisplayObject&>(*labelText_).setSize(labelText_->textWidth() + 4, labelText_->textHeight() + 4);
}

void DropDownItem::layout() {
    const double width = isFace_ && skinImage_->picture() ? skinImage_->width() : width_;
    fitLabel(width - (isFace_ && arrowImage_ ? arrowImage_->width() + 3 : labelX_));
    const double height = std::max({skinImage_->height(), bgImage_->height(), labelText_->height()});
    const auto centre = [&](DisplayObject& object, double x) {
        object.setPosition(x, std::max(0.0, (height - object.height()) / 2));
    };
    drawing().clear().fill(0x000000, 0.1).rect({0, 0, width, height});
    if (isFace_) {
        centre(*bgImage_, width - bgImage_->width() - 2);
        const double room = width - (arrowImage_ ? arrowImage_->width() + 3 : 0);
        // Centred, but kept clear of the arrow: a face 160 wide with an arrow of 16 has a room of
        // 141, so a label 60 wide stands at 50, and one 130 wide at 11 instead of 15.
        centre(*labelText_, std::max(1.0, std::min((width - labelText_->width()) / 2, room - labelText_->width())));
    } else {
        bgImage_->setWidth(width);
        skinImage_->setX(2);
        skinImage_->setWidth(width - 4);
        centre(*labelText_, labelX_);
    }
    if (arrowImage_)
        centre(*arrowImage_, width - arrowImage_->width() - 3);
}

void DropDownItem::onClick() {
    answerCallBack(*this);
}
