#pragma once
#include <nlohmann/json_fwd.hpp>
#include <string_view>

// JSON with its members in the order of the text. Include <nlohmann/json.hpp> where it is read.
using Json = nlohmann::ordered_json;

// Throws DataError for text that is no JSON or nested deeper than 200 levels. Blanks and a byte-order mark around it
// are allowed.
Json parseJson(std::string_view text);
