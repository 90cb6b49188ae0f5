/*
 * Builds three rows, each an icon with a star picture, and later swaps only the star pictures when
 * the ratings change.
 */
#include "game/boot/RoleStarRating.h"

#include "core/ui/img/SkinBitmap.h"

namespace {

// The count becomes part of the skin's name: 4 gives "selectchar_star4".
std::string starsOf(int count) {
    return "selectchar_star" + std::to_string(count);
}

} // namespace

RoleStarRating::RoleStarRating()
    : life_(addRow("selectchar_hp")), defence_(addRow("selectchar_def")), attack_(addRow("selectchar_attack")) {}

Ref<SkinBitmap> RoleStarRating::addRow(const std::string& icon) {
    add(make<SkinBitmap>(icon, icon));
    const Ref<SkinBitmap> stars = make<SkinBitmap>(starsOf(5), icon + "star");
    add(stars);
    return stars;
}

void RoleStarRating::update(int life, int defence, int attack) {
    life_->setBg(starsOf(life));
    defence_->setBg(starsOf(defence));
    attack_->setBg(starsOf(attack));
}
