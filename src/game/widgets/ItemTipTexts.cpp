/*
 * Turns the properties of an item into rich text for ItemTipView and for the windows that borrow
 * its lines. Callers pass lists of key and value pairs; the names come from the language resources
 * under "prop_" plus the key, and the values are worded by a helper chosen by key. Instance
 * properties run through the shared lines(), template properties through a loop of their own. A
 * draug line is first made by getPropertyText and then rewritten. Nothing is kept between calls,
 * but colours depend on the player and the selected pet at that moment.
 */
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/draug/DraugController.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTipPropKinds.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <algorithm>
#include <iterator>

namespace {

std::string nameOf(const std::string& key) {
    return ResourceStore::getLang("prop_" + key);
}

std::string nameOf(const PropertyPair& prop) {
    return nameOf(std::to_string(prop.key));
}

bool hasName(const PropertyPair& prop) {
    return ResourceStore::hasLang("prop_" + std::to_string(prop.key));
}

std::string withoutSpaces(const std::string& text) {
    return replaceAll(text, " ", "");
}

// "name:value" for each property; with keys, one line for each of them and no break behind the last.
template <class ValueOf> std::string lines(const ItemTipView::Props& props, std::vector<int> keys, ValueOf valueOf) {
    // Has to be read before the loop: the keys are used up there, and an empty list would then
    // look like no filter at all.
    const bool isFiltered = !keys.empty();
    std::string text;
    for (const PropertyPair& prop : props) {
        if (isFiltered) {
            const auto asked = std::ranges::find(keys, prop.key);
            if (asked == keys.end())
                continue;
            // A key is good for one property, so a second property with the same key is left out.
            // The lines follow the order of props, not that of keys.
            keys.erase(asked);
        }
        text += nameOf(prop) + ":" + valueOf(prop);
        // With keys 5 and 7 and both present, the first line found gets a break and the second
        // none. If a key is not among the properties, the list never runs empty and the last line
        // keeps its break.
        if (!isFiltered || !keys.empty())
            text += "<br>";
    }
    return text;
}

// The ids are joined by commas, and one match is enough: "1,3" is met by job 3. An id of 0 suits
// everyone. Without a general or a selected pet the job is 0, so only that id is met.
std::string jobNames(const std::string& ids, const PetInfoRecord* general) {
    const Ref<PetInfoRecord> selected = general ? nullptr : controllers().pet().getSelectedPet();
    const int job = general ? general->job : selected ? selected->job : 0;
    std::string names;
    bool isMet = false;
    for (const std::string& id : split(ids, ",")) {
        names += ResourceStore::getLang("job_" + id) + " ";
        isMet |= toInt(id) == 0 || toInt(id) == job;
    }
    return isMet ? names : Html::coloured(names, QualityColors::RED);
}

std::string enhanceLevel(int level, int bagId) {
    if (bagId == BagPackIds::WEAPON_FALLDOWN)
        return ResourceStore::getLang("shenbing_level", {level});
    // Rounds up, so that level 10 still belongs to grade 1 as its step 10, while level 11 is step
    // 1 of grade 2. A plain remainder would show 0 for each full grade.
    const int grade = (level + 9) / 10; // ten levels each
    return ResourceStore::getLang("upgrade_" + std::to_string(grade), {level % 10 ? level % 10 : 10});
}

std::string needLevel(const std::string& level) {
    // Measured against the level of the player, not that of the general who would wear the item.
    const bool isMet = controllers().playerProps().level() >= toInt(level);
    return Html::coloured(level, isMet ? QualityColors::WHITE : QualityColors::RED);
}

std::string templateValue(const PropertyPair& prop, int kind) {
    const bool isPlace = prop.key == GamePropertyKeys::SHENBING_POSITION;
    const std::string value = isPlace ? ResourceStore::getLang("weaponFallDown_job" + prop.value) : prop.value;
    if (kind != ItemTipPropKinds::PERLEVEL)
        return value;
    // Only a percentage gets the plus sign here; the words for each level follow in both cases.
    const bool isPercent = hasPart(value, "%");
    return (isPercent ? "+" : "") + value + ResourceStore::getLang("itemTip_shenbing_addon_tip");
}

std::string sex(const std::string& value) {
    return value == "1" ? ResourceStore::getLang("male") : value == "2" ? ResourceStore::getLang("female") : value;
}

// The enchantment of a fashion: what it raises, by what, and how much.
std::string enchantment(const std::string& value) {
    // Two property keys and a language key, in this order. Anything that has not exactly three
    // parts is shown as it is.
    const std::vector<std::string> parts = split(value, ",");
    if (parts.size() != 3)
        return value;
    return ResourceStore::getLang("itemtip_fahsion_fumo",
                                  {withoutSpaces(nameOf(parts[0])), withoutSpaces(nameOf(parts[1])),
                                   withoutSpaces(ResourceStore::getLang(parts[2]))});
}

// Divides by 100.0 and not by 100, so that the fraction survives: 1250 gives 12.5.
std::string hundredths(int value) {
    return numberText(value / 100.0);
}

std::string addedValue(const PropertyPair& prop) {
    switch (prop.key) {
    case GamePropertyKeys::FASHION_WEARVALUE:
        return prop.value;
    case GamePropertyKeys::FASHION_SEX:
        return sex(prop.value);
    case GamePropertyKeys::FASHION_FUMO_ATTR:
        return enchantment(prop.value);
    default:
        // For a percentage the number counts hundredths: 250 reads "+2.5%", while for other
        // properties it reads "+250".
        const int value = toInt(prop.value);
        const bool isPercent = controllers().draug().isPercentProp(std::to_string(prop.key));
        return "+" + (isPercent ? hundredths(value) + "%" : std::to_string(value));
    }
}

} // namespace

