/*
 * Turns a general's name, quality and values into HTML for labels and tooltips. For the player's
 * own generals, quality and values come from the property store through PetRosterController; for
 * those on offer, the quality comes from the pairs in their record. Names pass through Html::plain
 * before markup is put round them, so that characters in a name are not taken for tags.
 */
#include "game/features/generals/PetTipText.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/generals/HireablePetRecord.h"
#include "game/features/generals/PetRosterController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

using Keys = GamePropertyKeys;

int petQuality(const PetInfoRecord& pet) {
    const PropertyMap* now = controllers().pet().getPetProps(pet.petId);
    // A general whose properties are not in the store counts as quality 0.
    return now ? (*now)[Keys::HERO_COLOR].toInt() : 0;
}

int petQuality(const HireablePetRecord& pet) {
    return toInt(PropertyPair::getProByKey(pet.props, Keys::HERO_COLOR));
}

std::string petNameText(const std::string& name, int quality, int size) {
    return Html::coloured(Html::plain(name), QualityColors::getColorByType(quality), size);
}

std::string petNameText(const PetInfoRecord& pet, int size) {
    return petNameText(pet.name, petQuality(pet), size);
}

void showPetName(BaseTextField& field, const std::string& name, int quality, int size, double cellWidth,
                 double mostWidth) {
    field.singleLineHtml(petNameText(name, quality, size));
    // Goes down two sizes at a time until the name fits or the size is no longer above
    // FONT_SIZE_SHORT. From two above that limit there is one smaller try, at the limit itself;
    // only then is the width enforced.
    while (field.textWidth() > mostWidth && size > FontSizes::FONT_SIZE_SHORT)
        field.singleLineHtml(petNameText(name, quality, size -= 2));
    if (field.textWidth() > mostWidth)
        field.singleLineHtml(petNameText(name, quality, size), mostWidth);
    // Must come last, since the width depends on the size and text finally chosen.
    field.setX((cellWidth - field.width()) / 2);
}

std::string petTipText(const PetInfoRecord* pet) {
    const PropertyMap* props = pet ? controllers().pet().getPetProps(pet->petId) : nullptr;
    // Covers both a missing general and one without stored properties; the lambdas below rely on
    // props not being null.
    if (!props)
        return "";
    std::string text = petNameText(*pet, FontSizes::FONT_SIZE_SMALLL);
    const auto addLine = [&](const std::string& line) { text += "<br>" + line; };
    const auto addValue = [&](const char* key, int property) {
        addLine(ResourceStore::getLang(key) + (*props)[property].toText());
    };
    addValue("tavern_tip_level", Keys::LEVEL);
    addLine(ResourceStore::getLang("tavern_tip_job") + ResourceStore::getLang("job_" + std::to_string(pet->job)));
    addLine(ResourceStore::getLang("deploy_tip_skillName", {pet->skillName, ""}));
    // The team skill has a line only if the record names one.
    if (const std::string skill = PropertyPair::getProByKey(pet->props, Keys::TEAM_SKILL); !skill.empty())
        addLine(ResourceStore::getLang("deploy_tip_teamName",
                                       {skill + "," + PropertyPair::getProByKey(pet->props, Keys::TEAM_SKILL_DESC)}));
    addValue("tavern_tip_hp", Keys::HP_MAX);
    addValue("tavern_tip_strength", Keys::STRENGTH);
    addValue("tavern_tip_intellect", Keys::INTELLECT);
    addValue("tavern_tip_uniqueSkill", Keys::UNIQUESKILL);
    return text;
}
