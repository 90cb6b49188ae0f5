/*
 * Builds the role creation screen and keeps the current choice. A page change refills the page,
 * picks one of its two roles at random and updates the job name, description and stars; a tap goes
 * through the same selectHandler. The start button turns the chosen id into a template id and
 * passes it on with the typed name. Pages count from 1, while roles_ and the job tables count from
 * 0. Names are drawn outside the view and come back through setRoleName.
 */
#include "game/boot/CreateRoleView.h"

#include "core/Host.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/MirroredSides.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/PagedScrollBox.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/StringUtil.h"
#include "game/boot/CreateRoleBodyOption.h"
#include "game/boot/JobNameStrip.h"
#include "game/boot/PlatformRegistry.h"
#include "game/boot/RoleStarRating.h"
#include "game/config/GamePropertyKeys.h"
#include "runtime/base/Text.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

// Step between the left edges of two cards: the first on a page stands at x = 0, the second at
// 145.
constexpr double CARD_WIDTH = 145;
constexpr double STARS_Y = 350;
constexpr double LOGO_HEIGHT = 157;
constexpr int MOST_LETTERS = 12;

} // namespace

CreateRoleView::CreateRoleView()
    : charImg_(make<LoadImage>()), charDesc_(make<SkinBitmap>()), charJob_(make<JobNameStrip>()),
      charProp_(make<RoleStarRating>()), userName_(make<BaseTextField>(true)), page_(make<PagedScrollBox>()) {
    add(bg_);
    const auto centre = [this] {
        ScreenAlign::alginScreenCenter(bg_);
        drawMirroredSides(*this, *bg_);
    };
    // The centring runs as a callback of the load because it depends on the size of the picture.
    bg_->load(ResourcePaths::getMapPath(ResourcePaths::SELECT_BG), {this, centre});
    add(main_);
    if (Host::instance().isIPad())
        main_->setPosition(25, 60);
    right_->setX(StageLayers::OFFSET_W * 2);
    main_->add(right_);

    addLogo();
    charImg_->setStyleName("selectui.charImg_r");
    right_->add(charImg_);
    main_->add(make<SkinBitmap>("selectchar_rolebg", "selectchar_rolebg"));
    right_->add(make<SkinBitmap>("selectchar_bg", "selectchar_bg"));
    right_->add(make<SkinBitmap>("selectchar_descbg", "selectchar_descbg"));
    addJob();
    // The steps from here on add to main_ in drawing order, so the name field and its buttons lie
    // above the pages.
    initChar();
    addName();
    addStart();
}

void CreateRoleView::addLogo() {
    const Ref<Bitmap> logo = PlatformRegistry::curPlatform().platformLogo();
    if (!logo || !logo->picture())
        return;
    // Every logo gets the same height: a picture 314 high is scaled by 0.5.
    logo->setScale(LOGO_HEIGHT / logo->picture()->height());
    // One logo width to the left of the centred position: a logo 200 wide in a window of 960 gets
    // x = 380 - 200 = 180.
    logo->setPosition((StageLayers::WIN_WIDTH - logo->width()) / 2 - logo->width(),
                      ResourceStore::getStyle("selectchar_logo").y);
    main_->add(logo);
}

void CreateRoleView::addJob() {
    charJob_->setStyleName("selectui.charName");
    charDesc_->setStyleName("selectui.charDesc");
    right_->add(charDesc_);
    charProp_->setStyleName("selectui_charProp");
    right_->add(charProp_);
}

void CreateRoleView::addName() {
    for (const char* skin : {"selectchar_input", "selectchar_create"})
        main_->add(make<SkinBitmap>(skin, skin));
    userName_->setStyleName("selectui.userName");
    userName_->setEditable(true);
    userName_->setMaxChars(MOST_LETTERS);
    main_->add(userName_);

    const Ref<Button> dice = make<Button>("", "selectchar_random", "selectchar_random");
    dice->setStyleName("selectui.random");
    // The view makes up no name itself. It calls whoever registered through onRandomName.
    dice->clickCallBack = {this, [this] { drawName_(); }};
    main_->add(dice);

    const Ref<BaseTextField> notice = BaseTextField::styled("selectui.notice");
    notice->fitHtml(ResourceStore::getHtmlLang("selectui.notice"));
    main_->add(notice);
}

void CreateRoleView::addStart() {
    const Ref<Button> start = make<Button>("", "text_start_up", "text_start_down");
    start->setStyleName("selectui.submit");
    start->setAlpha(0.6);
    start->clickCallBack = {this, &CreateRoleView::startHandler};

    loginEffect_ = Effect::fetch();
    loginEffect_->setPosition(start->x() + 60, start->y() + 58); // behind the button
    loginEffect_->loopCount = FrameAnimation::LOOP_INFINITER;
    loginEffect_->load(ResourcePaths::ENTERGAME_EFFECT);
    loginEffect_->play();
    right_->add(loginEffect_);
    right_->add(start);
}

