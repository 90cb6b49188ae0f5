/*
 * Shows a player as a pooled figure that walks about by itself. After fetch, setPlayer dresses and
 * places it, and startWander sets the timer. From then on wander and rest take turns: the timer
 * begins a walk, and the end of the walk sets the timer again. stopWander breaks this circle, and
 * destroy gives the figure back to the pool.
 */
#include "game/features/holycity/HegemonyCityRoleAvatar.h"

#include "core/config/QualityColors.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/Html.h"
#include "core/utils/Pool.h"
#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/chat/ChatController.h"
#include "game/features/holycity/HegemonyCityNamePlate.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

namespace {

constexpr double FIRST_REST = 1000; // ms before the first walk
constexpr int LONGEST_REST = 50'000;

Pool<HegemonyCityRoleAvatar> pool;

std::string property(const PlayerListRowRecord& player, int key) {
    return PropertyPair::getProByKey(player.props, key);
}

} // namespace

HegemonyCityRoleAvatar::HegemonyCityRoleAvatar()
    : plate(make<HegemonyCityNamePlate>()), next_(FIRST_REST, 1, {this, &HegemonyCityRoleAvatar::wander}) {
    add(plate);
}

Ref<HegemonyCityRoleAvatar> HegemonyCityRoleAvatar::fetch() {
    return pool.fetch();
}

void HegemonyCityRoleAvatar::setPlayer(const PlayerListRowRecord& player) {
    const std::string fashion = property(player, GamePropertyKeys::FASHION_BODY);
    // A fashion body goes before the plain one, which is loaded only when there is no fashion.
    load(fashion.empty() ? property(player, GamePropertyKeys::BODY_IMG) : fashion);
    const int colour = toInt(property(player, GamePropertyKeys::SHOW_COLOR));
    plate->setName(Html::coloured("Lv." + std::to_string(player.level) + " " + Html::plain(player.roleName),
                                  QualityColors::getColorByType(colour)));
    setFollower(property(player, GamePropertyKeys::BEAUTY), FollowerTypes::BEAUTY_TYPE);
    setPosition(StringUtil::randRange(100, 899), StringUtil::randRange(300, 559));
    // The link is built now and kept by value, because the record is only borrowed for this call
    // and may be gone when the tap comes.
    clickCallBack = {this, [link = ChatConfig::playerLink(player.roleId, player.roleName)] {
                         controllers().chat().linkClickHandler(link);
                     }};
}

void HegemonyCityRoleAvatar::startWander() {
    // An earlier rest may have left an interval of up to 50 seconds in the timer, so the short
    // first one is set again.
    next_.setInterval(FIRST_REST);
    next_.start();
}

void HegemonyCityRoleAvatar::stopWander() {
    // A wandering figure either waits for the timer or is on its way, so both have to be stopped.
    next_.stop();
    stopRunning();
}

void HegemonyCityRoleAvatar::wander() {
    const Point place(StringUtil::randRange(100, 799), StringUtil::randRange(200, 499));
    runTo(place + Point{50, 20}, place, {this, &HegemonyCityRoleAvatar::rest});
}

void HegemonyCityRoleAvatar::rest() {
    // Each figure draws a new pause after each walk, which keeps the crowd from setting off all at
    // once.
    next_.setInterval(StringUtil::randRange(0, LONGEST_REST));
    next_.start();
}

void HegemonyCityRoleAvatar::showLongPressTip() {
    ColorStateFilters::setColorState(this, ColorStateFilters::LIGHT);
    HeroAvatar::showLongPressTip();
}

void HegemonyCityRoleAvatar::hideLongPressTip() {
    ColorStateFilters::setColorState(this);
    HeroAvatar::hideLongPressTip();
}

void HegemonyCityRoleAvatar::destroy() {
    // Holds the figure through the base class's destroy, which may let go of the last other
    // reference before the pool takes it.
    const Ref<HegemonyCityRoleAvatar> keep = this;
    // A timer left running would send a figure that lies in the pool on a walk.
    next_.stop();
    HeroAvatar::destroy();
    pool.release(keep);
}
