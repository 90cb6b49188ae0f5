#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/scene/SceneBuildingRecord.h"

#include <vector>

class CityBuildingSprite;
class HeroAvatar;

// The city as one sees it: its map, the hero, and the signs of its buildings above him.
class CitySceneLayer : public SceneBackground {
public:
    CitySceneLayer();

    HeroAvatar* hero() const;                                                            // none in the cover edition
    const std::vector<Ref<CityBuildingSprite>>& buildings() const { return buildings_; } // in the server's order

    Callback<void(SceneBuildingRecord&)> selectBuildingCallBack; // the current building has been laid out
    Callback<void()> showCallBack;                               // the hero can be seen again

    void layoutBuildings(const std::vector<Ref<SceneBuildingRecord>>& buildings, int currentBuildingId);
    void refreshQuestMarks();
    void loadHero(const std::string& bodyImg); // who stands
    void playEffect(const std::string& effectName, int times, bool centred);

    void show() override;
    void leave() override;
    void clear() override;
    void onClick() override; // also on a house
    void forget(); // the next scene loads its map even if it is the same

private:
    const Ref<HeroAvatar> hero_;
    std::vector<Ref<CityBuildingSprite>> buildings_;
};
