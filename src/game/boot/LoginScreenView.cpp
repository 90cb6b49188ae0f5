/*
 * Builds the start screen and shows one form at a time in it. All four forms exist from the
 * constructor on, so the setters can fill a form before switchView puts it on the stage.
 * switchView first takes away the old form, figure and button effect, then chooses the new form
 * and adds what belongs to it. The figure loads on its own and slides in through a handler that
 * runs with each frame until it has arrived. Invisible buttons in the corners collect taps that
 * switch the log console.
 */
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

// A digit is the index of a corner in initPwArray, so changing the order there changes the code.
constexpr std::string_view CODE = "3030"; // the corners, in the order of the taps

} // namespace

// The forms are made here and not in the header, which knows their classes only by forward
// declarations.
LoginScreenView::LoginScreenView()
    : quickUi_(make<QuickLoginCardView>()), serverUi_(make<ServerSelectView>()),
      registerUi_(make<RegisterAccountView>()), loginUi_(make<AccountLoginView>()) {
    add(bg_);
    initPwArray();
    addFrame();
    sceneLayer_->setPosition(StageLayers::OFFSET_W, StageLayers::OFFSET_H);
    add(sceneLayer_);
    if (Host::instance().isIPad()) {
        for (LoginSubViewBase* form :
             std::initializer_list<LoginSubViewBase*>{quickUi_, serverUi_, registerUi_, loginUi_})
            form->setPosition(30, 61);
        bodyTo_ = {80, 100};
    }
    body_->setPosition(bodyTo_);
}

void LoginScreenView::addFrame() {
    const Ref<Sprite> frame = make<Sprite>();
    const Ref<SkinBitmap> border = make<SkinBitmap>("bg_bg");
    frame->add(border);
    if (!ResourceStore::HIDE_LOGO) {
        const Ref<SkinBitmap> logo = make<SkinBitmap>("bg_logo");
        // The logo's right edge stays 150 from that of the border: with a border of 1000 and a
        // logo of 200, it starts at 650.
        logo->setPosition(border->width() - 150 - logo->width(), 25);
        frame->add(logo);
    }
    ScreenAlign::alginScreenCenter(frame);
    add(frame);
}

void LoginScreenView::refresh() {
    // This waits for the picture, whose size is needed to centre it and to draw the sides.
    // Clearing first keeps the sides of an earlier load from staying underneath.
    const auto centre = [this] {
        ScreenAlign::alginScreenCenter(bg_);
        drawing().clear();
        drawMirroredSides(*this, *bg_);
    };
    bg_->load(ResourcePaths::getMapPath(ResourcePaths::MOBILE_LOGIN_BG), {this, centre});
    addBodyMc();
}

void LoginScreenView::clear() {
    body_->destroy();
    bg_->destroy();
    drawing().clear();
    // The form stays in curUi_ without its inputs, so the next switchView can still remove it.
    if (curUi_)
        curUi_->attachInputs(false);
}

void LoginScreenView::switchView(int viewId) {
    if (curUi_) {
        curUi_->removeFromParent();
        curUi_->attachInputs(false);
        body_->removeFromParent();
        body_->destroy();
    }
    // The member is emptied before the effect is destroyed, so it never points to a destroyed one.
    // A form without an effect then simply leaves it null.
    if (loginEffect_)
        std::exchange(loginEffect_, nullptr)->destroy();

    switch (viewId) {
    case PanelIds::MOBILE_LOGIN:
        curUi_ = loginUi_;
        break;
    case PanelIds::MOBILE_REG:
        // The registration form is reset each time it is opened, so no earlier entries or notices
        // are carried over.
        resetRegister();
        curUi_ = registerUi_;
        break;
    case PanelIds::MOBILE_SERVER:
        curUi_ = serverUi_;
        break;
    case PanelIds::MOBILE_QUICK:
        curUi_ = quickUi_;
        break;
    // An unknown id leaves curUi_ alone: the form removed above comes back, but without the
    // figure. If there was none yet, the method ends at the null check below.
    default:
        break;
    }
    if (viewId == PanelIds::MOBILE_LOGIN || viewId == PanelIds::MOBILE_QUICK) {
        sceneLayer_->add(body_);
        // The figure is put outside at once; onBody does this again when the clip is there,
        // because the start depends on its width.
        addEvent();
        addBodyMc();
    }
    if (!curUi_)
        return;
    curUi_->showImages();
    curUi_->attachInputs(true);
    if (viewId == PanelIds::MOBILE_LOGIN || viewId == PanelIds::MOBILE_REG)
        showEnterEffect();
    sceneLayer_->add(curUi_);
}

// Needs curUi_ to be the new form already, since the effect goes into that form's own layer.
void LoginScreenView::showEnterEffect() {
    loginEffect_ = Effect::fetch();
    loginEffect_->setPosition(728, 511); // behind the button
    loginEffect_->loopCount = FrameAnimation::LOOP_INFINITER;
    loginEffect_->load(ResourcePaths::ENTERGAME_EFFECT);
    loginEffect_->play();
    curUi_->effectLayer->add(loginEffect_);
}

