/*
 * Turns markup into styled text and back. When reading, text gathers in a buffer while tags change
 * stacks and counters of what is open; the buffer gets its style before a tag changes any of
 * these. When writing, alignment is first made uniform within each paragraph, then each run of
 * equal style is wrapped in tags for what differs from the plain format. Both ways therefore
 * depend on being given the same plain format.
 */
#include "runtime/text/Markup.h"

#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <algorithm>
#include <charconv>

namespace {

constexpr std::string_view BLANKS = " \t\r\n";

// Names are compared exactly with what eachAttribute hands over in lower case, so they must be in
// lower case here.
struct FontAttribute {
    std::string_view name;
    void (*apply)(TextFormat& format, const std::string& value);
};

// One hexadecimal number, however many digits it has.
void applyColor(TextFormat& format, const std::string& value) {
    const size_t digits = value.starts_with('#') ? 1 : value.starts_with("0x") || value.starts_with("0X") ? 2 : 0;
    // 64 bits leave room for digits in front of the colour: "#FF336699" ends as 0x336699. A number
    // too long even for that, or no digit at all, leaves the colour as it was.
    uint64_t color = 0;
    if (std::from_chars(value.data() + digits, value.data() + value.size(), color, 16).ec == std::errc())
        format.color = color & 0xFFFFFF;
}

void applySize(TextFormat& format, const std::string& value) {
    // A sign makes the size relative to the font around it: "+2" inside size 12 gives 14, and
    // "-20" gives -8, which is raised to 1. A value of 0 changes nothing.
    const bool relative = value.starts_with('+') || value.starts_with('-');
    const int size = toInt(value.starts_with('+') ? value.substr(1) : value);
    if (size != 0)
        format.size = std::clamp(relative ? format.size + size : size, 1, MAX_TEXT_SIZE);
}

// The last four stand only in markup that was read back from a field.
constexpr FontAttribute FONT_ATTRIBUTES[] = {
    {"color", applyColor},
    {"size", applySize},
    {"face", [](TextFormat& format, const std::string& value) { format.font = value; }},
    {"bold", [](TextFormat& format, const std::string& value) { format.bold = toInt(value) != 0; }},
    {"underline", [](TextFormat& format, const std::string& value) { format.underline = toInt(value) != 0; }},
    {"leading", [](TextFormat& format, const std::string& value) { format.leading = toNumber(value); }},
    {"spacing", [](TextFormat& format, const std::string& value) { format.letterSpacing = toNumber(value); }},
};

// Serves both directions. An alignment without a row here would get an end tag from beginAlign but
// no start tag.
constexpr std::pair<TextAlign, std::string_view> ALIGNS[] = {
    {TextAlign::LEFT, "left"}, {TextAlign::CENTER, "center"}, {TextAlign::RIGHT, "right"}};

constexpr std::pair<std::string_view, std::string_view> ENTITIES[] = {
    {"lt", "<"}, {"gt", ">"}, {"amp", "&"}, {"quot", "\""}, {"apos", "'"}, {"nbsp", "\u00A0"}};

// The character that an entity stands for; nothing when it is none.
std::string character(std::string_view entity) {
    for (const auto& [name, text] : ENTITIES)
        if (entity == name)
            return std::string(text);
    if (!entity.starts_with('#'))
        return {};
    const bool hexadecimal = entity.size() > 1 && (entity[1] == 'x' || entity[1] == 'X');
    const std::string_view digits = entity.substr(hexadecimal ? 2 : 1);
    uint32_t code = 0;
    const auto [end, error] =
        std::from_chars(digits.data(), digits.data() + digits.size(), code, hexadecimal ? 16 : 10);
    // The digits must reach to the end of the entity, so "#65" is read and "#65z" is not. An empty
    // result tells withoutEntities to keep the text as written.
    if (error != std::errc() || end != digits.data() + digits.size() || code == 0 || code > 0x10FFFF)
        return {};
    if (code <= 0xFFFF)
        return toUtf8(std::u16string(1, static_cast<char16_t>(code)));
    // Above 0xFFFF a character needs two UTF-16 units. 0xD7C0 is 0xD800 less the 0x40 that 0x10000
    // leaves after the shift: 0x1F600 gives 0xD83D and 0xDE00.
    const char16_t pair[] = {static_cast<char16_t>(0xD7C0 + (code >> 10)),
                             static_cast<char16_t>(0xDC00 + (code & 0x3FF))};
    return toUtf8({pair, 2});
}

std::string withoutEntities(std::string_view text) {
    constexpr size_t LONGEST = 10;
    std::string plain;
    while (!text.empty()) {
        const size_t begin = std::min(text.find('&'), text.size());
        plain += text.substr(0, begin);
        text.remove_prefix(begin);
        // The semicolon must be among the ten characters that begin with the "&", so a stray "&"
        // does not search the whole text.
        const size_t end = text.substr(0, LONGEST).find(';');
        const std::string read = end == std::string_view::npos ? "" : character(text.substr(1, end - 1));
        if (read.empty())
            plain += text.substr(0, 1);
        else
            plain += read;
        // After a failure just the "&" is passed over, so "&&lt;" still becomes "&<". What was
        // decoded is not read again: "&amp;lt;" becomes "&lt;".
        text.remove_prefix(std::min(read.empty() ? 1 : end + 1, text.size()));
    }
    return plain;
}

// Calls back with the name and value of each attribute, whatever quotes it stands in.
template <class Use> void eachAttribute(std::string_view tag, Use use) {
    // The name is the last word before the "=", which skips the tag's own name and words without a
    // value. Blanks around the "=" do not matter. From font size="12" color=red come size with 12,
    // then color with red.
    for (size_t equals; (equals = tag.find('=')) != std::string_view::npos;) {
        const std::string before = trim(tag.substr(0, equals));
        tag.remove_prefix(std::min(tag.find_first_not_of(BLANKS, equals + 1), tag.size()));
        const bool quoted = tag.starts_with('"') || tag.starts_with('\'');
        // A quoted value runs to the same kind of quote, a bare one to the next blank, and either
        // to the end of the tag when that is missing. Below, quoted also counts as 1, the width of
        // a quote.
        const size_t end = std::min(quoted ? tag.find(tag[0], 1) : tag.find_first_of(BLANKS), tag.size());
        use(lowerCase(before.substr(before.find_last_of(BLANKS) + 1)),
            withoutEntities(tag.substr(quoted, end - quoted)));
        tag.remove_prefix(std::min(end + quoted, tag.size()));
    }
}

bool isLetter(char c) {
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}

// The length of the tag at the start of a markup, its brackets included; 0 when the "<" there stands for itself. A tag
// never reaches over the next "<", so a stray one swallows no text, and reading a text of them takes no time.
size_t tagLength(std::string_view markup) {
    markup = markup.substr(0, markup.find('<', 1));
    const size_t name = markup.substr(1).starts_with('/') ? 2 : 1;
    // A letter has to follow "<" or "</", so "<3" and "a < b" remain text.
    if (name >= markup.size() || !isLetter(markup[name]))
        return 0;
    // Inside quotes a ">" does not end the tag, as in <a href="a>b">.
    char quote = 0;
    for (size_t i = name; i < markup.size(); ++i) {
        if (quote != 0)
            quote = markup[i] == quote ? 0 : quote;
        else if (markup[i] == '"' || markup[i] == '\'')
            quote = markup[i];
        else if (markup[i] == '>')
            return i + 1;
    }
    // When there is no ">" at all, find gives npos, and adding 1 wraps it to 0: no tag.
    return markup.find('>') + 1; // a quote without its counterpart
}

// Each kind of tag is counted by itself, so it does not matter in which order they end.
class Reader {
public:
    // The plain format stays at the bottom of the stack, so fonts_ is never empty and its front
    // and back can be used without a check.
    explicit Reader(const TextFormat& plain) : fonts_{plain} {}

