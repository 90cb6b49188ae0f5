#pragma once
#include "core/mvc/IView.h"

class GodDartGameView;

// Leads the player to the wheel. While the wheel turns the player cannot leave, unless the server does not answer the
// throw.
class GodDartMapView : public IView {
public:
    GodDartMapView();
    ~GodDartMapView() override;

    void show() override;
    void close() override;

    // ---- What the controller has heard

    void update();               // shows the wheel at rest, without a dart
    void applyState();           // GodDartController::State
    void showResult(int sector); // the sector that was hit, from 1; 0 when the prize is not on the wheel

private:
    bool leave(); // false when the player has to stay

    const Ref<GodDartGameView> scene_;
};
