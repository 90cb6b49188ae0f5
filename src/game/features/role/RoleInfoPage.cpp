/*
 * Shows one general with figure, properties, equipment, fashion and fates. showPet fills
 * everything for a newly chosen general, updatePet renews only the properties and what depends on
 * leadership, and setItem renews the part an item change touches. Fashion and fates are always
 * read again from the item controller's bags, so these must hold a change before setItem is
 * called. Buttons turn pages through the window or send requests to the server; the page itself
 * changes only when new data comes in.
 */
#include "game/features/role/RoleInfoPage.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/IconButton.h"
#include "core/ui/tab/CheckBox.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/fashion/FashionMessages.h"
#include "game/features/generals/PetMessages.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/PrescriptionItemCell.h"
#include "game/features/role/RoleExpBar.h"
#include "game/features/role/RolePanel.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/ItemGrid.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/base/Numbers.h"

using Keys = GamePropertyKeys;

namespace {

constexpr Point FIRST_CELL{15, 336};
constexpr int COLUMN = 94;
constexpr int ROW = 98;
constexpr int IN_ROW = 3;
constexpr int CELL = 88;
constexpr double PROPERTY_WIDTH = 108; // two of them stand side by side
constexpr double NAME_WIDTH = 225;

PetRosterController& roster() {
    return controllers().pet();
}

ItemBagController& items() {
    return controllers().item();
}

// Each bound belongs to the lower colour: 10,000 is still green and 10,001 is blue, while 100,000
// is purple and 100,001 orange.
uint32_t colourOfPower(int power) {
    if (power <= 10'000)
        return QualityColors::GREEN;
    if (power <= 40'000)
        return QualityColors::BLUE;
    return power <= 100'000 ? QualityColors::PURPLE : QualityColors::ORANGE;
}

// The bag and slot stored in the cell tie it to its item: showPet reads slotIndex back to find
// what to show.
Ref<PrescriptionItemCell> makeCell(const std::string& label, int bagId, int slot, Point place) {
    const auto cell = make<PrescriptionItemCell>(label);
    cell->packId = bagId;
    cell->slotIndex = slot;
    cell->setState(ItemTypes::OPEN);
    cell->setPosition(place);
    ItemGrid::announce(*cell);
    return cell;
}

} // namespace

const std::vector<std::string>& RoleInfoPage::tipList() {
    // Built at the first call and then kept. The position in the list is the slot number, and the
    // length decides how many cells addCells makes, so reordering the keys would put labels on the
    // wrong slots.
    static const std::vector<std::string> labels = [] {
        std::vector<std::string> texts;
        for (const char* key : {"bag_hun", "bag_weapon", "bag_hu", "bag_head", "bag_clothes", "bag_shoes"})
            texts.push_back(ResourceStore::getLang(key));
        return texts;
    }();
    return labels;
}

// The fashion cell continues the first row of equipment as a fourth column, at x = 15 + 3 * 94 =
// 297 and y = 336. The texts and buttons made in this list are already children of the page when
// the body runs.
RoleInfoPage::RoleInfoPage()
    : trainBtn(
          addButton(*this, "info_train_btn", "role_train", {this, &RoleInfoPage::openTraining}, ButtonLook::PLAIN)),
      assistRoleBtn(addButton(*this, "info_assist_btn", "assistRole_openBtn", {this, &RoleInfoPage::openAssistant},
                              ButtonLook::PLAIN)),
      detailBtn_(
          addButton(*this, "info_detail_btn", "", {this, &RoleInfoPage::showDetails}, {"role_detail", "role_detail"})),
      changeBtn_(addButton(*this, "info_change_select", "changeroleBtn", {this, &RoleInfoPage::choose},
                           {"component_bg_changebg", "component_bg_changebg"})),
      leaveBtn_(addButton(*this, "info_leaveTeam_btn", "role_leave", {this, &RoleInfoPage::leaveTeam}, ButtonLook::NO)),
      hero_(make<HeroAvatar>()), name_(addText(*this, "roleinfo_name")), skill_(addText(*this, "info_skill")),
      skillDesc_(addText(*this, "info_skilldesc")), hp_(addText(*this, "RoleInfo.hp")),
      strength_(addText(*this, "RoleInfo.strength")), intellect_(addText(*this, "RoleInfo.intellect")),
      uniqueSkill_(addText(*this, "RoleInfo.uniqueSkill")), prestige_(addText(*this, "role_prestige")),
      power_(addText(*this, "role_power")), exp_(make<RoleExpBar>()), fates_(make<IconButton>("role_fate")),
      fashion_(makeCell(ResourceStore::getLang("bag_fashion"), BagPackIds::FASHION, 0,
                        FIRST_CELL + Point{IN_ROW * COLUMN, 0})),
      fashionShown_(make<CheckBox>("", false, "component_radioBtn_selected2", "component_radioBtn_common2")) {
    TutorTargets::offer(TutorTargets::ROLE_TRAIN, {this, [this] { return trainBtn.get(); }});
    addHero();
    add(exp_);
    addText(*this, "RoleInfo.expBarTxt", "roleinfo_exp");
    add(make<SkinBitmap>("component_bg_line", "roleinfo_line"));
    fates_->setStyleName("roleInfo_fateslot");
    fates_->setTipFun({this, &RoleInfoPage::fatesTip});
    add(fates_);
    addCells();
}

void RoleInfoPage::addHero() {
    // Both pictures go in at the bottom, so the second ends up beneath the first. The hero then
    // enters at 2, above both but below the texts and buttons added earlier.
    addAt(make<SkinBitmap>("role_roleBg", "humanModelBg"), 0);
    addAt(make<SkinBitmap>("role_baseProperty", "RoleInfoBg"), 0);
    hero_->setPosition(ResourceStore::getStyle("humanModel").place());
    hero_->clickCallBack = {this, &RoleInfoPage::choose};
    // While the general is grey, the pointer leaves his filters as showFashion set them.
    hero_->overCallBack = {this, [this] {
                               if (!isGrey_)
                                   ColorStateFilters::setGlow(hero_);
                           }};
    hero_->outCallBack = {this, [this] {
                              if (!isGrey_)
                                  ColorStateFilters::setGlow(hero_, false);
                          }};
    addAt(hero_, 2);
}

void RoleInfoPage::addCells() {
    for (int slot = 0; slot < int(tipList().size()); ++slot) {
        // Slots fill rows of three: slot 4 has column 1 and row 1, which gives x = 15 + 94 = 109
        // and y = 336 + 98 = 434.
        const Point place = FIRST_CELL + Point{double(slot % IN_ROW * COLUMN), double(slot / IN_ROW * ROW)};
        cells_.push_back(makeCell(tipList()[slot], BagPackIds::PET_EQUIP, slot, place));
        add(cells_.back());
    }
    add(fashion_);
    fashionShown_->setPosition(fashion_->x() + CELL + 6, fashion_->y() + (CELL - fashionShown_->height()) / 2);
    fashionShown_->clickCallBack = {this, &RoleInfoPage::onFashionShown};
    add(fashionShown_);
}

void RoleInfoPage::onShow() {
    hero_->play();
}

void RoleInfoPage::onClose() {
    hero_->stop();
}

void RoleInfoPage::applyRights() {
    FeatureGate::setVisable(FunctionRightIds::VIEW_B_PROP, *detailBtn_);
    FeatureGate::setVisable(FunctionRightIds::TRAIN, *trainBtn);
    FeatureGate::setVisable(FunctionRightIds::ASSISTROLE, *assistRoleBtn);
}

// The button for all properties leads there and back.
void RoleInfoPage::setNeighbour(int pageId) {
    // Follows the page that really stands on the right, so the button is also correct when
    // something other than showDetails turned the page.
    const char* skin = pageId == PanelIds::ROLE_ROLE_PROP2_BOX ? "role_sigh" : "role_detail";
    detailBtn_->setStyle(skin, skin);
}

// ---- The general

void RoleInfoPage::showPet(const PetInfoRecord& pet) {
    updatePet(pet);
    // An empty slot must be set too, or the former general's item would stay in the cell.
    for (const Ref<PrescriptionItemCell>& cell : cells_)
        cell->setData(items().getItem(BagPackIds::PET_EQUIP, cell->slotIndex, pet.petId));
    showFashion(pet.petId);
    showFates(pet.petId);
}

void RoleInfoPage::updatePet(const PetInfoRecord& pet) {
    const bool isLeader = pet.leaderFlag == Keys::LEADER;
    // Leadership is known from the record itself, so these two are set even when the property map
    // below is missing.
    leaveBtn_->setVisible(!isLeader);
    prestige_->setVisible(isLeader);
    const PropertyMap* held = roster().getPetProps(pet.petId);
    if (!held)
        return;
    const PropertyMap& props = *held;
    // Fits each text into half the row after its content is set, because the width depends on the
    // number shown.
    const auto show = [&](const Ref<BaseTextField>& text, const char* key, int property) {
        text->singleLineHtml(ResourceStore::getHtmlLang(key, {props[property].toText()}));
        narrow(*text, PROPERTY_WIDTH);
    };
    show(hp_, "roleinfo_hp", Keys::HP_MAX);
    show(strength_, "role_strength", Keys::STRENGTH);
    show(intellect_, "role_intellect", Keys::INTELLECT);
    show(uniqueSkill_, "role_uniqueSkill", Keys::UNIQUESKILL);
    // Filled for every general, though only the leader's is visible.
    show(prestige_, "role_prestige", Keys::PRESTIGE);
    exp_->update(props[Keys::CURRENT_EXP].toNumber(), props[Keys::LEVEL_UP_NEED_EXP].toNumber());

    const std::string job = ResourceStore::getLang("job_" + std::to_string(pet.job));
    name_->fitText(ResourceStore::getLang(
        "roleinfo_petname", {StringUtil::getPlayerName(props[Keys::NAME].toText()), job, props[Keys::LEVEL].toText()}));
    narrow(*name_, NAME_WIDTH);
    skill_->singleLineHtml(ResourceStore::getHtmlLang("skillName", {Html::plain(pet.skillName)}));
    skillDesc_->fitHtml(pet.skillDesc);

    const int power = props[Keys::PET_BATTLE_FORCE].toInt();
    power_->setTextColor(colourOfPower(power));
    // A power of 0 leaves the line empty instead of showing a zero.
    power_->fitText(power == 0 ? "" : ResourceStore::getLang("itemTip_fightPower", {power}));
    narrow(*power_, PROPERTY_WIDTH);
}

void RoleInfoPage::setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId) {
    if (!Long64::compare(ownerId, roster().selectedPetId))
        return;
    // Slots outside the cells, such as -1 or 6 with six labels, are ignored and never reach the
    // vector.
    if (bagId == BagPackIds::PET_EQUIP && slot >= 0 && size_t(slot) < cells_.size())
        cells_[slot]->setData(item);
    if (bagId == BagPackIds::FASHION)
        showFashion(ownerId);
    if (bagId == BagPackIds::PET_FATESLOT)
        showFates(ownerId);
}

// A general is seen in his fashion, unless the player hides it, and grey when the fashion is worn out.
void RoleInfoPage::showFashion(const Long64& petId) {
    const ItemBagController::Items& worn = items().getBagItems(BagPackIds::FASHION, petId);
    // Only the first item in the fashion bag counts. Null means that none is worn, which empties
    // the cell and disables the box below.
    ItemInstanceRecord* fashion = worn.empty() ? nullptr : worn.front().get();
    const std::string image = ItemInstanceRecord::getAddonProByKey(fashion, Keys::FASHION_IMAGE);
    // The flag alone is not enough: without an image the general keeps his own body, and the box
    // is not ticked.
    const bool isShown = ItemInstanceRecord::getAddonProByKey(fashion, Keys::FASHION_SHOW) == "1" && !image.empty();
    // Only a visible fashion can turn him grey. With a wear value of 0 he is grey in his fashion,
    // but keeps his colours once it is hidden.
    isGrey_ = isShown && toInt(ItemInstanceRecord::getAddonProByKey(fashion, Keys::FASHION_WEARVALUE)) <= 0;
    fashion_->setData(fashion);
    // Set silently because this only reflects the data; running onFashionShown here would send the
    // choice back to the server.
    fashionShown_->setSelectedSilent(isShown);
    fashionShown_->setDisabled(!fashion);

    const PropertyMap* props = roster().getPetProps(petId);
    // The fashion's image goes before the body image from the properties. If neither is known,
    // nothing is loaded.
    const std::string body = isShown ? image : props ? (*props)[Keys::BODY_IMG].toText() : "";
    if (!body.empty())
        hero_->load(body);
    ColorStateFilters::setbwBitmap(hero_, isGrey_);
}

void RoleInfoPage::onFashionShown(CheckBox& box) {
    // Only sends the wish. The figure changes when showFashion runs again with the new item data.
    if (fashion_->data())
        FashionMessages::CG_SHOW_FASHION(fashion_->data()->ownerPetId, box.selected());
}

// ---- The general's fates

void RoleInfoPage::showFates(const Long64& petId) {
    fates_->setVisible(!items().getBagItems(BagPackIds::PET_FATESLOT, petId).empty());
}

// How strong the fates are together, and what each of them gives.
std::string RoleInfoPage::fatesTip() const {
    int exp = 0;
    std::string lines;
    for (const Ref<ItemInstanceRecord>& fate : items().getBagItems(BagPackIds::PET_FATESLOT, roster().selectedPetId)) {
        // Added before the template is looked up, so a fate whose template has not arrived still
        // counts towards the total, though it gets no line yet.
        exp += toInt(ItemInstanceRecord::getSpecProByKey(fate.get(), Keys::CUR_EXP));
        const Ref<ItemTemplateRecord> kind = items().getItemTemplate(fate->templateId);
        if (!kind)
            continue; // it has been asked for
        // A fate with more than one base property takes colour number 6 whatever its template
        // says.
        const uint32_t colour = QualityColors::getFateColor(fate->baseProps.size() > 1 ? 6 : kind->color);
        const std::string level = ItemInstanceRecord::getSpecProByKey(fate.get(), Keys::ENHANCE_LEVEL);
        std::string given = ItemTipView::getPropertyText(fate->baseProps);
        // The order matters: blanks go first, then line breaks become blanks. The other way round,
        // the new blanks would vanish as well. A text like "A: 5<br>B: 7" becomes "A:5<br>B:7",
        // then "A:5 B:7" and finally "A5 B7".
        for (const auto& [search, replacement] : {std::pair(" ", ""), std::pair("<br>", " "), std::pair(":", "")})
            given = StringUtil::replace(given, search, replacement);
        lines += Html::coloured(Html::plain(kind->name), colour) + " " +
                 ResourceStore::getLang("FateSlotItem_level", {level}) + " " +
                 Html::coloured(given, QualityColors::RED) + "<br>";
    }
    // Every full 10 points raise the common level, which starts at 1: fates with 25 and 18 points
    // make 43, and 43 / 10 + 1 is 5.
    return ResourceStore::getHtmlLang("roleinfoui_fateslot", {exp / 10 + 1}) + "<br>" + lines;
}

// ---- Buttons

void RoleInfoPage::choose() {
    role().choosePet(roster().petList);
}

void RoleInfoPage::showDetails() {
    // Asks the window instead of keeping a flag, so a second tap leads back to the bag however the
    // page was opened.
    const bool isShown = role().rightPageId() == PanelIds::ROLE_ROLE_PROP2_BOX;
    role().turnTo(isShown ? PanelIds::ROLE_BAG_BOX : PanelIds::ROLE_ROLE_PROP2_BOX);
}

void RoleInfoPage::openTraining() {
    role().turnTo(PanelIds::ROLE_TRAIN_BOX);
    // Sent after the turn, so that listeners find the training page already chosen.
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void RoleInfoPage::openAssistant() {
    // With a single general there is nobody left to assist him, so a message appears instead of
    // the page.
    if (roster().petList.size() == 1)
        AlertDialog::confirm(ResourceStore::getLang("assistRole_selectAssistRole2"));
    else
        role().showPage(PanelIds::ROLE_ASSIST_BOX);
}

void RoleInfoPage::leaveTeam() {
    PetMessages::CG_REMOVE_BATTLE_PET(roster().selectedPetId);
}