std::string ItemTipView::getPropertyText(const Props& props, const Keys& keys, const PetInfoRecord* general,
                                         int bagId) {
    // The general matters only for the job line and the bag only for the enhancement line; other
    // values pass unchanged.
    return lines(props, keys, [&](const PropertyPair& prop) {
        switch (prop.key) {
        case GamePropertyKeys::EQUIP_NEED_JOB:
            return jobNames(prop.value, general);
        case GamePropertyKeys::ENHANCE_LEVEL:
            return enhanceLevel(toInt(prop.value), bagId);
        case GamePropertyKeys::EQUIP_NEED_LEVEL:
            return needLevel(prop.value);
        default:
            return prop.value;
        }
    });
}

std::string ItemTipView::getTmpSpecAttrs(const Props& props, uint32_t colour, int kind, int bagId) {
    std::string text;
    for (const PropertyPair& prop : props) {
        if (!hasName(prop))
            continue;
        const bool isShort = prop.key == GamePropertyKeys::FIRST_ATTACK && bagId == BagPackIds::WEAPON_FALLDOWN;
        const std::string name =
            isShort ? ResourceStore::getLang("prop_short_" + std::to_string(prop.key)) : nameOf(prop);
        text += Html::coloured(name + ":" + templateValue(prop, kind), colour);
        text += "<br>";
    }
    return text;
}

std::string ItemTipView::getAddonAttrs(const Props& props, const Keys& keys) {
    Props shown;
    // Filtering comes before the keys are looked at, so the battle force stays out even when it is
    // asked for, and its unused key leaves a break at the end.
    std::ranges::copy_if(props, std::back_inserter(shown), [](const PropertyPair& prop) {
        return hasName(prop) && prop.key != GamePropertyKeys::ITEM_BATTLE_FORCE;
    });
    return lines(shown, keys, addedValue);
}

std::string ItemTipView::getDraugBaseAttStr(const ItemInstanceRecord* item, int index, bool percent) {
    if (!item || index < 0 || index >= static_cast<int>(item->baseProps.size()))
        return "";
    const Ref<ItemTemplateRecord> kind = controllers().item().getItemTemplate(item->templateId);
    const std::string type = ItemTemplateRecord::getSpecProByKey(kind, GamePropertyKeys::DRAUG_TYPE);
    const std::vector<std::string> grades =
        split(ItemInstanceRecord::getAddonProByKey(item, GamePropertyKeys::DRAUG_COLOR), ",");
    // The grades run parallel to baseProps. Where the list is shorter, the line takes the colour
    // of grade 0.
    const int grade = index < static_cast<int>(grades.size()) ? toInt(grades[index]) : 0;
    return getDraugAttrByAttInfoData(item->baseProps[index], type, QualityColors::getColorByType(grade), percent);
}

std::string ItemTipView::getDraugAttrByAttInfoData(const PropertyPair& prop, const std::string& draugType,
                                                   uint32_t colour, bool percent) {
    const int value = toInt(prop.value);
    std::string line =
        withoutSpaces(getPropertyText({{prop.key, percent ? hundredths(value) : std::to_string(value)}}));
    // The spaces went out before this step, so the one behind the colon stays. "Attack:12<br>"
    // becomes "Attack: +12"; the break is there because getPropertyText was called without keys.
    line = replaceAll(replaceAll(replaceAll(line, ":", ": +"), "<br>", ""), "<br/>", "");
    if (percent)
        line += "%";
    const DraugRefreshValueRecord* range = controllers().draug().getRefreshValue(draugType, prop.key);
    // Compares the raw number, not the shown one: with a maximum of 500, a value of 500 is full
    // although it may read 5%.
    if (range && toInt(range->maxValue) == value)
        line += ResourceStore::getLang("draugSuccintItem_full");
    return Html::coloured(line, colour);
}
