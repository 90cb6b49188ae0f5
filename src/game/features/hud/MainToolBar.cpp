/*
 * Turns the fixed table of tools into buttons once, then keeps two independent states: which
 * buttons are on the current page, and whether the bar is up or away. Rights filter tools_ into
 * visibleButtons_, and turnTo puts at most five of those into buttonLayer_. Sideways drags stay
 * with the inner Pages box, while a mostly vertical drag is handed to the bar itself. The vertical
 * place follows from isShowing_ through restingPlace, so that flag has to be set before slide or
 * placeSwipeArea is called.
 */
#include "game/features/hud/MainToolBar.h"

#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/PagedScrollBox.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/PanelIds.h"
#include "game/features/role/RolePanel.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"
#include "runtime/app/Loop.h"
#include "runtime/time/Tween.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int ALWAYS = 0; // no right is needed

struct ToolKind {
    int id;
    int rightId;
    const char* skin;
};

// The order here is the order on the bar, from the left. The role entry has to stay first, because
// getToolButton answers the TRAIN and ASSISTROLE rights with the front of tools_.
constexpr ToolKind TOOLS[] = {
    {PanelIds::CHARBTN, ALWAYS, "toolbar_char"},
    {PanelIds::BAGBTN, ALWAYS, "toolbar_bag"},
    {PanelIds::QIANGBTN, FunctionRightIds::STRENTHEN, "toolbar_upgrade"},
    {PanelIds::DEPLOYBTN, FunctionRightIds::ARRAY, "toolbar_deploy"},
    {PanelIds::RESEARCHBTN, FunctionRightIds::TALENT, "toolbar_research"},
    {PanelIds::FRIENDBTN, FunctionRightIds::FRIEND, "toolbar_friend"},
    {PanelIds::FATESLOTBTN, FunctionRightIds::FATE, "toolbar_fateslot"},
    {PanelIds::GEMSTONEBTN, FunctionRightIds::GEMSTONE, "toolbar_gem"},
    {PanelIds::GUILDBTN, FunctionRightIds::GUILD, "toolbar_guild"},
    {PanelIds::SIXARTSBTN, FunctionRightIds::SIXARTS, "toolbar_sixarts"},
    {PanelIds::PRACTISEBTN, FunctionRightIds::PRACTICE, "toolbar_practise"},
    {PanelIds::BEAUTYBTN, FunctionRightIds::BEAUTY, "toolbar_beauty"},
    {PanelIds::MARKETBTN, FunctionRightIds::MARKET, "toolbar_market"},
    {PanelIds::SETTINGBTN, ALWAYS, "toolbar_setting"},
};

constexpr double SLIDE = 0.2; // seconds
constexpr int BUTTON_Y = 3;
constexpr int SIDE = 10; // where the arrows stand that tell of other buttons, from the edges of the bar
// The swipe area lies above the bar, and over its place while it is away.
constexpr int SWIPE_Y = -45;
// Both offsets count from the top of the bar. At -45 the area, 90 high, reaches 45 above the bar.
// While the bar is away its top lies on the window's lower edge, so -90 covers exactly the strip
// that the bar has left.
constexpr int SWIPE_Y_AWAY = -MainToolBar::BUTTION_HEIGHT;
constexpr int ARROW_Y = -20;

// Taps beside the buttons end here.
class Ground : public SkinBitmap, public IClickable {
public:
    using SkinBitmap::SkinBitmap;
    void onClick() override {}
};

} // namespace

// The pages take the finger. When the finger goes up or down, it moves the whole bar.
class MainToolBar::Pages : public PagedScrollBox {
public:
    explicit Pages(const Callback<void()>& pulled) : PagedScrollBox(false, false), pulled_(pulled) {}

    void onDragMove() override {
        const Point way = finger() - Point{double(pressX), double(pressY)};
        const bool isHeld = MouseDispatcher::fcousObj == this; // false when the drag has just ended
        // A way of (4, -12) goes to the bar, since 12 reaches PULL and exceeds 4. A way of (12,
        // -11) stays a page swipe, and so does an exact diagonal.
        if (isHeld && std::abs(way.y) >= PULL && std::abs(way.y) > std::abs(way.x))
            pulled_();
        else
            PagedScrollBox::onDragMove();
    }

private:
    static constexpr double PULL = 10;

    const Callback<void()> pulled_;
};

