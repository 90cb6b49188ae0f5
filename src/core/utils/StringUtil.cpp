#include "core/utils/StringUtil.h"

#include "core/Host.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <cmath>

namespace {

// The date that lies so many seconds behind the start of 1970. An age of one month and two days is 2 February; the
// months go on counting after the first year.
struct Age {
    int months;
    Clock::Fields rest;

    explicit Age(int64_t seconds) : months(0), rest(Clock::utc(seconds)) {
        months = (rest.year - 1970) * 12 + rest.month - 1;
    }
};

std::string twoDigits(int number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}

} // namespace

std::string StringUtil::format(const std::string& text, const Value::List& arguments) {
    const Value::List& values = arguments.size() == 1 && arguments[0].isList() ? arguments[0].list() : arguments;
    std::string filled;
    for (size_t i = 0; i < text.size(); ++i) {
        size_t end = i + 1;
        size_t place = 0;
        while (text[i] == '{' && end < text.size() && end < i + 4 && text[end] >= '0' && text[end] <= '9')
            place = place * 10 + size_t(text[end++] - '0');
        if (end == i + 1 || end >= text.size() || text[end] != '}' || place >= values.size()) {
            filled += text[i];
        } else {
            filled += values[place].isNone() ? "null" : values[place].toText();
            i = end;
        }
    }
    return filled;
}

std::string StringUtil::styleStr(const std::string& text, uint32_t colour, int size) {
    return Html::coloured(text, colour, size);
}

std::string StringUtil::trim(const std::string& text) {
    const auto begin = std::find_if_not(text.begin(), text.end(), isWhitespace);
    const auto end = std::find_if_not(text.rbegin(), std::make_reverse_iterator(begin), isWhitespace).base();
    return {begin, end};
}

bool StringUtil::isWhitespace(char character) {
    return std::string_view(" \t\r\n\f").find(character) != std::string_view::npos;
}

std::string StringUtil::replace(const std::string& text, const std::string& search, const std::string& replacement) {
    if (!search.empty())
        return replaceAll(text, search, replacement);
    std::string spread; // between all neighbours
    for (const char byte : text) {
        const bool startsCharacter = (byte & 0xC0) != 0x80;
        if (startsCharacter && !spread.empty())
            spread += replacement;
        spread += byte;
    }
    return spread;
}

int StringUtil::randRange(int least, int most) {
    return randomInt(least, most);
}

std::string StringUtil::getSelfName(const std::string& name) {
    return name.substr(0, name.find('.'));
}

std::string StringUtil::getPlayerName(const std::string& name) {
    const std::string& own = Host::instance().ownServerId;
    const bool isOwn = !own.empty() && name.ends_with("." + own);
    return isOwn ? getSelfName(name) : name;
}

int StringUtil::byteNums(const std::string& text) {
    int width = 0;
    for (const char16_t unit : toUtf16(text))
        width += unit > 0x4E00 && unit < 0x9FA5 ? 2 : 1;
    return width;
}

std::string StringUtil::getSpliteStr(const std::string& text, int width) {
    int fits = 0;
    int sum = 0;
    for (const char16_t unit : toUtf16(text)) {
        sum += unit > 10'000 && unit < 40'869 ? 2 : 1; // not quite the range that `byteNums` counts double
        if (sum > width)
            return textPart(text, 0, fits);
        ++fits;
    }
    return text;
}

std::string StringUtil::addDot(const std::string& text, int width) {
    return byteNums(text) > width ? getSpliteStr(text, width) + "..." : text;
}

std::string StringUtil::secondToString2(double milliseconds) {
    const Clock::Fields time = Clock::utc(static_cast<int64_t>(std::max(0.0, milliseconds)) / 1000);
    return (time.hour > 0 ? twoDigits(time.hour) + ":" : "") + twoDigits(time.minute) + ":" + twoDigits(time.second);
}

std::string StringUtil::secondtoDelayTime(int64_t seconds) {
    const Age age(std::max<int64_t>(0, seconds));
    const auto number = [](int count, const char* unit) {
        return std::to_string(count) + ResourceStore::getLang(unit);
    };
    if (age.months > 0)
        return number(age.months, "monthago");
    if (age.rest.day > 1)
        return number(age.rest.day - 1, "dayago");
    if (age.rest.hour > 0)
        return number(age.rest.hour, "hoursago");
    if (age.rest.minute > 30)
        return ResourceStore::getLang("halfhoursago");
    if (age.rest.minute > 0)
        return number(age.rest.minute, "minutesago");
    return ResourceStore::getLang("moments");
}

int StringUtil::secondToDelayTimeNum(int64_t seconds) {
    if (seconds <= 0)
        return 0;
    const Age age(seconds);
    return 30 * age.months + age.rest.day;
}

std::string StringUtil::formatMoney(int amount) {
    constexpr int WAN = 10'000;
    constexpr int YI = 100'000'000;
    if (amount >= YI)
        return std::to_string(amount / YI) + ResourceStore::getLang("money_unit_yi");
    if (amount >= WAN)
        return std::to_string(amount / WAN) + ResourceStore::getLang("money_unit_wan");
    return std::to_string(std::max(0, amount));
}

std::string StringUtil::getYearAndMonthAndDateAndHour(double milliseconds) {
    if (milliseconds == 0)
        return {};
    const Clock::Fields time = Clock::local(static_cast<int64_t>(std::floor(milliseconds / 1000)));
    return std::to_string(time.year) + ResourceStore::getLang("year") + std::to_string(time.month) +
           ResourceStore::getLang("mouth") + std::to_string(time.day) + ResourceStore::getLang("date") +
           std::to_string(time.hour) + ResourceStore::getLang("nolittlehours");
}

std::string StringUtil::getServerIDByDomain(const std::string& domain) {
    const size_t scheme = domain.find("://");
    const std::string host = scheme == std::string::npos ? domain : domain.substr(scheme + 3);
    for (const std::string& piece : split(host, "."))
        if (piece.starts_with('s') && toInt(std::string_view(piece).substr(1)) != 0)
            return piece;
    return {};
}

std::string StringUtil::fileExt(const std::string& path) {
    const size_t point = path.rfind('.');
    return point == std::string::npos ? "" : path.substr(point + 1);
}

std::string StringUtil::secondToString(double milliseconds) {
    const int64_t days = static_cast<int64_t>(std::max(0.0, milliseconds)) / 86'400'000;
    const Clock::Fields time = Clock::utc(static_cast<int64_t>(std::max(0.0, milliseconds)) / 1000);
    return std::to_string(days) + ":" + twoDigits(time.hour) + ":" + twoDigits(time.minute) + ":" +
           twoDigits(time.second);
}

std::string StringUtil::addEscaping(const std::string& text) {
    return replaceAll(text, "'", "\\'");
}
