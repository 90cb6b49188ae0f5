#pragma once
#include "runtime/display/DisplayObject.h"
#include "runtime/display/TextFormat.h"
#include "runtime/input/KeyEvent.h"

#include <memory>
#include <string>

// A text, plain or rich, that can also be typed into.
//
// Text sizes and lines are right at once after the text was set. Inside the field the text keeps 2 px from each side.
// Writing width or height sets the box that the text is wrapped and cut in; it does not scale. Positions and lengths
// count 16-bit units.
//
// Rich text knows <font color size face>, <b>, <i>, <u>, <br>, <p align> and <a href>, with single or double quotes,
// nested, and the usual entities. Surplus, missing and unknown tags do no harm, runs of blanks are kept, and what no
// tag formats has the field's default format. A colour is one hexadecimal number after "#": "#ff00" is green. In a
// field that is not multi-line the line breaks of rich text show as blanks.
class TextField : public DisplayObject {
public:
    TextField();
    ~TextField() override;

    std::string text() const;
    void setText(const std::string& text); // raises no `changed`
    void appendText(const std::string& text);
    // The text as markup that gives the same look when it is set again.
    std::string markup() const;
    void setMarkup(const std::string& markup);
    void shorten(double width); // a line that is wider, without the gutter, ends in "…"; its end is forgotten

    // The format of text that is set or typed later.
    const TextFormat& defaultFormat() const;
    void setDefaultFormat(const TextFormat& format);
    // Changes the text that is there, whole or from `begin` up to `end`.
    void setFormat(const TextFormat& format, int begin = 0, int end = -1);
    void setTextColor(uint32_t color); // of the text that is there and of what comes later
    uint32_t textColor() const { return defaultFormat().color; }

    double textWidth() const; // of the text itself, without the gutter
    double textHeight() const;
    int lineCount() const; // at least 1
    std::string lineText(int line) const;
    int charAt(Point local) const;    // the character under a point, or -1
    Rect charBounds(int index) const; // empty when there is no such character

    enum class AutoSize { NONE, LEFT, CENTER }; // the box follows the text, its left side or its middle kept
    void setAutoSize(AutoSize autoSize);
    void setWordWrap(bool wrap);
    bool multiline() const;
    void setMultiline(bool multiline);

    bool selectable() const;
    void setSelectable(bool selectable);
    bool editable() const;
    void setEditable(bool editable);
    bool masked() const; // shows dots
    void setMasked(bool masked);
    // Both hold for what is typed or pasted, never for text set by code.
    int maxChars() const;
    void setMaxChars(int count);                  // 0 for no limit
    void setRestrict(const std::string& allowed); // "0-9a-z", "^ " for all but blanks; empty for no limit
    int selectionBegin() const;                   // behind the end when it was made backwards
    int selectionEnd() const;                     // the caret
    void setSelection(int begin, int end);
    int scrollLine() const; // the first line that shows
    void setScrollLine(int line);

    Signal<TextField&> changed; // typed into; not when code sets the text
    Signal<TextField&> focusGained;
    Signal<TextField&> focusLost;
    Signal<TextField&> scrolled;
    Signal<TextField&> entered;                        // Enter in a field of one line
    Signal<TextField&, const std::string&> linkTapped; // the href of a tapped link, without "event:"

    void setWidth(double width) override;
    void setHeight(double height) override;

    Rect ownBounds() const override;
    void paint(Painter& painter) override;
    void handlePointer(const PointerEvent& event) override;
    bool takesFocus() const override;
    void handleFocus(bool focused) override;
    void handleKey(const KeyEvent& event) override;
    void handleInput(const std::string& typed) override;

private:
    struct State;

    void dragged(const PointerEvent& event);
    void released();

    std::unique_ptr<State> state_;
};
