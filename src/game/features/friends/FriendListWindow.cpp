/*
 * Lays out the friend window and shows the players it is given. It decides nothing about them:
 * choosing a list, adding a name and asking for the scene's players go to the owner through three
 * callbacks. A change of tab adjusts the controls, empties the list and calls tabCallBack, after
 * which the owner supplies the players of currentGroup through setPlayers. Tabs and groups are
 * matched by their position in ChatConfig::LIST, so the two orders must agree.
 */
#include "game/features/friends/FriendListWindow.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/InputBox.h"
#include "game/config/PanelIds.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/friends/FriendListItem.h"

#include <algorithm>

namespace {

constexpr int MOST_LETTERS = 20;
constexpr double REFRESH_PAUSE = 5'000; // milliseconds
constexpr int ROWS = 2;                 // the list scrolls to the right
// Together with ROW_STEP this leaves 10 across and 5 down between items, which are 170 wide and
// 160 high.
constexpr int COLUMN_STEP = 180;
constexpr int NAME_WIDTH = 156; // of the hero, beside the list
constexpr int ROW_STEP = 165;
// The tabs, in the order of ChatConfig::LIST.
constexpr const char* TAB_KEYS[] = {"friendList", "lastList", "sceneList", "blackList"};

} // namespace

FriendListWindow::FriendListWindow()
    : head_(make<LoadImage>()), name_(BaseTextField::styled("FriendUI_name")),
      level_(BaseTextField::styled("FriendUI_level")), total_(BaseTextField::styled("FriendUI_friendNum")),
      tabs_(make<TabBar>()), list_(make<ScrollList>("FriendUI_list", this, true, true, true)),
      input_(make<InputBox>("FriendUI_send", "friend_hint", "chat_input")),
      addBtn_(addButton(*this, "FriendUI_add", "FriendUI_add", {this, [this] { addCallBack(input_->value()); }})),
      refreshBtn_(addButton(*this, "FriendUI_refresh", "FriendUI_refresh", {this, &FriendListWindow::refresh})),
      pause_(REFRESH_PAUSE, 1, {this, [this] { refreshBtn_->setDisabled(false); }}) {
    panelId = PanelIds::FRIEND;
    setTitle(ResourceStore::getLang("friendList"));
    add(make<SkinBitmap>("component_grid_bg128", "FriendUI_iconBg"));
    head_->setStyleName("FriendUI_HeadImg");
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{head_, name_, level_, total_})
        add(part);
    add(make<SkinBitmap>("component_grid_border128", "FriendUI_border"));
    addFrame(*this, "FriendUI_bg");
    tabs_->setStyleName("FriendUI_Tabar");
    for (const char* key : TAB_KEYS)
        tabs_->addItem(key, {this, &FriendListWindow::onTab});
    add(tabs_);
    // The list was made with this window as its parent before the backgrounds were added, so it is
    // raised above them.
    list_->bringToFront();

    input_->setMaxChars(MOST_LETTERS);
    input_->enterCallBack = {this, [this] { addCallBack(input_->value()); }};
    add(input_);
    // Comes last because onTab works on the list, the buttons and the input.
    tabs_->selectIndex(0);
}

void FriendListWindow::setPlayer(const std::string& head, const std::string& name, int level) {
    head_->load(ResourcePaths::getNpcBigHeadIcon(head));
    name_->fitText(name, NAME_WIDTH);
    level_->fitText(ResourceStore::getLang("FriendUI_level", {level}));
}

void FriendListWindow::setFriendTotal(int count, int limit) {
    total_->fitText(ResourceStore::getLang("FriendUI_num", {count, limit}));
}

// Turns a group into the position of its tab; currentGroup goes the other way. A group that is not
// in LIST would give an index one past the last tab.
void FriendListWindow::selectList(int group) {
    tabs_->selectIndex(int(std::ranges::find(ChatConfig::LIST, group) - ChatConfig::LIST.begin()));
}

int FriendListWindow::currentGroup() const {
    return ChatConfig::LIST.at(size_t(tabs_->selectedIndex()));
}

void FriendListWindow::onTab() {
    const bool isNear = currentGroup() == ChatConfig::SCENE_LIST;
    // The list of the scene can only be asked for again, while the others offer adding a friend by
    // name.
    refreshBtn_->setVisible(isNear);
    addBtn_->setVisible(!isNear);
    input_->setVisible(!isNear);
    list_->reset();
    setPlayers({}); // the next list is another one, not the same in another order
    tabCallBack();
}

// Friends who have written come first, then players who are in the game. The list stays where it was scrolled to.
void FriendListWindow::setPlayers(const FriendController::List& players) {
    std::vector<Ref<FriendRecord>> sorted;
    for (const auto& [roleId, player] : players)
        sorted.push_back(player);
    // The key is 2 for an unread message and otherwise the status, highest first: keys 0, 2, 1
    // become 2, 1, 0. Players with equal keys keep the map's order by role id, so they do not jump
    // about between refreshes.
    std::ranges::stable_sort(sorted, std::greater(),
                             [](const Ref<FriendRecord>& player) { return player->unread ? 2 : player->status; });
    // Surplus items are dropped from the end and the rest are reused, so item i keeps its place
    // and only its player changes.
    while (items_.size() > sorted.size()) {
        list_->remove(items_.back());
        items_.pop_back();
    }
    for (size_t i = 0; i < sorted.size(); ++i) {
        if (i == items_.size()) {
            items_.push_back(make<FriendListItem>());
            // Fills each column downwards before the next one: item 3 is in column 1 and row 1, at
            // 180, 165.
            items_[i]->setPosition(double(i / ROWS) * COLUMN_STEP, double(i % ROWS) * ROW_STEP);
            list_->addListItem(items_[i]);
        }
        items_[i]->setData(sorted[i]);
    }
    list_->settle();
}

void FriendListWindow::refresh() {
    // The button stays disabled until pause_ has run for five seconds, which limits how often the
    // server is asked.
    refreshBtn_->setDisabled(true);
    pause_.start();
    refreshCallBack();
}

void FriendListWindow::clear() {
    input_->setValue("");
    setPlayers({});
}
