/*
 * Keeps two drop-down lists in step with the vectors behind them: a list's selected index is
 * looked up in `weapons_` or `pieces_`, so labels and vector must have the same order. A tap on a
 * weapon leads from `showWeapon` through `listPieces` and `choosePieces` to `showCost`. `refresh`
 * takes a similar path after news, but first remembers what was chosen, since an old index means
 * nothing in a new list. The button hands the chosen weapon and slot to `PriceQuestion`.
 */
#include "game/features/divineweapons/ShenbingUpgradeView.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/ddl/DropDownList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/items/EquipMergeConstants.h"
#include "game/features/items/ItemMessages.h"
#include "game/widgets/BagItemCell.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

constexpr int UNIVERSAL = -1; // the kind and the slot of the pieces that fit everywhere: they lie in no bag

bool isPercent(const std::string& value) {
    return hasPart(value, "%");
}

// "Attack:420 +15", with what the next level adds in green.
std::string lineOf(const PropertyPair& prop, const ItemTemplateRecord& kind) {
    const std::string key = std::to_string(prop.key);
    // The attack is tested first, so it gets its short label and no plus even for a percentage;
    // for other properties 5% becomes ":+5%".
    std::string line = prop.key == Keys::FIRST_ATTACK ? ResourceStore::getLang("prop_short_" + key) + ":" + prop.value
                       : isPercent(prop.value)        ? ResourceStore::getLang("prop_" + key) + ":+" + prop.value
                                                      : ResourceStore::getLang("prop_" + key) + ":" + prop.value;
    for (const PropertyPair& gain : kind.effects)
        if (gain.key == prop.key)
            line += " " + Html::coloured((isPercent(gain.value) ? "+" : "") + gain.value, QualityColors::GREEN);
    return line + "<br>";
}

bool takesPiece(const ItemTemplateRecord& weapon, const ItemTemplateRecord& piece) {
    using Colours = EquipMergeConstants;
    // A piece must have at least the weapon's colour: a weapon of colour 2 takes pieces of 2 and
    // 3, not of 1. The second test lets orange pieces through for a yellow weapon, whatever the
    // order of those two numbers.
    return weapon.color <= piece.color ||
           (weapon.color == Colours::EQUIP_YELLOW && piece.color == Colours::EQUIP_ORANGE);
}

std::string countText(int count) {
    return Html::coloured(ResourceStore::getLang("weaponFallDownUpgrade_sumPiece", {count}), QualityColors::WHITE2);
}

} // namespace

ShenbingUpgradeView::ShenbingUpgradeView()
    : cell_(make<BagItemCell>()), pieceList_(make<DropDownList>()), weaponList_(make<DropDownList>()) {
    panelId = PanelIds::WEAPONFALLDOWNUPGRADE_UI;
    addFrame(*this, "weaponFallDownUpgradeUI_frame");
    add(make<SkinBitmap>("shenbing_upgradebg", "weaponFallDownUpgradeUI_bg"));
    cell_->setState(ItemTypes::OPEN);
    cell_->packId = BagPackIds::CUR_OPEN_PACK;
    cell_->dragEnabled = false;
    cell_->setPosition(ResourceStore::getStyle("weaponFallDownUpgradeUI_weaponBg").place());
    add(cell_);
    props_ = addText(*this, "weaponFallDownUpgradeUI_propText");
    add(make<StyledLabel>("weaponFallDownUpgrade_takeLabel", "weaponFallDownUpgradeUI_takeLabel"));
    cost_ = addText(*this, "weaponFallDownUpgradeUI_oneLabel");
    addButton(*this, "weaponFallDownUpgradeUI_upgradeBtn", "weaponFallDownUpgrade_upgradeBtn",
              {this, &ShenbingUpgradeView::upgrade});

    pieceList_->maxCount = 3;
    pieceList_->setStyleName("weaponFallDownUpgradeUI_pieceDWL");
    pieceList_->answerCallBack = {this, &ShenbingUpgradeView::onPiecesTapped};
    weaponList_->maxCount = 5;
    weaponList_->setStyleName("weaponFallDownUpgradeUI_weaponDWL");
    weaponList_->answerCallBack = {this, &ShenbingUpgradeView::onWeaponTapped};
    for (const Ref<DropDownList>& list : {pieceList_, weaponList_}) {
        list->setFaceSkin("deploy_label");
        // `refresh` does nothing while either list is open, so closing must call it, or news that
        // came meanwhile would not be shown.
        list->closed = {this, &ShenbingUpgradeView::refresh};
        add(list);
    }
}

