#pragma once
#include "runtime/display/TextField.h"

#include <limits>
#include <string>

// Every text of the client: with a thin dark outline, placed and formatted by a style of the layout file. Without one
// it is white and 24 high.
class BaseTextField : public TextField {
public:
    static constexpr double UNLIMITED = std::numeric_limits<double>::infinity();

    explicit BaseTextField(bool selectable = false); // a selectable one also takes the pointer

    static Ref<BaseTextField> styled(const std::string& styleName); // a new one, placed and formatted

    // The one shared format, filled in. Use it at once: the next call writes over it.
    static TextFormat& getTextFormat(int size = 24, uint32_t colour = 0xFFFFFF, bool bold = false, double leading = 1,
                                     const std::string& font = "tahoma", bool underline = false);
    static Ref<BaseTextField> fetch(); // the shared format as its last user has left it
    static void push(BaseTextField* field);

    void setStyleName(const std::string& name); // before the text: only the default format changes
    void setSize(int size); // of the whole text, together with all else that the shared format holds: colour after size
    using DisplayObject::setSize;
    void setTextColor(uint32_t colour);

    // Plain; the field takes the text's size. With a width, a text that makes the field wider ends in "…": a name in
    // its column, for example.
    void fitText(const std::string& text, double mostWidth = UNLIMITED);
    // Rich and wrapped; the field takes the text's height. It takes the pointer only for links, so that a finger may
    // slip from it to what it lies on.
    void fitHtml(const std::string& html);
    // Rich, on one line, now and from now on. It may end in "…" too.
    void singleLineHtml(const std::string& html, double mostWidth = UNLIMITED);

    void setMaxChars(int count); // typed characters; also reports changes and the end of typing
    void setClearOnFocus(bool clear);
    void setOutlined(bool outlined); // dark letters on a light ground are clearer without an outline
    void dispose();                  // takes the outline away

    Callback<void(BaseTextField&)> changeCallBack;
    Callback<void(BaseTextField&)> focusOutCallBack;
    Callback<void(BaseTextField&)> focusInCallBack;
    int inputLength = 0;
    std::string placeholderText;
    bool htmlWordWrap = true;
    bool htmlMultiline = true;

private:
    void onChange();
    void onFocusOut();
    void onFocusIn();
    void onScroll();
};

// A label made of a language key and a style. It is golden where the style names no colour.
class StyledLabel : public BaseTextField {
public:
    StyledLabel(const std::string& key, const std::string& styleName, const std::string& literal = "");
};
