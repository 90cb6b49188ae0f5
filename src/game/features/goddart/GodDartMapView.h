#pragma once
#include "core/mvc/IView.h"

class GodDartGameView;

// Leads the player to the wheel. While it turns he cannot leave, unless the server does not answer his throw.
class GodDartMapView : public IView {
public:
    GodDartMapView();
    ~GodDartMapView() override;

    void show() override;
    void close() override;
    void clear() override;

    // ---- What the controller has heard

    void update();               // the wheel at rest, without a dart
    void applyState();           // GodDartController::State
    void showResult(int sector); // from 1; 0 when the prize is not on the wheel

private:
    bool leave();

    const Ref<GodDartGameView> scene_;
};
