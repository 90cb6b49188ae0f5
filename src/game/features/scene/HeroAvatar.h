#pragma once
#include "game/features/scene/CharacterClip.h"
#include "game/features/scene/FollowerTypes.h"
#include "runtime/time/Tween.h"

#include <vector>

class BaseTextField;
class FollowerClip;

// The figure of a player's hero. A beauty and an eudemon can follow it, and a name can stand above.
//
//   hero->load(controllers().pet().getBodyImage());
//   hero->setFollower(eudemonImage, FollowerTypes::EUDEMON_TYPE);
class HeroAvatar : public CharacterClip, public ILongPressTip {
public:
    Callback<void()> overCallBack; // a finger holds the figure
    Callback<void()> outCallBack;  // the finger has let go

    void setActionType(int action) override; // the followers do the same
    void setDir(double dir) override;        // the followers look the same way

    // Takes the name of an effect. Without a name, nobody of that kind follows any more.
    void setFollower(const std::string& effectName, int kind);
    FollowerClip* getFollower(int kind) const;
    void removeFollower(int kind);
    void setTopState(int state); // 1 while the hero practises: then the beauty poses as long as he stands

    // Runs to a point near a place. The place tells how long that takes, and to which side the hero looks.
    void runTo(Point point, Point place, const Callback<void()>& arrived);
    bool stopRunning(); // the hero stands where he is, and `arrived` is not called. False when he did not run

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
    std::vector<Ref<FollowerClip>> followers_; // the beauty is the first one
    Tween run_;
    Ref<BaseTextField> nameLabel_;
};
