/*
 * Keeps the state of the dart game as the server reports it and passes each change on to the map
 * view. A round goes from dartInfoReceived through throwStarted and throwDart to
 * throwResultReceived, and throwDart sends only while the wheel spins and no throw is waiting for
 * its answer.
 */
#include "game/features/goddart/GodDartController.h"

#include "core/res/ResourceStore.h"
#include "game/features/goddart/GodDartMapView.h"
#include "game/features/goddart/GodDartMessages.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

template <class News, class... Arguments> void tell(News news, Arguments... arguments) {
    views().godDartMap.tell(news, arguments...);
}

} // namespace

void GodDartController::dartInfoReceived(const GodDartStateRecord& info) {
    state = READY;
    data = info;
    // The first information after clear only adds the button to the HUD; later ones update the
    // view.
    if (std::exchange(isFirst_, false))
        return views().mainHud().topBar().addTopFunc(TopFunctionIds::GOD_DART, TopFunctionIds::IMG_GOD_DART,
                                                     ResourceStore::getLang("goddart_title"));
    tell(&GodDartMapView::update);
}

void GodDartController::throwStarted(int result) {
    ++answeredStarts;
    if (result != 1)
        return;
    state = SPINNING;
    hasThrown_ = false;
    // Ends the request of the former round, which would otherwise block the first throw of this
    // one.
    throw_.end();
    tell(&GodDartMapView::applyState);
}

void GodDartController::throwDart() {
    if (state != SPINNING || !throw_.begin())
        return;
    hasThrown_ = true;
    GodDartMessages::CG_THROW_DART();
}

// Should the server never answer the throw, the player can leave all the same.
bool GodDartController::holdsPlayer() const {
    return state == SPINNING && (!hasThrown_ || throw_.isUnderWay());
}

void GodDartController::throwResultReceived(int prize, int finished) {
    const auto found = std::ranges::find(data.prizeList, prize);
    // Sectors count from 1, and 0 means that the prize is not in the list. With the prizes 10, 50
    // and 100, a prize of 50 gives sector 2.
    const int sector = found == data.prizeList.end() ? 0 : int(found - data.prizeList.begin()) + 1;
    state = finished == 1 ? FINISHED : HIT;
    if (state == FINISHED)
        views().mainHud().hideTopFunc(TopFunctionIds::GOD_DART);
    tell(&GodDartMapView::showResult, sector);
}

void GodDartController::dartEnded() {
    state = FINISHED;
    views().mainHud().hideTopFunc(TopFunctionIds::GOD_DART);
    tell(&GodDartMapView::applyState);
    views().godDartMap.close();
}
