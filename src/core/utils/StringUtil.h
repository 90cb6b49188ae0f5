#pragma once
#include "runtime/base/Value.h"

#include <cstdint>
#include <string>

// Texts as the player sees them: filled templates, coloured pieces, shortened names, times and amounts of money.
class StringUtil {
public:
    // "{0}", "{1}" ... replaced by the arguments, or by the entries of the only argument when that is a list. What an
    // argument holds stays as it is: players may be called "{1}". None reads "null".
    static std::string format(const std::string& text, const Value::List& arguments);
    // Rich text in this colour and size. It is not escaped; Html.h tells how to join names and markup.
    static std::string styleStr(const std::string& text = "", uint32_t colour = 0xFFFFFF, int size = 24);

    static std::string trim(const std::string& text);
    static bool isWhitespace(char character);
    static std::string replace(const std::string& text, const std::string& search, const std::string& replacement);
    static int randRange(int least, int most);

    static std::string getSelfName(const std::string& name);   // without any server suffix
    static std::string getPlayerName(const std::string& name); // without the suffix of the player's own server

    static int byteNums(const std::string& text); // display width: a Chinese character counts 2
    static std::string getSpliteStr(const std::string& text, int width);
    static std::string addDot(const std::string& text, int width = 8); // cut, with "..." where it was

    static std::string secondToString2(double milliseconds); // "01:02:05", "01:05"
    static std::string secondtoDelayTime(int64_t seconds);   // how long ago
    static int secondToDelayTimeNum(int64_t seconds);        // how many days ago, today being 1
    static std::string formatMoney(int amount);
    static std::string getYearAndMonthAndDateAndHour(double milliseconds);

    static std::string getServerIDByDomain(const std::string& domain); // "s12" of "http://s12.game.example"
    static std::string fileExt(const std::string& path);               // "jpg" of "map/city.jpg"
    static std::string secondToString(double milliseconds);            // "3:01:02:05", with the days
    static std::string addEscaping(const std::string& text);           // a backslash before every apostrophe
};
