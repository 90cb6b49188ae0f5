#pragma once
#include "core/ui/core/SceneBackground.h"

#include <vector>

class HeroAvatar;
struct SceneIconPointRecord;

// The world map as one sees it: the scenes, and the hero above them.
class WorldMapSceneLayer : public SceneBackground {
public:
    WorldMapSceneLayer();

    HeroAvatar* hero() const; // none in the cover edition
    void layoutScenes(int currentSceneId, const std::vector<Ref<SceneIconPointRecord>>& scenes);
    void loadHero(const std::string& bodyImg); // who stands

    void show() override;
    void leave() override;
    void clear() override; // the scenes stay until the next list
    void forget();         // for the next player

private:
    const Ref<HeroAvatar> hero_;
};
