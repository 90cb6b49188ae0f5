/*
 * Turns styled text into lines of placed glyphs, tells where letters and carets stand, and paints
 * single lines. The constructor hands the text to a Setter, which shapes it run by run, gathers
 * the glyphs of a paragraph in one long row and cuts that row into lines when a line break or the
 * end of the text comes. Lines and glyphs stay in the order of the text, and the lookups rely on
 * it, as they search lines by begin or top and glyphs by position. Masked text is set as dots,
 * whose positions are then mapped back.
 */
#include "runtime/text/TextLayout.h"

#include "runtime/display/Pixels.h"
#include "runtime/text/Fonts.h"

#include <algorithm>
#include <cmath>
#include <pango/pangocairo.h>

namespace {

constexpr std::string_view DOT = "\u2022";
constexpr double TOLERANCE = 0.01; // a field as wide as its text must not wrap it

// In UTF-8 every byte of a character but its first has the form 10xxxxxx. Of "é", C3 A9, the C3
// counts and the A9 does not, so counting such bytes counts characters.
bool beginsCharacter(char byte) {
    return (byte & 0xC0) != 0x80;
}

// Pango measures in whole parts of a unit, 1024 to each: 1536 becomes 1.5.
double units(int pango) {
    return double(pango) / PANGO_SCALE;
}

// Letters are shaped one by one: the caret can stand inside "fi".
PangoAttrList* withoutLigatures() {
    // Made once and kept, as each call of shape() needs it. The list owns the attribute put into
    // it.
    static PangoAttrList* const features = [] {
        PangoAttrList* list = pango_attr_list_new();
        pango_attr_list_insert(list, pango_attr_font_features_new("liga=0, clig=0"));
        return list;
    }();
    return features;
}

// Unhinted metrics keep the advances from being rounded to whole pixels.
const cairo_font_options_t* crisp() {
    static cairo_font_options_t* const options = [] {
        cairo_font_options_t* made = cairo_font_options_create();
        cairo_font_options_set_antialias(made, CAIRO_ANTIALIAS_GRAY);
        cairo_font_options_set_hint_style(made, CAIRO_HINT_STYLE_SLIGHT);
        cairo_font_options_set_hint_metrics(made, CAIRO_HINT_METRICS_OFF);
        return made;
    }();
    return options;
}

} // namespace

// Pango finds the fonts, glyphs and places where a line may be broken. The lines are made here, because Pango's own
// grow with the fonts that stand in for missing letters, and take minutes for a long text without blanks.
class TextLayout::Setter {
public:
    // Keeps references to the layout and to the runs of the text, so it must not outlive them; the
    // masked text is a temporary that lasts just long enough for set(). Without a wrap the limit
    // is infinite and no paragraph exceeds it.
    Setter(TextLayout& layout, const RichText& text, const TextFormat& plain, const Options& options)
        : layout_(layout), runs_(text.runs()), shown_(text.text()), plain_{plain, false, ""},
          wrap_(options.wrap + TOLERANCE) {
        // One byte becomes one blank, so positions in `shown_` stay valid in the text. Without the
        // cast, the bytes of longer characters would be negative where char is signed and pass for
        // control characters.
        for (char& c : shown_)
            if (static_cast<unsigned char>(c) < ' ' && (c != '\n' || options.oneLine))
                c = ' ';
        layout_.lines_.reserve(1 + std::count(shown_.begin(), shown_.end(), '\n'));
        layout_.glyphs_.reserve(std::count_if(shown_.begin(), shown_.end(), beginsCharacter));
    }

