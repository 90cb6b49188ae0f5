/*
 * Shows, selects and edits a formatted text. The field's methods hand over to State, which holds
 * the text, the box, the selection and a layout that is built when it is first asked for. Setters
 * bring a new text in through replace, while typing, deleting, cutting and pasting go through
 * edit, which alone raises the `changed` signal. Both end in layOutAgain, which drops the old
 * layout and then brings box and scrolling in line. Whatever else touches the text has to do the
 * same, or the painting and all positions refer to a text that is gone.
 */
#include "runtime/display/TextField.h"

#include "runtime/app/Device.h"
#include "runtime/base/Text.h"
#include "runtime/display/Painter.h"
#include "runtime/display/Pixels.h"
#include "runtime/display/Stage.h"
#include "runtime/text/Markup.h"
#include "runtime/text/TextLayout.h"
#include "runtime/time/Timer.h"

#include <algorithm>
#include <cmath>

namespace {

// Space between the box and the text, on both sides: a field 100 wide leaves 96 for its lines.
constexpr double GUTTER = 2;
constexpr double BLINK = 500; // milliseconds that the caret shows, and then does not
constexpr uint32_t SELECTED = 0x2F6FB5;
constexpr std::string_view EVENT = "event:";
constexpr double TREMBLE = 10; // a finger that moves further drags the text and means no link in it

TextFormat withSoundSize(TextFormat format) {
    format.size = std::clamp(format.size, 1, MAX_TEXT_SIZE);
    return format;
}

// Whether a character may be typed. Characters and ranges of the rule allow it, and behind a "^" they forbid it, until
// the next one. A backslash takes the meaning from a "-", "^" or backslash.
bool allows(std::u16string_view rule, char16_t character) {
    // An empty rule allows everything, and one that begins with "^" only takes away from
    // everything. The last entry that holds the character decides, so the loop runs to the end:
    // with "a-z^m", "m" is first allowed by the range and then forbidden.
    bool allowed = rule.empty() || rule[0] == '^';
    bool allowing = true;
    // Moves the index onto the character behind a backslash, so that the loop does not read it
    // again as a sign of the rule. A backslash at the very end stands for itself.
    const auto read = [&](size_t& at) { return rule[rule[at] == '\\' && at + 1 < rule.size() ? ++at : at]; };
    for (size_t i = 0; i < rule.size(); ++i) {
        if (rule[i] == '^') {
            allowing = !allowing;
            continue;
        }
        const char16_t first = read(i);
        char16_t last = first;
        if (i + 2 < rule.size() && rule[i + 1] == '-')
            last = read(i += 2);
        if (character >= first && character <= last)
            allowed = allowing;
    }
    return allowed;
}

} // namespace

// The caret and the selection count 16-bit units, like the field's surface; all other positions count bytes.
struct TextField::State {
    explicit State(TextField& field) : field(field), blink(BLINK, 0, {&field, [this] { showCaret(!caretShows); }}) {}

    // Counts the bytes of the text's first `unit` units: in "éa", unit 1 is byte 2, since "é"
    // takes two bytes in UTF-8. This walks through the text, so it is no plain lookup.
    size_t byte(int unit) const { return unit <= 0 ? 0 : textPart(text.text(), 0, unit).size(); }
    int unit(size_t byte) const { return textLength(std::string_view(text.text()).substr(0, byte)); }

    const TextLayout& layout() const;
    Point origin(const TextLayout::Line& line) const;
    const TextLayout::Line& lineUnder(Point local) const;
    void replace(RichText changed, bool fromMarkup);
    void set(bool& option, bool value);
    void layOutAgain();
    void fit();

    // A field that is neither editable nor set as markup does not ask for a single line, even
    // without multiline.
    bool oneLine() const { return !multiline && (editable || isRich); }
    void scrollTo(size_t line);
    void scrollToCaret();
    void showCaret(bool shows);

