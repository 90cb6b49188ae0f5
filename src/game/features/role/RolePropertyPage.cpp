/*
 * Shows the battle properties of the selected general in two columns of rows, with the team skill
 * as a last row of its own. The values come from the roster, which may not hold them yet. showPet
 * draws what is there and asks the server for the rest, while updatePet only draws, so an answer
 * that still lacks a value does not lead to another request. Without the right to see these
 * properties, neither of them draws or asks.
 */
#include "game/features/role/RolePropertyPage.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/role/RolePanel.h"
#include "game/features/role/RolePropertyRow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

constexpr int PROPERTIES[] = {Keys::LEVEL,        Keys::HP_MAX,        Keys::PHY_ATTACK,   Keys::PHY_DEFENCE,
                              Keys::SKILL_ATTACK, Keys::SKILL_DEFENCE, Keys::MAGIC_ATTACK, Keys::MAGIC_DEFENCE,
                              Keys::CRIT,         Keys::TOUGHNESS,     Keys::HIT_RATE,     Keys::DODGE,
                              Keys::DESTORY,      Keys::PARRY,         Keys::CRITICAL,     Keys::FIRST_ATTACK};
constexpr int COLUMN = 200; // there are two of them
constexpr int ROW = 50;
constexpr Point FIRST{28, 80};
// The ground of the team skill reaches from 100 to 243 and so past its column of 200. That place
// is free, because no row follows.
constexpr double TEAM_SKILL_WIDTH = 143;

bool isRate(int property) {
    // Relies on the numeric order of the keys: whatever lies from CRIT to CRITICAL is shown as a
    // rate, so a new key in between would be too.
    return property >= Keys::CRIT && property <= Keys::CRITICAL;
}

// Rates come in hundredths of a percent.
std::string textOf(int property, const Value& value) {
    if (value.isNone())
        return "";
    // A rate of 1250 is divided to 12.5 before the sign is added.
    return isRate(property) ? numberText(value.toNumber() / 100) + "%" : std::to_string(value.toInt());
}

PetRosterController& roster() {
    return controllers().pet();
}

bool canSee() {
    return FeatureGate::isVisable(FunctionRightIds::VIEW_B_PROP);
}

} // namespace

RolePropertyPage::RolePropertyPage()
    : title_(addText(*this, "prop2_title")), teamSkill_(make<RolePropertyRow>(Keys::TEAM_SKILL, TEAM_SKILL_WIDTH)) {
    addBackButton();
    add(make<SkinBitmap>("component_bg_line", "prop2_line"));
    const auto place = [this](const Ref<RolePropertyRow>& row, int number) {
        row->setPosition(FIRST + Point{double(number % 2 * COLUMN), double(number / 2 * ROW)});
        add(row);
    };
    for (const int property : PROPERTIES) {
        const auto row = make<RolePropertyRow>(property);
        row->tip = ResourceStore::getLang("prop_tip_" + std::to_string(property));
        place(row, int(rows_.size()));
        rows_.push_back(row);
    }
    place(teamSkill_, int(rows_.size()));
}

void RolePropertyPage::applyRights() {
    // Runs showPet and not updatePet, since a new right allows the request as well as the text.
    if (const Ref<PetInfoRecord> pet = role().pet())
        showPet(*pet);
}

// The server is asked for what it has not told yet; its answer comes as `updatePet`.
void RolePropertyPage::showPet(const PetInfoRecord& pet) {
    updatePet(pet);
    const PropertyMap* props = roster().getPetProps(pet.petId);
    const auto isKnown = [props](int property) { return !(*props)[property].isNone(); };
    // The test of props must come first, as isKnown dereferences it.
    if (canSee() && !(props && std::ranges::all_of(PROPERTIES, isKnown) && isKnown(Keys::TEAM_SKILL)))
        roster().requestPetBProps(pet.petId);
}

void RolePropertyPage::updatePet(const PetInfoRecord& pet) {
    if (!canSee())
        return;
    title_->fitText(ResourceStore::getLang("hero_property_name", {pet.name}));
    static const PropertyMap nothing;
    const PropertyMap* held = roster().getPetProps(pet.petId);
    // A general without known properties gets an empty map, which blanks the rows instead of
    // leaving the values of the one shown before.
    const PropertyMap& props = held ? *held : nothing;
    for (const Ref<RolePropertyRow>& row : rows_)
        row->setValue(textOf(row->property, props[row->property]));
    const std::string skill = props[Keys::TEAM_SKILL].toText();
    teamSkill_->setValue(skill.empty() ? ResourceStore::getLang("PropertyView.defaultteamskill") : skill);
    // The tip comes from the general's own record, not from the roster's map like the name of the
    // skill.
    const bool hasSkill = !PropertyPair::getProByKey(pet.props, Keys::TEAM_SKILL).empty();
    teamSkill_->tip = hasSkill ? PropertyPair::getProByKey(pet.props, Keys::TEAM_SKILL_DESC) : "";
}
