#pragma once
#include "core/ani/Effect.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/ClipImage.h"
#include "core/ui/img/LoadImage.h"
#include "game/boot/IAccountLoginUi.h"

class AccountLoginView;
class LoginSubViewBase;
class QuickLoginCardView;
class RegisterAccountView;
class ServerSelectView;

// The start screen: a landscape, a hero who comes in from the left, and one of four forms.
//
// A tap on its lower right corner, then on the upper left, and both again, opens the log console; three others close
// it.
class LoginScreenView : public Sprite, public IAccountLoginUi {
public:
    LoginScreenView();

    Sprite& content() override { return *this; }
    void refresh() override;
    void clear() override;
    void switchView(int viewId) override;
    void setTitle(const std::string&, const std::string&) override {} // no form has a title

    void setServerLabel(const std::string& text) override;
    void setEnterDisabled(bool disabled) override;
    void setAccount(const std::string& userName, const std::string& password) override;
    void setSaveUser(bool save) override;
    void setAutoLogin(bool automatic) override;

    void setNotice(const std::string& languageKey, int line, uint32_t colour) override;
    void submitRegister() override;
    void resetRegister() override;

    void setRegionList(const std::vector<Xml>& regions, const std::string& selectedName) override;
    void setServerList(const std::vector<Xml>& servers, const std::string& selectedName) override;
    void setServerOkDisabled(bool disabled) override;
    void hideServerReturn() override;

    void showQuickCards(const QuickLoginRecord& quick, const AccountRecord& account, const std::string& regionName,
                        const std::string& serverName) override;

private:
    void initPwArray(); // adds the corners that open the log console
    void pwDebugOpenHandler(Button& corner);
    void addFrame();
    void showEnterEffect();

    // The figure of the hero, which comes in from the left.
    void addBodyMc();
    void onBody(Clip& clip);
    void addEvent();
    void effectHandler();

    const Ref<LoadImage> bg_ = make<LoadImage>();
    const Ref<Sprite> sceneLayer_ = make<Sprite>(); // where the forms are laid out
    const Ref<ClipImage> body_ = make<ClipImage>();
    const Ref<QuickLoginCardView> quickUi_;
    const Ref<ServerSelectView> serverUi_;
    const Ref<RegisterAccountView> registerUi_;
    const Ref<AccountLoginView> loginUi_;
    Ref<LoginSubViewBase> curUi_;
    Ref<Effect> loginEffect_;
    Point bodyTo_{50, 35};
    int bodyStep_ = 0; // how far the figure moves with the next frame
    std::string tappedCorners_;
};