    RichText read(std::string_view markup) {
        while (!markup.empty()) {
            const size_t length = markup.starts_with('<') ? tagLength(markup) : 0;
            if (length > 0) {
                readTag(markup.substr(1, length - 2));
                markup.remove_prefix(length);
            } else {
                // Searching from 1 takes a "<" that begins no tag along as text; from 0 the loop
                // would not move on.
                const size_t next = std::min(markup.find('<', 1), markup.size());
                addText(withoutEntities(markup.substr(0, next)));
                markup.remove_prefix(next);
            }
        }
        flush();
        return std::move(text_);
    }

private:
    void readTag(std::string_view tag) {
        const bool ends = tag.starts_with('/');
        tag.remove_prefix(ends);
        const auto nameEnd = std::find_if_not(tag.begin(), tag.end(), isLetter);
        const std::string name = lowerCase(std::string(tag.begin(), nameEnd));
        // A line break changes no style, so it joins the waiting text without a flush.
        if (name == "br")
            return addText("\n");
        // Has to come before the changes below, or the text in front of the tag would get the
        // style behind it.
        flush();
        if (name == "b")
            count(bold_, ends);
        else if (name == "i")
            count(italic_, ends);
        else if (name == "u")
            count(underline_, ends);
        else if (name == "font")
            ends ? endFont() : beginFont(tag);
        else if (name == "a")
            ends ? endLink() : beginLink(tag);
        else if (name == "p")
            ends ? endParagraph() : beginParagraph(tag);
    }