    void select(int begin, int end);
    std::pair<size_t, size_t> selected() const;
    int caretUnder(Point local) const;
    std::string linkUnder(Point local) const;
    size_t moved(int key, bool byWord) const;
    void move(int key, bool byWord, bool selecting);
    void command(int letter);
    void type(const std::string& typed);
    void remove(int key, bool byWord);
    void edit(size_t begin, size_t end, const std::string& typed);

    TextField& field;
    RichText text;
    TextFormat plain;
    bool isRich = false; // was set as markup
    double width = 100;
    double height = 100;
    AutoSize autoSize = AutoSize::NONE;
    bool wordWrap = false;
    bool multiline = false;
    bool selectable = false;
    bool editable = false;
    bool masked = false;
    int maxChars = 0;
    std::u16string allowed;

    // The begin is where selecting started and the end is where the caret stands, so the begin may
    // be the larger one. Use selected() to get them in order, and in bytes.
    int selectionBegin = 0;
    int selectionEnd = 0;
    bool focused = false;
    bool caretShows = false;
    Timer blink;
    Weak<Stage> draggedOn; // where the pointer is selecting
    std::string pressedLink;
    Point pressedAt;
    // The line at the top of the box. Scrolling goes by whole lines downwards, but by any distance
    // sideways.
    size_t scrollLine = 0;
    double scrollX = 0;

    mutable std::unique_ptr<TextLayout> known; // until something in it changes
};

const TextLayout& TextField::State::layout() const {
    // The reference that is returned holds until layOutAgain or setWidth drops the layout; ask
    // again after a change.
    if (!known) {
        TextLayout::Options options;
        if (wordWrap)
            options.wrap = std::max(0.0, width - 2 * GUTTER);
        options.oneLine = oneLine();
        options.masked = masked;
        known = std::make_unique<TextLayout>(text, plain, options);
    }
    return *known;
}

// The upper left corner of a line in the field.
Point TextField::State::origin(const TextLayout::Line& line) const {
    const double room = std::max(0.0, width - 2 * GUTTER - line.width);
    const double left = line.align == TextAlign::LEFT ? 0 : line.align == TextAlign::CENTER ? room / 2 : room;
    return {GUTTER + left - scrollX, GUTTER + line.top - layout().lines()[scrollLine].top};
}

const TextLayout::Line& TextField::State::lineUnder(Point local) const {
    const std::vector<TextLayout::Line>& lines = layout().lines();
    // Undoes the vertical part of origin(): without the gutter and with the top of the first shown
    // line added, the point is in the layout's coordinates.
    return lines[layout().lineUnder(local.y - GUTTER + lines[scrollLine].top)];
}

void TextField::State::replace(RichText changed, bool fromMarkup) {
    // The same text set again costs no new layout and leaves selection and scrolling alone.
    if (changed == text && fromMarkup == isRich)
        return;
    const Ref<TextField> keep(&field); // a listener to its scrolling may let go of it
    text = std::move(changed);
    isRich = fromMarkup;
    layOutAgain();
    // With both at 0 there is nothing to cut back, and an editable field is spared the scrolling
    // to its caret.
    if (selectionBegin > 0 || selectionEnd > 0)
        field.setSelection(selectionBegin, selectionEnd); // as far as there is a text
}

void TextField::State::set(bool& option, bool value) {
    // `option` is one of this state's own members and has its new value before the layout is made
    // from it.
    if (std::exchange(option, value) != value)
        layOutAgain();
}

void TextField::State::layOutAgain() {
    known = nullptr;
    fit();
}

// Brings box and scrolling in line with the text.
void TextField::State::fit() {
    field.repaint();
    if (autoSize != AutoSize::NONE) {
        // With word wrap the width is given and only the height follows the text.
        const double fitWidth = wordWrap ? width : layout().width() + 2 * GUTTER;
        // Keeps the middle in place, with the scale because x counts in the parent's units: from
        // 100 to 60 at scale 2, x grows by 40, and the middle stays 100 to the right of the old x.
        if (autoSize == AutoSize::CENTER)
            field.setX(field.x() + (width - fitWidth) / 2 * field.scaleX());
        width = fitWidth;
        height = layout().height() + 2 * GUTTER;
        field.resized();
    }
    // The text may have become shorter. scrollTo cuts the line to what there is now, which
    // origin() and lineUnder() rely on, as they use it as an index without a check.
    if (scrollLine > 0)
        scrollTo(scrollLine);
}

