#pragma once
#include "core/mvc/IView.h"

class BeautyReceiveScene;

// Leads the player to the four beauties who are won by visits, and back to where he was.
class BeautyReceiveMapView : public IView {
public:
    ~BeautyReceiveMapView() override;

    void show() override;
    void close() override;
    void clear() override;

    // ---- What the controllers have heard

    void setStateInfo(); // who can be won, and whether the player may still come today
    void showRechargeReceived();

private:
    Ref<BeautyReceiveScene> scene_; // from the first time that a player goes there
};
