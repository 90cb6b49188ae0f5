/*
 * Formats text fields, fits them to their content and keeps a pool of them. One format is shared
 * by all fields: getTextFormat fills it, and setTextColor and setSize change it and apply it to
 * their field, so the order of these calls matters even across fields. Styles reach the text
 * through the default format, which is why they are set before it. The fitting methods set the
 * text first and measure it afterwards.
 */
#include "core/ui/txt/BaseTextField.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/LayoutKeys.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/Pool.h"
#include "runtime/base/Text.h"

namespace {

TextFormat myTextFormat;
const TextFormat USUAL{.size = 24, .color = 0xFFFFFF, .leading = 1};
Pool<BaseTextField> pool;
constexpr double MARGIN = 8; // a field is so much larger than its text

} // namespace

BaseTextField::BaseTextField(bool selectable) {
    setSelectable(selectable);
    setTakesPointer(selectable);
    setOutlined(true);
    setDefaultFormat(USUAL); // black letters would be lost in their outline
    scrolled.add({this, &BaseTextField::onScroll});
}

Ref<BaseTextField> BaseTextField::styled(const std::string& styleName) {
    const Ref<BaseTextField> field = make<BaseTextField>();
    field->setStyleName(styleName);
    return field;
}

TextFormat& BaseTextField::getTextFormat(int size, uint32_t colour, bool bold, double leading, const std::string& font,
                                         bool underline) {
    // Replaces the whole format, so no value from an earlier caller remains.
    myTextFormat = {.font = font,
                    .size = size,
                    .color = colour,
                    .bold = bold,
                    .underline = underline,
                    .leading = leading,
                    .letterSpacing = 0,
                    .align = TextAlign::LEFT};
    return myTextFormat;
}

Ref<BaseTextField> BaseTextField::fetch() {
    return pool.fetch();
}

void BaseTextField::push(BaseTextField* field) {
    if (field)
        pool.release(field);
}

void BaseTextField::setStyleName(const std::string& name) {
    const StyleRecord style = ResourceStore::getStyle(name);
    setPosition(style.place());
    // A style without a positive width or height gives a field of 100 by 20.
    setWidth(style.w > 0 ? style.w : 100);
    setHeight(style.h > 0 ? style.h : 20);

    const int size = style.number(LayoutKeys::FONTSIZE);
    const std::string font = style.text(LayoutKeys::FONT);
    // This fills the shared format too, so a setSize right after it keeps the colour and font of
    // the style, as long as no other field has written to the format in between. A size of 0 and
    // an empty font fall back to the usual ones.
    setDefaultFormat(getTextFormat(size ? size : FontSizes::FONT_SIZE_NORMAL, style.textColor(),
                                   style.number(LayoutKeys::BOLD), 5, font.empty() ? "tahoma" : font,
                                   style.number("underline")));
}

void BaseTextField::setSize(int size) {
    myTextFormat.size = size;
    // The default format serves texts still to come, and the next call changes the one already
    // shown.
    setDefaultFormat(myTextFormat);
    setFormat(myTextFormat);
}

void BaseTextField::setTextColor(uint32_t colour) {
    myTextFormat.color = colour;
    TextField::setTextColor(colour);
}

void BaseTextField::fitText(const std::string& text, double mostWidth) {
    if (mostWidth == UNLIMITED) {
        setText(text);
    } else {
        // A text with a limited width has to stay on one line, so its line breaks become spaces.
        setText(replaceAll(text, "\n", " "));
        // A limit of 100 leaves 92 for the text, and the margin added below brings the field back
        // to 100.
        shorten(mostWidth - MARGIN);
    }
    setWidth(textWidth() + MARGIN);
    setHeight(textHeight() + MARGIN);
}

void BaseTextField::fitHtml(const std::string& html) {
    // Wrapping is settled before the markup is set, because the height measured at the end depends
    // on it. The width is not touched here, so it has to be right beforehand.
    setWordWrap(htmlWordWrap);
    setMultiline(htmlMultiline);
    // Lower case lets the search find "<A " too, and the blank keeps out other tags that begin
    // with the same letter.
    setTakesPointer(selectable() || hasPart(lowerCase(html), "<a "));
    setMarkup(html);
    setHeight(textHeight() + 10);
}

void BaseTextField::singleLineHtml(const std::string& html, double mostWidth) {
    htmlWordWrap = false;
    htmlMultiline = false;
    fitHtml(html);
    // The text is shortened before its width is measured, so the field keeps no room for the part
    // cut away.
    if (mostWidth != UNLIMITED)
        shorten(mostWidth - MARGIN);
    setWidth(textWidth() + MARGIN);
}

void BaseTextField::setMaxChars(int count) {
    TextField::setMaxChars(count);
    // Changes are reported, and inputLength is kept, only once this listener is attached.
    changed.add({this, &BaseTextField::onChange});
    focusLost.add({this, &BaseTextField::onFocusOut});
}

void BaseTextField::setClearOnFocus(bool clear) {
    if (clear) {
        focusLost.add({this, &BaseTextField::onFocusOut});
        focusGained.add({this, &BaseTextField::onFocusIn});
    } else {
        focusLost.remove({this, &BaseTextField::onFocusOut});
        focusGained.remove({this, &BaseTextField::onFocusIn});
    }
}

void BaseTextField::setOutlined(bool outlined) {
    static const Filters glow = {GlowFilter{.color = 0x000000, .alpha = 1, .blurX = 2, .blurY = 2, .strength = 10}};
    setFilters(outlined ? glow : Filters{});
}

void BaseTextField::dispose() {
    setOutlined(false);
}

void BaseTextField::onChange() {
    inputLength = textLength(text());
    changeCallBack(*this);
}

void BaseTextField::onFocusOut() {
    // The placeholder becomes the field's real text, so the callback below already finds it in
    // text().
    if (text().empty())
        setText(placeholderText);
    focusOutCallBack(*this);
}

void BaseTextField::onFocusIn() {
    // Clears whatever stands there, typed text as well as the placeholder.
    setText("");
    focusInCallBack(*this);
}

// A text that does not fit its height is cut off and never scrolls.
void BaseTextField::onScroll() {
    setScrollLine(0);
}

StyledLabel::StyledLabel(const std::string& key, const std::string& styleName, const std::string& literal) {
    setStyleName(styleName);
    // A colour of 0 counts as none, so a style cannot ask for black letters here.
    if (ResourceStore::getStyle(styleName).number(LayoutKeys::TEXTCOLOR) == 0)
        setTextColor(QualityColors::GOLD);
    const std::string text = key.empty() ? literal : ResourceStore::getLang(key);
    if (text.empty())
        return;
    fitText(text);
    // fitText has just set the field's width to that of its text, so the room is taken from the
    // style again.
    if (const int place = ResourceStore::getStyle(styleName).w; place > 0)
        narrow(*this, place);
}
