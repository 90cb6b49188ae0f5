#include "game/features/landlords/LandlordsHelpBox.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/datagrid/GridList.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/features/landlords/LandlordPlayerRecord.h"
#include "game/features/landlords/LandlordsHelperRow.h"

#include <algorithm>

LandlordsHelpBox::LandlordsHelpBox()
    : list_(make<GridList>(&GridList::row<LandlordsHelperRow>, "LandlordsHelpBox_box")) {
    list_->clickItemCallBack = {this, [this](GridListItem& row) {
                                    if (const Ref<LandlordPlayerRecord> chosen =
                                            Ref(row.data()).as<LandlordPlayerRecord>())
                                        selectedRoleId_ = chosen->roleId;
                                }};
    add(list_);
    const Ref<Button> help = make<Button>(ResourceStore::getLang("landlords_labour_helpBtn"), ButtonLook::PLAIN);
    help->setStyleName("LandlordsHelpBox_curs");
    help->clickCallBack = {this, [this](Button&) {
                               if (!selectedRoleId_.isZero())
                                   LandlordMessages::CG_LANDOWNER_ACT_INTERACTION(LandlordConstants::HELP,
                                                                                  selectedRoleId_);
                           }};
    add(help);
}

void LandlordsHelpBox::setPlayers(const std::vector<Ref<LandlordPlayerRecord>>& players) {
    if (std::ranges::none_of(players, [this](const auto& player) { return player->roleId == selectedRoleId_; })) {
        selectedRoleId_ = {};
        list_->deselect();
    }
    list_->recycleItems();
    for (const Ref<LandlordPlayerRecord>& player : players)
        list_->addItem(player, false);
    list_->reorderItems();
    list_->resetScroll();
}
