#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// Texts are UTF-8 in std::string. Lengths and positions that the player or the server sees count 16-bit units, as the
// server does: most characters are one unit, those beyond U+FFFF are two.

// The length in 16-bit units.
int textLength(std::string_view text);

// `count` units from position `begin` (to the end when count is negative). Never cuts a character in two.
std::string textPart(std::string_view text, int begin, int count = -1);

std::u16string toUtf16(std::string_view text);
std::string toUtf8(std::u16string_view text);

// The text with every broken byte sequence replaced by U+FFFD, so that it can be shown and measured.
std::string validText(std::string_view text);

// The pieces between the separators; a text without one is one piece, and an ending separator leaves an empty piece.
std::vector<std::string> split(std::string_view text, std::string_view separator);
std::string join(const std::vector<std::string>& pieces, std::string_view separator);

bool hasPart(std::string_view text, std::string_view part);

// The text without blanks, tabs and line ends around it.
std::string trim(std::string_view text);

std::string replaceFirst(std::string text, std::string_view from, std::string_view to);
std::string replaceAll(std::string_view text, std::string_view from, std::string_view to);
std::string lowerCase(std::string text); // ASCII letters only

// Escapes &, <, > and quotes, for a name that enters rich text.
std::string escapeMarkup(std::string_view text);

// Escapes everything but letters, digits and the marks that are kept: by default those that a value in a URL's query
// may hold.
std::string escapeUrl(std::string_view text, std::string_view kept = "-_.~");
std::string unescapeUrl(std::string_view text);
