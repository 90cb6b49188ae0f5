/*
 * Takes a snapshot of one general and works out what a lesson costs him. The constructor reads the
 * team skill from the given record, but level, values and counts from the properties that the
 * roster holds. costOf() uses these copies only, so a later change of the general needs a new
 * snapshot.
 */
#include "game/features/tavern/TavernHeroData.h"

#include "core/config/FontSizes.h"
#include "core/res/ResourceStore.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/generals/PetTipText.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

using Keys = GamePropertyKeys;

namespace {

struct Attribute {
    const char* text;
    int value, dispatched;
};
// The order is fixed by the hero's type: type 2 is entry 1, the unique skill. attributeOf() and
// the arrays filled below rely on it.
constexpr std::array<Attribute, TavernHeroData::ATTRIBUTES> KNOWN = {{
    {"TavernSelectPetItem_strength", Keys::STRENGTH, Keys::FED_STRENGTH},
    {"TavernSelectPetItem_uniqueSkill", Keys::UNIQUESKILL, Keys::FED_UNIQUESKILL},
    {"TavernSelectPetItem_intellect", Keys::INTELLECT, Keys::FED_INTELLECT},
}};
constexpr std::array<int64_t, 5> WELL_COSTS = {0, 10'000, 80'000, 500'000, 2'000'000}; // by quality

} // namespace

TavernHeroData::TavernHeroData(const PetInfoRecord& pet)
    : generalId(pet.petId), teamSkill(PropertyPair::getProByKey(pet.props, Keys::TEAM_SKILL)),
      teamSkillDesc(PropertyPair::getProByKey(pet.props, Keys::TEAM_SKILL_DESC)),
      teamSkillId(toInt(PropertyPair::getProByKey(pet.props, Keys::TEAM_SKILL_ID))) {
    static const PropertyMap unknown;
    const PropertyMap* known = controllers().pet().getPetProps(pet.petId);
    // The roster may have no properties for this general. An empty map then takes their place, and
    // the reads below need no check.
    const PropertyMap& props = known ? *known : unknown;
    petName = petNameText(pet, FontSizes::FONT_SIZE_NORMAL);
    level = props[Keys::LEVEL].toInt();
    for (size_t i = 0; i < KNOWN.size(); ++i) {
        attributes[i] = ResourceStore::getHtmlLang(KNOWN[i].text, {props[KNOWN[i].value].toInt()});
        dispatched[i] = props[KNOWN[i].dispatched].toInt();
    }
    dispatchMax = props[Keys::FED_MAX].toInt();
    sendMaxText = ResourceStore::getHtmlLang("TavernSelectPetItem_dispatchMax", {dispatchMax});
}

int TavernHeroData::attributeOf(const TavernCollectionHeroRecord& hero) {
    const int type = toInt(hero.getExtAttrInfo(Keys::HERO_PROP_TYPE));
    // Types 1 to 3 become 0 to 2, which makes them an index into dispatched.
    return type >= 1 && type <= ATTRIBUTES ? type - 1 : -1;
}

int64_t TavernHeroData::lessonCost(int dispatched) {
    // The price grows with the cube: 0 lessons give 100 * 100 * 100 / 100 = 10,000, and 100
    // lessons give 80,000. The base is 64 bits wide because the product would overflow an int from
    // 1,291 on.
    const int64_t base = int64_t(dispatched) + 100;
    return dispatched < 0 ? 0 : base * base * base / 100;
}

int64_t TavernHeroData::costOf(const TavernHeroRecord& hero) const {
    // At the well the quality alone decides: 2 costs 80,000, and one outside the table costs 0.
    if (hero.kind == TavernHeroRecord::WELL)
        return hero.color >= 0 && hero.color < int(WELL_COSTS.size()) ? WELL_COSTS[size_t(hero.color)] : 0;
    const int attribute = attributeOf(hero);
    // A hero who raises no value is charged like a first lesson, 10,000.
    int64_t cost = lessonCost(attribute == -1 ? 0 : dispatched[size_t(attribute)]);
    const std::string taught = hero.getExtAttrInfo(Keys::TEAM_SKILL);
    if (!taught.empty() && (teamSkill.empty() || hasPart(teamSkill, taught))) {
        // The last three digits of the id count, plus one. An id of 4002 gives 3 and adds 3 * 3 *
        // 10,000 = 90,000; an id of 0 adds 10,000.
        const int64_t step = teamSkillId % 1'000 + 1;
        cost += step * step * 10'000;
    }
    return cost;
}
