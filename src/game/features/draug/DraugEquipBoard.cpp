/*
 * Shows a weapon's draugs twice: in six slots, and as layers of a painting in effectArea_. A
 * draug's place comes from its template, while removal goes by its index in the bag. showEquipment
 * sets everything at once; after that updateCell and removeCell change single places, with an
 * effect or a fade. job_ picks the pictures, and while it is empty no layer is added or faded out.
 * Touches only ask for moves through putCallBack.
 */
#include "game/features/draug/DraugEquipBoard.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/draug/DraugEquipSlot.h"
#include "game/features/draug/DraugStoneCell.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

constexpr int TOTALPOSITION = 6;
// Places 1 to 3 stand at x 30 and y 20, 140 and 260; places 4 to 6 stand at x 830 with the same
// heights.
constexpr int ITEMSTARTX = 30, ITEMSTARTY = 20, ITEMSEPWIDTH = 800, ITEMSEPHEIGHT = 120;
constexpr int WEAPON = 0;
constexpr double WEAPON_ALPHA = 0.2;

} // namespace

DraugEquipBoard::DraugEquipBoard()
    : name_(BaseTextField::styled("draugEquipArea_name")), noEquip_(BaseTextField::styled("draugEquipArea_noEquip")) {
    add(make<SkinBitmap>("draug_equipbg", "draugEquipArea_bg"));
    effectArea_->setPosition(ResourceStore::getStyle("draugpanel_effectBg").place());
    add(effectArea_);
    add(equipArea_);
    for (int i = 0; i < TOTALPOSITION; ++i) {
        const auto slot = make<DraugEquipSlot>(i + 1);
        slot->setPosition(ITEMSTARTX + i / 3 * ITEMSEPWIDTH, ITEMSTARTY + i % 3 * ITEMSEPHEIGHT);
        slot->cell->doubleClickFun = {this, &DraugEquipBoard::onDoubleTap};
        slot->cell->dropFun = {this, &DraugEquipBoard::onCellDrop};
        equipArea_->add(slot);
        slots_.push_back(slot);
    }
    equipArea_->add(name_);
    noEquip_->fitText(ResourceStore::getLang("draugEquipArea_noEquip"));
    centre(*noEquip_, "draugEquipArea_noEquip");
    add(noEquip_);
}

// ---- The weapon and its draugs

void DraugEquipBoard::clear() {
    for (const Ref<DraugEquipSlot>& slot : slots_)
        slot->setItem(nullptr);
    // The images leave the painting but stay in layers_, where addLayer finds them and loads them
    // anew.
    for (const auto& [position, layer] : layers_) {
        Tween::stopAll(layer);
        layer->destroy();
        layer->removeFromParent();
    }
    job_.clear();
}

void DraugEquipBoard::showNoEquipment() {
    clear();
    equipArea_->setVisible(false);
    noEquip_->setVisible(true);
}

void DraugEquipBoard::showEquipment(const Draugs& draugs, const std::string& nameHtml, const std::string& job) {
    clear();
    // The job must be set after clear, which empties it, and before addLayer, which does nothing
    // without it.
    job_ = job;
    equipArea_->setVisible(true);
    noEquip_->setVisible(false);
    addLayer(WEAPON, false);
    for (const Ref<ItemInstanceRecord>& draug : draugs)
        if (DraugEquipSlot* slot = slotFor(*draug)) {
            slot->setItem(draug);
            addLayer(slot->position, false);
        }
    name_->singleLineHtml(nameHtml);
    centre(*name_, "draugEquipArea_name");
}

void DraugEquipBoard::updateCell(const Ref<ItemInstanceRecord>& draug) {
    DraugEquipSlot* slot = slotFor(*draug);
    if (!slot)
        return;
    // This must be asked before setItem fills the slot. A draug that replaces or updates another
    // gets no effect, and the layer of its place stays as it is.
    if (!slot->item())
        playEffect(slot->position);
    slot->setItem(draug);
}

void DraugEquipBoard::removeCell(int slotIndex) {
    // slotIndex is the slot in the bag, not the place on the board, so the slots are searched for
    // the draug that has it.
    for (const Ref<DraugEquipSlot>& slot : slots_)
        if (slot->item() && slot->item()->index == slotIndex) {
            slot->setItem(nullptr);
            removeLayer(slot->position);
        }
}

