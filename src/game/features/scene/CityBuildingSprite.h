#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/scene/SceneBuildingRecord.h"
#include "runtime/display/Sprite.h"

class CityNpcHeadIcon;
class Effect;
class LoadImage;

// A building of the city: its sign, and a mark when somebody there has a quest for the player. A tap sends the hero to
// the building. While a finger holds the building, the heads of the people there come up.
class CityBuildingSprite : public Sprite, public IClickable, public ILongPressTip, public IDisposable {
public:
    CityBuildingSprite();
    static Ref<CityBuildingSprite> fetch(); // from the pool

    SceneBuildingRecord* data() const { return data_; }
    void setData(const Ref<SceneBuildingRecord>& building);
    void refreshQuestMark();
    DisplayObject* sign() const; // the only part that can always be seen

    Callback<void(SceneBuildingRecord&)> clickCallBack; // what a tap does, for scenes other than the city

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;
    void destroy() override; // back to the pool

private:
    void showHeads();
    void clearHeads();

    Ref<SceneBuildingRecord> data_;
    const Ref<Sprite> strip_ = make<Sprite>(); // a window through which the heads are seen
    const Ref<Sprite> headGroup_ = make<Sprite>();
    std::vector<Ref<CityNpcHeadIcon>> heads_;
    const Ref<LoadImage> picture_;
    Ref<Effect> questMark_;
};