MainToolBar::MainToolBar()
    : friendNotice_(make<SkinBitmap>("main_tip", "toolsBar_friendtip")),
      pages_(make<Pages>(Callback<void()>{this, &MainToolBar::onPress})) {
    isHorizontal = false;
    setY(StageLayers::WIN_HEIGHT - BUTTION_HEIGHT);
    DisplayUtil::drawHitByRect(backLayer_, {0, 0, double(pageWidth()), BUTTION_HEIGHT});
    backLayer_->setY(SWIPE_Y);
    add(backLayer_);
    add(make<Ground>("main_toolbarbg", "main_toolbarbg"));

    for (const ToolKind& kind : TOOLS) {
        const auto button = make<Button>("", kind.skin, kind.skin);
        button->id = uint32_t(kind.id);
        button->glowOnPress = true;
        // The handler is read at the moment of the tap, so setToolButtonHandler may be called
        // after the buttons are made. The button's id carries the PanelIds value to it.
        button->clickCallBack = {this, [this](Button& tapped) { toolButtonHandler_(int(tapped.id)); }};
        tools_.push_back({button, kind.rightId});
    }
    pages_->setViewRect({0, 0, double(pageWidth()), BUTTION_HEIGHT}, true, -SIDE);
    pages_->pageChangeCallBack = {this, &MainToolBar::turnTo};
    pages_->preShowCallBack = {this, &MainToolBar::preview};
    pages_->addItem(buttonLayer_);
    add(pages_);
    // This has to come after tools_ is filled and pages_ is set up, because it selects the first
    // buttons and lays out page 1.
    clear();
    TutorTargets::offer(TutorTargets::TOOL_BUTTON, {this, [this](int rightId) {
                                                        Button* const button = getToolButton(rightId);
                                                        // A button without a parent is not on the current
                                                        // page, so its page is turned to first. If its
                                                        // feature is not open, no page has it, and the
                                                        // button is returned without a parent.
                                                        if (button && !button->parent())
                                                            showRightButton(rightId);
                                                        return button;
                                                    }});
}

// The page is reset before showButtons, which lays out curPage_ again. A running slide is stopped
// before the bar is placed, or it would move the bar away from there. Unlike toggleShow, this
// sends no MAIN_MENU.
void MainToolBar::clear() {
    curPage_ = 1;
    showButtons([](const Tool& tool) { return tool.rightId == ALWAYS; });
    showFriendNotice(false);
    isShowing_ = true;
    Tween::stopAll(this);
    setY(StageLayers::WIN_HEIGHT - BUTTION_HEIGHT);
    placeSwipeArea();
}

// Keeps the order of tools_ and stays on the current page as long as that page still exists, since
// turnTo limits the number.
template <class Wanted> void MainToolBar::showButtons(const Wanted& wanted) {
    visibleButtons_.clear();
    for (const Tool& tool : tools_)
        if (wanted(tool))
            visibleButtons_.push_back(tool.button);
    turnTo(curPage_);
}

void MainToolBar::applyAllRights() {
    showButtons([](const Tool& tool) { return tool.rightId == ALWAYS || FeatureGate::isVisable(tool.rightId); });
}

// The whole filter runs again, so a newly opened button appears at its place in the table and not
// at the end.
void MainToolBar::applyRight(int) {
    applyAllRights();
}

int MainToolBar::pageCount() const {
    // Rounds up: 5 buttons make one page, 6 make two, and 14 make three.
    return (int(visibleButtons_.size()) + MAX_BTN - 1) / MAX_BTN;
}

// The last page is full too: it begins with buttons of the page before.
std::vector<Ref<Button>> MainToolBar::buttonsOf(int page) const {
    const int count = int(visibleButtons_.size());
    // With 7 buttons, page 2 would begin at index 5 but is drawn back to 2 and shows 2 to 6. With
    // 3 buttons, count - MAX_BTN is negative, so the start is raised to 0 and three are returned.
    const int first = std::max(0, std::min((page - 1) * MAX_BTN, count - MAX_BTN));
    const auto begin = visibleButtons_.begin() + first;
    return {begin, begin + std::min(MAX_BTN, count - first)};
}

void MainToolBar::turnTo(int page) {
    // std::clamp needs an upper bound of at least 1. The tools marked ALWAYS pass both filters, so
    // there is at least one page whenever this runs.
    curPage_ = std::clamp(page, 1, pageCount());
    pages_->setPages(curPage_, pageCount());
    buttonLayer_->removeAll();
    for (const Ref<Button>& button : buttonsOf(curPage_)) {
        // The number of children before the add is the button's slot, so the third button gets x =
        // 180. The layer must therefore be emptied first.
        button->setPosition(buttonLayer_->childCount() * BUTTION_HEIGHT, BUTTON_Y);
        buttonLayer_->add(button);
    }
}

