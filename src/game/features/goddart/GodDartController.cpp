#include "game/features/goddart/GodDartController.h"

#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "game/features/goddart/GodDartMapView.h"
#include "game/features/goddart/GodDartMessages.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

constexpr int PATIENCE = 5; // seconds

GodDartMapView& view() {
    return views().godDartMap();
}

} // namespace

void GodDartController::dartInfoReceived(const GodDartStateRecord& info) {
    state = READY;
    data = info;
    if (std::exchange(isFirst_, false))
        return views().mainHud().topBar().addTopFunc(TopFunctionIds::GOD_DART, TopFunctionIds::IMG_GOD_DART,
                                                     ResourceStore::getLang("goddart_title"));
    view().update();
}

void GodDartController::throwStarted(int result) {
    if (result != 1)
        return;
    state = SPINNING;
    canThrow_ = true;
    view().applyState();
}

void GodDartController::throwDart() {
    if (!std::exchange(canThrow_, false))
        return;
    thrownAt_ = ServerClock::getServerNowSec();
    GodDartMessages::CG_THROW_DART();
}

// Should the server not answer, nobody has to stay.
bool GodDartController::holdsPlayer() const {
    return state == SPINNING && (canThrow_ || ServerClock::getServerNowSec() - thrownAt_ < PATIENCE);
}

void GodDartController::throwResultReceived(int prize, int finished) {
    const auto found = std::ranges::find(data.prizeList, prize);
    const int sector = found == data.prizeList.end() ? 0 : int(found - data.prizeList.begin()) + 1;
    state = finished == 1 ? FINISHED : HIT;
    if (state == FINISHED)
        views().mainHud().hideTopFunc(TopFunctionIds::GOD_DART);
    view().showResult(sector);
}

void GodDartController::dartEnded() {
    state = FINISHED;
    views().mainHud().hideTopFunc(TopFunctionIds::GOD_DART);
    view().applyState();
    view().close();
}