    // An end tag without a start stays at 0 and does not cancel a later start.
    static void count(int& open, bool ends) { open = std::max(0, open + (ends ? -1 : 1)); }

    void beginFont(std::string_view tag) {
        // Starts from the innermost font, so attributes that the tag does not name carry over.
        TextFormat font = fonts_.back();
        eachAttribute(tag, [&](const std::string& name, const std::string& value) {
            for (const FontAttribute& attribute : FONT_ATTRIBUTES)
                if (attribute.name == name)
                    attribute.apply(font, value);
        });
        fonts_.push_back(std::move(font));
    }
    void endFont() {
        if (fonts_.size() > 1)
            fonts_.pop_back();
    }

    void beginLink(std::string_view tag) {
        // Added even when there is no href, so that each end tag removes the entry of its own
        // start.
        links_.emplace_back();
        eachAttribute(tag, [&](const std::string& name, const std::string& value) {
            if (name == "href")
                links_.back() = value;
        });
    }
    void endLink() {
        if (!links_.empty())
            links_.pop_back();
    }

    // A paragraph stands on lines of its own.
    void beginParagraph(std::string_view tag) {
        // At most one line end is added: the one owed by an earlier paragraph, or a new one if
        // text stands on this line. It is flushed before the new alignment is pushed.
        if (lineOwed_ || !atLineStart_)
            addText(lineOwed_ ? "" : "\n");
        flush();
        aligns_.push_back(aligns_.empty() ? fonts_.front().align : aligns_.back());
        eachAttribute(tag, [&](const std::string& name, const std::string& value) {
            for (const auto& [align, word] : ALIGNS)
                if (name == "align" && lowerCase(value) == word)
                    aligns_.back() = align;
        });
    }
    void endParagraph() {
        if (aligns_.empty())
            return;
        aligns_.pop_back();
        // The line end waits until more text or another paragraph follows, so a closing paragraph
        // leaves no empty line at the end: <p>a</p><p>b</p> gives "a\nb".
        lineOwed_ = true;
    }

    void addText(std::string_view text) {
        if (std::exchange(lineOwed_, false))
            pending_ += '\n';
        pending_ += text;
        // With nothing pending the flag keeps its value, as it also covers text that was already
        // flushed.
        if (!pending_.empty())
            atLineStart_ = pending_.back() == '\n';
    }

    // Gives the text since the last tag its style.
    void flush() {
        if (pending_.empty())
            return;
        TextStyle style{fonts_.back(), italic_ > 0, links_.empty() ? std::string() : links_.back()};
        // Bold and underline may come from the font or from an open tag; either is enough.
        style.format.bold |= bold_ > 0;
        style.format.underline |= underline_ > 0;
        if (!aligns_.empty())
            style.format.align = aligns_.back();
        text_.append(pending_, style);
        pending_.clear();
    }

