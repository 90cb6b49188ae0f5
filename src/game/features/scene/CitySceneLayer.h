#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/scene/SceneBuildingRecord.h"

#include <vector>

class CityBuildingSprite;
class HeroAvatar;

// The picture of the city: its map, the hero, and above him the signs of the buildings.
class CitySceneLayer : public SceneBackground {
public:
    CitySceneLayer();

    HeroAvatar* hero() const;                                                            // none in the cover edition
    const std::vector<Ref<CityBuildingSprite>>& buildings() const { return buildings_; } // in the server's order

    Callback<void(SceneBuildingRecord&)> selectBuildingCallBack; // the building where the hero stands has its place
    Callback<void()> showCallBack;                               // the hero can be seen again

    void layoutBuildings(const std::vector<Ref<SceneBuildingRecord>>& buildings, int currentBuildingId);
    void refreshQuestMarks();
    void loadHero(const std::string& bodyImg);
    void playEffect(const std::string& effectName, int times, bool centred);

    void show() override;
    void leave() override;
    void clear() override;
    void onClick() override;

private:
    const Ref<HeroAvatar> hero_;
    std::vector<Ref<CityBuildingSprite>> buildings_;
};
