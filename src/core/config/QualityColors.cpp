/*
 * Turns a grade of quality into a text colour or the name of a colour. A grade out of range never
 * fails but gets a fallback: white in general, grey for fates, an empty string for names.
 */
#include "core/config/QualityColors.h"

#include "core/res/ResourceStore.h"

#include <array>

uint32_t QualityColors::getColorByType(int grade) {
    constexpr std::array COLOURS = {WHITE, GREEN, BLUE, PURPLE, ORANGE, RED, YELLOW, YELLOW2};
    return grade >= 0 && grade < static_cast<int>(COLOURS.size()) ? COLOURS[grade] : WHITE;
}

uint32_t QualityColors::getFateColor(int grade) {
    return grade >= 1 && grade <= 7 ? getColorByType(grade) : GRAY;
}

std::string QualityColors::getColorNameByColorType(int grade) {
    // The names are looked up at the first call and the array is kept, so later calls do not ask
    // `getLang` again. The texts have to be loaded before that first call.
    static const std::array names = {ResourceStore::getLang("whilename"), ResourceStore::getLang("greenname"),
                                     ResourceStore::getLang("bluename"), ResourceStore::getLang("purplename"),
                                     ResourceStore::getLang("orangename")};
    return grade >= 0 && grade < static_cast<int>(names.size()) ? names[grade] : std::string();
}
