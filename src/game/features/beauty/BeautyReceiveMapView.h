#pragma once
#include "core/mvc/IView.h"

class BeautyReceiveScene;

// Leads the player to the four beauties who are won by visits, and back to where he was.
class BeautyReceiveMapView : public IView {
public:
    ~BeautyReceiveMapView() override;

    void show() override;
    void close() override;

    // ---- What the server says

    void setStateInfo();         // who can be won, and whether the player may still come today
    void showRechargeReceived(); // the player has taken the gift for patrons

private:
    Ref<BeautyReceiveScene> scene_; // made when the player goes there for the first time
};
