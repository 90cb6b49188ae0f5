#pragma once
#include "core/ui/core/SceneBackground.h"

#include <vector>

class HeroAvatar;
struct SceneIconPointRecord;

// The picture of the world map: the scenes, and above them the hero.
class WorldMapSceneLayer : public SceneBackground {
public:
    WorldMapSceneLayer();

    HeroAvatar* hero() const; // none in the cover edition
    void layoutScenes(int currentSceneId, const std::vector<Ref<SceneIconPointRecord>>& scenes);
    void loadHero(const std::string& bodyImg);

    void show() override;
    void leave() override;
    void clear() override; // the scenes stay until the next list comes

private:
    const Ref<HeroAvatar> hero_;
};
