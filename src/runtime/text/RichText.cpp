/*
 * Keeps a text together with runs of equal style. A run stores just its end and begins where the
 * one before it ended; the last end is the size of the text. Code that adds to the text calls
 * extend right after, which styles the new bytes and joins them to the last run if that looks the
 * same.
 */
#include "runtime/text/RichText.h"

#include "runtime/base/Text.h"

#include <algorithm>

namespace {

// Every kind of line end as "\n"; zero characters are left out.
std::string withPlainLineEnds(std::string_view text) {
    std::string plain;
    plain.reserve(text.size());
    for (size_t i = 0; i < text.size(); ++i) {
        // The "\n" that follows stands for both: "a\r\nb\rc" becomes "a\nb\nc".
        if (text[i] == '\r' && i + 1 < text.size() && text[i + 1] == '\n')
            continue;
        if (text[i] != '\0')
            plain += text[i] == '\r' ? '\n' : text[i];
    }
    return plain;
}

} // namespace

const TextStyle& RichText::styleAt(size_t position) const {
    // Finds the first run that ends behind the position: with ends 3 and 5, position 3 is in the
    // second. From the end of the text on, the last style counts, so there must be a run.
    const auto run = std::upper_bound(runs_.begin(), runs_.end(), position,
                                      [](size_t place, const Run& candidate) { return place < candidate.end; });
    return run == runs_.end() ? runs_.back().style : run->style;
}

void RichText::append(std::string_view text, const TextStyle& style) {
    text_ += withPlainLineEnds(validText(text));
    extend(style);
}

void RichText::append(const RichText& other) {
    size_t begin = 0;
    for (const Run& run : other.runs_) {
        text_.append(other.text_, begin, run.end - begin);
        extend(run.style);
        begin = run.end;
    }
}

RichText RichText::part(size_t begin, size_t end) const {
    RichText part;
    size_t at = 0;
    for (const Run& run : runs_) {
        const size_t from = std::max(at, begin);
        const size_t to = std::min(run.end, end);
        if (from < to) {
            part.text_.append(text_, from, to - from);
            part.extend(run.style);
        }
        at = run.end;
    }
    return part;
}

void RichText::restyle(size_t begin, size_t end, const std::function<void(TextStyle&)>& change) {
    // Works on copies, so this text stays whole until the result is complete.
    RichText changed = part(begin, end);
    for (Run& run : changed.runs_)
        change(run.style);
    RichText whole = part(0, begin);
    whole.append(changed); // joins what has become alike
    whole.append(part(end, size()));
    *this = std::move(whole);
}

void RichText::extend(const TextStyle& style) {
    const size_t known = runs_.empty() ? 0 : runs_.back().end;
    // Nothing was added, so no empty run arises.
    if (known == text_.size())
        return;
    if (!runs_.empty() && runs_.back().style == style)
        runs_.back().end = text_.size();
    else
        runs_.push_back({text_.size(), style});
}