// While the next page comes in it shows only pictures, since a button can be on both pages.
void MainToolBar::preview(int page) {
    const auto layer = make<Sprite>();
    for (const Ref<Button>& button : buttonsOf(page)) {
        const auto picture = make<Bitmap>(button->upSkin);
        picture->setPosition(layer->childCount() * BUTTION_HEIGHT, BUTTON_Y);
        layer->add(picture);
    }
    pages_->addItem(layer, true);
}

void MainToolBar::showFriendNotice(bool on) {
    // The button comes from tools_, so it is found even while its feature is closed or another
    // page is shown. As a child of the button, the notice goes along when pages turn.
    const auto friends = getToolButton(FunctionRightIds::FRIEND);
    if (on)
        friends->add(friendNotice_);
    else
        friendNotice_->removeFromParent();
}

Button* MainToolBar::getToolButton(int key) const {
    // Keys of two kinds meet here: the two PanelIds lead to buttons in the role window, and other
    // keys are looked up as rights. A right without a tool gives nullptr.
    switch (key) {
    case PanelIds::CHARBTN:
        return views().role().trainBtn();
    case PanelIds::ASSISTROLE_BTN:
        return views().role().assistRoleBtn();
    case FunctionRightIds::TRAIN:
    case FunctionRightIds::ASSISTROLE:
        return tools_.front().button;
    }
    const auto found = std::ranges::find(tools_, key, &Tool::rightId);
    return found == tools_.end() ? nullptr : found->button.get();
}

void MainToolBar::showRightButton(int rightId) {
    const auto found = std::ranges::find(visibleButtons_, Ref<Button>(getToolButton(rightId)));
    // Index 5 of 7 leads to page 2. The last page may begin earlier than its number suggests, but
    // it still contains the button. A null or closed button is not found, and the page stays.
    if (found != visibleButtons_.end())
        turnTo(int(found - visibleButtons_.begin()) / MAX_BTN + 1);
}

void MainToolBar::expand() {
    toggleShow(true);
}

void MainToolBar::toggleShow(bool show) {
    // A repeated request neither restarts the slide nor sends MAIN_MENU again. The notification
    // goes out as the slide starts, not when it has ended.
    if (isShowing_ == show)
        return;
    isShowing_ = show;
    placeSwipeArea();
    slide();
    NotificationBus::sendNotification(NotificationIds::MAIN_MENU, PanelIds::MENU_TOOLS, show);
}

// While the bar is away, an arrow shows how to get it back.
void MainToolBar::placeSwipeArea() {
    backLayer_->setY(isShowing_ ? SWIPE_Y : SWIPE_Y_AWAY);
    // The field is emptied before the effect is destroyed, so arrow_ does not refer to an ended
    // effect. This also lets clear run while an arrow is shown.
    if (const Ref<Effect> ended = std::exchange(arrow_, nullptr))
        ended->destroy();
    if (isShowing_)
        return;
    arrow_ = Effect::fetch();
    arrow_->load(ResourcePaths::SCROLL_ARROW);
    arrow_->setRotation(180);
    arrow_->setPosition(pageWidth() / 2.0, ARROW_Y);
    add(arrow_);
}

double MainToolBar::restingPlace() const {
    return StageLayers::WIN_HEIGHT - (isShowing_ ? BUTTION_HEIGHT : 0);
}

void MainToolBar::slide() {
    Tween::to(this, SLIDE).y(restingPlace()).updated(&Loop::redraw);
}

void MainToolBar::onDragStepY(int) {
    // A slide still under way would pull against the finger. The place is reckoned from the
    // resting place and the whole way since the press, not from single steps: with the bar up, 30
    // downwards gives WIN_HEIGHT - 60, and any way upwards leaves it at WIN_HEIGHT - 90.
    Tween::stopAll(this);
    const double lowest = StageLayers::WIN_HEIGHT;
    setY(std::clamp(restingPlace() + finger().y - pressY, lowest - BUTTION_HEIGHT, lowest));
}

void MainToolBar::onDragEnd() {
    // Holds the bar until slide has run, even if something called during the base method lets go
    // of it.
    const Ref<MainToolBar> keep = this;
    DragScrollBox::onDragEnd();
    slide(); // the drag may have been too short to move the bar
}