    RichText text_;
    std::string pending_;
    std::vector<TextFormat> fonts_; // the innermost last, the plain one first
    // One entry for each open link, empty for a link without an address.
    std::vector<std::string> links_;
    std::vector<TextAlign> aligns_;
    int bold_ = 0;
    int italic_ = 0;
    int underline_ = 0;
    bool atLineStart_ = true;
    bool lineOwed_ = false; // a paragraph has ended: what follows begins a new line
};

// The alignment of a paragraph is that of its first character.
RichText alignedByParagraphs(const RichText& text) {
    RichText aligned;
    size_t begin = 0;
    TextAlign align = TextAlign::LEFT;
    for (const RichText::Run& run : text.runs()) {
        while (begin < run.end) {
            // Only the first piece of a paragraph sets the alignment; it then holds across runs
            // until the next line end.
            if (begin == 0 || text.text()[begin - 1] == '\n')
                align = run.style.format.align;
            // The piece includes its line end. Without one in this run, find gives npos and the
            // piece stops at run.end: "ab\ncd" in one run is cut into 0 to 3 and 3 to 5.
            const size_t end = std::min(text.text().find('\n', begin), run.end - 1) + 1;
            TextStyle style = run.style;
            style.format.align = align;
            aligned.append(std::string_view(text.text()).substr(begin, end - begin), style);
            begin = end;
        }
    }
    return aligned;
}

// A paragraph tag is open exactly while align_ differs from the plain alignment. The plain format
// is held by reference and must outlive the writer.
class Writer {
public:
    explicit Writer(const TextFormat& plain) : plain_(plain), align_(plain.align) {}

    // Needs text in which the alignment changes only behind a line end, as alignedByParagraphs
    // leaves it: the one character cut off below is taken to be that line end, which the reader
    // adds again after a paragraph.
    std::string write(const RichText& text) {
        size_t begin = 0;
        for (const RichText::Run& run : text.runs()) {
            beginAlign(run.style.format.align);
            std::string_view part = std::string_view(text.text()).substr(begin, run.end - begin);
            // The end of a paragraph with an alignment of its own is a line end already.
            if (align_ != plain_.align && run.end < text.size() && text.styleAt(run.end).format.align != align_)
                part.remove_suffix(1);
            addRun(part, run.style);
            begin = run.end;
        }
        beginAlign(plain_.align);
        return std::move(markup_);
    }

private:
    void beginAlign(TextAlign align) {
        if (align == align_)
            return;
        if (align_ != plain_.align)
            markup_ += "</p>";
        if (align != plain_.align)
            for (const auto& [known, word] : ALIGNS)
                if (known == align)
                    markup_.append("<p align=\"").append(word).append("\">");
        align_ = align;
    }

    void addRun(std::string_view text, const TextStyle& style) {
        const TextFormat& format = style.format;
        std::string font;
        const auto attribute = [&](bool differs, std::string_view name, const std::string& value) {
            if (differs)
                font.append(" ").append(name).append("=\"").append(value).append("\"");
        };
        attribute(format.font != plain_.font, "face", escapeMarkup(format.font));
        attribute(format.size != plain_.size, "size", numberText(format.size));
        attribute(format.color != plain_.color, "color", "#" + hexText(format.color & 0xFFFFFF));
        // The tags for bold and underline can only switch on, so switching off what the plain
        // format has takes an attribute.
        attribute(!format.bold && plain_.bold, "bold", "0");
        attribute(!format.underline && plain_.underline, "underline", "0");
        attribute(format.leading != plain_.leading, "leading", numberText(format.leading));
        attribute(format.letterSpacing != plain_.letterSpacing, "spacing", numberText(format.letterSpacing));

        // One place for each call of tag below. The ends are written last to first, so that the
        // tags nest.
        std::string_view ends[5];
        size_t open = 0;
        const auto tag = [&](bool wanted, const std::string& begin, std::string_view end) {
            if (!wanted)
                return;
            markup_ += begin;
            ends[open++] = end;
        };
        tag(!font.empty(), "<font" + font + ">", "</font>");
        tag(!style.link.empty(), "<a href=\"" + escapeMarkup(style.link) + "\">", "</a>");
        tag(format.bold && !plain_.bold, "<b>", "</b>");
        tag(style.italic, "<i>", "</i>");
        tag(format.underline && !plain_.underline, "<u>", "</u>");
        // Line ends are replaced after the escaping, so that it does not touch the brackets of the
        // new tags.
        markup_ += replaceAll(escapeMarkup(text), "\n", "<br>");
        while (open > 0)
            markup_ += ends[--open];
    }

    const TextFormat& plain_;
    TextAlign align_;
    std::string markup_;
};

} // namespace

RichText readMarkup(std::string_view markup, const TextFormat& plain) {
    return Reader(plain).read(markup);
}

std::string writeMarkup(const RichText& text, const TextFormat& plain) {
    return Writer(plain).write(alignedByParagraphs(text));
}
