/*
 * Shows one thing at a time: a list of players, the help box, the card of the landlord or a
 * notice. Each way in calls clear() first and then adds what it needs. Lists are made per kind on
 * first use and kept, as are their rows, which also stand in one common vector so that tick()
 * reaches them without asking the lists.
 */
#include "game/features/landlords/LandlordsLabourListBox.h"

#include "core/res/ResourceStore.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordsCatchRow.h"
#include "game/features/landlords/LandlordsHelpBox.h"
#include "game/features/landlords/LandlordsLabourerRow.h"
#include "game/features/landlords/LandlordsOwnerCard.h"
#include "game/features/landlords/LandlordsRescueRow.h"
#include "game/features/landlords/LandlordsWorkingLabourerRow.h"
#include "game/features/landlords/LandownerController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

using Constants = LandlordConstants;

namespace {

constexpr int PLACES = 3; // for labourers: a landlord also sees those that are free

bool hasGuild() {
    return !controllers().playerProps().playerPropMap[GamePropertyKeys::GUILD_NAME].isNone();
}

} // namespace

LandlordsLabourListBox::LandlordsLabourListBox()
    : helpBox_(make<LandlordsHelpBox>()), owner_(make<LandlordsOwnerCard>()),
      notice_(BaseTextField::styled("landlords_Labour_noticeText")) {}

LandlordsLabourListBox::~LandlordsLabourListBox() = default;

Ref<LandlordsRow> LandlordsLabourListBox::makeRow(int kind) {
    switch (kind) {
    case Constants::RESCUEBTN:
        return make<LandlordsRescueRow>();
    case Constants::INTERACTBTN: {
        const Ref<LandlordsLabourerRow> row = make<LandlordsLabourerRow>();
        // The lambda reads catchCallBack at the click, so the callback may be set after the row
        // has been made.
        row->catchCallBack = {this, [this] { catchCallBack(); }};
        return row;
    }
    case Constants::BLEEDBTN: {
        const Ref<LandlordsWorkingLabourerRow> row = make<LandlordsWorkingLabourerRow>();
        row->drawCallBack = {this, [this](const Ref<LandlordPlayerRecord>& labourer) { drawCallBack(labourer); }};
        return row;
    }
    default:
        return make<LandlordsCatchRow>();
    }
}

GridList& LandlordsLabourListBox::listOf(int kind) {
    // A new kind gets an empty entry here, which is filled at once. clear() relies on that, since
    // it calls every list in the map without a check.
    Ref<GridList>& list = lists_[kind];
    if (!list)
        list = make<GridList>([this, kind] { return rows_.emplace_back(makeRow(kind)); }, "LandlordsLabour_box");
    return *list;
}

void LandlordsLabourListBox::showPlayers(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players) {
    // Comes before the switch, so kinds that show nothing still leave an empty box instead of the
    // previous list.
    clear();
    const bool isLandlord = controllers().landowner().identity() == Constants::LANDLORD;
    switch (listKind) {
    case Constants::HELPBTN:
        // An empty help list without a guild gets a notice that says so. With a guild the box just
        // stays empty.
        if (players.empty())
            return hasGuild() ? void() : showNotice("landlords_labour_noGuild");
        helpBox_->setPlayers(players);
        return add(helpBox_);
    case Constants::CATCHBTN:
        if (players.empty())
            return showNotice("landlords_labour_nobody");
        break;
    case Constants::INTERACTBTN:
        // These rows are for a landlord's own labourers. Anybody else gets his view of this kind
        // from showOwner().
        if (!isLandlord)
            return;
        break;
    case Constants::RESCUEBTN:
    case Constants::BLEEDBTN:
        break;
    default:
        return;
    }
    GridList& list = listOf(listKind);
    for (const Ref<LandlordPlayerRecord>& player : players)
        list.addItem(player, false);
    // Fills up with null items, which LandlordsLabourerRow shows as free places: one labourer gets
    // two of them, three labourers get none.
    while (listKind == Constants::INTERACTBTN && list.length() < PLACES)
        list.addItem(nullptr, false);
    list.reorderItems();
    list.resetScroll();
    add(&list);
}

void LandlordsLabourListBox::showNotice(const std::string& key) {
    notice_->fitHtml(ResourceStore::getHtmlLang(key));
    add(notice_);
}

void LandlordsLabourListBox::showOwner(const LandlordOwnerRecord& owner) {
    clear();
    owner_->setOwner(owner);
    add(owner_);
}

void LandlordsLabourListBox::clear() {
    // Empties all lists, not just the visible one, so the next showPlayers() starts from zero
    // items. The help box is left out because setPlayers() recycles its own list.
    for (const auto& [kind, list] : lists_)
        list->recycleItems();
    removeAll();
}

void LandlordsLabourListBox::tick() {
    // This includes rows of lists that are not on display, and rows without a player, so a tick()
    // must cope with a missing record.
    for (const Ref<LandlordsRow>& row : rows_)
        row->tick();
    // A hidden card can be skipped, because setOwner() writes the countdown itself before the card
    // is shown again.
    if (owner_->parent())
        owner_->tick();
}