void LoginScreenView::addBodyMc() {
    body_->load(ResourcePaths::getCharBody("11005", LoadPaths::SWF), {this, &LoginScreenView::onBody});
}

void LoginScreenView::onBody(Clip& clip) {
    clip.setX(-80);
    clip.lastFrame = {&clip, &Clip::playAll}; // else the clips inside would stop
    clip.playAll();
    addEvent();
}

void LoginScreenView::addEvent() {
    // A full width to the left of zero, the figure is just out of sight.
    body_->setPosition(-body_->width(), bodyTo_.y);
    NotificationBus::addToFrameProcessList({this, &LoginScreenView::effectHandler});
}

void LoginScreenView::effectHandler() {
    if (body_->x() < bodyTo_.x) {
        // The step grows by 10 a frame, beginning with 0. From -300 to a goal of 50 the figure
        // stands at -300, -290, -270, -240, -200, -150, -90, -20 and 60; the tenth frame sets it
        // back to exactly 50 and ends the movement.
        body_->setX(body_->x() + bodyStep_);
        bodyStep_ += 10;
        return;
    }
    body_->setX(bodyTo_.x);
    bodyStep_ = 0;
    NotificationBus::removeFromFrameProcessList({this, &LoginScreenView::effectHandler});
}

void LoginScreenView::initPwArray() {
    const double right = StageLayers::WIN_WIDTH - 40, bottom = StageLayers::WIN_HEIGHT - 40;
    // Upper left is 0, upper right 1, lower left 2 and lower right 3.
    const Point places[] = {{0, 0}, {right, 0}, {0, bottom}, {right, bottom}};
    for (uint32_t id = 0; id < std::size(places); ++id) {
        const Ref<Button> corner = make<Button>(std::to_string(id), "bg_normal", "bg_normal");
        corner->id = id;
        corner->clickCallBack = {this, &LoginScreenView::pwDebugOpenHandler};
        corner->setAlpha(0); // an invisible button still takes taps
        DisplayUtil::drawHitBySpace(corner, 30);
        corner->setPosition(places[id]);
        add(corner);
    }
}

void LoginScreenView::pwDebugOpenHandler(Button& corner) {
    tappedCorners_ += std::to_string(corner.id);
    // Only the end of the string counts, so wrong taps before the code do no harm. If the console
    // is already on, the code leaves it on.
    if (tappedCorners_.ends_with(CODE)) {
        if (DebugLogConsole::debugMode())
            return;
        DebugLogConsole::setDebugMode(true);
        tappedCorners_.clear();
        return;
    }
    // Tells whether the last taps could still grow into the code, that is, whether they end in
    // "3", "30" or "303".
    const auto hasBegun = [this] {
        for (size_t length = 1; length < CODE.size(); ++length)
            if (tappedCorners_.ends_with(CODE.substr(0, length)))
                return true;
        return false;
    };
    // With the console on, the taps 1, 1, 1 close it. After 1, 1, 3 it stays, since the 3 may
    // begin the code; a further 1 then closes it.
    if (tappedCorners_.size() < 3 || hasBegun())
        return;
    tappedCorners_.clear();
    DebugLogConsole::setDebugMode(false);
}

void LoginScreenView::setServerLabel(const std::string& text) {
    loginUi_->setServerLabel(text);
}

void LoginScreenView::setEnterDisabled(bool disabled) {
    loginUi_->setEnterDisabled(disabled);
}

// Only the name reaches the form; the password is dropped.
void LoginScreenView::setAccount(const std::string& userName, const std::string&) {
    loginUi_->setAccount(userName);
}

void LoginScreenView::setSaveUser(bool save) {
    loginUi_->setSaveUser(save);
}

void LoginScreenView::setAutoLogin(bool automatic) {
    loginUi_->setAutoLogin(automatic);
}

void LoginScreenView::setNotice(const std::string& languageKey, int line, uint32_t colour) {
    registerUi_->setNotice(languageKey, line, colour);
}

void LoginScreenView::submitRegister() {
    registerUi_->submitRegister();
}

void LoginScreenView::resetRegister() {
    registerUi_->resetRegister();
}

void LoginScreenView::setRegionList(const std::vector<Xml>& regions, const std::string& selectedName) {
    serverUi_->setRegionList(regions, selectedName);
}

void LoginScreenView::setServerList(const std::vector<Xml>& servers, const std::string& selectedName) {
    serverUi_->setServerList(servers, selectedName);
}

void LoginScreenView::setServerOkDisabled(bool disabled) {
    serverUi_->okButton->setDisabled(disabled);
}

void LoginScreenView::hideServerReturn() {
    serverUi_->hideServerReturn();
}

void LoginScreenView::showQuickCards(const QuickLoginRecord& quick, const AccountRecord& account,
                                     const std::string& regionName, const std::string& serverName) {
    quickUi_->showQuickCards(quick, account, regionName, serverName);
}
