#pragma once
#include "runtime/display/TextFormat.h"

#include <functional>
#include <string>
#include <string_view>
#include <vector>

constexpr int MAX_TEXT_SIZE = 200; // markup of players may ask for more

// How a piece of a text looks: its format, and what only markup can add to it.
struct TextStyle {
    TextFormat format;
    bool italic = false;
    std::string link; // where a tap on it leads

    bool operator==(const TextStyle&) const = default;
};

// A text and the style of each of its parts. Positions count the bytes of the UTF-8 text, which is always valid and
// ends its lines with a single "\n".
class RichText {
public:
    struct Run {
        size_t end;
        TextStyle style;
        bool operator==(const Run&) const = default;
    };

    RichText() = default;
    RichText(std::string_view text, const TextStyle& style) { append(text, style); }

    const std::string& text() const { return text_; }
    size_t size() const { return text_.size(); }
    // In their order. Together they cover the text, and neighbours differ.
    const std::vector<Run>& runs() const { return runs_; }
    // The style of the character at a position; the last one's at the end. There must be a text.
    const TextStyle& styleAt(size_t position) const;

    void append(std::string_view text, const TextStyle& style);
    void append(const RichText& other);
    RichText part(size_t begin, size_t end) const;
    void restyle(size_t begin, size_t end, const std::function<void(TextStyle&)>& change);

    bool operator==(const RichText&) const = default;

private:
    void extend(const TextStyle& style); // up to the end of the text

    std::string text_;
    std::vector<Run> runs_;
};
