#pragma once
#include "game/features/scene/CharacterClip.h"
#include "game/features/scene/FollowerTypes.h"
#include "runtime/time/Tween.h"

#include <vector>

class BaseTextField;
class FollowerClip;

// A player's figure, with a beauty and an eudemon beside it and its name above, where those are wanted.
//
//   hero->load(controllers().pet().getBodyImage());
//   hero->setFollower(eudemonImage, FollowerTypes::EUDEMON_TYPE);
class HeroAvatar : public CharacterClip, public ILongPressTip {
public:
    Callback<void()> overCallBack; // a long press on it begins, and ends
    Callback<void()> outCallBack;

    void setActionType(int action) override; // its followers do the same
    void setDir(double dir) override;        // and look the same way

    // An effect's name; without one, nobody of that kind follows any more.
    void setFollower(const std::string& effectName, int kind);
    FollowerClip* getFollower(int kind) const;
    void removeFollower(int kind);
    void setTopState(int state); // 1 while the player practises: the beauty poses while he stands

    // Runs to a point near a place, with his face to it, as fast as he always does.
    void runTo(Point point, Point place, const Callback<void()>& arrived);
    bool stopRunning(); // stands where he is, and arrives nowhere; false when he did not run

    void setNameLabel(const std::string& name, bool boss = false);

    void showLongPressTip() override { overCallBack(); }
    void hideLongPressTip() override { outCallBack(); }
    void destroy() override;

protected:
    void setFrameReady(bool ready) override;

private:
    void placeNameLabel();
    void followAction();
    void placeFollowers();

    int topState_ = 0;
    std::vector<Ref<FollowerClip>> followers_; // the beauty first
    Tween run_;
    Ref<BaseTextField> nameLabel_;
};