void ShenbingUpgradeView::fill() {
    // If the first weapon's kind is unknown, `listPieces` leaves `pieces_` alone. Emptying it here
    // keeps old pieces from being chosen and tells `refresh` that the list is still to be made.
    pieces_.clear();
    listWeapons();
    weaponList_->setSelectedIndex(0);
    onWeaponTapped();
}

void ShenbingUpgradeView::refresh() {
    if (weaponList_->isOpen() || pieceList_->isOpen())
        return; // they tell when they close
    // Must be read before `listWeapons` replaces the vector to which the selected index refers.
    const Ref<ItemInstanceRecord> shown = weapon();
    listWeapons();
    choose(*weaponList_, placeOf(shown));
    showWeapon();
    const bool isFirstList = pieces_.empty(); // nobody knew the weapon's kind before
    const int chosen = chosenPieces().kind;
    listPieces();
    // `choosePieces` falls back on the first entry, which suits only a list made for the first
    // time. `choose` gets -1 for a kind that is gone and selects nothing.
    if (isFirstList)
        choosePieces();
    else
        choose(*pieceList_, placeOf(chosen));
    showCost();
}

void ShenbingUpgradeView::choose(DropDownList& list, int place) {
    if (place < 0)
        list.chooseNone();
    else
        list.setSelectedIndex(place);
}

// ---- The weapon

void ShenbingUpgradeView::listWeapons() {
    weapons_ = ShenbingItems::weapons({this, &ShenbingUpgradeView::refresh});
    std::vector<std::string> labels;
    for (const ShenbingItems::Weapon& weapon : weapons_)
        labels.push_back(weapon.label);
    weaponList_->setData(labels);
}

int ShenbingUpgradeView::placeOf(const Ref<ItemInstanceRecord>& weapon) const {
    // A match in the same bag, slot and hands wins at once. Otherwise the last match is kept, so a
    // weapon that has moved from slot 5 to slot 7 is still found.
    int found = -1;
    for (int i = 0; i < int(weapons_.size()); ++i) {
        const ItemInstanceRecord& listed = *weapons_[size_t(i)].item;
        if (!ItemInstanceRecord::isSame(&listed, weapon))
            continue;
        if (listed.bagId == weapon->bagId && listed.index == weapon->index && listed.ownerPetId == weapon->ownerPetId)
            return i;
        found = i; // it lies elsewhere now
    }
    return found;
}

Ref<ItemInstanceRecord> ShenbingUpgradeView::weapon() const {
    const size_t chosen = size_t(weaponList_->selectedIndex());
    // An index of -1 has become a huge size_t, so this one comparison also covers a list with
    // nothing chosen.
    return chosen < weapons_.size() ? weapons_[chosen].item : nullptr;
}

Ref<ItemTemplateRecord> ShenbingUpgradeView::kind() const {
    const Ref<ItemInstanceRecord> chosen = weapon();
    return chosen ? ShenbingItems::kindOf(*chosen) : nullptr;
}

void ShenbingUpgradeView::onWeaponTapped() {
    showWeapon();
    listPieces();
    choosePieces();
    showCost();
}

void ShenbingUpgradeView::showWeapon() {
    const Ref<ItemInstanceRecord> shown = weapon();
    const Ref<ItemTemplateRecord> known = kind();
    cell_->setData(shown.get());
    std::string text;
    // A known kind implies a weapon, so `shown` can be read here. Without a kind the text becomes
    // empty, and the last weapon's properties do not linger.
    if (known) {
        const int level = toInt(ItemInstanceRecord::getSpecProByKey(shown, Keys::ENHANCE_LEVEL));
        text = ResourceStore::getLang("prop_" + std::to_string(Keys::ENHANCE_LEVEL)) + ":" +
               ResourceStore::getLang("shenbing_level", {level}) + "<br>";
        for (const PropertyPair& prop : shown->baseProps)
            text += lineOf(prop, *known);
    }
    props_->fitHtml(text);
}