void TextField::State::scrollTo(size_t line) {
    const std::vector<TextLayout::Line>& lines = layout().lines();
    size_t last = lines.size() - 1; // the one from which on all the rest fits
    while (last > 0 && lines.back().top + lines.back().height - lines[last - 1].top <= height - 2 * GUTTER)
        --last;
    line = std::min(line, last);
    if (line == scrollLine)
        return;
    scrollLine = line;
    field.repaint();
    // Comes last, so that a listener finds the new line in place.
    field.scrolled(field);
}

void TextField::State::scrollToCaret() {
    const size_t caret = byte(selectionEnd);
    const std::vector<TextLayout::Line>& lines = layout().lines();
    const size_t index = layout().lineAt(caret);
    const TextLayout::Line& line = lines[index];
    if (!wordWrap) {
        const double room = std::max(0.0, width - 2 * GUTTER);
        const double x = layout().caretX(caret);
        // Moves sideways only as far as the caret needs. With 96 free, a line of 200 and the caret
        // at 150, scrollX has to lie between 54 and 104: from 0 it goes to 54, which puts the
        // caret at the right edge.
        scrollX = line.width <= room ? 0 : std::clamp(scrollX, std::max(0.0, x - room), std::min(x, line.width - room));
    }
    // Begins at the caret's own line when that is above the box, else at the present one, and then
    // gives up lines at the top until the caret's line fits. It stops at that line even if the box
    // is too low for it.
    size_t first = std::min(scrollLine, index);
    while (first < index && line.top + line.height - lines[first].top > height - 2 * GUTTER)
        ++first;
    scrollTo(first);
}

void TextField::State::showCaret(bool shows) {
    if (shows == caretShows)
        return;
    caretShows = shows;
    field.repaint();
}

void TextField::State::select(int begin, int end) {
    // The way to bytes and back keeps the positions within the text; a negative one becomes 0.
    selectionBegin = unit(byte(begin));
    selectionEnd = unit(byte(end));
    if (focused && editable) {
        blink.start();
        // The caret shows at once after a move, even if it was just in the dark half of its
        // blinking.
        showCaret(true);
    }
    field.repaint();
}

std::pair<size_t, size_t> TextField::State::selected() const {
    // The two-argument std::minmax refers to temporaries. Returning a pair of plain values copies
    // them in time, so a caller must not be given the references.
    return std::minmax(byte(selectionBegin), byte(selectionEnd));
}

int TextField::State::caretUnder(Point local) const {
    const TextLayout::Line& line = lineUnder(local);
    return unit(layout().caretUnder(line, local.x - origin(line).x));
}

std::string TextField::State::linkUnder(Point local) const {
    // Beside or below the letters charAt gives -1, so the empty rest of a line belongs to no link.
    const int index = field.charAt(local);
    return index < 0 ? "" : text.styleAt(byte(index)).link;
}

