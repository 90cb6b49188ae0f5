#pragma once
#include <cstdint>
#include <string>

// Rich text from pieces that escape themselves, so that no name or typed word is ever read as markup:
//
//   Html::coloured(Html::plain(name) + " wins", QualityColors::GREEN)
//   Html::link("1;" + id + ";" + name, Html::plain(name), QualityColors::YELLOW)
//
// Arguments called `html` are rich text already: what one of these gave back, or a text of the language file. So is
// whatever the server sends of what players typed; `textOf` makes that a plain text again.
struct Html {
    static std::string plain(const std::string& text); // shows exactly this text
    // In this colour, and in the size of the letters around it when no size is given.
    static std::string coloured(const std::string& html, uint32_t colour, int size = 0);
    // Underlined. A tap on it reports the payload as it was given here.
    static std::string link(const std::string& payload, const std::string& html, uint32_t colour);
    static std::string textOf(const std::string& html); // what a player reads there
};
