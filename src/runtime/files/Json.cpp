/*
 * Turns text into a JSON tree after a flat scan has bounded its nesting, and passes the library's
 * parse errors on as DataError.
 */
#include "runtime/files/Json.h"

#include "runtime/base/Bytes.h"

#include <nlohmann/json.hpp>

namespace {

constexpr int DEEPEST = 200;

// The parser itself gets by without recursion, but everybody who walks its result does not.
void checkDepth(std::string_view text) {
    int depth = 0;
    bool inText = false;
    for (size_t i = 0; i < text.size(); ++i) {
        // Brackets inside quotes do not count. A backslash there skips the next character, so the
        // escaped quote in "a\"[" does not end the text.
        const char c = text[i];
        if (c == '"')
            inText = !inText;
        else if (inText)
            i += c == '\\';
        else if (c == '[' || c == '{')
            ++depth;
        else if (c == ']' || c == '}')
            --depth;
        if (depth > DEEPEST)
            throw DataError("the JSON text is nested too deep");
    }
}

} // namespace

Json parseJson(std::string_view text) {
    checkDepth(text);
    try {
        return Json::parse(text);
    } catch (const Json::exception& error) {
        throw DataError(error.what());
    }
}
