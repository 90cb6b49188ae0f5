#include "game/boot/LoginScreenView.h"

#include "core/Host.h"
#include "core/config/ResourcePaths.h"
#include "core/load/LoadPaths.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/MirroredSides.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"
#include "game/boot/AccountLoginView.h"
#include "game/boot/QuickLoginCardView.h"
#include "game/boot/RegisterAccountView.h"
#include "game/boot/ServerSelectView.h"
#include "game/config/PanelIds.h"

namespace {

constexpr std::string_view CODE = "3030"; // the corners, in the order of the taps

} // namespace

LoginScreenView::LoginScreenView()
    : quickUI(make<QuickLoginCardView>()), serverUI(make<ServerSelectView>()), regUI(make<RegisterAccountView>()),
      loginUI(make<AccountLoginView>()) {
    add(bg);
    initPwArray();
    addFrame();
    sceneLayer->setPosition(StageLayers::OFFSET_W, StageLayers::OFFSET_H);
    add(sceneLayer);
    if (Host::instance().isIPad()) {
        for (LoginSubViewBase* form : std::initializer_list<LoginSubViewBase*>{quickUI, serverUI, regUI, loginUI})
            form->setPosition(30, 61);
        bodyTo_ = {80, 100};
    }
    bodyMc->setPosition(bodyTo_);
}

void LoginScreenView::addFrame() {
    const Ref<Sprite> frame = make<Sprite>();
    const Ref<SkinBitmap> border = make<SkinBitmap>("bg_bg");
    frame->add(border);
    if (!ResourceStore::HIDE_LOGO) {
        const Ref<SkinBitmap> logo = make<SkinBitmap>("bg_logo");
        logo->setPosition(border->width() - 150 - logo->width(), 25);
        frame->add(logo);
    }
    ScreenAlign::alginScreenCenter(frame);
    add(frame);
}

void LoginScreenView::refresh() {
    const auto centre = [this] {
        ScreenAlign::alginScreenCenter(bg);
        drawing().clear();
        drawMirroredSides(*this, *bg);
    };
    bg->load(ResourcePaths::getMapPath(ResourcePaths::MOBILE_LOGIN_BG), {this, centre});
    addBodyMc();
}

void LoginScreenView::clear() {
    bodyMc->destroy();
    bg->destroy();
    drawing().clear();
    if (curUI)
        curUI->attachInputs(false);
}

void LoginScreenView::switchView(int viewId) {
    if (curUI) {
        curUI->removeFromParent();
        curUI->attachInputs(false);
        bodyMc->removeFromParent();
        bodyMc->destroy();
    }
    if (loginEffect)
        std::exchange(loginEffect, nullptr)->destroy();

    switch (viewId) {
    case PanelIds::MOBILE_LOGIN:
        curUI = loginUI;
        break;
    case PanelIds::MOBILE_REG:
        resetRegister();
        curUI = regUI;
        break;
    case PanelIds::MOBILE_SERVER:
        curUI = serverUI;
        break;
    case PanelIds::MOBILE_QUICK:
        curUI = quickUI;
        break;
    default:
        break;
    }
    if (viewId == PanelIds::MOBILE_LOGIN || viewId == PanelIds::MOBILE_QUICK) {
        sceneLayer->add(bodyMc);
        addEvent();
        addBodyMc();
    }
    if (!curUI)
        return;
    curUI->attachInputs(true);
    if (viewId == PanelIds::MOBILE_LOGIN || viewId == PanelIds::MOBILE_REG)
        showEnterEffect();
    sceneLayer->add(curUI);
}

void LoginScreenView::showEnterEffect() {
    loginEffect = Effect::fetch();
    loginEffect->setPosition(728, 511); // behind the button
    loginEffect->loopCount = FrameAnimation::LOOP_INFINITER;
    loginEffect->load(ResourcePaths::ENTERGAME_EFFECT);
    loginEffect->play();
    curUI->effectLayer->add(loginEffect);
}