    // Walks the runs and, in each, the stretches between line breaks. For "a\n" the break ends the
    // first paragraph and the last call adds an empty line; an empty text gets one line too, in
    // the plain style. So height() and the lookups can count on a line.
    void set() {
        size_t begin = 0;
        for (const RichText::Run& run : runs_) {
            while (begin < run.end) {
                // Asked before shaping, so an empty paragraph takes the style of its line break.
                // One that begins at the very end of the text keeps the style of the paragraph
                // before.
                if (begin == paragraph_)
                    paragraphStyle_ = &run.style;
                const std::string_view rest = std::string_view(shown_).substr(begin, run.end - begin);
                const size_t length = std::min(rest.find('\n'), rest.size());
                shape(begin, begin + length, run.style);
                begin += length;
                if (begin < run.end)
                    endParagraph(begin++);
            }
        }
        endParagraph(shown_.size());
    }

private:
    // Finds the glyphs for a part of one paragraph and puts them behind those that are there.
    void shape(size_t begin, size_t end, const TextStyle& style) {
        if (begin == end)
            return;
        // One buffer for all calls: shaping overwrites it, so the glyphs of an item are copied out
        // before the next item comes.
        static PangoGlyphString* const shaped = pango_glyph_string_new();
        const char* text = shown_.data() + begin;
        const int length = static_cast<int>(end - begin);
        GList* items = pango_itemize_with_base_dir(Fonts::contextFor(style), PANGO_DIRECTION_LTR, text, 0, length,
                                                   withoutLigatures(), nullptr);
        for (GList* link = items; link; link = link->next) {
            PangoItem* item = static_cast<PangoItem*>(link->data);
            item->analysis.level = 0; // everything runs from left to right
            pango_shape_full(text + item->offset, item->length, text, length, &item->analysis, shaped);
            // Comes before the glyphs, since addGlyph() assigns them to the last piece. Clusters
            // count from the start of the item: with begin 10, offset 3 and cluster 2 the glyph
            // belongs to byte 15.
            beginPiece(item->analysis.font, style.format);
            for (int i = 0; i < shaped->num_glyphs; ++i)
                addGlyph(shaped->glyphs[i], begin + item->offset + shaped->log_clusters[i]);
            if (style.format.letterSpacing != 0)
                spread(shaped->num_glyphs, style.format.letterSpacing);
            pango_item_free(item);
        }
        g_list_free(items);
    }

    // Opens a new piece where the face or the look changes. The face belongs to Pango's font, so
    // the piece takes a reference of its own; while that is held, no other face can get the same
    // address and pass for equal.
    void beginPiece(PangoFont* font, const TextFormat& format) {
        cairo_scaled_font_t* scaled = pango_cairo_font_get_scaled_font(PANGO_CAIRO_FONT(font));
        cairo_font_face_t* face = cairo_scaled_font_get_font_face(scaled);
        const Piece* last = layout_.pieces_.empty() ? nullptr : &layout_.pieces_.back();
        if (!last || last->face.get() != face || last->size != format.size || last->color != format.color ||
            last->underline != format.underline)
            layout_.pieces_.push_back({{cairo_font_face_reference(face), cairo_font_face_destroy},
                                       format.size,
                                       format.color,
                                       format.underline});
    }

    // Here x counts from the start of the paragraph; addLine() makes it count from that of the
    // line.
    void addGlyph(const PangoGlyphInfo& glyph, size_t position) {
        const PangoGlyphGeometry& geometry = glyph.geometry;
        const double width = units(geometry.width);
        layout_.glyphs_.push_back({static_cast<uint32_t>(position), static_cast<uint32_t>(layout_.pieces_.size() - 1),
                                   glyph.glyph, static_cast<float>(pen_), static_cast<float>(width),
                                   static_cast<float>(units(geometry.x_offset)),
                                   static_cast<float>(units(geometry.y_offset))});
        pen_ += width;
    }

    // Puts space behind each of the last letters.
    void spread(size_t count, double spacing) {
        // Glyphs of one letter share a position and move together; the last of them is widened.
        // With a spacing of 2 and glyphs at positions 5, 5 and 6, the second gets 2 wider, the
        // third moves by 2 and gets 2 wider, and the pen gains 4.
        std::vector<Glyph>& glyphs = layout_.glyphs_;
        double moved = 0;
        for (size_t i = glyphs.size() - count; i < glyphs.size(); ++i) {
            glyphs[i].x += static_cast<float>(moved);
            if (i + 1 < glyphs.size() && glyphs[i + 1].position == glyphs[i].position)
                continue;
            glyphs[i].width += static_cast<float>(spacing);
            moved += spacing;
        }
        pen_ += moved;
    }

