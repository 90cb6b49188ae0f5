/*
 * Lets the player pick one guild member from a list and asks that member for help by way of a
 * priced offer. A click on a row and a refill of the list both go through choose(), which sets the
 * stored role id and the state of the button together. The button is therefore enabled just while
 * an id is set, and callForHelp() reads that same id.
 */
#include "game/features/landlords/LandlordsHelpBox.h"

#include "core/ui/core/WindowParts.h"
#include "core/ui/datagrid/GridList.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordPlayerRecord.h"
#include "game/features/landlords/LandlordsHelperRow.h"
#include "game/features/landlords/LandownerController.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

LandlordsHelpBox::LandlordsHelpBox()
    : list_(make<GridList>(&GridList::row<LandlordsHelperRow>, "LandlordsHelpBox_box")),
      askBtn_(addButton(*this, "LandlordsHelpBox_curs", "landlords_labour_helpBtn",
                        {this, &LandlordsHelpBox::callForHelp}, ButtonLook::PLAIN)) {
    list_->clickItemCallBack = {this, [this](GridListItem& row) {
                                    // A row whose data is no player record leaves the earlier
                                    // choice as it is.
                                    if (const Ref<LandlordPlayerRecord> chosen =
                                            Ref(row.data()).as<LandlordPlayerRecord>())
                                        choose(chosen->roleId);
                                }};
    add(list_);
    choose({});
}

void LandlordsHelpBox::choose(const Long64& roleId) {
    selectedRoleId_ = roleId;
    askBtn_->setDisabled(roleId.isZero());
}

void LandlordsHelpBox::callForHelp() {
    PriceQuestion::pay(controllers().landowner().interaction(LandlordConstants::HELP, selectedRoleId_));
}

void LandlordsHelpBox::setPlayers(const std::vector<Ref<LandlordPlayerRecord>>& players) {
    // Role ids are compared, not records, so a new record of the same player keeps the choice. An
    // empty list drops it, because none_of is true there.
    if (std::ranges::none_of(players, [this](const auto& player) { return player->roleId == selectedRoleId_; })) {
        choose({});
        list_->deselect();
    }
    list_->recycleItems();
    for (const Ref<LandlordPlayerRecord>& player : players)
        list_->addItem(player, false);
    list_->reorderItems();
    list_->resetScroll();
}
