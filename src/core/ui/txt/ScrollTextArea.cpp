/*
 * Puts one rich text field into a scroll list and passes calls on to either of them. The style is
 * given to both: the list takes its place from it, and the field its format.
 */
#include "core/ui/txt/ScrollTextArea.h"

#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"

ScrollTextArea::ScrollTextArea(const std::string& html, const std::string& styleName, bool selectable, bool multiline,
                               bool horizontal, bool arrows)
    : textField_(make<BaseTextField>()), scroll_(make<ScrollList>(styleName, this, horizontal, true, arrows)) {
    textField_->setStyleName(styleName);
    textField_->setPosition(0, 0); // the list stands at the style's place already
    scroll_->add(textField_);
    textField_->setSelectable(selectable);
    // Has to come before fitHtml(), which reads the mode from the field to choose between wrapping
    // and a single line.
    setMultilineMode(multiline);
    fitHtml(html);
}

void ScrollTextArea::setSize(int size) {
    textField_->setSize(size);
}

void ScrollTextArea::setColor(uint32_t colour) {
    textField_->setTextColor(colour);
}

void ScrollTextArea::setMultilineMode(bool multiline) {
    textField_->htmlWordWrap = multiline;
    textField_->htmlMultiline = multiline;
}

void ScrollTextArea::fitHtml(const std::string& html) {
    textField_->htmlMultiline ? textField_->fitHtml(html) : textField_->singleLineHtml(html);
    // The list still stands where the last text was scrolled to, so it is reset after each new
    // one.
    scroll_->reset();
}

std::string ScrollTextArea::htmlText() const {
    return textField_->markup();
}

void ScrollTextArea::scrollToEnd() {
    scroll_->scrollToEnd();
}