    // The pen counts trailing blanks too, so a paragraph may go through wrapParagraph() and still
    // end up as one line. `end + 1` steps over the line break.
    void endParagraph(size_t end) {
        size_t line = paragraph_;
        if (pen_ > wrap_)
            line = wrapParagraph(end);
        addLine(line, end, layout_.glyphs_.size(), false);
        paragraph_ = end + 1;
        pen_ = 0;
    }

    // Makes all lines of the paragraph but the last, and tells where that one begins.
    size_t wrapParagraph(size_t end) {
        // With a wrap of 100 and "ab cd" at 30 a character, c reaches from 90 to 120. The line is
        // broken before c, the last chance, and keeps "ab " with a width of 60.
        const std::vector<Glyph>& glyphs = layout_.glyphs_;
        const std::vector<PangoLogAttr> characters =
            breaks(std::string_view(shown_).substr(paragraph_, end - paragraph_));
        size_t character = 0;
        size_t begin = paragraph_;
        size_t chance = firstGlyph_; // the last place on this line where it may be broken
        for (size_t i = firstGlyph_, at = paragraph_; i < glyphs.size(); ++i) {
            if (i > firstGlyph_ && glyphs[i].position == glyphs[i - 1].position)
                continue; // the same letter
            // Pango's attributes count characters while glyphs count bytes, so both are kept in
            // step here. This goes forward only, which needs positions that rise from glyph to
            // glyph.
            for (; at < glyphs[i].position; ++at)
                character += beginsCharacter(shown_[at]);
            if (characters[character].is_line_break)
                chance = i;
            if (shown_[at] == ' ')
                continue; // blanks may stand out
            // One letter can need two breaks: at the last chance, and again before itself when
            // what was carried over is still too wide. Without a chance on the line, it is broken
            // right before this letter. A letter wider than the wrap stays on a line of its own,
            // where the first condition ends the loop.
            while (i > firstGlyph_ && glyphs[i].x + glyphs[i].width - glyphs[firstGlyph_].x > wrap_) {
                const size_t next = chance > firstGlyph_ ? chance : i;
                const size_t position = glyphs[next].position;
                addLine(begin, position, next, true);
                begin = position;
            }
        }
        return begin;
    }

    // Pango fills one entry for each character and one for the end, hence the extra place. The
    // language is fixed, so it does not follow the device's locale.
    static std::vector<PangoLogAttr> breaks(std::string_view text) {
        const auto count = std::count_if(text.begin(), text.end(), beginsCharacter);
        std::vector<PangoLogAttr> found(count + 1);
        pango_get_log_attrs(text.data(), static_cast<int>(text.size()), 0, pango_language_from_string("zh-cn"),
                            found.data(), static_cast<int>(found.size()));
        return found;
    }

    // Has to be called in the order of the text: the top builds on the line before, and the next
    // line's glyphs begin where these end. The first line stays at 0, without leading.
    void addLine(size_t begin, size_t end, size_t lastGlyph, bool wrapped) {
        std::vector<Glyph>& glyphs = layout_.glyphs_;
        Line line{begin, end, firstGlyph_, lastGlyph};
        line.align = paragraphStyle_->format.align;
        line.wrapped = wrapped;
        if (!layout_.lines_.empty())
            line.top = layout_.height() + paragraphStyle_->format.leading;

        // The largest size on a line sets its height; a line without glyphs takes the size of its
        // paragraph's style.
        int size = firstGlyph_ == lastGlyph ? paragraphStyle_->format.size : 0;
        const float left = firstGlyph_ == lastGlyph ? 0 : glyphs[firstGlyph_].x;
        for (size_t i = firstGlyph_; i < lastGlyph; ++i) {
            glyphs[i].x -= left;
            size = std::max(size, layout_.pieces_[glyphs[i].piece].size);
            const double right = glyphs[i].x + glyphs[i].width;
            // Blanks between words are covered by the letter behind them. Those at the end count
            // only if the paragraph ends here and they fit: "ab " at 10 a character is 30 wide
            // with a wrap of 100, but 20 with a wrap of 25.
            if (shown_[glyphs[i].position] != ' ' || (!wrapped && right <= wrap_))
                line.width = right;
        }
        line.ascent = Fonts::ascent(size);
        line.height = line.ascent + Fonts::descent(size);
        layout_.width_ = std::max(layout_.width_, line.width);
        layout_.lines_.push_back(line);
        firstGlyph_ = lastGlyph;
    }

