/*
 * Lets the player pick a worn piece that takes a given oil, compare its values and pay for the
 * oiling. showForOil() notes the oil and fetches missing templates, and open() builds one group
 * per general once all of them are known. Choosing a general shows his group and selects its first
 * piece, which asks the server for a preview. The preview comes back through showOilPreview(), and
 * its values appear when its template is there. awaitedOil_ marks an opening under way, while
 * selected_ and preview_ must belong together.
 */
#include "game/features/oil/OilEquipPanel.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/Notification.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/oil/OilEquipSelectWindow.h"
#include "game/features/oil/OilMessages.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Numbers.h"

#include <algorithm>
#include <set>

namespace {

using Keys = GamePropertyKeys;
using Lines = std::vector<OilEquipSelectWindow::Line>;

// In the order of the equip positions, which count from 1.
constexpr const char* PLACES[] = {"bag_hun", "bag_weapon", "bag_hu", "bag_head", "bag_clothes", "bag_shoes"};

ItemBagController& items() {
    return controllers().item();
}

std::string placeName(int position) {
    // Position 1 gives "bag_hun" and 6 gives "bag_shoes"; 0 or 7 gives no prefix at all.
    const bool isKnown = position >= 1 && position <= int(std::size(PLACES));
    return isKnown ? "【" + ResourceStore::getLang(PLACES[position - 1]) + "】" : "";
}

std::string gradeText(int level) {
    // Ten levels make a grade. Level 10 is "upgrade_1" with 10, level 11 is "upgrade_2" with 1,
    // and level 25 is "upgrade_3" with 5.
    return ResourceStore::getLang("upgrade_" + std::to_string((level + 9) / 10), {level % 10 ? level % 10 : 10});
}

// The lines of the window about a piece: its name, its forging level and its properties.
Lines linesOf(const ItemInstanceRecord& item, const ItemTemplateRecord& kind) {
    Lines lines = {{ResourceStore::getLang("addMonster_nameLabel"), kind.name}};
    // Properties without a value and the item's UUID get no line.
    const auto add = [&lines](int key, const std::string& value) {
        if (!value.empty() && key != Keys::ITEM_UUID)
            lines.push_back({ResourceStore::getLang("prop_" + std::to_string(key)), value});
    };
    if (const std::string level = ItemInstanceRecord::getSpecProByKey(&item, Keys::ENHANCE_LEVEL); !level.empty())
        add(Keys::ENHANCE_LEVEL, gradeText(toInt(level)));
    for (const PropertyPair& property : item.baseProps)
        add(property.key, property.value);
    return lines;
}

} // namespace

OilEquipPanel::OilEquipPanel() : window_(own<OilEquipSelectWindow>()) {
    window_->pieceCallBack = {this, &OilEquipPanel::select};
    // The offer is made at the tap, so it is for the piece chosen at that moment.
    window_->oilCallBack = {this, [this] { PriceQuestion::pay(oil()); }};
    window_->generalsCallBack = {this, &OilEquipPanel::toggleGenerals};
}

// ---- Which pieces there are

void OilEquipPanel::showForOil(int oilId) {
    awaitedOil_ = oilId;
    // A set, so that a template worn by several generals is asked for once.
    std::set<int> unknown;
    for (const auto& [general, item] : worn())
        if (!items().itemTmplMap.contains(item->templateId))
            unknown.insert(item->templateId);
    // Every arriving template calls open(), which gives up until the last one is there.
    for (const int templateId : unknown)
        items().getItemTemplate(templateId, {this, &OilEquipPanel::open});
    if (unknown.empty())
        open();
}

void OilEquipPanel::close() {
    // Without this, a template that arrives after closing would open the window again.
    awaitedOil_.reset();
    WindowView::close();
}

// The pieces that take the oil, each with the general who wears it.
std::vector<std::pair<Ref<PetInfoRecord>, Ref<ItemInstanceRecord>>> OilEquipPanel::worn() const {
    std::vector<std::pair<Ref<PetInfoRecord>, Ref<ItemInstanceRecord>>> found;
    // Going general by general keeps each one's pieces together, which the grouping in open()
    // relies on.
    for (const Ref<PetInfoRecord>& general : controllers().pet().petList)
        for (const Ref<ItemInstanceRecord>& item : items().getBagItems(BagPackIds::PET_EQUIP, general->petId))
            if (toInt(ItemInstanceRecord::getAddonProByKey(item, Keys::UPDATE_OIL_ID)) == awaitedOil_)
                found.emplace_back(general, item);
    return found;
}

