#include "core/config/SceneTypeIds.h"
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "demo/walk/Walk.h"
#include "game/frame/ViewManager.h"

#include <algorithm>
#include <filesystem>

namespace {

bool isIn(int sceneId) {
    return views().stageLayers->currentScene()->id == sceneId;
}

// The pictures of what can be tapped there: the cities on the map of the world, or the buildings of a city.
std::vector<std::string> places() {
    std::vector<std::string> found;
    for (const Ref<DisplayObject>& item : views().stageLayers->currentScene()->itemLayer->children()) {
        const Ref<Sprite> place = item.as<IClickable>() ? item.as<Sprite>() : nullptr;
        for (const Ref<DisplayObject>& part : place ? place->children() : std::vector<Ref<DisplayObject>>())
            if (const Ref<LoadImage> picture = part.as<LoadImage>(); picture && !picture->path().empty()) {
                found.push_back(std::filesystem::path(picture->path()).stem());
                break;
            }
    }
    return found;
}

void openMap(Walker& player) {
    player.tap("main_world");
    player.wait("the map opens", [] { return isIn(SceneTypeIds::WORLDMAP); });
    player.pass(1);
}

// A window, a talk or another scene.
void visit(Walker& player, const std::string& building) {
    player.tap(building);
    player.wait(building + " opens something",
                [] { return StageLayers::panel().isAnyPanelOpen() || !isIn(SceneTypeIds::CITY); });
}

// Each building of each city opens what is there, and opens it again for whoever comes back at once.
const Walk buildings("buildings", [](Walker& player) {
    player.enterGame();
    openMap(player);
    for (const std::string& city : places()) {
        player.tap(city);
        player.wait(city + " lets him in", [] { return !isIn(SceneTypeIds::WORLDMAP); });
        player.pass(1);
        for (const std::string& building : isIn(SceneTypeIds::CITY) ? places() : std::vector<std::string>()) {
            visit(player, building);
            player.pass(1);
            player.picture(building);
            player.close();
            visit(player, building);
            player.close();
        }
        openMap(player);
    }
});

} // namespace
