/*
 * Turns UTF-8 into characters and back, and cuts, joins, searches and escapes texts. Measuring,
 * cutting, repairing and the way to UTF-16 all step through a text with nextCharacter, so they
 * agree on where a character ends and on what a broken byte counts. The functions further down
 * work on bytes, which cannot split a character, as no valid UTF-8 sequence begins inside another.
 * Nothing is kept between calls.
 */
#include "runtime/base/Text.h"

#include <algorithm>

namespace {

constexpr char32_t BROKEN = 0xFFFD;

// Reads the character at `at` and moves behind it. A broken sequence is one BROKEN for each byte that leads nowhere.
char32_t nextCharacter(std::string_view text, size_t& at) {
    // Where char is signed, bytes from 0x80 on would be negative and fail the range tests below.
    const auto byte = [&](size_t i) { return static_cast<unsigned char>(text[i]); };
    const unsigned char first = byte(at++);
    if (first < 0x80)
        return first;
    // The number of bytes that must follow. 0xC0 and 0xC1 could only begin overlong forms and get
    // 0; 0xF5 and above come out as 2 here, so the next test has to turn them away.
    const int more = first >= 0xF0 && first < 0xF5 ? 3 : first >= 0xE0 ? 2 : first >= 0xC2 && first < 0xE0 ? 1 : 0;
    if (more == 0 || first >= 0xF5 || at + more > text.size())
        return BROKEN;
    // Keeps the payload bits of the first byte: five, four or three for 1, 2 or 3 more bytes. E2
    // 82 AC gives 0x2, then 0x82, then 0x20AC.
    char32_t character = first & (0x3F >> more);
    for (int i = 0; i < more; ++i) {
        // `at` stands just behind the first byte until the whole sequence has proved good, so the
        // byte that broke it is read again as a beginning.
        if ((byte(at + i) & 0xC0) != 0x80)
            return BROKEN;
        character = character << 6 | (byte(at + i) & 0x3F);
    }
    constexpr char32_t LEAST[] = {0, 0x80, 0x800, 0x10000};
    // Refuses overlong forms, such as E0 80 AF for 0x2F, and the halves of surrogate pairs, which
    // are no characters.
    if (character < LEAST[more] || character > 0x10FFFF || (character >= 0xD800 && character < 0xE000))
        return BROKEN;
    at += more;
    return character;
}

// Checks nothing: the character must be a valid one, as nextCharacter and toUtf8 see to. 0x20AC
// becomes E2 82 AC.
void appendCharacter(std::string& text, char32_t character) {
    if (character < 0x80) {
        text += static_cast<char>(character);
    } else if (character < 0x800) {
        text += static_cast<char>(0xC0 | character >> 6);
        text += static_cast<char>(0x80 | (character & 0x3F));
    } else if (character < 0x10000) {
        text += static_cast<char>(0xE0 | character >> 12);
        text += static_cast<char>(0x80 | (character >> 6 & 0x3F));
        text += static_cast<char>(0x80 | (character & 0x3F));
    } else {
        text += static_cast<char>(0xF0 | character >> 18);
        text += static_cast<char>(0x80 | (character >> 12 & 0x3F));
        text += static_cast<char>(0x80 | (character >> 6 & 0x3F));
        text += static_cast<char>(0x80 | (character & 0x3F));
    }
}

} // namespace

// A broken byte counts as one unit, since BROKEN lies below 0x10000.
int textLength(std::string_view text) {
    int length = 0;
    for (size_t at = 0; at < text.size();)
        length += nextCharacter(text, at) > 0xFFFF ? 2 : 1;
    return length;
}

std::string textPart(std::string_view text, int begin, int count) {
    const int end = count < 0 ? INT32_MAX : begin + count;
    std::string part;
    int place = 0;
    for (size_t at = 0; at < text.size() && place < end;) {
        const char32_t character = nextCharacter(text, at);
        const int units = character > 0xFFFF ? 2 : 1;
        // A two-unit character that straddles either edge is left out whole. With one such
        // character between "a" and "b", units 0 to 2 give just "a", and the part from unit 2 on
        // is "b".
        if (place >= begin && place + units <= end)
            appendCharacter(part, character);
        place += units;
    }
    return part;
}

std::u16string toUtf16(std::string_view text) {
    std::u16string wide;
    wide.reserve(text.size());
    for (size_t at = 0; at < text.size();) {
        const char32_t character = nextCharacter(text, at);
        if (character > 0xFFFF) {
            // 0xD7C0 is 0xD800 less 0x10000 >> 10, which takes off the offset of the pair in one
            // step. U+1F600 becomes D83D DE00.
            wide += static_cast<char16_t>(0xD7C0 + (character >> 10));
            wide += static_cast<char16_t>(0xDC00 + (character & 0x3FF));
        } else {
            wide += static_cast<char16_t>(character);
        }
    }
    return wide;
}

