/*
 * Feeds the text helpers small inputs at their limits and compares the results literally. Where
 * words are looked up, an empty set of resources makes each key stand for its own text. The name
 * tests alter the server id kept by the shared host and put it back at the end, because other code
 * reads the same object.
 */
#include "core/utils/StringUtil.h"

#include "core/Host.h"
#include "tests/support/Resources.h"

#include <gtest/gtest.h>

TEST(StringUtil, FillsTemplates) {
    EXPECT_EQ(StringUtil::format("{0} and {1}, {0}", {"a", 12.5}), "a and 12.5, a");
    // A single list is spread over the placeholders.
    EXPECT_EQ(StringUtil::format("{0} and {1}", {Value::List{"a", "b"}}), "a and b");
    EXPECT_EQ(StringUtil::format("{0} and {1}", {"a"}), "a and {1}");
    // What was filled in isn't searched again, so the "{1}" from the first value stays.
    EXPECT_EQ(StringUtil::format("{0}{1}", {"{1}", "x"}), "{1}x");
    // Only a plain number in braces counts, and 10 has no value here, so it stays as written.
    EXPECT_EQ(StringUtil::format("{} {a} {0 {10}}{0}", {"x"}), "{} {a} {0 {10}}x");
    EXPECT_EQ(StringUtil::format("{0}", {Value()}), "null");
    EXPECT_EQ(StringUtil::format("", {1}), "");
    EXPECT_EQ(StringUtil::styleStr("Attack", 0x00FF00, 16), "<font color=\"#ff00\" size=\"16\">Attack</font>");
    EXPECT_EQ(StringUtil::styleStr(), "<font color=\"#ffffff\" size=\"24\"></font>");
}

TEST(StringUtil, TrimsReplacesAndEscapes) {
    EXPECT_EQ(StringUtil::trim(" \t\f\r\n a b\n "), "a b");
    EXPECT_EQ(StringUtil::trim(" \t "), "");
    EXPECT_EQ(StringUtil::trim(""), "");
    // The search goes on after each hit: the first two letters are replaced and the third is left
    // over.
    EXPECT_EQ(StringUtil::replace("aaa.b", "aa", "c"), "ca.b");
    EXPECT_EQ(StringUtil::replace("a.b", ".", ""), "ab");
    // An empty search puts the new text between characters, not bytes, and not at the ends.
    EXPECT_EQ(StringUtil::replace("玄德!", "", "-"), "玄-德-!");
    EXPECT_EQ(StringUtil::addEscaping("Guan's"), "Guan\\'s");
    EXPECT_EQ(StringUtil::fileExt("map.v2/city.jpg"), "jpg");
    EXPECT_EQ(StringUtil::fileExt("city"), "");
    EXPECT_EQ(StringUtil::getServerIDByDomain("http://s12.game.example/"), "s12");
    EXPECT_EQ(StringUtil::getServerIDByDomain("http://shop.s0.game.example"), "");
}

TEST(StringUtil, RandomNumbersIncludeBothEnds) {
    std::set<int> seen;
    // With even chances, a thousand draws practically never miss one of four values.
    for (int i = 0; i < 1000; ++i)
        seen.insert(StringUtil::randRange(-1, 2));
    EXPECT_EQ(seen, (std::set{-1, 0, 1, 2}));
}

TEST(StringUtil, OnlyOwnNamesLoseTheirServer) {
    std::string& own = Host::instance().ownServerId;
    const std::string before = std::exchange(own, "");
    // Without an own server no name is cut.
    EXPECT_EQ(StringUtil::getPlayerName("Yun.12"), "Yun.12");
    own = "12";
    EXPECT_EQ(StringUtil::getPlayerName("Yun.12"), "Yun");
    // The whole server must match, not just the end of it. When it does, the name is cut at its
    // first dot, as "Yun.Z.12" shows.
    EXPECT_EQ(StringUtil::getPlayerName("Yun.112"), "Yun.112");
    EXPECT_EQ(StringUtil::getPlayerName("Yun.Z.12"), "Yun");
    EXPECT_EQ(StringUtil::getPlayerName("12"), "12");
    EXPECT_EQ(StringUtil::getPlayerName(""), "");
    EXPECT_EQ(StringUtil::getSelfName("Yun.112"), "Yun");
    own = before;
}

