/*
 * Builds the texts of an item's tip as rich text, section by section. A section with nothing to
 * say is an empty string, which texts() drops; the order of its list is the order of the result.
 * Values come from the item's own record and from its template, and for materials also from the
 * bag. hint() stands apart: it makes its line from the bag and the page that is open beside it.
 */
#include "game/widgets/ItemTipSections.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/draug/DraugInfo.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipPositions.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTipPropKinds.h"
#include "game/features/items/ItemTypes.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ItemMenu.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <algorithm>

namespace {

using Keys = GamePropertyKeys;
using Tip = ItemTipView;

const std::string BREAK = "<br>";

std::string lang(const std::string& key, const Value::List& args = {}) {
    return ResourceStore::getLang(key, args);
}

// Empty text gets no markup, so that joined() and texts() can still see that it is empty and drop
// it.
std::string coloured(const std::string& text, uint32_t colour) {
    return text.empty() ? text : StringUtil::styleStr(text, colour, FontSizes::FONT_SIZE_NORMAL);
}

// Some languages fill their names up with blanks, which would part them from their values here.
std::string withoutSpaces(const std::string& html) {
    return replaceAll(html, " ", "");
}

// One below the other, without the empty lines that some of them bring along.
std::string joined(const std::vector<std::string>& parts) {
    std::string text;
    // Both spellings of the break end a line. An "a" that ends in a break, an empty part and a "b"
    // come out as "a", one break and "b".
    for (const std::string& part : parts)
        for (const std::string& line : split(replaceAll(part, "<br/>", BREAK), BREAK))
            if (!line.empty())
                text += (text.empty() ? "" : BREAK) + line;
    return text;
}

std::string fightPower(const ItemInstanceRecord& item) {
    const std::string power = ItemInstanceRecord::getAddonProByKey(&item, Keys::ITEM_BATTLE_FORCE);
    return power.empty() ? "" : coloured(lang("itemTip_fightPower", {power}), QualityColors::YELLOW);
}

std::string equipment(const ItemInstanceRecord& item, const ItemTemplateRecord& kind) {
    const std::string base = withoutSpaces(Tip::getPropertyText(item.baseProps));
    // Fashion shows addon lines only if it has a FASHION_FUMO_ATTR, and leaves them in the colour
    // they come in.
    if (ItemTipSections::isFashion(kind)) {
        const bool isEnchanted = !ItemInstanceRecord::getAddonProByKey(&item, Keys::FASHION_FUMO_ATTR).empty();
        return joined(
            {base, isEnchanted ? withoutSpaces(Tip::getAddonAttrs(item.addonProps, {Keys::FASHION_FUMO_ATTR})) : ""});
    }
    // Any oil level but 0 turns the addon lines YELLOW2; otherwise kind.color decides.
    const uint32_t colour =
        ItemTipSections::oilLevel(item) ? QualityColors::YELLOW2 : QualityColors::getColorByType(kind.color);
    // Blanks are taken out before the colour goes on, since doing it afterwards would also strip
    // any in the colour's markup. The inner joined() drops empty lines first, so a text of nothing
    // but breaks stays uncoloured and vanishes.
    return joined({Tip::getPropertyText(item.specProps, {Keys::ENHANCE_LEVEL}), base,
                   coloured(joined({withoutSpaces(Tip::getAddonAttrs(item.addonProps))}), colour)});
}

std::string draug(const ItemInstanceRecord& item) {
    std::vector<std::string> lines;
    for (int line = 0; line < DraugInfo::MOST; ++line)
        lines.push_back(DraugInfo::text(&item, line));
    return joined(lines);
}

std::string divineWeapon(const ItemInstanceRecord& item, const ItemTemplateRecord& kind) {
    return joined({Tip::getTmpSpecAttrs(kind.specProps, QualityColors::WHITE2),
                   Tip::getPropertyText(item.specProps, {Keys::ENHANCE_LEVEL}, nullptr, BagPackIds::WEAPON_FALLDOWN),
                   Tip::getPropertyText(item.baseProps)});
}

std::string divineWeaponPiece(const ItemInstanceRecord& item, const ItemTemplateRecord& kind) {
    // Each of the two fixed texts precedes a list, and stays even if that list is empty.
    return joined({Tip::getTmpSpecAttrs(kind.specProps, QualityColors::WHITE2), lang("itemTip_shenbing_prop"),
                   Tip::getPropertyText(item.baseProps), lang("itemTip_shenbing_addon"),
                   Tip::getTmpSpecAttrs(kind.effects, QualityColors::GREEN2, ItemTipPropKinds::PERLEVEL,
                                        BagPackIds::WEAPON_FALLDOWN)});
}

std::string attributes(const ItemInstanceRecord& item, const ItemTemplateRecord& kind) {
    switch (kind.type) {
    case ItemTypes::EQUIP:
        return equipment(item, kind);
    case ItemTypes::FENGLING:
        return draug(item);
    case ItemTypes::SHENBING:
        return divineWeapon(item, kind);
    case ItemTypes::SHENBING_PIECE:
        return divineWeaponPiece(item, kind);
    case ItemTypes::DANYAO:
        return joined({Tip::getPropertyText(item.baseProps), Tip::getPropertyText(item.addonProps)});
    // Other kinds have no such section; texts() drops the empty string.
    default:
        return "";
    }
}

std::string conditions(const ItemInstanceRecord& item, const ItemTemplateRecord& kind) {
    // Only EQUIP and GIFTBOX also pass the key for the job, and only among these does fashion add
    // the lines for FASHION_SEX and FASHION_WEARVALUE.
    if (kind.type != ItemTypes::EQUIP && kind.type != ItemTypes::GIFTBOX)
        return joined({Tip::getPropertyText(kind.specProps, {Keys::EQUIP_NEED_LEVEL})});
    return joined({Tip::getPropertyText(kind.specProps, {Keys::EQUIP_NEED_LEVEL, Keys::EQUIP_NEED_JOB}),
                   ItemTipSections::isFashion(kind)
                       ? Tip::getAddonAttrs(item.addonProps, {Keys::FASHION_SEX, Keys::FASHION_WEARVALUE})
                       : ""});
}

// Equipment has none. MINGGE gets one made of level, experience and base properties in place of
// the template's text.
std::string description(const ItemInstanceRecord& item, const ItemTemplateRecord& kind) {
    if (kind.type == ItemTypes::EQUIP)
        return "";
    if (kind.type != ItemTypes::MINGGE)
        return kind.desc;
    const auto property = [&](int key) { return ItemInstanceRecord::getSpecProByKey(&item, key); };
    const std::string exp =
        ResourceStore::getHtmlLang("fateexp", {property(Keys::CUR_EXP), property(Keys::UPGRADE_EXP)});
    // The experience text is appended to the level without a break, so at level 3 the section
    // begins with "Lv:3" and goes straight on.
    return joined({"Lv:" + property(Keys::ENHANCE_LEVEL) + exp,
                   coloured(joined({withoutSpaces(Tip::getPropertyText(item.baseProps))}), QualityColors::RED)});
}

std::string materials(const ItemTemplateRecord& kind) {
    if (kind.type != ItemTypes::TUZHI)
        return "";
    std::vector<std::string> lines{lang("needmetial")};
    for (const MaterialNeedRecord& need : kind.needMaterials) {
        const int held = controllers().item().getItemCount(need.templateId, need.needCount);
        const std::string count = std::to_string(held) + "/" + std::to_string(need.needCount);
        // Holding 3 of 5 shows 3/5 in WHITE; once the need is met the line turns GREEN.
        lines.push_back(
            coloured(need.name + ":" + count, held < need.needCount ? QualityColors::WHITE : QualityColors::GREEN));
    }
    return joined(lines);
}

std::string price(const ItemInstanceRecord& item, const ItemTemplateRecord& kind) {
    // SHENBING and its pieces are exchanged, not sold, and show their number even if it is 0;
    // other items with a price of 0 have no such line.
    const bool isExchanged = kind.type == ItemTypes::SHENBING || kind.type == ItemTypes::SHENBING_PIECE;
    if (!isExchanged && item.price == 0)
        return "";
    return coloured(lang(isExchanged ? "exchangecount" : "sellprice", {item.price}), QualityColors::YELLOW);
}

// The text for a choice of the item's menu, or for the bag when there is no such choice.
std::string hintText(int bagId, const std::string& ownerName) {
    // The hint is rich text, so the name is escaped to keep its characters from being read as
    // markup. A chat item without an owner's name goes on to the general text.
    if (bagId == ItemTypes::CHAT && !ownerName.empty())
        return lang("ownerName", {escapeMarkup(ownerName)});
    // The open page matters only for an item of PRIM. The two pages tested here are those that
    // ItemMenu tests first, so a change to their rows has to be followed here. Otherwise the key
    // is built from the bag's number, and each bag that gets this far needs a text of its own.
    const int page = bagId == BagPackIds::PRIM ? ItemMenu::openPage() : 0;
    const std::string choice = page == PanelIds::ROLE_STORE_BOX  ? "itemMenu_toStore"
                               : page == PanelIds::ROLE_MALL_BOX ? "itemMenu_sell"
                                                                 : "tipoption_" + std::to_string(bagId);
    return lang("optionTip", {lang(choice)});
}

} // namespace

