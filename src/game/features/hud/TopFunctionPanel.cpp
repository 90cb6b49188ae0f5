/*
 * Sorts the visible functions into shortcuts on the handle and a grid on the board that slides
 * down from the top. funclist_ holds the records and buttonsById_ their buttons, under the same
 * ids. Whatever changes the set of functions ends in rebuildBar, which also folds the board away,
 * while texts and highlights go through update and leave it as it stands. isShowing_ holds the
 * wanted place, and slide moves the board there.
 */
#include "game/features/hud/TopFunctionPanel.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/hud/TopFunctionButton.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/hud/TopMenuButton.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "runtime/app/Loop.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

constexpr int WIDTH = 292;
constexpr int MAX_HEIGHT = 425; // a longer list can be scrolled
constexpr int ROW_HEIGHT = 113;
constexpr int COLUMNS = 3;
constexpr int MARGIN = 10;
constexpr int GAP_X = 8;
constexpr int GAP_Y = 15;
constexpr double SLIDE = 0.2; // seconds

bool isHidden(int id) {
    return std::ranges::find(TopFunctionIds::HIDE_FUNLIST, id) != TopFunctionIds::HIDE_FUNLIST.end();
}

int placeOf(const Ref<TopFunctionButton>& button) {
    const auto found = std::ranges::find(TopFunctionIds::EVERY_DAY, button->id());
    // Functions outside the list get -1 and so come first in the grid, while DAILYQUEST gets 6 and
    // comes last, where the board opens.
    return found == TopFunctionIds::EVERY_DAY.end() ? -1 : int(found - TopFunctionIds::EVERY_DAY.begin());
}

// The function that a right stands for; nothing for most of them.
const TopFunctionIds::Opened* functionOf(int rightId) {
    const auto found = std::ranges::find(TopFunctionIds::ALL_TOPFUNC, rightId, &TopFunctionIds::Opened::rightId);
    return found == TopFunctionIds::ALL_TOPFUNC.end() ? nullptr : &*found;
}

} // namespace

TopFunctionPanel::TopFunctionPanel()
    : gridList_(make<ScrollList>("", backLayer_, false, true, false, Rect{0, 0, WIDTH, MAX_HEIGHT})),
      menuBtn_(make<TopMenuButton>()) {
    isHorizontal = false;
    menuBtn_->clickCallBack = {this, [this] {
                                   isShowing_ = !isShowing_;
                                   slide();
                               }};
    backLayer_->add(menuBtn_);
    add(backLayer_);
    setX(StageLayers::WIN_WIDTH - menuBtn_->width());
    // Comes last because it rebuilds the bar, which needs the handle and gives the board its first
    // height and folded place.
    showNoticeBoard();
}

void TopFunctionPanel::showNoticeBoard() {
    addTopFunc(TopFunctionIds::ACTIVITY_BOUNDS, "notice", ResourceStore::getLang("noticeboard_index"));
}

void TopFunctionPanel::show() {
    menuBtn_->showArrow();
}

void TopFunctionPanel::clear() {
    for (const auto& [id, button] : buttonsById_)
        button->destroy();
    buttonsById_.clear();
    funclist_.clear();
    // The rebuild in here also takes the old buttons out of the grid and the handle. The notice
    // board returns at once because it needs no right.
    showNoticeBoard();
}

double TopFunctionPanel::menuButtonHeight() const {
    return menuBtn_->height();
}

Ref<TopFunctionButtonData> TopFunctionPanel::getTopFuncData(int id) const {
    const auto found = funclist_.find(id);
    return found == funclist_.end() ? nullptr : found->second;
}

void TopFunctionPanel::showTopFunc(int id, bool highlight) {
    if (isHidden(id))
        return;
    Ref<TopFunctionButtonData> data = getTopFuncData(id);
    if (!data)
        data = controllers().right().getTopFuncTemplate(id);
    if (!data)
        return;
    data->highlight = highlight;
    // Only the feature's half of the visibility is set here. If the right is still closed, the
    // record waits in funclist_ unseen until openFunction sets rightOpen on it.
    data->shown = true;
    funclist_[id] = data;
    rebuildBar();
}