void LoginScreenView::addBodyMc() {
    bodyMc->load(ResourcePaths::getCharBody("11005", LoadPaths::SWF), {this, &LoginScreenView::onBody});
}

void LoginScreenView::onBody(Clip& clip) {
    clip.setX(-80);
    clip.lastFrame = {&clip, &Clip::playAll}; // the clips in it, too
    clip.playAll();
    addEvent();
}

void LoginScreenView::addEvent() {
    bodyMc->setPosition(-bodyMc->width(), bodyTo_.y);
    NotificationBus::addToFrameProcessList({this, &LoginScreenView::effectHandler});
}

void LoginScreenView::effectHandler() {
    if (bodyMc->x() < bodyTo_.x) {
        bodyMc->setX(bodyMc->x() + count);
        count += 10;
        return;
    }
    bodyMc->setX(bodyTo_.x);
    count = 0;
    NotificationBus::removeFromFrameProcessList({this, &LoginScreenView::effectHandler});
}

void LoginScreenView::initPwArray() {
    const double right = StageLayers::WIN_WIDTH - 40, bottom = StageLayers::WIN_HEIGHT - 40;
    const Point places[] = {{0, 0}, {right, 0}, {0, bottom}, {right, bottom}};
    for (uint32_t id = 0; id < std::size(places); ++id) {
        const Ref<Button> corner = make<Button>(std::to_string(id), "bg_normal", "bg_normal");
        corner->id = id;
        corner->clickCallBack = {this, &LoginScreenView::pwDebugOpenHandler};
        corner->setAlpha(0); // it still takes taps
        DisplayUtil::drawHitBySpace(corner, 30);
        corner->setPosition(places[id]);
        add(corner);
    }
}

void LoginScreenView::pwDebugOpenHandler(Button& corner) {
    pushString += std::to_string(corner.id);
    if (pushString.ends_with(CODE)) {
        if (DebugLogConsole::debugMode())
            return;
        DebugLogConsole::setDebugMode(true);
        pushString.clear();
        return;
    }
    const auto hasBegun = [this] {
        for (size_t length = 1; length < CODE.size(); ++length)
            if (pushString.ends_with(CODE.substr(0, length)))
                return true;
        return false;
    };
    if (pushString.size() < 3 || hasBegun())
        return;
    pushString.clear();
    DebugLogConsole::setDebugMode(false);
}

void LoginScreenView::setServerLabel(const std::string& text) {
    loginUI->setServerLabel(text);
}

void LoginScreenView::setEnterDisabled(bool disabled) {
    loginUI->setEnterDisabled(disabled);
}

void LoginScreenView::setAccount(const std::string& userName, const std::string&) {
    loginUI->setAccount(userName);
}

void LoginScreenView::setSaveUser(bool save) {
    loginUI->setSaveUser(save);
}

void LoginScreenView::setAutoLogin(bool automatic) {
    loginUI->setAutoLogin(automatic);
}

void LoginScreenView::setNotice(const std::string& languageKey, int line, uint32_t colour) {
    regUI->setNotice(languageKey, line, colour);
}

void LoginScreenView::submitRegister() {
    regUI->submitRegister();
}

void LoginScreenView::resetRegister() {
    regUI->resetRegister();
}

void LoginScreenView::setRegionList(const std::vector<Xml>& regions, const std::string& selectedName) {
    serverUI->setRegionList(regions, selectedName);
}

void LoginScreenView::setServerList(const std::vector<Xml>& servers, const std::string& selectedName) {
    serverUI->setServerList(servers, selectedName);
}

void LoginScreenView::setServerOkDisabled(bool disabled) {
    serverUI->okButton->setDisabled(disabled);
}

void LoginScreenView::hideServerReturn() {
    serverUI->hideServerReturn();
}

void LoginScreenView::showQuickCards(const QuickLoginRecord& quick, const AccountRecord& account, const std::string&,
                                     const std::string&) {
    quickUI->showQuickCards(quick, account);
}
