/*
 * Draws one fighter from his record and keeps the bars, the tip and the lasting effects in step
 * with it. The label is built when the figure's frames are ready, because its height follows from
 * them. Movements are tweens around a stored place, and their callbacks let the caller chain a run
 * and a strike. Fall drops the record, and from then on changes of health, morale and buffs do
 * nothing.
 */
#include "game/features/battle/BattleFighter.h"

#include "core/ani/Effect.h"
#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "game/features/battle/BattleConstants.h"
#include "game/features/battle/BattleFighterTip.h"
#include "game/features/battle/FighterBar.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Tween.h"

#include <array>

namespace {

constexpr std::array<const char*, 4> TEAM_SKILLS = {"", ResourcePaths::TEAMSKILL1, ResourcePaths::TEAMSKILL2,
                                                    ResourcePaths::TEAMSKILL3};

// Names: how wide they may be, and the room from one fighter to the next, into which their letters are squeezed.
constexpr double MOST_WIDTH = 120, ROOM = 88;

// Counts within a side: slot 10 gives 1 and is in front, slot 13 gives 4 and is not.
bool isInFront(int slot) {
    return slot % (BattleConstants::FIGHTER_TOTAL / 2) < 3;
}

} // namespace

BattleFighter::BattleFighter(const Ref<BattleFighterData>& data, int teamSkill)
    : data_(data), away_(data->isAttacker ? -1 : 1), hpBar_(make<FighterBar>("fighter.hp")),
      moraleBar_(make<FighterBar>("fighter.morale")) {
    effects_->setTakesPointer(false);
    effects_->setChildrenTakePointer(false);
    add(effects_);
    setDir(-away_);
    if (BattleConstants::hasPlace(data->pos))
        standAt(BattleConstants::POS[size_t(data->pos)]);
    if (teamSkill > 0 && teamSkill < int(TEAM_SKILLS.size()))
        playWhile(true, TEAM_SKILLS[size_t(teamSkill)]);
    showMorale();
    load(data->body);
}

void BattleFighter::setFrameReady(bool ready) {
    CharacterClip::setFrameReady(ready);
    if (!ready || !data_)
        return;
    label_->removeAll(); // of a shadow that has stood in for him
    label_->drawing().clear();
    const auto name = make<BaseTextField>();
    name->setDefaultFormat(
        BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SHORT, QualityColors::getColorByType(data_->color)));
    const auto title = make<SkinBitmap>();
    if (!data_->isAttacker && data_->abilishType > 0)
        title->setBg("battle_tt" + std::to_string(data_->abilishType));
    // The title uses up part of the room except in the front column. With a title of 20 a name
    // behind the front gets 68, and at a width of 60 it starts at x = -22 with the title at -42,
    // so that both together are centred near the feet.
    const double taken = isInFront(data_->pos) ? 0 : title->width(); // of the room between two names
    name->fitText(data_->name, MOST_WIDTH);
    narrow(*name, ROOM - taken);
    const double width = name->textWidth() * name->scaleX();
    name->setPosition((taken - width) / 2 - 2, -34);
    title->setPosition(name->x() - title->width(), name->y() + 3);
    label_->drawing().fill(0x140906, 0.45).roundRect({name->x() - 2, name->y() + 3, width + 8, 19}, 5);
    label_->add(name);
    label_->add(title);
    hpBar_->setPosition(-hpBar_->width() / 2, -11);
    moraleBar_->setPosition(-moraleBar_->width() / 2, hpBar_->y() + hpBar_->height());
    label_->add(hpBar_);
    label_->add(moraleBar_);
    label_->setY(-bodyHeight());
    addAt(label_, 0);
    changeHp(0);
    const auto breathe = [this] {
        // The stand is restarted only if it still runs, so that an action begun during the random
        // wait is not cut off.
        if (actionType() == STAND && loopCount == LOOP_INFINITER)
            setActionType(STAND);
    };
    Tween::call(randomReal(), {this, breathe}); // not all of them in step
}

double BattleFighter::bodyHeight() const {
    return -frameBitmap->y();
}

void BattleFighter::changeHp(int by) {
    if (!data_)
        return;
    // Added in 64 bits, so that a large cure cannot overflow before it is cut to the maximum: 900
    // and 250 of at most 1000 give 1000.
    data_->hp = int(std::min(int64_t(data_->hp) + by, int64_t(data_->maxHp)));
    hpBar_->setValue(data_->hp, data_->maxHp);
    BattleFighterTip::update(*this, *data_);
}

