#pragma once
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"

#include <string>
#include <vector>

// One of the forms of the start screen. It has no rules of its own: what the player does there goes to the login flow
// as a notification, see LoginTypes.
class LoginSubViewBase : public Sprite {
public:
    // Text inputs float above the display, so they come and go on their own.
    virtual void attachInputs(bool /*shown*/) {}
    void showImages(); // which are unpacked only for a form that somebody opens

    const Ref<Sprite> effectLayer = make<Sprite>(); // below the button that leads into the game

protected:
    enum ButtonKind { NORMAL = 0, CURRENT_SERVER = 1, ALTERNATIVE = 2, SOCIAL_LOGIN = 4 };
    using Tap = Callback<void(Button&)>;

    // These add what they make.
    Ref<Button> createButton(const std::string& label, const std::string& styleName, const Tap& tap,
                             ButtonKind kind = NORMAL, Sprite* parent = nullptr);
    Ref<Button> createEnterButton(const Tap& tap); // adds `effectLayer` too
    Ref<SkinBitmap> addImage(const std::string& skin, const std::string& styleName, Sprite* parent = nullptr);

    static void switchTo(int viewId); // PanelIds::MOBILE_LOGIN ...
    void backToLogin();

private:
    struct Image {
        Ref<SkinBitmap> bitmap;
        std::string skin, styleName;
    };
    std::vector<Image> unseen_;
};
