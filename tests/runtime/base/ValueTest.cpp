/*
 * Pins down the conversions that the rest of the runtime builds on: text to number and back, UTF-8
 * to UTF-16 and back, escaping, big-endian bytes, and the Value type that holds any of these. Most
 * checks sit at a limit, such as the last number that fits or the first byte sequence that is no
 * longer valid. Malformed text turns into zero or replacement characters, whereas reading or
 * writing past what a byte format can hold throws DataError.
 */
#include "runtime/base/Value.h"

#include "runtime/base/Bytes.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <cmath>
#include <gtest/gtest.h>
#include <set>

TEST(Numbers, ReadTextsAsTheGameFilesMeanThem) {
    // Fractions are cut towards zero and numbers too large wrap to 32 bits: 4294967297 is 2^32 + 1
    // and gives 1, and 99999999999 less 23 times 2^32 leaves 1215752191. A text that is not a
    // number as a whole, such as "12px", gives 0 and not its leading digits.
    const std::pair<const char*, int32_t> cases[] = {
        {"12", 12},         {" 12 ", 12}, {"-7.9", -7},      {"0x81fe", 0x81FE},
        {"0xFFFFFFFF", -1}, {"", 0},      {"4294967297", 1}, {"12px", 0},
        {"+5", 5},          {"-", 0},     {"0x", 0},         {"true", 0},
        {"nan", 0},         {"inf", 0},   {"1e3", 1000},     {"99999999999", 1215752191}};
    for (const auto& [text, number] : cases)
        EXPECT_EQ(toInt(std::string_view(text)), number) << text;
    EXPECT_EQ(toInt(NAN), 0);
    // One below the least 32-bit number wraps round to the greatest.
    EXPECT_EQ(toInt(-2147483649.0), 2147483647);
}

TEST(Numbers, PrintTheShortestDecimalWithoutAnExponent) {
    const std::pair<double, const char*> cases[] = {{12.5, "12.5"},
                                                    {20, "20"},
                                                    {-0.0, "0"},
                                                    {1.4000000000000001, "1.4000000000000001"},
                                                    {100000, "100000"},
                                                    {1e-7, "0.0000001"},
                                                    {1e21, "1000000000000000000000"}};
    for (const auto& [number, text] : cases)
        EXPECT_EQ(numberText(number), text);
}

TEST(Numbers, RandomWholeNumbersReachBothEnds) {
    std::set<int> seen;
    // Each draw misses a given one of the four values with a chance of 3/4, so 500 draws miss it
    // practically never.
    for (int i = 0; i < 500; ++i)
        seen.insert(randomInt(-1, 2));
    EXPECT_EQ(seen, (std::set{-1, 0, 1, 2}));
}

TEST(Text, CountsAndCutsIn16BitUnits) {
    const std::string text = "a\u7384\U0001F409b"; // one, one, two units, one
    EXPECT_EQ(textLength(text), 5);
    EXPECT_EQ(textPart(text, 1, 1), "\u7384");
    // Three units would end between the two halves of the last character, so that character is
    // left out.
    EXPECT_EQ(textPart(text, 0, 3), "a\u7384"); // no half character
    EXPECT_EQ(textPart(text, 2), "\U0001F409b");
    EXPECT_EQ(toUtf8(toUtf16(text)), text);
}

TEST(Text, MendsBrokenBytes) {
    // The first and last characters of each UTF-8 length, and the neighbours of the surrogate
    // range, must pass unchanged.
    const std::string edges = "\x7F\u0080\u07FF\u0800\uD7FF\uE000\uFFFF\U00010000\U0010FFFF";
    EXPECT_EQ(validText(edges), edges);
    EXPECT_EQ(toUtf8(toUtf16(edges)), edges);
    // In order: three characters written longer than needed, one just above U+10FFFF, a lead byte
    // that is never valid, and a surrogate. Each byte gives its own replacement character, so the
    // length stays the same.
    for (const std::string_view broken :
         {"\xC1\xBF", "\xE0\x9F\xBF", "\xF0\x8F\xBF\xBF", "\xF4\x90\x80\x80", "\xF5\x80\x80\x80", "\xED\xBF\xBF"})
        EXPECT_EQ(toUtf16(broken), std::u16string(broken.size(), 0xFFFD));
    EXPECT_EQ(validText(std::string_view("\u7384").substr(0, 2)), "\uFFFD\uFFFD") << "what follows is not its own";
    // A first half needs its second half right behind it. The text between the two halves leaves
    // both alone, and the last half has nothing after it.
    EXPECT_EQ(toUtf8(u"\xD83D\u7384\xDC09\xD83D"), "\uFFFD\u7384\uFFFD\uFFFD");
    EXPECT_EQ(validText("a\xFF\xC0\x80z"), "a\uFFFD\uFFFD\uFFFDz");
    EXPECT_EQ(validText("\xED\xA0\x80"), "\uFFFD\uFFFD\uFFFD"); // a lone surrogate
}

