/*
 * Makes the buttons and pictures that the forms of the start screen have in common and adds each
 * to the form, or to the parent that the caller names. A picture goes in bare: addImage only notes
 * its skin and style, and showImages applies them later. Until then the bitmap has its place among
 * the children but shows nothing. Changes from one form to another go out as a notification that
 * carries the id of the wanted form.
 */
#include "game/boot/LoginSubViewBase.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"

namespace {

struct Skins {
    std::string up;
    std::string down;
    std::string disabled; // without one, the button turns grey
};

const std::map<int, Skins> SKINS = {{0, {"btn_up1", "btn_down1", ""}},
                                    {1, {"bg_curserver", "bg_curserver", "bg_curserver"}},
                                    {2, {"btn_up3", "btn_down3", ""}},
                                    {4, {"btn_lg_lang_fbLogin", "btn_lg_lang_fbLogin", "btn_lg_lang_fbLogin"}}};
constexpr int LABEL_SIZE = 24;

} // namespace

Ref<Button> LoginSubViewBase::createButton(const std::string& label, const std::string& styleName, const Tap& tap,
                                           ButtonKind kind, Sprite* parent) {
    // Here at() throws for a kind that has no entry, so a new ButtonKind needs a row in SKINS too.
    const Skins& skins = SKINS.at(kind);
    const Ref<Button> button =
        make<Button>(label, skins.up, skins.down, "", skins.disabled, kind == NORMAL || kind == ALTERNATIVE);
    button->setStyleName(styleName);
    button->normalColor = 0xFFFFFF;
    button->labelField->setDefaultFormat(BaseTextField::getTextFormat(LABEL_SIZE));
    button->setText(label);
    button->clickCallBack = tap;
    (parent ? parent : this)->add(button);
    return button;
}

Ref<Button> LoginSubViewBase::createEnterButton(const Tap& tap) {
    add(effectLayer);
    const Ref<Button> button = make<Button>("", "text_start_up", "text_start_down");
    button->setStyleName("mobile_enterGame");
    button->setAlpha(0.7);
    button->clickCallBack = tap;
    add(button);
    return button;
}

Ref<SkinBitmap> LoginSubViewBase::addImage(const std::string& skin, const std::string& styleName, Sprite* parent) {
    const Ref<SkinBitmap> bitmap = make<SkinBitmap>();
    (parent ? parent : this)->add(bitmap);
    unseen_.push_back({bitmap, skin, styleName});
    return bitmap;
}

void LoginSubViewBase::showImages() {
    // The exchange empties the list before the loop begins. A second call therefore finds nothing
    // to do, while pictures added after the first one wait for the next.
    for (const Image& image : std::exchange(unseen_, {})) {
        image.bitmap->setBg(image.skin);
        image.bitmap->setStyleName(image.styleName);
    }
}

void LoginSubViewBase::switchTo(int viewId) {
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_SWITCH, viewId);
}

void LoginSubViewBase::backToLogin() {
    switchTo(PanelIds::MOBILE_LOGIN);
}