// Where a key moves the caret.
size_t TextField::State::moved(int key, bool byWord) const {
    // Only computes the new place, in bytes, starting from the moving end of the selection; move()
    // applies it, and remove() uses it to find what to delete.
    const std::string& content = text.text();
    const auto isBlank = [&](size_t at) { return content[at] == ' ' || content[at] == '\n'; };
    const std::vector<TextLayout::Line>& lines = layout().lines();
    size_t caret = byte(selectionEnd);
    const size_t index = layout().lineAt(caret);
    switch (key) {
    case Key::LEFT:
        // The byte before the caret may be the last of several that make up a letter; its begin
        // leads over the whole letter.
        if (!byWord)
            return caret == 0 ? 0 : layout().letterAt(caret - 1).begin;
        // Blanks first, then the word: in "one two " the caret goes from 8 over the blank to 7 and
        // on to 4. To the right it is the word first and then the blanks, so from 0 it gets to 4
        // as well.
        while (caret > 0 && isBlank(caret - 1))
            --caret;
        while (caret > 0 && !isBlank(caret - 1))
            --caret;
        return caret;
    case Key::RIGHT:
        if (!byWord)
            return layout().letterAt(caret).end;
        while (caret < content.size() && !isBlank(caret))
            ++caret;
        while (caret < content.size() && isBlank(caret))
            ++caret;
        return caret;
    case Key::HOME:
        return byWord ? 0 : lines[index].begin;
    case Key::END:
        // An x to the right of everything gives the last caret place of the line.
        return byWord ? content.size() : layout().caretUnder(lines[index], HUGE_VAL);
    case Key::UP:
    case Key::DOWN: {
        // Above the first line, 0 - 1 wraps around to the largest size_t, so the one comparison
        // below catches both ends of the text.
        const size_t next = key == Key::DOWN ? index + 1 : index - 1;
        if (next >= lines.size())
            return caret;
        // The x is carried over in the field's coordinates, because centred or right-aligned lines
        // of different widths begin at different places.
        return layout().caretUnder(lines[next],
                                   origin(lines[index]).x + layout().caretX(caret) - origin(lines[next]).x);
    }
    default:
        return caret;
    }
}

void TextField::State::move(int key, bool byWord, bool selecting) {
    const auto [begin, end] = selected();
    size_t caret = moved(key, byWord);
    // Without shift, an arrow key leaves a selection at its edge and goes no letter further: from
    // 3 to 7, left gives 3 and right gives 7.
    if (begin != end && !selecting && !byWord && (key == Key::LEFT || key == Key::RIGHT))
        caret = key == Key::LEFT ? begin : end;
    field.setSelection(selecting ? selectionBegin : unit(caret), unit(caret));
}

// Puts a text at the place of the selection, as far as it may be typed.
void TextField::State::type(const std::string& typed) {
    std::u16string wide = toUtf16(typed);
    // A line break depends on multiline alone and is not held against the rule. Other control
    // characters are dropped whatever the rule says.
    std::erase_if(wide, [&](char16_t c) { return c == '\n' ? !multiline : c < ' ' || !allows(allowed, c); });
    const auto [begin, end] = selected();
    if (maxChars > 0) {
        // What stays once the selection is replaced. With a limit of 10, a text of 8 and 3 of it
        // selected, 5 stay and 5 more may come. A limit of 0 means none, and texts set by the
        // program are not cut.
        const int kept = textLength(text.text()) - (unit(end) - unit(begin));
        wide = toUtf16(textPart(toUtf8(wide), 0, std::max(0, maxChars - kept)));
    }
    // When nothing of the input may be typed, the selected text stays as it is.
    if (!wide.empty())
        edit(begin, end, toUtf8(wide));
}

// Removes the selection, or without one the letter or word before or behind the caret.
void TextField::State::remove(int key, bool byWord) {
    auto [begin, end] = selected();
    // The list form of std::minmax returns values and not references, so `begin` can be read and
    // assigned in the same statement.
    if (begin == end)
        std::tie(begin, end) = std::minmax({begin, moved(key == Key::DELETE ? Key::RIGHT : Key::LEFT, byWord)});
    if (begin != end)
        edit(begin, end, "");
}

// Typed text gets the default format and no link. The caret is taken between the two appends,
// where the new text ends. The layout has to be renewed before select and scrollToCaret, which
// measure in the new text, and the listener is called last, with everything in order. It may let
// go of the field, so handleKey and handleInput hold a reference meanwhile.
void TextField::State::edit(size_t begin, size_t end, const std::string& typed) {
    RichText edited = text.part(0, begin);
    edited.append(typed, {plain, false, ""});
    const size_t caret = edited.size();
    edited.append(text.part(end, text.size()));
    text = std::move(edited);
    layOutAgain();
    select(unit(caret), unit(caret));
    scrollToCaret();
    field.changed(field);
}