    TextLayout& layout_;
    const std::vector<RichText::Run>& runs_;
    std::string shown_; // as long as the text
    const TextStyle plain_;
    const double wrap_;

    const TextStyle* paragraphStyle_ = &plain_; // that of its first character
    size_t paragraph_ = 0;                      // where it begins
    size_t firstGlyph_ = 0;                     // of the line that comes next
    double pen_ = 0;                            // how far the paragraph reaches
};

TextLayout::TextLayout(const RichText& text, const TextFormat& plain, const Options& options) {
    // An empty text is set as it is even when masked, since styleAt() needs a character.
    if (!options.masked || text.size() == 0) {
        Setter(*this, text, plain, options).set();
        return;
    }

    std::string dots;
    std::vector<size_t> places; // where the character of each dot stands in the text
    for (size_t i = 0; i < text.size(); ++i)
        if (beginsCharacter(text.text()[i])) {
            dots += DOT;
            places.push_back(i);
        }
    places.push_back(text.size());
    Setter(*this, {dots, text.styleAt(0)}, plain, options).set();
    // Dividing by the bytes of a dot, three, gives the number of its character. "aé" has the
    // places 0, 1 and 3: the second dot, at byte 3, maps to 1, and the end of the line, at 6, to
    // 3.
    for (Glyph& glyph : glyphs_)
        glyph.position = static_cast<uint32_t>(places[glyph.position / DOT.size()]);
    for (Line& line : lines_) {
        line.begin = places[line.begin / DOT.size()];
        line.end = places[line.end / DOT.size()];
    }
}

size_t TextLayout::lineAt(size_t position) const {
    const auto next = std::upper_bound(lines_.begin() + 1, lines_.end(), position,
                                       [](size_t place, const Line& line) { return place < line.begin; });
    return next - lines_.begin() - 1;
}

// A place above the text gives the first line, one below it the last; the leading between two
// lines belongs to the upper one.
size_t TextLayout::lineUnder(double y) const {
    const auto next = std::upper_bound(lines_.begin() + 1, lines_.end(), y,
                                       [](double place, const Line& line) { return place < line.top; });
    return next - lines_.begin() - 1;
}

// Needs a glyph inside the line. The letter reaches to the position of the next one, or to the end
// of the line.
TextLayout::Letter TextLayout::readLetter(const Line& line, size_t& glyph) const {
    const Glyph& first = glyphs_[glyph];
    while (++glyph < line.lastGlyph && glyphs_[glyph].position == first.position)
        ;
    const Glyph& last = glyphs_[glyph - 1];
    return {first.position, glyph < line.lastGlyph ? glyphs_[glyph].position : line.end, first.x, last.x + last.width};
}

// A line break comes back as one byte without width, the end of the text as an empty letter.
TextLayout::Letter TextLayout::letterAt(size_t position) const {
    const size_t index = lineAt(position);
    const Line& line = lines_[index];
    if (position >= line.end) // a line break, or the end of the text
        return {position, position + (index + 1 < lines_.size()), line.width, line.width};
    const auto begin = glyphs_.begin() + line.firstGlyph;
    const auto end = glyphs_.begin() + line.lastGlyph;
    const auto isBefore = [](const Glyph& glyph, size_t place) { return glyph.position < place; };
    // Finds the first glyph behind the position, steps back into the letter that holds it and goes
    // to that letter's first glyph. With glyphs at 0, 3, 3 and 6, position 4 gives the letter from
    // 3 to 6.
    const auto next = std::lower_bound(begin, end, position + 1, isBefore);
    size_t glyph = std::lower_bound(begin, next, (next - 1)->position, isBefore) - glyphs_.begin();
    return readLetter(line, glyph);
}

