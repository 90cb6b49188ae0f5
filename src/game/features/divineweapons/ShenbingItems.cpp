/*
 * Answers questions about the player's weapons and pieces by reading the item, general and
 * property controllers at each call; nothing is stored here. The lists look up each item with
 * `kindOf`, which may have no template yet. A caller that passes `known` can build its list again
 * when the answer comes. Until then an unknown kind is sorted last, listed under a placeholder or
 * left out, depending on the method.
 */
#include "game/features/divineweapons/ShenbingItems.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTypes.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

ItemBagController& items() {
    return controllers().item();
}

} // namespace

Ref<ItemTemplateRecord> ShenbingItems::kindOf(const ItemInstanceRecord& item, const Known& known) {
    // A kind already in the map is returned at once without calling `known`; only a miss goes to
    // the controller with the callback.
    const auto kind = items().itemTmplMap.find(item.templateId);
    return kind == items().itemTmplMap.end() ? items().getItemTemplate(item.templateId, known) : kind->second;
}

std::string ShenbingItems::nameOf(const ItemTemplateRecord& kind) {
    return Html::coloured(Html::plain(kind.name), QualityColors::getColorByType(kind.color));
}

ShenbingItems::Items ShenbingItems::sortedBag(const Known& known) {
    // The defaulted comparison goes by colour first, then by `isWeapon`. A default Rank has colour
    // -1 and so falls below known kinds of colour 0 or more.
    struct Rank {
        int color = -1;
        bool isWeapon = false;
        auto operator<=>(const Rank&) const = default;
    };
    std::vector<std::pair<Rank, Ref<ItemInstanceRecord>>> ranked;
    for (const Ref<ItemInstanceRecord>& item : items().getBagItems(BagPackIds::WEAPON_FALLDOWN)) {
        const Ref<ItemTemplateRecord> kind = kindOf(*item, known);
        ranked.emplace_back(kind ? Rank{kind->color, kind->type == ItemTypes::SHENBING} : Rank(), item);
    }
    // Descending: a piece of colour 4 comes before a weapon of colour 3, and that before a piece
    // of colour 3. The stable sort keeps the bag's order among equal ranks.
    std::ranges::stable_sort(ranked, std::greater(), &std::pair<Rank, Ref<ItemInstanceRecord>>::first);
    Items sorted;
    for (const auto& [rank, item] : ranked)
        sorted.push_back(item);
    return sorted;
}

std::vector<ShenbingItems::Weapon> ShenbingItems::weapons(const Known& known) {
    std::vector<Weapon> all;
    for (const Ref<PetInfoRecord>& pet : controllers().pet().petList)
        for (const Ref<ItemInstanceRecord>& worn : items().getBagItems(BagPackIds::WEAPON_FALLDOWN_PET, pet->petId)) {
            const Ref<ItemTemplateRecord> kind = kindOf(*worn, known);
            const std::string name =
                kind ? nameOf(*kind) : ResourceStore::getLang("weaponFallDownUpgrade_noTmpinfoData") + " ";
            all.push_back({worn, name + Html::coloured("(" + Html::plain(StringUtil::getPlayerName(pet->name)) + ")",
                                                       QualityColors::WHITE)});
        }
    // Without a template a thing in the bag can't be told from a piece, so it is left out, unlike
    // a worn weapon.
    for (const Ref<ItemInstanceRecord>& item : items().getBagItems(BagPackIds::WEAPON_FALLDOWN))
        if (const Ref<ItemTemplateRecord> kind = kindOf(*item); kind && kind->type != ItemTypes::SHENBING_PIECE)
            all.push_back({item, nameOf(*kind)});
    return all;
}

ShenbingItems::Items ShenbingItems::pieces() {
    Items all;
    for (const Ref<ItemInstanceRecord>& item : items().getBagItems(BagPackIds::WEAPON_FALLDOWN))
        if (const Ref<ItemTemplateRecord> kind = kindOf(*item); kind && kind->type != ItemTypes::SHENBING)
            all.push_back(item);
    return all;
}

int ShenbingItems::universalPieces() {
    return controllers().playerProps().playerPropMap[GamePropertyKeys::SHENBINGDEBRIS].toInt();
}

int ShenbingItems::universalCost(int colour) {
    const auto& values = items().weaponFallDownValues;
    // The first row for the colour counts; a colour without a row gives 0.
    const auto value = std::ranges::find(values, colour, &WeaponFallDownValueRecord::colorType);
    return value == values.end() ? 0 : value->pieceCount;
}