// The order of CHARIMG_ID_LIST decides the pages: entries 0 and 1 are page 1, entries 2 and 3 page
// 2. The list must hold at least ROLES ids, because the pages index roles_ without a check.
void CreateRoleView::initChar() {
    for (const int id : GamePropertyKeys::CHARIMG_ID_LIST) {
        const Ref<CreateRoleBodyOption> role = make<CreateRoleBodyOption>(id);
        // The size before the push is the index of this role, so its remainder by PER_PAGE gives
        // the column: the role with index 3 gets x = 145.
        role->setX(double(roles_.size() % PER_PAGE) * CARD_WIDTH);
        role->clickCallBack = {this, &CreateRoleView::selectHandler};
        roles_.push_back(role);
    }
    page_->setStyleName("SelectCharUI.page");
    page_->setViewRect({0, -60, 285, 430});
    page_->preShowCallBack = {this, &CreateRoleView::showNextPage};
    page_->pageChangeCallBack = {this, &CreateRoleView::showRolePage};
    const int first = StringUtil::randRange(1, PAGES);
    page_->setPages(first, PAGES);
    main_->add(page_);
    // The first page is filled by hand, after the scroll box knows its pages and the callbacks are
    // in place. From then on pageChangeCallBack does it.
    showRolePage(first);
}

void CreateRoleView::showNextPage(int number) {
    for (int i = 0; i < PER_PAGE; ++i)
        page_->addItem(roles_[size_t((number - 1) * PER_PAGE + i)], true);
}

// Takes numbers from 1 to PAGES. The container is emptied first, which also removes the neighbour
// that showNextPage has added during the swipe.
void CreateRoleView::showRolePage(int number) {
    const int first = (number - 1) * PER_PAGE;
    page_->container().removeAll();
    for (int i = 0; i < PER_PAGE; ++i)
        page_->addItem(roles_[size_t(first + i)]);
    // Each page opens with a random one of its two roles: on page 3, first is 4 and the choice
    // falls on index 4 or 5.
    selectHandler(*roles_[size_t(first + StringUtil::randRange(0, PER_PAGE - 1))]);

    // Previous, current and next job, wrapping at both ends: page 1 gives 3, 1, 2 and page 3 gives
    // 2, 3, 1.
    charJob_->setJobs(number > 1 ? number - 1 : PAGES, number, number < PAGES ? number + 1 : 1);
    // removeAll has taken the name strip out with the cards, so it is added again on each page.
    page_->addItem(charJob_);
    charDesc_->setBg("selectchar_desc" + std::to_string(number));
    const auto& [life, defence, attack] = GamePropertyKeys::JOB_PROP[size_t(number - 1)];
    charProp_->update(life, defence, attack);
}

// The old choice is released before the new one is set. In the other order, a tap on the role
// already chosen would leave it grey.
void CreateRoleView::selectHandler(CreateRoleBodyOption& role) {
    if (curSelect_)
        curSelect_->setChosen(false);
    curSelect_ = &role;
    curSelectId_ = role.id;
    role.setChosen(true);
    // The figure's file name is the id followed by 1: id 7 asks for "71".
    charImg_->load(ResourcePaths::getCharBody(std::to_string(role.id) + "1", "png"));
    flashSelection();
}

void CreateRoleView::flashSelection() {
    charProp_->setY(STARS_Y);
    for (DisplayObject* image : std::initializer_list<DisplayObject*>{charImg_, charDesc_}) {
        // Back to full opacity first, or a quick second tap would start its flash from a
        // half-faded picture.
        image->setAlpha(1);
        Tween::to(image, 0.2).alpha(0.1).yoyo(1);
    }
}

void CreateRoleView::startHandler() {
    const auto& ids = GamePropertyKeys::CHARIMG_ID_LIST;
    // Both id lists run in parallel, so the position in one is valid in the other. An id that is
    // not found gives index == size, and the template id becomes -1.
    const size_t index = size_t(std::ranges::find(ids, curSelectId_) - ids.begin());
    start_(roleName(), index < ids.size() ? GamePropertyKeys::TEMPLATE_ID_LIST[index] : -1);
}

void CreateRoleView::setRoleName(const std::string& name) {
    userName_->setText(name);
    // The caret goes behind the last letter, so the player can go on typing after a drawn name.
    const int end = textLength(name);
    userName_->setSelection(end, end);
}

std::string CreateRoleView::roleName() const {
    return userName_->text();
}

// Ends the view for good and may run only once: loginEffect_ and charImg_ are null afterwards and
// are used here without a check. Dropping start_ lets go of the listener, and taking the focus
// away ends typing in the name field.
void CreateRoleView::clear() {
    std::exchange(loginEffect_, nullptr)->destroy();
    if (StageLayers::stage)
        StageLayers::stage->setFocus(nullptr);
    start_ = {};
    curSelect_ = nullptr;
    curSelectId_ = -1;
    charImg_->destroy();
    charImg_ = nullptr;
    bg_->destroy();
    main_->removeAll();
}
