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

constexpr double CARD_WIDTH = 145;
constexpr double STARS_Y = 350;
constexpr double LOGO_HEIGHT = 157;
constexpr int MOST_LETTERS = 12;

} // namespace

CreateRoleView::CreateRoleView()
    : _charImg(make<LoadImage>()), _charDesc(make<SkinBitmap>()), _charJob(make<JobNameStrip>()),
      _charProp(make<RoleStarRating>()), _userName(make<BaseTextField>(true)), page(make<PagedScrollBox>()) {
    add(bg);
    const auto centre = [this] {
        ScreenAlign::alginScreenCenter(bg);
        drawMirroredSides(*this, *bg);
    };
    bg->load(ResourcePaths::getMapPath(ResourcePaths::SELECT_BG), {this, centre});
    add(main_);
    if (Host::instance().isIPad())
        main_->setPosition(25, 60);
    right_->setX(StageLayers::OFFSET_W * 2);
    main_->add(right_);

    addLogo();
    _charImg->setStyleName("selectui.charImg_r");
    right_->add(_charImg);
    main_->add(make<SkinBitmap>("selectchar_rolebg", "selectchar_rolebg"));
    right_->add(make<SkinBitmap>("selectchar_bg", "selectchar_bg"));
    right_->add(make<SkinBitmap>("selectchar_descbg", "selectchar_descbg"));
    addJob();
    initChar();
    addName();
    addStart();
}

void CreateRoleView::addLogo() {
    const Ref<Bitmap> logo = PlatformRegistry::curPlatform().platformLogo();
    if (!logo || !logo->picture())
        return;
    logo->setScale(LOGO_HEIGHT / logo->picture()->height());
    logo->setPosition((StageLayers::WIN_WIDTH - logo->width()) / 2 - logo->width(),
                      ResourceStore::getStyle("selectchar_logo").y);
    main_->add(logo);
}

void CreateRoleView::addJob() {
    _charJob->setStyleName("selectui.charName");
    _charDesc->setStyleName("selectui.charDesc");
    right_->add(_charDesc);
    _charProp->setStyleName("selectui_charProp");
    right_->add(_charProp);
}

void CreateRoleView::addName() {
    for (const char* skin : {"selectchar_input", "selectchar_create"})
        main_->add(make<SkinBitmap>(skin, skin));
    _userName->setStyleName("selectui.userName");
    _userName->setEditable(true);
    _userName->setMaxChars(MOST_LETTERS);
    main_->add(_userName);

    const Ref<Button> dice = make<Button>("", "selectchar_random", "selectchar_random");
    dice->setStyleName("selectui.random");
    dice->clickCallBack = {this, [this] { drawName_(); }};
    main_->add(dice);

    const Ref<BaseTextField> notice = make<BaseTextField>();
    notice->setStyleName("selectui.notice");
    notice->fitHtml(ResourceStore::getHtmlLang("selectui.notice"));
    main_->add(notice);
}

void CreateRoleView::addStart() {
    const Ref<Button> start = make<Button>("", "text_start_up", "text_start_down");
    start->setStyleName("selectui.submit");
    start->setAlpha(0.6);
    start->clickCallBack = {this, &CreateRoleView::startHandler};

    loginEffect = Effect::fetch();
    loginEffect->setPosition(start->x() + 60, start->y() + 58); // behind the button
    loginEffect->loopCount = FrameAnimation::LOOP_INFINITER;
    loginEffect->load(ResourcePaths::ENTERGAME_EFFECT);
    loginEffect->play();
    right_->add(loginEffect);
    right_->add(start);
}

void CreateRoleView::initChar() {
    for (const int id : GamePropertyKeys::CHARIMG_ID_LIST) {
        const Ref<CreateRoleBodyOption> role = make<CreateRoleBodyOption>(id);
        role->setX(double(roleBtnArray.size() % perPageNum) * CARD_WIDTH);
        role->clickCallBack = {this, &CreateRoleView::selectHandler};
        roleBtnArray.push_back(role);
    }
    page->setStyleName("SelectCharUI.page");
    page->setViewRect({0, -60, 285, 430});
    page->preShowCallBack = {this, &CreateRoleView::showNextPage};
    page->pageChangeCallBack = {this, &CreateRoleView::showRolePage};
    const int first = StringUtil::randRange(1, PAGES);
    page->setPages(first, PAGES);
    main_->add(page);
    showRolePage(first);
}

void CreateRoleView::showNextPage(int number) {
    for (int i = 0; i < perPageNum; ++i)
        page->addItem(roleBtnArray[size_t((number - 1) * perPageNum + i)], true);
}

void CreateRoleView::showRolePage(int number) {
    const int first = (number - 1) * perPageNum;
    page->container().removeAll();
    for (int i = 0; i < perPageNum; ++i)
        page->addItem(roleBtnArray[size_t(first + i)]);
    selectHandler(*roleBtnArray[size_t(first + StringUtil::randRange(0, perPageNum - 1))]);

    _charJob->setJobs(number > 1 ? number - 1 : PAGES, number, number < PAGES ? number + 1 : 1);
    page->addItem(_charJob);
    _charDesc->setBg("selectchar_desc" + std::to_string(number));
    const auto& [life, defence, attack] = GamePropertyKeys::JOB_PROP[size_t(number - 1)];
    _charProp->update(life, defence, attack);
}

void CreateRoleView::selectHandler(CreateRoleBodyOption& role) {
    if (_curSelect)
        _curSelect->setChosen(false);
    _curSelect = &role;
    _curSelectId = role.id;
    role.setChosen(true);
    _charImg->load(ResourcePaths::getCharBody(std::to_string(role.id) + "1", "png"));
    flashSelection();
}

void CreateRoleView::flashSelection() {
    _charProp->setY(STARS_Y);
    for (DisplayObject* image : std::initializer_list<DisplayObject*>{_charImg, _charDesc}) {
        image->setAlpha(1);
        Tween::to(image, 0.2).alpha(0.1).yoyo(1);
    }
}

void CreateRoleView::startHandler() {
    const auto& ids = GamePropertyKeys::CHARIMG_ID_LIST;
    const size_t index = size_t(std::ranges::find(ids, _curSelectId) - ids.begin());
    start_(roleName(), index < ids.size() ? GamePropertyKeys::TEMPLATE_ID_LIST[index] : -1);
}

void CreateRoleView::setRoleName(const std::string& name) {
    _userName->setText(name);
    const int end = textLength(name);
    _userName->setSelection(end, end);
}

std::string CreateRoleView::roleName() const {
    return _userName->text();
}

void CreateRoleView::clear() {
    std::exchange(loginEffect, nullptr)->destroy();
    if (StageLayers::stage)
        StageLayers::stage->setFocus(nullptr);
    start_ = {};
    _curSelect = nullptr;
    _curSelectId = -1;
    _charImg->destroy();
    _charImg = nullptr;
    bg->destroy();
    main_->removeAll();
}
