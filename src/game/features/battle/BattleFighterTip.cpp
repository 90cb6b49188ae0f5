/*
 * Keeps one shared tip and points it at the fighter shown last. show() records that fighter as the
 * target, fills in his data, adds the tip to the tip layer and then places it. update() and the
 * hide() that takes a fighter first ask isHis(), so calls about other fighters change nothing.
 * Hiding takes the tip off its parent but leaves the target as it was.
 */
#include "game/features/battle/BattleFighterTip.h"

#include "core/config/FontSizes.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/core/ProgressBar.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

#include <algorithm>

namespace {

class Tip : public Sprite {
public:
    Tip() {
        setTakesPointer(false);
        setChildrenTakePointer(false);
        add(make<SkinBitmap>("battle_fighterTip"));
        name_->setStyleName("fighterTipUI.name");
        skill_->setStyleName("fighterTipUI.skill_Name");
        for (const char* key : {"fighterTipUI.hp", "fighterTipUI.morale", "fighterTipUI.skill"})
            add(make<StyledLabel>(key, key));
        for (const Ref<DisplayObject>& part : std::initializer_list<Ref<DisplayObject>>{name_, skill_, hp_, morale_})
            add(part);
    }

    void setData(const BattleFighterData& data) {
        constexpr double RIGHT = 216; // where lines end
        // What counts is the room between the field's own x and the common right edge: a field at
        // x 16 gets 216 - 16 = 200.
        name_->fitText(ResourceStore::getLang("fighterTipUI.name", {data.name, data.level}), RIGHT - name_->x());
        skill_->fitText(data.skillName, RIGHT - skill_->x());
        hp_->setData(data.hp, data.maxHp);
        morale_->setDataInstant(data.morale, data.maxMorale);
    }

    // Centres the tip under the fighter's origin and keeps it on the screen: with a width of 200
    // and feet at x 50, the left edge would be -50 and becomes 0. std::clamp needs its lower bound
    // first, so the tip must not be wider than WIN_WIDTH.
    void placeBelow(const DisplayObject& fighter) {
        const Point feet = StageLayers::rootLayout->fromStage(fighter.toStage({}));
        setPosition(std::clamp(feet.x - width() / 2, 0.0, StageLayers::WIN_WIDTH - width()),
                    std::min(feet.y, StageLayers::WIN_HEIGHT - height()));
    }

    Weak<const DisplayObject> target;

private:
    const Ref<BaseTextField> name_ = make<BaseTextField>();
    const Ref<BaseTextField> skill_ = make<BaseTextField>();
    const Ref<ProgressBar> hp_ = make<ProgressBar>("fighterTipUI.hpbar", true, FontSizes::FONT_SIZE_LITE);
    const Ref<ProgressBar> morale_ = make<ProgressBar>("fighterTipUI.moralebar", true, FontSizes::FONT_SIZE_LITE);
};

OnePerStage<Tip> tip;

// A hidden tip still has its old target, so the parent is asked for as well. The fighter is
// compared by address only.
bool isHis(const DisplayObject& fighter) {
    return tip.isMade() && tip->parent() && tip->target.get() == &fighter;
}

} // namespace

void BattleFighterTip::show(const DisplayObject& fighter, const BattleFighterData& data) {
    tip->target = &fighter;
    tip->setData(data);
    StageLayers::tip().add(tip.operator->());
    tip->placeBelow(fighter);
}

void BattleFighterTip::update(const DisplayObject& fighter, const BattleFighterData& data) {
    if (isHis(fighter))
        tip->setData(data);
}

void BattleFighterTip::hide() {
    if (tip.isMade())
        tip->removeFromParent();
}

void BattleFighterTip::hide(const DisplayObject& fighter) {
    if (isHis(fighter))
        hide();
}