void TopFunctionPanel::hideTopFunc(int id) {
    const Ref<TopFunctionButtonData> data = getTopFuncData(id);
    if (!data)
        return;
    // The record is shared by reference, so its flags are lowered too and not just its entry
    // removed. The rebuild then finds no entry and empties the button.
    data->shown = data->highlight = false;
    funclist_.erase(id);
    rebuildBar();
}

void TopFunctionPanel::addTopFunc(int id, const std::string& icon, const std::string& desc) {
    if (isHidden(id))
        return;
    // A missing entry is created empty by the lookup and filled through the reference. An existing
    // record keeps its icon and text, and the arguments are ignored.
    Ref<TopFunctionButtonData>& data = funclist_[id];
    if (!data)
        data = make<TopFunctionButtonData>(id, icon, desc);
    data->rightOpen = data->shown = true;
    rebuildBar();
}

void TopFunctionPanel::addTopBonus(int index, const std::string& desc) {
    const int id = TopFunctionIds::OFFLINE_BONUS_LIMIT + index;
    // Bonus 3 gets id 53. A new record replaces an earlier one with the same index, so its text is
    // replaced too.
    const auto bonus = make<TopFunctionButtonData>(id, TopFunctionIds::IMG_BONUS, desc);
    bonus->rightOpen = bonus->shown = bonus->highlight = true;
    funclist_[id] = bonus;
    rebuildBar();
}

void TopFunctionPanel::removeTopBonus(int index) {
    funclist_.erase(TopFunctionIds::OFFLINE_BONUS_LIMIT + index);
    rebuildBar();
}

template <class Change> void TopFunctionPanel::update(int id, const Change& change) {
    const Ref<TopFunctionButtonData> data = getTopFuncData(id);
    const auto button = buttonsById_.find(id);
    // A function has a button only once it has been visible. If it is hidden again, the change
    // stays in the record and is drawn by the next rebuild that shows it.
    if (!data || button == buttonsById_.end())
        return;
    change(*data);
    if (data->isVisible())
        button->second->setData(data);
}

void TopFunctionPanel::setHighlight(int id, bool on) {
    update(id, [on](TopFunctionButtonData& data) { data.highlight = on; });
}

void TopFunctionPanel::setDesc(int id, const std::string& text) {
    update(id, [&](TopFunctionButtonData& data) { data.desc = text; });
}

void TopFunctionPanel::setTopFuncLabel(int id, const std::string& text) {
    update(id, [&](TopFunctionButtonData& data) { data.extraLabel = text; });
}

void TopFunctionPanel::applyAllRights() {
    for (const auto& [topFuncId, rightId] : TopFunctionIds::ALL_TOPFUNC)
        if (FeatureGate::isVisable(rightId))
            openFunction(topFuncId);
    // One rebuild serves the whole loop, as openFunction changes only the records.
    rebuildBar();
}

void TopFunctionPanel::applyRight(int rightId) {
    const TopFunctionIds::Opened* function = functionOf(rightId);
    // A right without a function here is passed on by notification, and the board is not rebuilt.
    if (!function)
        return NotificationBus::sendNotification(NotificationIds::UPDATE_TOPFUNCID, rightId);
    openFunction(function->topFuncId);
    rebuildBar();
}

void TopFunctionPanel::openFunction(int id) {
    Ref<TopFunctionButtonData> data = getTopFuncData(id);
    if (!data)
        data = controllers().right().getTopFuncTemplate(id);
    if (!data || isHidden(id))
        return;
    data->rightOpen = true;
    funclist_[id] = data;
}