// Goes by the template's position property alone and does not look at kind.type.
bool ItemTipSections::isFashion(const ItemTemplateRecord& kind) {
    return toInt(ItemTemplateRecord::getSpecProByKey(&kind, Keys::EQUIP_POSITION)) == EquipPositions::EQUIP_POSITION;
}

// Callers may use the result as a yes or no, as equipment() does, with 0 for an item that is not
// oiled.
int ItemTipSections::oilLevel(const ItemInstanceRecord& item) {
    return toInt(ItemInstanceRecord::getAddonProByKey(&item, Keys::EQUIP_OIL_LEVEL));
}

std::vector<std::string> ItemTipSections::texts(const ItemInstanceRecord& item, const ItemTemplateRecord& kind) {
    std::vector<std::string> sections = {fightPower(item),        attributes(item, kind), conditions(item, kind),
                                         description(item, kind), materials(kind),        price(item, kind)};
    std::erase(sections, "");
    return sections;
}

std::string ItemTipSections::hint(const ItemTemplateRecord& kind, int bagId, const std::string& ownerName) {
    // These kinds get no hint in any bag, so for them a tip from a chat names no owner either.
    static constexpr int WITHOUT[] = {ItemTypes::MATERIAL, ItemTypes::QUEST, ItemTypes::SHENBING,
                                      ItemTypes::SHENBING_PIECE, ItemTypes::SKILL_WEAPON};
    if (bagId == BagPackIds::NONE || bagId == BagPackIds::MERGE ||
        std::ranges::find(WITHOUT, kind.type) != std::end(WITHOUT))
        return "";
    return coloured(hintText(bagId, ownerName), QualityColors::GRAY);
}