// Ctrl and a letter.
void TextField::State::command(int letter) {
    const auto [begin, end] = selected();
    if (letter == 'A')
        field.setSelection(0, unit(text.size()));
    else if (letter == 'V' && editable)
        type(Device::instance().pastedText());
    // A masked text is neither copied nor cut. In a field that cannot be edited, X does no more
    // than C.
    if ((letter != 'C' && letter != 'X') || begin == end || masked)
        return;
    Device::instance().copyText(text.text().substr(begin, end - begin));
    if (letter == 'X' && editable)
        edit(begin, end, "");
}

TextField::TextField() : state_(std::make_unique<State>(*this)) {}

TextField::~TextField() = default;

std::string TextField::text() const {
    return state_->text.text();
}

void TextField::setText(const std::string& text) {
    state_->replace({text, {state_->plain, false, ""}}, false);
}

void TextField::appendText(const std::string& text) {
    RichText longer = state_->text;
    // The added text takes the default format, while what was there keeps its own; whether the
    // field counts as markup does not change.
    longer.append(text, {state_->plain, false, ""});
    state_->replace(std::move(longer), state_->isRich);
}

std::string TextField::markup() const {
    return writeMarkup(state_->text, state_->plain);
}

void TextField::setMarkup(const std::string& markup) {
    state_->replace(readMarkup(markup, state_->plain), true);
}

void TextField::shorten(double width) {
    state_->replace(shortened(state_->text, state_->plain, width), state_->isRich);
}

const TextFormat& TextField::defaultFormat() const {
    return state_->plain;
}

void TextField::setDefaultFormat(const TextFormat& format) {
    // For texts that are set or typed from now on; the letters already there keep their format.
    state_->plain = withSoundSize(format);
    if (state_->text.size() == 0)
        state_->layOutAgain(); // the format tells the height of the line
}

void TextField::setFormat(const TextFormat& format, int begin, int end) {
    RichText formatted = state_->text;
    // The limits come in 16-bit units and are turned into bytes here. A negative end stands for
    // the end of the text.
    formatted.restyle(state_->byte(begin), end < 0 ? formatted.size() : state_->byte(end),
                      [sound = withSoundSize(format)](TextStyle& style) { style.format = sound; });
    state_->replace(std::move(formatted), state_->isRich);
}

void TextField::setTextColor(uint32_t color) {
    // Changes the default as well as the present text, where setDefaultFormat and setFormat each
    // change only one of them.
    state_->plain.color = color;
    RichText coloured = state_->text;
    coloured.restyle(0, coloured.size(), [color](TextStyle& style) { style.format.color = color; });
    state_->replace(std::move(coloured), state_->isRich);
}

double TextField::textWidth() const {
    return state_->layout().width();
}

double TextField::textHeight() const {
    return state_->layout().height();
}

int TextField::lineCount() const {
    return static_cast<int>(state_->layout().lines().size());
}

std::string TextField::lineText(int line) const {
    if (line < 0 || line >= lineCount())
        return {};
    const TextLayout::Line& found = state_->layout().lines()[line];
    return state_->text.text().substr(found.begin, found.end - found.begin);
}

int TextField::charAt(Point local) const {
    const TextLayout::Line& line = state_->lineUnder(local);
    const Point origin = state_->origin(line);
    const TextLayout::Letter letter = state_->layout().letterUnder(line, local.x - origin.x);
    // A line is found for points above or below the text as well, so the box and the line's height
    // are checked here. A letter without length means that there is none at this x.
    const bool inside = ownBounds().contains(local) && local.y >= origin.y && local.y < origin.y + line.height;
    return inside && letter.begin < letter.end ? state_->unit(letter.begin) : -1;
}

Rect TextField::charBounds(int index) const {
    if (index < 0 || index >= textLength(state_->text.text()))
        return {};
    const size_t position = state_->byte(index);
    const TextLayout::Line& line = state_->layout().lines()[state_->layout().lineAt(position)];
    const TextLayout::Letter letter = state_->layout().letterAt(position);
    const Point origin = state_->origin(line);
    // In the field's coordinates with scrolling counted in, so a character that is scrolled away
    // can lie outside the box.
    return {origin.x + letter.left, origin.y, letter.right - letter.left, line.height};
}