void BattleFighter::changeMorale(int by) {
    if (!data_)
        return;
    data_->morale += by;
    showMorale();
    BattleFighterTip::update(*this, *data_);
}

void BattleFighter::showMorale() {
    moraleBar_->setValue(data_->morale, data_->maxMorale);
    playWhile(data_->morale >= data_->maxMorale, BattleConstants::MORALE_RES);
}

void BattleFighter::setBuffs(int flags) {
    if (!data_)
        return;
    // The flags are the whole set, not a change: after 160, sleep and poison, a call with 128 ends
    // sleep and lets poison run on without a restart.
    for (const BattleBuffFlags::Shown& buff : BattleBuffFlags::EFFECTS)
        playWhile(flags & buff.flag, buff.effect);
    setAlpha(flags & BattleBuffFlags::BUFF_HIDING ? 0.6 : 1);
}

void BattleFighter::playWhile(bool lasts, const std::string& effect) {
    const auto found = lasting_.find(effect);
    // Nothing to do when the effect already is as wanted, so callers may repeat the call at every
    // change.
    if (lasts == (found != lasting_.end()))
        return;
    if (!lasts) {
        found->second->destroy();
        lasting_.erase(found);
        return;
    }
    const Ref<Effect> clip = Effect::fetch();
    lasting_[effect] = clip;
    effects_->add(clip);
    clip->load(effect);
}

void BattleFighter::standAt(Point place) {
    place_ = place;
    setPosition(place);
}

void BattleFighter::runTo(Point place, const Callback<void()>& arrived) {
    BattleFighterTip::hide(*this);
    aside_.stop(); // it would lead him back to where he was
    place_ = place;
    // Without a loaded figure or frames for running he glides in the pose that he has.
    if (aniData && aniData->frameCount(RUN) > 0)
        setActionType(RUN);
    frameBitmap->setFilters({BlurFilter{.blurX = BattleConstants::MOVE_BLUR, .blurY = 0, .quality = 2}});
    const auto stop = [this, arrived] {
        frameBitmap->setFilters({});
        // Comes before the callback, which may start the next action; afterwards it would
        // overwrite that one.
        setActionType(STAND);
        arrived();
    };
    Tween::to(this, BattleConstants::MOVE_TIME).x(place.x).y(place.y).done({this, stop});
}

void BattleFighter::strike(int action, const Callback<void()>& landed, const Callback<void()>& done) {
    BattleFighterTip::hide(*this);
    // At 50 percent the blow still waits, and at 51 it lands; the callback takes itself off, so
    // that it lands once.
    progressCallBack = {this, [this, landed](int percent) {
                            if (percent <= 50)
                                return;
                            progressCallBack = nullptr;
                            landed();
                        }};
    const auto ended = [this, done] {
        setActionType(STAND);
        done();
    };
    if (aniData)
        return playOnce(action, {this, ended});
    // His figure has not come yet, and may never do.
    const auto unseen = [this, ended] {
        // Stands for the progress of the missing figure, so that landed still comes before done.
        progressCallBack(100);
        ended();
    };
    Tween::call(0.4, {this, unseen});
}

void BattleFighter::recoil() {
    stepAside(10, 0.1);
}

void BattleFighter::dodge() {
    stepAside(40, 0.3);
}

void BattleFighter::stepAside(double by, double seconds) {
    // Both ends are counted from the stored place, not from the present x, so steps do not add up.
    // An attacker at 504 dodges to 464 and returns to 504.
    aside_ = Tween::sequence({Tween::to(this, seconds).x(place_.x + away_ * by), Tween::to(this, seconds).x(place_.x)});
}

void BattleFighter::fall() {
    BattleFighterTip::hide(*this);
    data_ = nullptr;
    label_->removeFromParent();
    // Emptied here, so that destroy finds none of them again when the fade ends.
    for (const auto& [id, effect] : std::exchange(lasting_, {}))
        effect->destroy();
    Tween::to(this, 0.35).rotation(away_ * 80);
    // Starts together with the tilt but waits 1 s, so he is gone after 1.5 s.
    Tween::to(this, 0.5).alpha(0).delay(1).done({this, &BattleFighter::destroy});
}

void BattleFighter::showLongPressTip() {
    if (data_)
        BattleFighterTip::show(*this, *data_);
}

void BattleFighter::hideLongPressTip() {
    BattleFighterTip::hide();
}

void BattleFighter::destroy() {
    for (const auto& [id, effect] : std::exchange(lasting_, {}))
        effect->destroy();
    data_ = nullptr;
    CharacterClip::destroy();
}
