/*
 * Puts a background and one button in the middle of the screen and passes a tap on to
 * loginCallback.
 */
#include "game/boot/PlatformLoginButtonScreen.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/utils/DisplayUtil.h"
#include "game/boot/PackedPicture.h"

PlatformLoginButtonScreen::PlatformLoginButtonScreen() {
    const Ref<Bitmap> background = make<Bitmap>(packedPicture("loginBtnBgUI"));
    const Ref<Button> button = make<Button>(ResourceStore::getLang("platform_LoginBtnTxt"), "btn_up1", "btn_down1");
    // The member is read at the tap, so it may be set after construction.
    button->clickCallBack = {this, [this] { loginCallback(); }};
    // The background goes first, to lie below the button.
    for (const Ref<DisplayObject>& part : {Ref<DisplayObject>(background), Ref<DisplayObject>(button)}) {
        ScreenAlign::alginScreenCenter(part);
        add(part);
    }
}