void TopFunctionPanel::rebuildBar() {
    // Emptied buttons stay in the map for reuse. Their id becomes -1, which findButtonById relies
    // on.
    for (const auto& [id, button] : buttonsById_)
        if (const Ref<TopFunctionButtonData> data = getTopFuncData(id); !data || !data->isVisible())
            button->setData(nullptr);

    std::vector<int> wanted; // for the handle, whether their buttons can be seen or not
    for (const int id : TopFunctionIds::FUN_SORT)
        if (funclist_.contains(id) && wanted.size() < 2)
            wanted.push_back(id);

    std::vector<Ref<TopFunctionButton>> shortcuts, others;
    for (const auto& [id, data] : funclist_) {
        if (!data->isVisible())
            continue;
        Ref<TopFunctionButton>& button = buttonsById_[id];
        if (!button)
            button = make<TopFunctionButton>();
        button->setData(data);
        (std::ranges::find(wanted, id) != wanted.end() ? shortcuts : others).push_back(button);
    }
    // The sort is stable, so functions that share the place -1 keep the order of funclist_.
    std::ranges::stable_sort(others, {}, placeOf);
    menuBtn_->setShortcuts(shortcuts);
    fillGrid(others);

    // Has to follow fillGrid, which sets height_. A running slide is stopped because it would
    // still aim at a place reckoned from the old height.
    isShowing_ = false;
    menuBtn_->pointArrow(false);
    Tween::stopAll(this);
    setY(-height_);
}

void TopFunctionPanel::fillGrid(const std::vector<Ref<TopFunctionButton>>& buttons) {
    gridList_->removeAll();
    for (int i = 0; i < int(buttons.size()); ++i) {
        const Ref<TopFunctionButton>& button = buttons[size_t(i)];
        // At the default size of 88, button 4 stands in column 1 of row 1, at x = 106 and y = 113.
        button->setPosition((button->width() + GAP_X) * (i % COLUMNS) + MARGIN,
                            (button->height() + GAP_Y) * (i / COLUMNS) + MARGIN);
        gridList_->add(button);
    }
    const int rows = std::max(1, (int(buttons.size()) + COLUMNS - 1) / COLUMNS);
    // Seven buttons need 3 rows and a height of 339. Twelve need 4 rows, and 452 is cut to 425. An
    // empty grid still gets one row.
    height_ = std::min(rows * ROW_HEIGHT, MAX_HEIGHT);
    DisplayUtil::drawHitByRect(gridList_, {0, 0, WIDTH, rows * (TopFunctionButton::SIZE + GAP_Y) + MARGIN});
    gridList_->setViewportSize(WIDTH, int(height_));
    gridList_->scrollToEnd();
    SkinResources::drawByScaleBitmap("topbar_bg", backLayer_->drawing(), int(menuBtn_->width()), int(height_));
    // With the board folded at -height_, the handle ends up at -HIDDEN whatever the height is, so
    // it can still be reached.
    menuBtn_->setY(height_ - TopMenuButton::HIDDEN);
}

void TopFunctionPanel::expand() {
    isShowing_ = true;
    slide();
}

void TopFunctionPanel::slide() {
    menuBtn_->pointArrow(isShowing_);
    Tween::to(this, SLIDE).y(isShowing_ ? 0 : -height_).updated(&Loop::redraw);
}

void TopFunctionPanel::onDragStepY(int dy) {
    Tween::stopAll(this);
    // Steps are added to the present place, and the board stops fully open at 0 or folded at
    // -height_.
    setY(std::clamp(y() + dy, -height_, 0.0));
}

void TopFunctionPanel::onSwipeUp() {
    // Only the wish is noted here; onDragEnd slides the board. At a height of 339, a swipe up that
    // leaves y at -100 keeps the board open, and one that reaches -150 folds it.
    isShowing_ = y() >= -height_ / 3;
}

void TopFunctionPanel::onSwipeDown() {
    // Opening asks for more than half of the board: at a height of 339, y has to be above -169.5.
    isShowing_ = y() > -height_ / 2;
}

void TopFunctionPanel::onDragEnd() {
    const Ref<TopFunctionPanel> keep = this;
    DragScrollBox::onDragEnd();
    slide(); // the drag may have been too short to move the board
}

TopFunctionButton* TopFunctionPanel::getTopButton(int rightId) const {
    const TopFunctionIds::Opened* function = functionOf(rightId);
    return function ? findButtonById(function->topFuncId) : nullptr;
}

TopFunctionButton* TopFunctionPanel::findButtonById(int topId) const {
    const auto found = buttonsById_.find(topId);
    // The button of a hidden function is still in the map but has lost its id, so the comparison
    // makes it count as absent.
    return found != buttonsById_.end() && found->second->id() == topId ? found->second.get() : nullptr;
}

void TopFunctionPanel::showRightButton(int rightId) {
    gridList_->scrollToItem(getTopButton(rightId));
}