TEST(StringUtil, ChineseCharactersAreTwoWide) {
    // The outermost characters of the range, 一 and 龥, count one, their neighbours inside it two.
    EXPECT_EQ(StringUtil::byteNums("Yun 一丁龤龥"), 4 + 1 + 2 + 2 + 1);
    EXPECT_EQ(StringUtil::addDot("abcdefghij"), "abcdefgh...");
    EXPECT_EQ(StringUtil::addDot("abcdefgh"), "abcdefgh");
    EXPECT_EQ(StringUtil::addDot("玄德玄德玄"), "玄德玄德...");
    // The text is 9 wide. A third Chinese character brings the kept part to 7 and a fourth would
    // make 9, so it ends one short of 8.
    EXPECT_EQ(StringUtil::addDot("a玄德玄德", 8), "a玄德玄...");
    EXPECT_EQ(StringUtil::getSpliteStr("かかか", 4), "かか"); // cut as two wide, but
    EXPECT_EQ(StringUtil::addDot("かかか", 4), "かかか");     // measured as one
}

TEST(StringUtil, Countdowns) {
    EXPECT_EQ(StringUtil::secondToString2(0), "00:00");
    EXPECT_EQ(StringUtil::secondToString2(-5000), "00:00");
    // The input is in milliseconds and fractions of a second are dropped.
    EXPECT_EQ(StringUtil::secondToString2(65'999), "01:05");
    EXPECT_EQ(StringUtil::secondToString2(3'725'000), "01:02:05");
    // Whole days vanish from this form; the other one puts them in front.
    EXPECT_EQ(StringUtil::secondToString2(25 * 3'600'000.0), "01:00:00");
    EXPECT_EQ(StringUtil::secondToString(49 * 3'600'000.0), "2:01:00:00");
}

TEST(StringUtil, Ages) {
    const Resources resources; // where a key stands for its text
    constexpr int MINUTE = 60, HOUR = 60 * MINUTE, DAY = 24 * HOUR;
    // Months fit a calendar starting on 1 January: day 59 is 1 March, two months on, and day 364
    // is 31 December, eleven. The last column fits 30 for each month, plus the days into the
    // current one, plus 1: 800 days are 26 months and 10 days, so 780 + 10 + 1 = 791.
    const std::tuple<int64_t, const char*, int> ages[] = {
        {-1, "moments", 0},
        {0, "moments", 0},
        {59, "moments", 1},
        {MINUTE, "1minutesago", 1},
        {30 * MINUTE, "30minutesago", 1},
        {31 * MINUTE, "halfhoursago", 1},
        {HOUR, "1hoursago", 1},
        {DAY, "1dayago", 2},
        {30 * DAY, "30dayago", 31},
        {31 * DAY, "1monthago", 31},
        {59 * DAY, "2monthago", 61},
        {364 * DAY, "11monthago", 361},
        {365 * DAY, "12monthago", 361},
        {800 * DAY, "26monthago", 791},
        {46'000LL * DAY, "1511monthago", 45'341}, // since a time that makes no sense
    };
    for (const auto& [seconds, text, days] : ages) {
        EXPECT_EQ(StringUtil::secondtoDelayTime(seconds), text) << seconds;
        EXPECT_EQ(StringUtil::secondToDelayTimeNum(seconds), days) << seconds;
    }
}

TEST(StringUtil, AmountsOfMoney) {
    const Resources resources;
    EXPECT_EQ(StringUtil::formatMoney(-5), "0");
    EXPECT_EQ(StringUtil::formatMoney(9'999), "9999");
    EXPECT_EQ(StringUtil::formatMoney(123'456), "12money_unit_wan");
    // The larger unit begins at a hundred million; just below it the amount is still counted in
    // ten thousands.
    EXPECT_EQ(StringUtil::formatMoney(99'999'999), "9999money_unit_wan");
    EXPECT_EQ(StringUtil::formatMoney(2'000'000'000), "20money_unit_yi");
}

TEST(StringUtil, Dates) {
    const Resources resources;
    // 0 stands for no date and gives no text.
    EXPECT_EQ(StringUtil::getYearAndMonthAndDateAndHour(0), "");
    std::tm noon{};
    // Years count from 1900 and months from 0, so this is March 2005. The -1 below leaves it to
    // mktime whether summer time applies.
    noon.tm_year = 105;
    noon.tm_mon = 2;
    noon.tm_mday = 7;
    noon.tm_hour = 12;
    noon.tm_isdst = -1;
    EXPECT_EQ(StringUtil::getYearAndMonthAndDateAndHour(double(std::mktime(&noon)) * 1000),
              "2005year3mouth7date12nolittlehours");
}