TEST(Text, SplitsAndReplaces) {
    EXPECT_EQ(split("a,b,", ","), (std::vector<std::string>{"a", "b", ""}));
    EXPECT_EQ(split("", ","), std::vector<std::string>{""});
    // The replacement contains the searched text, so what was inserted must not be searched again.
    EXPECT_EQ(replaceAll("a.b.c", ".", ".."), "a..b..c");
    EXPECT_EQ(escapeMarkup("<b a='1'>&"), "&lt;b a=&apos;1&apos;&gt;&amp;");
    EXPECT_EQ(escapeUrl("a b&\u00e9"), "a%20b%26%C3%A9");
    // Lower-case digits are read too, and a percent sign without two hexadecimal digits after it
    // stays as it is.
    EXPECT_EQ(unescapeUrl("a%20b%26%c3%A9%%2"), "a b&\u00e9%%2");
}

TEST(Bytes, ReadBackWhatWasWritten) {
    ByteWriter writer;
    writer.writeByte(-1).writeShort(-2).writeInt(-3).writeFloat(0.5F).writeBoolean(true).writeUTF("\u7384");
    EXPECT_EQ(writer.size(), 1u + 2 + 4 + 4 + 1 + 2 + 3);
    // Index 2 is the low byte of the short: -2 is FF FE, after the single byte at index 0.
    EXPECT_EQ(writer.bytes()[2], 0xFE); // big-endian
    ByteReader reader(writer);
    EXPECT_EQ(reader.readByte(), -1);
    EXPECT_EQ(reader.readUnsignedShort(), 0xFFFE);
    EXPECT_EQ(reader.readInt(), -3);
    EXPECT_EQ(reader.readFloat(), 0.5F);
    EXPECT_TRUE(reader.readBoolean());
    EXPECT_EQ(reader.readUTF(), "\u7384");
    EXPECT_THROW(reader.readByte(), DataError);
    // The length goes before the text in two bytes, so 65535 is the most it can say.
    EXPECT_THROW(writer.writeUTF(std::string(65536, 'a')), DataError);
}

TEST(Value, TellsNoneFromEverythingElse) {
    for (const Value& value : {Value(0), Value(false), Value("")})
        EXPECT_NE(Value(), value);
    EXPECT_EQ(Value(), Value(nullptr));
    // A text and a number compare as numbers, with the empty text as 0. A text that is no number
    // equals none, not even the 0 that toInt would make of it.
    EXPECT_EQ(Value("12"), Value(12));
    EXPECT_EQ(Value(0), Value(""));
    EXPECT_NE(Value(0), Value("Zhao Yun"));
    EXPECT_NE(Value("x"), Value("y"));
    EXPECT_EQ(Value("12.9").toInt(), 12);
    // The truth of a text does not follow from the number in it.
    EXPECT_TRUE(Value("0").toBool());
}

TEST(Value, CarriesObjectsAndPlainValues) {
    struct Record : Object {
        int level = 3;
    };
    const Ref<Record> record = make<Record>();
    const Value held = record;
    EXPECT_EQ(held.object<Record>()->level, 3);
    EXPECT_EQ(held, Value(record));
    EXPECT_FALSE(Value(3).object<Record>());
    EXPECT_TRUE(Value(Ref<Record>()).isNone());
    const Value pair = Value::of(std::pair{1, 2});
    const auto* read = pair.as<std::pair<int, int>>();
    ASSERT_TRUE(read);
    EXPECT_EQ(read->second, 2);
    // A plain value is handed out for the type it was stored as; another type gives null and no
    // conversion.
    EXPECT_FALSE(pair.as<int>());
}