void TextField::setAutoSize(AutoSize autoSize) {
    state_->autoSize = autoSize;
    state_->fit();
}

void TextField::setWordWrap(bool wrap) {
    state_->set(state_->wordWrap, wrap);
}

bool TextField::multiline() const {
    return state_->multiline;
}

void TextField::setMultiline(bool multiline) {
    state_->set(state_->multiline, multiline);
}

bool TextField::selectable() const {
    return state_->selectable;
}

void TextField::setSelectable(bool selectable) {
    state_->selectable = selectable;
}

bool TextField::editable() const {
    return state_->editable;
}

void TextField::setEditable(bool editable) {
    state_->set(state_->editable, editable);
}

bool TextField::masked() const {
    return state_->masked;
}

void TextField::setMasked(bool masked) {
    state_->set(state_->masked, masked);
}

int TextField::maxChars() const {
    return state_->maxChars;
}

void TextField::setMaxChars(int count) {
    state_->maxChars = count;
}

void TextField::setRestrict(const std::string& allowed) {
    state_->allowed = toUtf16(allowed);
}

int TextField::selectionBegin() const {
    return state_->selectionBegin;
}

int TextField::selectionEnd() const {
    return state_->selectionEnd;
}

void TextField::setSelection(int begin, int end) {
    state_->select(begin, end);
    // In a field that is only selectable, selecting does not scroll the text.
    if (state_->editable)
        state_->scrollToCaret();
}

int TextField::scrollLine() const {
    return static_cast<int>(state_->scrollLine);
}

void TextField::setScrollLine(int line) {
    state_->scrollTo(std::max(0, line));
}

void TextField::setWidth(double width) {
    // The width is given as it appears in the parent and kept without the scale: 200 at a scale of
    // 2 is kept as 100. At a scale of 0 it is taken as it is, which avoids the division.
    const double unscaled = scaleX() == 0 ? width : width / std::abs(scaleX());
    if (unscaled == state_->width)
        return;
    state_->width = std::max(0.0, unscaled);
    // Lines depend on the width only when they wrap; otherwise the layout stays good.
    if (state_->wordWrap)
        state_->known = nullptr;
    resized();
    // With an automatic size and no word wrap, this puts the width back to that of the text.
    state_->fit();
}

void TextField::setHeight(double height) {
    const double unscaled = scaleY() == 0 ? height : height / std::abs(scaleY());
    if (unscaled == state_->height)
        return;
    state_->height = std::max(0.0, unscaled);
    resized();
    // With an automatic size, this puts the height back to that of the text.
    state_->fit();
}

Rect TextField::ownBounds() const {
    return {0, 0, state_->width, state_->height};
}

bool TextField::takesFocus() const {
    return state_->selectable || state_->editable;
}

void TextField::paint(Painter& painter) {
    const State& state = *state_;
    const TextLayout& layout = state.layout();
    cairo_t* context = painter.context();
    cairo_save(context);
    cairo_set_antialias(context, CAIRO_ANTIALIAS_NONE); // for edges and lines; the letters have their own
    cairo_rectangle(context, 0, 0, state.width, state.height);
    cairo_clip(context);

    const auto [begin, end] = state.selected();
    for (size_t i = state.scrollLine; i < layout.lines().size(); ++i) {
        const TextLayout::Line& line = layout.lines()[i];
        const Point origin = state.origin(line);
        if (i > state.scrollLine && origin.y + line.ascent > state.height)
            break; // a line that is cut shows at least its letters' feet
        // Painted before the letters, which would be hidden under it otherwise. The line is
        // skipped unless the selection reaches into it.
        if (state.focused && begin < line.end && end > line.begin) {
            const double left = layout.caretX(std::max(begin, line.begin));
            // When the selection goes on behind this line, its end is measured in another one, so
            // the mark runs to this line's own end.
            const double right = end < line.end ? layout.caretX(end) : line.width;
            setSource(context, SELECTED, painter.alpha());
            cairo_rectangle(context, origin.x + left, origin.y, right - left, line.height);
            cairo_fill(context);
        }
        layout.paint(context, line, origin.x, origin.y, painter.alpha());
    }
    // Showing alone is not enough: caretShows can still be set after the focus has gone.
    if (state.focused && state.caretShows) {
        const size_t caret = state.byte(state.selectionEnd);
        const TextLayout::Line& line = layout.lines()[layout.lineAt(caret)];
        const Point origin = state.origin(line);
        setSource(context, state.plain.color, painter.alpha());
        cairo_rectangle(context, origin.x + layout.caretX(caret), origin.y, 1, line.height);
        cairo_fill(context);
    }
    cairo_restore(context);
}

