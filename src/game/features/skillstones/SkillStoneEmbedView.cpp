#include "game/features/skillstones/SkillStoneEmbedView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/skillstones/SkillStonePanel.h"
#include "game/features/skillstones/SkillStoneWeaponChoice.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/BagItemCell.h"

namespace {

constexpr int ANY_SLOT = -1;

} // namespace

SkillStoneEmbedView::SkillStoneEmbedView()
    : SkillStonePage("embedBg"), weaponCell_(make<BagItemCell>()), stoneCell_(make<BagItemCell>()),
      success_(make<SkinBitmap>("weaponskill_embedSuccessBg", "skillStone_embedSuccess")),
      choice_(make<SkillStoneWeaponChoice>()) {
    add(success_);
    weaponCell_->setPosition(ResourceStore::getStyle("skillStone_weaponGrid").place());
    weaponCell_->setState(ItemTypes::OPEN);
    weaponCell_->dragEnabled = false;
    add(weaponCell_);
    stoneCell_->setPosition(ResourceStore::getStyle("skillStone_skillStoneGridForEmbed").place());
    stoneCell_->setState(ItemTypes::OPEN);
    stoneCell_->packId = BagPackIds::PET_WEAPON_SKILL;
    stoneCell_->setTakesDoubleTap(true);
    stoneCell_->doubleClickFun = {this, &SkillStoneEmbedView::takeOff};
    stoneCell_->dropFun = {this, [this](ItemCell&, ItemCell& dragged) { takeStone(dragged.data()); }};
    add(stoneCell_);
    add(choice_);
    addText(*this, "skillstone_weaponLabel", "skillstone_weaponLabel");
    addText(*this, "skillstone_stoneLabel", "skillStone_tabBar_skillStone");
    addText(*this, "skillStone_embedInfoTipText", "skillstone_embedInfoTip");
}

void SkillStoneEmbedView::clear() {
    choice_->choose(nullptr);
    refresh();
}

void SkillStoneEmbedView::choosePet(const Ref<PetInfoRecord>& pet) {
    choice_->choose(pet);
    refresh();
    panel().filterBag(pet->job);
}

void SkillStoneEmbedView::refresh() {
    const Ref<ItemInstanceRecord> stone = choice_->stone();
    weaponCell_->setData(choice_->weapon().get());
    stoneCell_->setData(stone.get());
    stoneCell_->slotIndex = stone ? stone->index : 0;
    success_->setVisible(bool(stone));
}

void SkillStoneEmbedView::takeStone(const Ref<ItemInstanceRecord>& fromTheBag) {
    if (!choice_->weapon())
        return FloatingNotice::showFailTip(ResourceStore::getLang("skillStone_noWeaponTip"));
    if (fromTheBag && fromTheBag->bagId == BagPackIds::WEAPON_SKILL)
        controllers().item().moveItem(BagPackIds::WEAPON_SKILL, fromTheBag->index, BagPackIds::PET_WEAPON_SKILL,
                                      ANY_SLOT, choice_->pet()->petId);
}

void SkillStoneEmbedView::takeOff() {
    PopupMenu::hide();
    if (const Ref<ItemInstanceRecord> stone = choice_->stone())
        controllers().item().moveItem(BagPackIds::PET_WEAPON_SKILL, stone->index, BagPackIds::WEAPON_SKILL, ANY_SLOT,
                                      choice_->pet()->petId);
}
