/*
 * Lays out the landlord window and passes data to its parts: the properties, the event log, the
 * action buttons and the list of players. The action bar holds the kind of list that is wanted,
 * and showPlayers() lets in only lists of that kind. The identity decides which buttons appear and
 * which title the list of talks gets. Clicks in the list come back here as callbacks and lead to
 * the action bar or to the experience popup.
 */
#include "game/features/landlords/LandlordsView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/config/PanelIds.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordListRecord.h"
#include "game/features/landlords/LandlordsActionButtonBar.h"
#include "game/features/landlords/LandlordsBasePropPanel.h"
#include "game/features/landlords/LandlordsEventLog.h"
#include "game/features/landlords/LandlordsExpDrawPopup.h"
#include "game/features/landlords/LandlordsLabourListBox.h"

using Constants = LandlordConstants;

LandlordsView::LandlordsView()
    : baseProps_(make<LandlordsBasePropPanel>()), log_(make<LandlordsEventLog>()),
      actions_(make<LandlordsActionButtonBar>()), list_(make<LandlordsLabourListBox>()),
      listTitle_(BaseTextField::styled("landlords_LabourTitle")), expPopup_(make<LandlordsExpDrawPopup>()) {
    panelId = PanelIds::LANDLORDS;
    for (const char* area : {"landlordsUI_left", "landlordsUI_middle", "landlordsUI_right"})
        addFrame(*this, area);
    for (const char* line : {"landlordsUI_line1", "landlordsUI_line2"})
        add(make<SkinBitmap>("component_bg_line3", line));
    for (const char* label : {"landlordsUI_introLabel", "landlordsUI_infoLabel"})
        add(make<StyledLabel>(label, label));

    baseProps_->setStyleName("landlords_basepropUI");
    log_->setStyleName("landlords_InfoUI");
    actions_->setStyleName("landlords_ActionUI");
    list_->setStyleName("landlords_LabourUI");
    for (const Ref<Sprite>& part : std::vector<Ref<Sprite>>{baseProps_, log_, actions_, list_})
        add(part);
    add(listTitle_);
    // A free place turns the action bar to catching instead of filling the list itself, since a
    // list is accepted only if its kind is the one in the bar.
    list_->catchCallBack = {this, [this] { actions_->choose(Constants::CATCHBTN); }};
    list_->drawCallBack = {this, [this](const Ref<LandlordPlayerRecord>& labourer) { expPopup_->open(labourer); }};

    // arenaCallBack is read at the click. LandlordsPanel sets it only after this constructor has
    // finished.
    addButton(*this, "landlordsUI_arenaBtn", "landlordsUI_arenaBtn", {this, [this] { arenaCallBack(); }});
}

LandlordsView::~LandlordsView() = default;

void LandlordsView::setIdentity(int identity) {
    // Compares with the old identity, so identity_ may be set only after this. An unchanged
    // identity, as on reopening the window, keeps the list.
    if (identity_ != identity) { // the old list is of no use to what the player is now
        list_->clear();
        // The title is a child of the window and not of the list, so clear() does not remove it.
        listTitle_->setText("");
    }
    identity_ = identity;
    baseProps_->setIdentity(identity);
    actions_->showButtons(identity);
}

void LandlordsView::setCounter(int type, int left) {
    baseProps_->setCounter(type, left);
}

void LandlordsView::setExperience(const std::string& expText1, const std::string& expText2) {
    baseProps_->setExperience(expText1, expText2);
}

void LandlordsView::setLogs(const std::vector<LandlordListRecord>& logs) {
    log_->setLogList(logs);
}

void LandlordsView::appendLog(const LandlordListRecord& log) {
    log_->append(log);
}

void LandlordsView::showPlayers(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players) {
    // An answer can arrive after the player has gone on to another list. If he asked for RESCUEBTN
    // and then chose BLEEDBTN, the late rescue list is dropped here and the title stays right.
    if (listKind != actions_->listKind)
        return;
    setListTitle(listKind);
    list_->showPlayers(listKind, players);
}

void LandlordsView::showOwner(const LandlordOwnerRecord& owner) {
    // The card stands where a landlord would see his labourers, so it uses the title of that list
    // in the wording for a labourer.
    setListTitle(Constants::INTERACTBTN);
    list_->showOwner(owner);
}

void LandlordsView::setListTitle(int listKind) {
    std::string key = "landlords_labourTitle_";
    if (listKind == Constants::INTERACTBTN) {
        // An identity that is neither landlord nor labourer has no title for this list, and the
        // present one stays.
        if (identity_ != Constants::LANDLORD && identity_ != Constants::MOIL)
            return;
        key += identity_ == Constants::LANDLORD ? "owner_" : "moil_";
    }
    // For a landlord's talks the key is landlords_labourTitle_owner_ and then the number of the
    // list. Other lists have the number directly after landlords_labourTitle_.
    listTitle_->fitText(ResourceStore::getLang(key + std::to_string(listKind)));
}

void LandlordsView::hideExperience() {
    expPopup_->hide();
}

void LandlordsView::resetListKind() {
    // Sets just the wanted kind. It neither requests a list nor clears the one on display.
    actions_->listKind = Constants::CATCHBTN;
}

void LandlordsView::tick() {
    // Of the parts of this window, the list is the one that is told about each new second, and it
    // passes the tick to its rows and the landlord's card.
    list_->tick();
}