void TextField::handlePointer(const PointerEvent& event) {
    const Point local = fromStage(event.position);
    if (event.kind == PointerEvent::DOWN) {
        // Noted with every press, also when there is no link, so that a tap counts only for the
        // link it began on.
        state_->pressedLink = state_->linkUnder(local);
        state_->pressedAt = event.position;
    }
    if (event.kind == PointerEvent::DOWN && takesFocus()) {
        const int caret = state_->caretUnder(local);
        // With shift, the selection is stretched from where it once began to the pointer.
        setSelection(event.shift ? selectionBegin() : caret, caret);
        state_->draggedOn = stage();
        if (Stage* stage = state_->draggedOn) { // the pointer may leave the field
            stage->pointerMoved.add({this, &TextField::dragged});
            stage->pointerUp.add({this, &TextField::released});
        }
    } else if (event.kind == PointerEvent::TAP || event.kind == PointerEvent::DOUBLE_TAP) {
        const std::string link = state_->linkUnder(local);
        if (!link.empty() && link == state_->pressedLink && distance(event.position, state_->pressedAt) <= TREMBLE) {
            event.stopped = true; // what the text lies on does not get this tap as well
            // The prefix is taken off, so "event:open" arrives as "open"; other links arrive
            // whole.
            linkTapped(*this, link.starts_with(EVENT) ? link.substr(EVENT.size()) : link);
        }
    }
}

void TextField::dragged(const PointerEvent& event) {
    setSelection(selectionBegin(), state_->caretUnder(fromStage(event.position)));
}

void TextField::released() {
    // Emptied in the same step, so a further call finds no stage and removes nothing twice.
    if (Stage* stage = std::exchange(state_->draggedOn, nullptr)) {
        stage->pointerMoved.remove({this, &TextField::dragged});
        stage->pointerUp.remove({this, &TextField::released});
    }
}

void TextField::handleKey(const KeyEvent& event) {
    if (!event.down)
        return;
    const Ref<TextField> keep(this); // its listeners may let go of it
    // Stands before the check for editable, since a text that is only selectable can be copied
    // too. Ctrl together with Alt is left out, because some keyboard layouts type characters with
    // it.
    if (event.ctrl && !event.alt && event.code >= 'A' && event.code <= 'Z')
        return state_->command(event.code);
    if (!editable())
        return;
    switch (event.code) {
    case Key::BACKSPACE:
    case Key::DELETE:
        return state_->remove(event.code, event.ctrl);
    case Key::ENTER:
        // A line break goes through type and so counts towards maxChars; in a field of one line
        // the key raises the `entered` signal instead.
        return multiline() ? state_->type("\n") : entered(*this);
    case Key::LEFT:
    case Key::RIGHT:
    case Key::UP:
    case Key::DOWN:
    case Key::HOME:
    case Key::END:
        return state_->move(event.code, event.ctrl, event.shift);
    }
}

void TextField::handleInput(const std::string& typed) {
    const Ref<TextField> keep(this);
    if (state_->editable)
        state_->type(typed);
}

void TextField::handleFocus(bool focused) {
    const Ref<TextField> keep(this);
    state_->focused = focused;
    state_->blink.stop();
    // Reads `focused`, so that has to be set before. On gaining the focus this starts the blinking
    // again in an editable field; on losing it, it only repaints, which takes caret and selection
    // mark away.
    state_->select(state_->selectionBegin, state_->selectionEnd);
    (focused ? focusGained : focusLost)(*this);
}
