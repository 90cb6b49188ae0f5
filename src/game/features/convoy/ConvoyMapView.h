#pragma once
#include "core/mvc/IView.h"
#include "runtime/time/Timer.h"

class ConvoySceneView;
struct ConvoyBoatRecord;
struct Long64;
struct Offer;

// Leads the player to the river and back. It keeps the scene up to date with the daily counters and the waits, which
// other controllers hold.
class ConvoyMapView : public IView {
public:
    ConvoyMapView();
    ~ConvoyMapView() override;

    void enterConvoy(); // asks the server, whose list of boats opens the river
    void show() override;
    void close() override; // also below a battle, which then leads back to the scene before the river

    ConvoySceneView& scene() const { return *scene_; }

    // The waits have changed. The river reads them when it opens, so nobody tells a closed one.
    void updateConvoyCd();
    void updateInterceptCd();

private:
    void leave();
    void updateDailyCounts();
    void intercept(const ConvoyBoatRecord& boat);
    Offer interception(const Long64& ownerId) const;
    void onGone();

    const Ref<ConvoySceneView> scene_;
    bool isOpen_ = false; // also while a battle lies above it
    Timer leaving_{3000, 1, {this, &ConvoyMapView::close}};
};
