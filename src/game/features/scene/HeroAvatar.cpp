/*
 * Moves a hero across a scene together with his followers and his name. Changes of action and
 * direction pass through the overrides here, which hand them on to the followers, so a run steers
 * the whole group with setActionType() and setDir(). A run is a single tween: a new one replaces
 * it, and stopRunning() ends it early. The followers are children of the figure and travel with
 * it.
 */
#include "game/features/scene/HeroAvatar.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DistanceUtil.h"
#include "game/features/scene/BeautyFollowerClip.h"
#include "game/features/scene/EudemonFollowerClip.h"

#include <algorithm>

namespace {

constexpr double SPEED = 200; // units in a second

// Gives null for an unknown kind, and setFollower() then adds nobody.
Ref<FollowerClip> makeFollower(int kind) {
    switch (kind) {
    case FollowerTypes::BEAUTY_TYPE:
        return make<BeautyFollowerClip>(false);
    case FollowerTypes::EUDEMON_TYPE:
        return make<EudemonFollowerClip>();
    }
    return nullptr;
}

} // namespace

void HeroAvatar::setActionType(int action) {
    CharacterClip::setActionType(action);
    followAction();
}

void HeroAvatar::setDir(double dir) {
    CharacterClip::setDir(dir);
    placeFollowers();
}

void HeroAvatar::setFollower(const std::string& effectName, int kind) {
    if (effectName.empty())
        return removeFollower(kind);
    // A follower of this kind stays where it is and only changes its picture.
    if (FollowerClip* follower = getFollower(kind)) {
        follower->load(effectName);
        return;
    }
    const Ref<FollowerClip> follower = makeFollower(kind);
    if (!follower)
        return;
    follower->type = kind;
    follower->load(effectName);
    followers_.push_back(follower);
    // The position in this list is the index that placeByDir() gets. Sorting by type puts the
    // beauty (1) before the eudemon (2), whichever came first.
    std::ranges::stable_sort(followers_, {}, &FollowerClip::type);
    // Index 0 draws the follower behind the hero's other children.
    addAt(follower, 0);
    follower->followAction(actionType());
    placeFollowers();
}

FollowerClip* HeroAvatar::getFollower(int kind) const {
    const auto found = std::ranges::find(followers_, kind, &FollowerClip::type);
    return found == followers_.end() ? nullptr : found->get();
}

void HeroAvatar::removeFollower(int kind) {
    // The Ref keeps the follower alive while it is destroyed and taken from the list.
    if (const Ref<FollowerClip> follower = getFollower(kind)) {
        follower->destroy();
        std::erase(followers_, follower);
    }
}

void HeroAvatar::setTopState(int state) {
    topState_ = state;
    if (FollowerClip* beauty = getFollower(FollowerTypes::BEAUTY_TYPE))
        beauty->setActionType(state ? ATTACT : actionType());
}

void HeroAvatar::followAction() {
    // The beauty's pose depends on both the practice state and the hero's action, so it is chosen
    // anew at each change: she runs along with him and poses again once he stands.
    for (const Ref<FollowerClip>& follower : followers_)
        if (topState_ == 1 && actionType() == STAND && follower->type == FollowerTypes::BEAUTY_TYPE)
            follower->setActionType(ATTACT);
        else
            follower->followAction(actionType());
}

void HeroAvatar::placeFollowers() {
    for (size_t i = 0; i < followers_.size(); ++i)
        followers_[i]->placeByDir(dir(), int(i));
}

void HeroAvatar::runTo(Point point, Point place, const Callback<void()>& arrived) {
    run_.stop();
    // The time comes from the distance to the place, though the run ends at the point: a distance
    // of 400 takes 2 seconds at a speed of 200.
    const int way = DistanceUtil::dist2(toInt(place.x), toInt(place.y), toInt(x()), toInt(y()));
    // A hero who already runs keeps his action when he is sent elsewhere, and so do his followers.
    if (actionType() != RUN)
        setActionType(RUN);
    setDir(place.x < x() ? -1 : 1);
    run_ = Tween::to(this, way / SPEED).x(point.x).y(point.y).ease(&Ease::linear).done({this, [this, arrived] {
                                                                                            // He stands before `arrived` is called, so a new run
                                                                                            // that begins in there is not overwritten by STAND.
                                                                                            setActionType(STAND);
                                                                                            arrived();
                                                                                        }});
}

bool HeroAvatar::stopRunning() {
    if (!run_.running())
        return false;
    run_.stop();
    setActionType(STAND);
    return true;
}

void HeroAvatar::setNameLabel(const std::string& name, bool boss) {
    if (!nameLabel_) {
        nameLabel_ = make<BaseTextField>();
        nameLabel_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL, QualityColors::WHITE));
        add(nameLabel_);
    }
    if (boss)
        nameLabel_->setStyleName("bossHeroName");
    nameLabel_->fitText(name);
    placeNameLabel();
}

void HeroAvatar::placeNameLabel() {
    // Centred above the figure, with its lower edge on the upper edge of the frame. Both sizes can
    // change, so this runs after a new text and after a new frame state.
    if (nameLabel_)
        nameLabel_->setPosition(-nameLabel_->width() / 2, frameBitmap->y() - nameLabel_->height());
}

// Until now a shadow has stood there, which has another height.
void HeroAvatar::setFrameReady(bool ready) {
    CharacterClip::setFrameReady(ready);
    placeNameLabel();
}

void HeroAvatar::destroy() {
    // Removal from the parent may drop the last reference while this method still has work to do.
    const Ref<HeroAvatar> keep = this;
    run_.stop();
    CharacterClip::destroy();
    // The list is emptied first, so nothing called from here finds a follower that is half
    // destroyed.
    for (const Ref<FollowerClip>& follower : std::exchange(followers_, {}))
        follower->destroy();
    if (nameLabel_)
        nameLabel_->removeFromParent();
    nameLabel_ = nullptr;
}
