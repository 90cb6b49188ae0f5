/*
 * Checks that parseJson keeps the members and values of a text as they stand and throws DataError
 * for whatever is not strict JSON.
 */
#include "runtime/files/Json.h"

#include "runtime/base/Bytes.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

TEST(Json, KeepsTheOrderOfTheText) {
    // A byte order mark and the blanks around the value are skipped. Sorted keys would give "10 a
    // z", so "z a 10" shows that the members stay in the order of the text.
    const Json json = parseJson("\xEF\xBB\xBF \n{\"z\":1,\"a\":[true,null,\"\\u7384[\\\"{\"],\"10\":2.5}\n ");
    std::string keys;
    for (const auto& [key, value] : json.items())
        keys += key + " ";
    EXPECT_EQ(keys, "z a 10 ");
    EXPECT_EQ(json["a"][2], "\u7384[\"{");
}

TEST(Json, RefusesWhatIsNone) {
    // 200 arrays inside each other are accepted, and the case below with 201 is refused, so the
    // limit lies exactly between them.
    const std::string deep(200, '[');
    EXPECT_EQ(parseJson(deep + std::string(200, ']')).size(), 1u);
    const std::string cases[] = {"",
                                 " ",
                                 "{",
                                 "{\"a\":1,}",
                                 "{a:1}",
                                 "[1] 2",
                                 "(\"a\")",
                                 "\"\xFF\"",
                                 "\"\\ud800\"",
                                 "\"open",
                                 "[1,2",
                                 "1e999",
                                 "nan",
                                 "'a'",
                                 "[" + deep + std::string(201, ']'),
                                 "[\"\n\"]",
                                 std::string(1'000'000, '['),
                                 "[\"a\\"};
    for (const std::string& text : cases)
        EXPECT_THROW(parseJson(text), DataError) << text.substr(0, 20);
}