std::string toUtf8(std::u16string_view text) {
    std::string narrow;
    narrow.reserve(text.size());
    for (size_t i = 0; i < text.size(); ++i) {
        const char16_t unit = text[i];
        const bool high = unit >= 0xD800 && unit < 0xDC00;
        // Both halves of a pair are used up here; a half without its partner becomes BROKEN and
        // the next unit is looked at anew.
        if (high && i + 1 < text.size() && text[i + 1] >= 0xDC00 && text[i + 1] < 0xE000)
            appendCharacter(narrow, 0x10000 + ((unit - 0xD800) << 10) + (text[++i] - 0xDC00));
        else
            appendCharacter(narrow, unit >= 0xD800 && unit < 0xE000 ? BROKEN : char32_t(unit));
    }
    return narrow;
}

std::string validText(std::string_view text) {
    std::string valid;
    // A first guess only: each broken byte grows to the three bytes of U+FFFD.
    valid.reserve(text.size());
    for (size_t at = 0; at < text.size();)
        appendCharacter(valid, nextCharacter(text, at));
    return valid;
}

// An empty separator leaves the text in one piece, and an empty text gives one empty piece. "a,b,"
// gives "a", "b" and "".
std::vector<std::string> split(std::string_view text, std::string_view separator) {
    std::vector<std::string> pieces;
    size_t begin = 0;
    if (!separator.empty())
        for (size_t at; (at = text.find(separator, begin)) != std::string_view::npos; begin = at + separator.size())
            pieces.emplace_back(text.substr(begin, at - begin));
    pieces.emplace_back(text.substr(begin));
    return pieces;
}

std::string join(const std::vector<std::string>& pieces, std::string_view separator) {
    std::string text;
    for (size_t i = 0; i < pieces.size(); ++i) {
        if (i > 0)
            text += separator;
        text += pieces[i];
    }
    return text;
}

bool hasPart(std::string_view text, std::string_view part) {
    return text.find(part) != std::string_view::npos;
}

std::string trim(std::string_view text) {
    constexpr std::string_view BLANKS = " \t\r\n";
    const size_t begin = text.find_first_not_of(BLANKS);
    // Needed for a text of nothing but blanks, where substr would throw for a position past the
    // end.
    if (begin == std::string_view::npos)
        return {};
    return std::string(text.substr(begin, text.find_last_not_of(BLANKS) + 1 - begin));
}

// An empty `from` changes nothing, though find would report it at position 0.
std::string replaceFirst(std::string text, std::string_view from, std::string_view to) {
    const size_t at = from.empty() ? std::string::npos : text.find(from);
    return at == std::string::npos ? text : text.replace(at, from.size(), to);
}

std::string replaceAll(std::string_view text, std::string_view from, std::string_view to) {
    size_t begin = 0;
    std::string replaced;
    // An empty `from` would be found again at the same place without end. What was put in is not
    // searched again, so "a" may become "aa".
    if (!from.empty())
        for (size_t at; (at = text.find(from, begin)) != std::string::npos; begin = at + from.size())
            replaced.append(text, begin, at - begin).append(to);
    return replaced.append(text, begin);
}

std::string lowerCase(std::string text) {
    for (char& c : text)
        if (c >= 'A' && c <= 'Z')
            c = static_cast<char>(c - 'A' + 'a');
    return text;
}

// One pass, so the & of an escape just written stays as it is; a text escaped before has its &
// escaped again.
std::string escapeMarkup(std::string_view text) {
    std::string escaped;
    for (const char c : text) {
        switch (c) {
        case '&':
            escaped += "&amp;";
            break;
        case '<':
            escaped += "&lt;";
            break;
        case '>':
            escaped += "&gt;";
            break;
        case '"':
            escaped += "&quot;";
            break;
        case '\'':
            escaped += "&apos;";
            break;
        default:
            escaped += c;
        }
    }
    return escaped;
}

// Works by bytes, so a character beyond ASCII becomes several codes: U+00E9 turns into %C3%A9.
std::string escapeUrl(std::string_view text, std::string_view kept) {
    constexpr std::string_view PLAIN = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    constexpr char DIGITS[] = "0123456789ABCDEF";
    std::string escaped;
    for (const char c : text) {
        if (PLAIN.find(c) != std::string_view::npos || kept.find(c) != std::string_view::npos) {
            escaped += c;
        } else {
            escaped += '%';
            escaped += DIGITS[static_cast<unsigned char>(c) >> 4];
            escaped += DIGITS[static_cast<unsigned char>(c) & 15];
        }
    }
    return escaped;
}

std::string unescapeUrl(std::string_view text) {
    constexpr char HEX[] = "0123456789ABCDEFabcdef";
    std::string plain;
    for (size_t i = 0; i < text.size(); ++i) {
        const std::string code(text.substr(i, 3));
        // Both digits are checked first because stoi throws when it finds none and would accept a
        // sign or a blank. What is no full code stays as it stands, as in "100%".
        if (code.size() == 3 && code[0] == '%' && code.find_first_not_of(HEX, 1) == std::string::npos) {
            plain += static_cast<char>(std::stoi(code.substr(1), nullptr, 16));
            i += 2;
        } else {
            plain += text[i];
        }
    }
    return plain;
}
