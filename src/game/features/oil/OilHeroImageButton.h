/*
 * Forwards a tap and the start and end of a long press to three callbacks that the owner sets, as
 * TwelveHeroChallengeWindow does in its constructor.
 */
#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/img/LoadImage.h"

// A loaded picture that can be tapped and held.
class OilHeroImageButton : public LoadImage, public IClickable, public ILongPressTip {
public:
    Callback<void()> clickCallBack;
    Callback<void()> tipShowCallBack;
    Callback<void()> tipHideCallBack;

    void onClick() override { clickCallBack(); }
    void showLongPressTip() override { tipShowCallBack(); }
    void hideLongPressTip() override { tipHideCallBack(); }
};