// ---- The pieces

void ShenbingUpgradeView::listPieces() {
    const Ref<ItemTemplateRecord> raised = kind();
    // Without the weapon's kind no piece can be matched; `pieces_` and its list stay as they were.
    if (!raised)
        return;
    std::vector<std::string> labels;
    pieces_.clear();
    for (const Ref<ItemInstanceRecord>& stack : ShenbingItems::pieces()) {
        const Ref<ItemTemplateRecord> piece = ShenbingItems::kindOf(*stack);
        if (!piece || !takesPiece(*raised, *piece))
            continue;
        labels.push_back(ShenbingItems::nameOf(*piece) + countText(stack->amount));
        pieces_.push_back({stack->templateId, stack->index, stack->amount});
    }
    const int universal = ShenbingItems::universalPieces();
    labels.push_back(
        Html::coloured(ResourceStore::getLang("weaponFallDownUpgrade_wannengPiece"), QualityColors::WHITE2) +
        countText(universal));
    // Added even when the amount is 0, so a finished list has at least this entry for
    // `choosePieces` to fall back on.
    pieces_.push_back({UNIVERSAL, UNIVERSAL, universal});
    pieceList_->setData(labels);
}

int ShenbingUpgradeView::placeOf(int pieceKind) const {
    const auto found = std::ranges::find(pieces_, pieceKind, &Pieces::kind);
    return found == pieces_.end() ? -1 : int(found - pieces_.begin());
}

void ShenbingUpgradeView::choosePieces() {
    // The wanted kind may not fit this weapon; its place of -1 is then raised to 0, the first
    // entry.
    pieceList_->setSelectedIndex(std::max(placeOf(wantedPiece_), 0));
}

ShenbingUpgradeView::Pieces ShenbingUpgradeView::chosenPieces() const {
    const size_t chosen = size_t(pieceList_->selectedIndex());
    return chosen < pieces_.size() ? pieces_[chosen] : Pieces();
}

void ShenbingUpgradeView::onPiecesTapped() {
    // Only a tap sets this. The choices of `choosePieces` and `refresh` leave it alone, so the
    // wish outlasts a weapon that can't take the piece.
    wantedPiece_ = chosenPieces().kind;
    showCost();
}

void ShenbingUpgradeView::showCost() {
    const int chosen = chosenPieces().kind;
    const Ref<ItemTemplateRecord> raised = kind();
    // The price in universal pieces depends on the weapon's colour, so the old text stays while
    // the kind is unknown. Pieces from the bag are shown with a price of 1 and need no colour.
    if (chosen == UNIVERSAL && !raised)
        return;
    cost_->fitText(ResourceStore::getLang("weaponFallDownUpgrade_oneLabel",
                                          {chosen == UNIVERSAL ? ShenbingItems::universalCost(raised->color) : 1}));
    cost_->setVisible(chosen != 0);
}

// ---- The next level

void ShenbingUpgradeView::upgrade() {
    const Ref<ItemInstanceRecord> raised = weapon();
    const Pieces pieces = chosenPieces();
    if (!raised || pieces.kind == 0)
        return AlertDialog::confirm(ResourceStore::getLang("weaponFallDownUpgrade_noUpgradePiece"));
    // The weapon's reference and the slot are captured by value, so another choice made before
    // sending doesn't change the request. For universal pieces the slot is -1.
    const auto send = [raised, slot = pieces.slot] {
        ItemMessages::CG_SHENBING_ENHANCE(raised->bagId, raised->index, raised->ownerPetId, slot);
    };
    // The server's answer makes another record of the weapon, and another amount.
    PriceQuestion::pay(
        {.pay = send, .subject = {raised, pieces.slot, pieces.amount}, .isRepeated = true, .costsMoney = false});
}