void OilEquipPanel::open() {
    // Several templates may call this; once the window has opened or been closed, the remaining
    // calls end here.
    if (!awaitedOil_)
        return;
    std::vector<Group> groups;
    for (const auto& [general, item] : worn()) {
        const auto known = items().itemTmplMap.find(item->templateId);
        // awaitedOil_ stays set, so the next template tries again.
        if (known == items().itemTmplMap.end())
            return; // its template is on its way
        const Ref<ItemTemplateRecord>& kind = known->second;
        const int position = toInt(ItemTemplateRecord::getSpecProByKey(kind, Keys::EQUIP_POSITION));
        // Comparing with the last group is enough because worn() lists a general's pieces in a
        // row. A group is made only for a piece, so none is empty.
        if (groups.empty() || groups.back().general != general)
            groups.push_back({general, {}});
        groups.back().equip.push_back(
            {.equipName = placeName(position) + kind->name,
             .oilLevel = toInt(ItemInstanceRecord::getAddonProByKey(item, Keys::EQUIP_OIL_LEVEL)),
             .equipItem = item,
             .kind = kind,
             .equipPos = position,
             .ownerId = general->petId});
    }
    // The request is over from here on, even if the answer turns out to be late or no piece fits.
    awaitedOil_.reset();
    if (AwaitedWindow<OpcodeTable::CG_OPEN_EXCHANGE_OIL_SHOP>::takeLate(views().oilEquip))
        return;
    // Replaced only now, so a late answer leaves the groups of an open window as they were.
    groups_ = groups;
    if (groups_.empty())
        return FloatingNotice::showFailTip(ResourceStore::getLang("addMonster_openfail"));
    show();
}

void OilEquipPanel::onShow() {
    heard.add(NotificationIds::SELECT_PET, {this, &OilEquipPanel::onGeneral});
    if (!groups_.empty())
        showGroup(groups_.front());
}

void OilEquipPanel::onClose() {
    views().petHeadStrip.tell(&PetHeadStrip::hide);
}

// ---- What the player chooses

void OilEquipPanel::toggleGenerals() {
    PetHeadStrip::Pets generals;
    for (const Group& group : groups_)
        generals.push_back(group.general);
    views().petHeadStrip().toggle(generals);
}

void OilEquipPanel::onGeneral(const Notification& choice) {
    views().petHeadStrip().hide();
    // Generals are matched by petId, not by pointer, so the notification may carry another object
    // for the same general.
    const PetInfoRecord* chosen = choice.body.as<PetInfoRecord>();
    for (const Group& group : groups_)
        if (chosen && Long64::compare(group.general->petId, chosen->petId))
            return showGroup(group);
}

void OilEquipPanel::showGroup(const Group& group) {
    window_->showGroup(group.equip);
    // Needs a group with at least one piece, which open() guarantees.
    select(group.equip.front());
}

void OilEquipPanel::select(const OilEquipSlotData& piece) {
    selected_ = piece;
    // Dropped before the new request, so that a template still on its way for the former piece
    // cannot fill in the next values.
    preview_ = nullptr;
    window_->showProps(piece, linesOf(*piece.equipItem, *piece.kind));
    OilMessages::CG_SELECT_OIL_EQUIP(piece.ownerId, piece.equipPos);
}

// ---- The oil

// The oil may make another kind of piece, so the answer need not look like the chosen one. It is too late when it looks
// like another piece, which was chosen before.
void OilEquipPanel::showOilPreview(const Ref<ItemInstanceRecord>& oiled) {
    const auto isLikeIt = [&](const OilEquipSlotData& piece) {
        return piece.equipItem->index == oiled->index && piece.equipItem->templateId == oiled->templateId;
    };
    const auto hasOneLikeIt = [&](const Group& group) { return std::ranges::any_of(group.equip, isLikeIt); };
    // Nothing is accepted before a piece is chosen. An answer that looks like no listed piece
    // counts as the chosen one's new kind.
    if (!selected_.equipItem || (!isLikeIt(selected_) && std::ranges::any_of(groups_, hasOneLikeIt)))
        return;
    // Set before the template is requested, because onPreviewTemplate() compares against it.
    preview_ = oiled;
    items().getItemTemplate(oiled->templateId, {this, &OilEquipPanel::onPreviewTemplate});
}

void OilEquipPanel::onPreviewTemplate(const Ref<ItemTemplateRecord>& kind) {
    // A template that belongs to an earlier preview is ignored.
    if (preview_ && preview_->templateId == kind->templateId)
        window_->showNextValues(linesOf(*preview_, *kind));
}

Offer OilEquipPanel::oil() const {
    if (!selected_.equipItem)
        return Offer::none();
    // Owner and position are copied, so choosing another piece later does not change what this
    // offer pays for. The subject also holds the oil level, so the same piece one level higher is
    // a different subject.
    return {.pay = [owner = selected_.ownerId,
                    position = selected_.equipPos] { OilMessages::CG_OIL_EQUIP(owner, position); },
            .subject = {selected_.ownerId.toHexString(), selected_.equipPos, selected_.oilLevel}};
}