// Beside the letters the result is empty and begins at 0, whatever the line; equal begin and end
// tell this.
TextLayout::Letter TextLayout::letterUnder(const Line& line, double x) const {
    for (size_t glyph = line.firstGlyph; glyph < line.lastGlyph;)
        if (const Letter letter = readLetter(line, glyph); x >= letter.left && x < letter.right)
            return letter;
    return {};
}

double TextLayout::caretX(size_t position) const {
    return letterAt(position).left;
}

// The end of a wrapped line is a position on the next one, so behind its last letter the caret
// goes before that letter instead.
size_t TextLayout::caretUnder(const Line& line, double x) const {
    for (size_t glyph = line.firstGlyph; glyph < line.lastGlyph;)
        if (const Letter letter = readLetter(line, glyph); x < (letter.left + letter.right) / 2)
            return letter.begin;
    return line.wrapped ? letterAt(line.end - 1).begin : line.end;
}

void TextLayout::paint(cairo_t* context, const Line& line, double x, double y, double alpha) const {
    // On whole pixels, so that every text of a size looks the same wherever it stands.
    y += line.ascent;
    cairo_user_to_device(context, &x, &y);
    x = std::round(x);
    y = std::round(y);
    cairo_device_to_user(context, &x, &y);

    // The clip is in the same units as the glyphs. The margin of one size keeps letters that stick
    // out of their own width.
    double clipLeft, clipTop, clipRight, clipBottom;
    cairo_clip_extents(context, &clipLeft, &clipTop, &clipRight, &clipBottom);
    static std::vector<cairo_glyph_t> row;
    for (size_t i = line.firstGlyph; i < line.lastGlyph;) {
        const uint32_t index = glyphs_[i].piece;
        const Piece& piece = pieces_[index];
        const double left = glyphs_[i].x;
        row.clear();
        // Moves past glyphs that are not drawn too, so that `glyphs_[i - 1]` below is the last of
        // this piece on the line.
        for (; i < line.lastGlyph && glyphs_[i].piece == index; ++i) {
            const Glyph& glyph = glyphs_[i];
            if (glyph.index == PANGO_GLYPH_EMPTY || x + glyph.x + glyph.width + piece.size < clipLeft ||
                x + glyph.x - piece.size > clipRight)
                continue;
            row.push_back({glyph.index & PANGO_GLYPH_UNKNOWN_FLAG ? 0 : glyph.index, x + glyph.x + glyph.offsetX,
                           y + glyph.offsetY});
        }
        setSource(context, piece.color, alpha);
        cairo_set_font_face(context, piece.face.get());
        cairo_set_font_size(context, piece.size);
        cairo_set_font_options(context, crisp());
        cairo_show_glyphs(context, row.data(), static_cast<int>(row.size()));
        if (piece.underline) {
            // At size 14 the line is 1 thick and 2 below the baseline, at 28 it is 2 thick and 3
            // below.
            const double thickness = std::max(1.0, std::round(piece.size / 14.0));
            const double right = std::min<double>(glyphs_[i - 1].x + glyphs_[i - 1].width, line.width);
            cairo_rectangle(context, x + left, y + std::round(piece.size / 9.0), right - left, thickness);
            cairo_fill(context);
        }
    }
}

RichText shortened(const RichText& text, const TextFormat& plain, double width) {
    constexpr TextLayout::Options LINE{.oneLine = true};
    const TextLayout whole(text, plain, LINE);
    if (text.size() == 0 || whole.width() <= width)
        return text;
    // Starts at the letter that crosses the width. With ten letters of 10, a "…" of 10 and a width
    // of 65, six letters are tried first and make 70, then five, which make 60 and fit.
    size_t end = whole.letterUnder(whole.lines().front(), width).begin;
    while (true) {
        while (end > 0 && text.text()[end - 1] == ' ')
            --end;
        RichText cut = text.part(0, end);
        cut.append("…", text.styleAt(end > 0 ? end - 1 : 0));
        // Ends at the latest with the "…" alone, even when that is too wide.
        if (end == 0 || TextLayout(cut, plain, LINE).width() <= width)
            return cut;
        // Steps back a whole letter, as a single byte could cut a character in two.
        end = whole.letterAt(end - 1).begin;
    }
}
