#pragma once
#include "core/ui/core/StyledSprite.h"

class BaseTextField;
class ScrollList;

// A rich text that is scrolled under the finger: notices and long descriptions.
class ScrollTextArea : public StyledSprite {
public:
    // The style gives the view its place and size, and the text its format.
    ScrollTextArea(const std::string& html, const std::string& styleName, bool selectable = false,
                   bool multiline = true, bool horizontal = false, bool arrows = true);

    void setSize(int size); // of the letters
    using DisplayObject::setSize;
    void setColor(uint32_t colour);
    void setMultilineMode(bool multiline); // for the next text: wrapped, or on one line
    void fitHtml(const std::string& html); // shows the text from its beginning
    std::string htmlText() const;
    BaseTextField& text() const { return *textField_; }
    void scrollToEnd();

private:
    const Ref<BaseTextField> textField_;
    const Ref<ScrollList> scroll_;
};