void DraugEquipBoard::refreshSelectable() {
    for (const Ref<DraugEquipSlot>& slot : slots_) {
        // The rights are taken as consecutive numbers: place 1 uses DRAUG_GRID_ONE itself and
        // place 6 the number five above it.
        const bool isOpen = FeatureGate::isVisable(FunctionRightIds::DRAUG_GRID_ONE + slot->position - 1);
        slot->cell->setState(isOpen ? ItemTypes::OPEN : ItemTypes::CLOSE);
    }
}

DraugEquipSlot* DraugEquipBoard::slotFor(const ItemInstanceRecord& draug) const {
    const Ref<ItemTemplateRecord> kind = controllers().item().getItemTemplate(draug.templateId);
    const int position = toInt(ItemTemplateRecord::getSpecProByKey(kind, GamePropertyKeys::EQUIP_POSITION));
    // Places count from 1 and slots_ from 0. A template with any other position gives null, and
    // the callers then skip the draug.
    return position >= 1 && position <= TOTALPOSITION ? slots_[size_t(position - 1)].get() : nullptr;
}

// ---- The painting

void DraugEquipBoard::playEffect(int position) {
    const StyleRecord area = ResourceStore::getStyle("draugpanel_effectBg");
    Effect::play(*effectArea_, ResourcePaths::DRAUG, {area.w / 2.0, area.h / 2.0},
                 {this, [this, position] {
                      // The draug may have been taken out while the effect played; then its layer
                      // must not appear.
                      if (slots_[size_t(position - 1)]->item())
                          addLayer(position, true);
                  }});
}

void DraugEquipBoard::addLayer(int position, bool fades) {
    if (job_.empty())
        return;
    // A position seen for the first time gets an empty entry, which is filled through this
    // reference.
    Ref<LoadImage>& layer = layers_[position];
    if (!layer)
        layer = make<LoadImage>();
    Tween::stopAll(layer); // the layer may be fading out
    layer->load(ResourcePaths::getDraugImg(position == WEAPON ? "bg" : std::to_string(position), job_));
    layer->setAlpha(position == WEAPON ? WEAPON_ALPHA : 1);
    // The new layer goes in front at first. The loop then adds the visible draug layers again from
    // the highest position down: with 1, 3 and 5 present, the order from the back is weapon, 5, 3,
    // 1.
    effectArea_->add(layer);
    // The weapon lies at the bottom; of the draugs, the first one lies on top.
    for (auto above = layers_.rbegin(); above != layers_.rend() && above->first != WEAPON; ++above)
        if (above->second->parent())
            effectArea_->add(above->second);
    if (!fades)
        return;
    layer->setAlpha(0);
    // The layer brightens, dims to half and brightens again, 2.6 seconds in all.
    Tween::sequence({Tween::to(layer, 0.9).alpha(1), Tween::to(layer, 0.9).alpha(0.5), Tween::to(layer, 0.8).alpha(1)});
}

void DraugEquipBoard::removeLayer(int position) {
    const auto found = layers_.find(position);
    if (job_.empty() || found == layers_.end())
        return;
    const Ref<LoadImage> layer = found->second;
    Tween::stopAll(layer);
    // The layer fades to the weapon's faintness within a second and is then taken out. Its entry
    // in layers_ remains for the next draug at this position.
    Tween::to(layer, 1).alpha(WEAPON_ALPHA).done({layer, &LoadImage::removeFromParent});
}

// ---- Touches

void DraugEquipBoard::onPress() {
    PopupMenu::hide();
}

void DraugEquipBoard::onDoubleTap(ItemCell& cell) {
    PopupMenu::hide();
    if (cell.data())
        putCallBack(cell.packId, cell.slotIndex, BagPackIds::FENGLING, -1);
}

void DraugEquipBoard::onCellDrop(ItemCell& target, ItemCell& dragged) {
    // Moves within one bag are ignored. No slot is named for the others, because the template and
    // not the drop decides where a draug appears.
    if (dragged.packId != target.packId)
        putCallBack(dragged.packId, dragged.slotIndex, target.packId, -1);
}
