/*
 * Keeps the scrolling list of players behind one answer. Each record becomes a row with the
 * player's name, and a tap on the row opens a one-entry menu at the pointer, whose choice sends a
 * friend request for that player's uid. Batches from addPlayers add up until clear empties the
 * list, so length counts everyone added since then.
 */
#include "game/features/debate/DebatePlayerList.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/friends/FriendMessages.h"

namespace {

constexpr int ROW_WIDTH = 175;
constexpr int ROW_HEIGHT = 40;
constexpr double INDENT = 17;
constexpr double TITLE_TOP = 5;

class DebatePlayerItem : public GridListItem {
public:
    DebatePlayerItem() : GridListItem(ROW_WIDTH, ROW_HEIGHT), name_(make<BaseTextField>()) {
        name_->setStyleName("PlayerItem_txt");
        name_->setX(INDENT);
        add(name_);
    }

    void setData(const Ref<DataGridRowBase>& data) override {
        GridListItem::setData(data);
        // The name gets 175 - 17 = 158 of the row's width, what is left behind the indent. When
        // the cast yields nothing, the text stays as it was.
        if (const Ref<DebatePlayerRecord> player = data.as<DebatePlayerRecord>())
            name_->fitText(player->name, ROW_WIDTH - INDENT);
    }

    // The menu is for the player who was tapped. By the time of the choice, another one may stand in this row.
    void onClick() override {
        GridListItem::onClick();
        if (const Ref<DebatePlayerRecord> player = Ref(data()).as<DebatePlayerRecord>())
            PopupMenu::showAtPointer({{ResourceStore::getLang("other_hero_option_1"), 1}}, [uid = player->uid](int) {
                FriendMessages::CG_FRIEND_ADD(uid, ChatConfig::FRINEND_LIST);
            });
    }

private:
    const Ref<BaseTextField> name_;
};

} // namespace

DebatePlayerList::DebatePlayerList() : list_(make<GridList>(&GridList::row<DebatePlayerItem>, "Debate_scrollBar")) {
    const auto ground = make<SkinBitmap>("debate_playerlistBg"), title = make<SkinBitmap>("debate_playerlistTxtImg");
    title->setPosition((ground->width() - title->width()) / 2, TITLE_TOP);
    add(ground);
    add(title);
    add(list_);
}

void DebatePlayerList::addPlayers(const std::vector<Ref<DebatePlayerRecord>>& players) {
    // The rows are put in order once, after the whole batch, not after each player.
    for (const Ref<DebatePlayerRecord>& player : players)
        list_->addItem(player, false);
    list_->reorderItems();
}

int DebatePlayerList::length() const {
    return list_->length();
}

void DebatePlayerList::clear() {
    PopupMenu::hide(); // a menu would be for a player who is not in the list any more
    // The selection goes while its row is still in the list; the scroll position is reset last, so
    // the next question's players are seen from the top.
    list_->deselect();
    list_->recycleItems();
    list_->resetScroll();
}
