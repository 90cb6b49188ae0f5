/*
 * Reads numbers from text, writes them as text and draws random ones. isNumber and toNumber share
 * one parser, and toInt of a text goes through toNumber, so what is no number gives 0. The random
 * functions share one generator, seeded by the system until seedRandom sets its course.
 */
#include "runtime/base/Numbers.h"

#include <charconv>
#include <cmath>
#include <limits>
#include <random>

namespace {

std::mt19937& generator() {
    static std::mt19937 made{std::random_device{}()};
    return made;
}

// Reads the whole text as one number.
bool readNumber(std::string_view text, double& number) {
    const size_t begin = text.find_first_not_of(" \t\r\n");
    if (begin == std::string_view::npos)
        return false;
    text = text.substr(begin, text.find_last_not_of(" \t\r\n") + 1 - begin);

    const bool negative = text[0] == '-';
    if (negative || text[0] == '+')
        text.remove_prefix(1);
    const char* end = text.data() + text.size();
    std::from_chars_result read{};
    // A bare "0x" is too short for this branch; the decimal one reads its 0, stops at the x and
    // refuses it. "-0x10" gives -16.
    if (text.size() > 2 && text[0] == '0' && (text[1] == 'x' || text[1] == 'X')) {
        uint64_t whole = 0;
        read = std::from_chars(text.data() + 2, end, whole, 16);
        number = static_cast<double>(whole);
    } else {
        // from_chars takes "inf" and "nan" too; neither is a number in any file of the game
        if (text.empty() || !(std::isdigit(static_cast<unsigned char>(text[0])) || text[0] == '.'))
            return false;
        read = std::from_chars(text.data(), end, number);
    }
    // The whole text has to be used up, so "12px" is refused, as is a number out of range.
    if (read.ec != std::errc() || read.ptr != end)
        return false;
    if (negative)
        number = -number;
    return true;
}

} // namespace

int32_t toInt(std::string_view text) {
    return toInt(toNumber(text));
}

int32_t toInt(double number) {
    if (!std::isfinite(number))
        return 0;
    constexpr double RANGE = 4294967296.0;
    // Wraps around as 32-bit integers do: 4294967295 gives -1 and 2147483648 gives -2147483648.
    // Without fmod, a large number would not fit the cast to int64_t.
    const double wrapped = std::fmod(std::trunc(number), RANGE);
    return static_cast<int32_t>(static_cast<uint32_t>(static_cast<int64_t>(wrapped)));
}

double toNumber(std::string_view text) {
    double number = 0;
    return readNumber(text, number) ? number : 0;
}

bool isNumber(std::string_view text) {
    double number = 0;
    return readNumber(text, number);
}

std::string numberText(double number) {
    if (std::isnan(number))
        return "NaN";
    if (std::isinf(number))
        return number > 0 ? "Infinity" : "-Infinity";
    if (number == 0)
        return "0";  // also for -0
    char text[1100]; // the longest double has 1077 characters
    // Writes the fewest digits that read back as the same number, and no exponent.
    const auto end = std::to_chars(text, text + sizeof text, number, std::chars_format::fixed).ptr;
    return {text, end};
}

std::string hexText(uint64_t number, int digits) {
    char text[16];
    const auto end = std::to_chars(text, text + sizeof text, number, 16).ptr;
    const int length = static_cast<int>(end - text);
    // `digits` is a minimum: 255 with 4 gives "00ff", and longer numbers are not cut.
    return std::string(digits > length ? digits - length : 0, '0') + std::string(text, end);
}

int32_t randomInt(int32_t least, int32_t most) {
    // The distribution must not be given a range that ends before it begins. Otherwise both ends
    // can be drawn.
    if (most <= least)
        return least;
    return std::uniform_int_distribution<int32_t>(least, most)(generator());
}

double randomReal() {
    // 0 can come out, 1 is outside the range.
    return std::uniform_real_distribution<double>(0, 1)(generator());
}

void seedRandom(uint32_t seed) {
    generator().seed(seed);
}
