#pragma once
#include "core/mvc/IView.h"
#include "core/mvc/Subscriptions.h"
#include "runtime/time/Timer.h"

class ConvoySceneView;
struct ConvoyBoatRecord;

// Leads the player to the river, and keeps it up to date with what he has left for today and what he has to wait for.
class ConvoyMapView : public IView {
public:
    ConvoyMapView();
    ~ConvoyMapView() override;

    void enterConvoy(); // asks the server, whose list of boats opens the river
    void show() override;
    void close() override; // also below a battle, which ends where the player came from then
    void clear() override;

    ConvoySceneView& scene() const { return *scene_; }

    // The cooldowns have changed. A river that is not there reads them when it opens.
    void updateConvoyCd();
    void updateInterceptCd();

private:
    void leave();
    void updateDailyCounts();
    void intercept(const ConvoyBoatRecord& boat);
    void speedUp(int kind);
    void onGone();

    const Ref<ConvoySceneView> scene_;
    bool isOpen_ = false; // also while a battle lies above it
    Timer leaving_{3000, 1, {this, &ConvoyMapView::close}};
    Subscriptions heard_;
};
