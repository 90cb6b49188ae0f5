#include "game/features/divineweapons/ShenbingUpgradeView.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/Button.h"
#include "core/ui/ddl/DropDownList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/items/EquipMergeConstants.h"
#include "game/features/items/ItemMessages.h"
#include "game/widgets/BagItemCell.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

using Keys = GamePropertyKeys;

namespace {

constexpr int UNIVERSAL = -1; // the slot of pieces that lie in none

bool isPercent(const std::string& value) {
    return hasPart(value, "%");
}

// "Attack:420 +15", with what the next level adds in green.
std::string lineOf(const PropertyPair& prop, const ItemTemplateRecord& kind) {
    const std::string key = std::to_string(prop.key);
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
    return weapon.color <= piece.color ||
           (weapon.color == Colours::EQUIP_YELLOW && piece.color == Colours::EQUIP_ORANGE);
}

std::string countText(int count) {
    return Html::coloured(ResourceStore::getLang("weaponFallDownUpgrade_sumPiece", {count}), QualityColors::WHITE2);
}

} // namespace

ShenbingUpgradeView::ShenbingUpgradeView()
    : cell_(make<BagItemCell>()), props_(make<BaseTextField>()), cost_(make<BaseTextField>()),
      pieceList_(make<DropDownList>()), weaponList_(make<DropDownList>()) {
    panelId = PanelIds::WEAPONFALLDOWNUPGRADE_UI;
    add(SkinResources::getRectShape("component_bg_rect", "weaponFallDownUpgradeUI_frame"));
    add(make<SkinBitmap>("shenbing_upgradebg", "weaponFallDownUpgradeUI_bg"));
    cell_->setState(ItemTypes::OPEN);
    cell_->packId = BagPackIds::CUR_OPEN_PACK;
    cell_->dragEnabled = false;
    cell_->setPosition(ResourceStore::getStyle("weaponFallDownUpgradeUI_weaponBg").place());
    add(cell_);
    props_->setStyleName("weaponFallDownUpgradeUI_propText");
    add(props_);
    add(make<StyledLabel>("weaponFallDownUpgrade_takeLabel", "weaponFallDownUpgradeUI_takeLabel"));
    cost_->setStyleName("weaponFallDownUpgradeUI_oneLabel");
    add(cost_);
    const auto button = make<Button>(ResourceStore::getLang("weaponFallDownUpgrade_upgradeBtn"));
    button->setStyleName("weaponFallDownUpgradeUI_upgradeBtn");
    button->clickCallBack = {this, &ShenbingUpgradeView::upgrade};
    add(button);

    pieceList_->maxCount = 3;
    pieceList_->setFaceSkin("deploy_label");
    pieceList_->setStyleName("weaponFallDownUpgradeUI_pieceDWL");
    pieceList_->answerCallBack = {this, [this] {
                                      wantedPiece_ = pieceList_->selectedIndex();
                                      showCost();
                                  }};
    add(pieceList_);
    weaponList_->maxCount = 5;
    weaponList_->setFaceSkin("deploy_label");
    weaponList_->setStyleName("weaponFallDownUpgradeUI_weaponDWL");
    weaponList_->answerCallBack = {this, &ShenbingUpgradeView::showWeapon};
    add(weaponList_);
}

void ShenbingUpgradeView::fill() {
    fillWeapons(0);
}

void ShenbingUpgradeView::refresh() {
    fillWeapons(weaponList_->selectedIndex());
}

void ShenbingUpgradeView::fillWeapons(int chosen) {
    weapons_ = ShenbingItems::weapons({this, &ShenbingUpgradeView::refresh});
    std::vector<std::string> labels;
    for (const ShenbingItems::Weapon& weapon : weapons_)
        labels.push_back(weapon.label);
    weaponList_->setData(labels);
    if (!labels.empty())
        weaponList_->setSelectedIndex(chosen < int(labels.size()) ? chosen : 0);
    showWeapon();
}

Ref<ItemInstanceRecord> ShenbingUpgradeView::weapon() const {
    const size_t chosen = size_t(weaponList_->selectedIndex());
    return chosen < weapons_.size() ? weapons_[chosen].item : nullptr;
}

Ref<ItemTemplateRecord> ShenbingUpgradeView::kind() const {
    const Ref<ItemInstanceRecord> chosen = weapon();
    return chosen ? ShenbingItems::kindOf(*chosen) : nullptr;
}

void ShenbingUpgradeView::showWeapon() {
    const Ref<ItemInstanceRecord> shown = weapon();
    const Ref<ItemTemplateRecord> known = kind();
    cell_->setData(shown.get());
    std::string text;
    if (known) {
        const int level = toInt(ItemInstanceRecord::getSpecProByKey(shown, Keys::ENHANCE_LEVEL));
        text = ResourceStore::getLang("prop_" + std::to_string(Keys::ENHANCE_LEVEL)) + ":" +
               ResourceStore::getLang("shenbing_level", {level}) + "<br>";
        for (const PropertyPair& prop : shown->baseProps)
            text += lineOf(prop, *known);
    }
    props_->fitHtml(text);
    fillPieces();
}

void ShenbingUpgradeView::fillPieces() {
    const Ref<ItemTemplateRecord> raised = kind();
    if (!raised)
        return;
    std::vector<std::string> labels;
    pieceSlots_.clear();
    for (const Ref<ItemInstanceRecord>& pieces : ShenbingItems::pieces()) {
        const Ref<ItemTemplateRecord> piece = ShenbingItems::kindOf(*pieces);
        if (!piece || !takesPiece(*raised, *piece))
            continue;
        labels.push_back(ShenbingItems::nameOf(*piece) + countText(pieces->amount));
        pieceSlots_.push_back(pieces->index);
    }
    labels.push_back(
        Html::coloured(ResourceStore::getLang("weaponFallDownUpgrade_wannengPiece"), QualityColors::WHITE2) +
        countText(ShenbingItems::universalPieces()));
    pieceSlots_.push_back(UNIVERSAL);
    pieceList_->setData(labels);
    pieceList_->setSelectedIndex(wantedPiece_ < int(labels.size()) ? wantedPiece_ : 0);
    showCost();
}

void ShenbingUpgradeView::showCost() {
    const size_t chosen = size_t(pieceList_->selectedIndex());
    const bool isUniversal = chosen < pieceSlots_.size() && pieceSlots_[chosen] == UNIVERSAL;
    const Ref<ItemTemplateRecord> raised = kind();
    if (isUniversal && !raised)
        return;
    cost_->fitText(ResourceStore::getLang("weaponFallDownUpgrade_oneLabel",
                                          {isUniversal ? ShenbingItems::universalCost(raised->color) : 1}));
}

void ShenbingUpgradeView::upgrade() {
    const Ref<ItemInstanceRecord> raised = weapon();
    const size_t piece = size_t(pieceList_->selectedIndex());
    if (!raised || piece >= pieceSlots_.size())
        return AlertDialog::confirm(ResourceStore::getLang("weaponFallDownUpgrade_noUpgradePiece"));
    ItemMessages::CG_SHENBING_ENHANCE(raised->bagId, raised->index, raised->ownerPetId, pieceSlots_[piece]);
}
