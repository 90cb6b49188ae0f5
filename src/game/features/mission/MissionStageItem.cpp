/*
 * Draws one stage and answers clicks and long presses on it. An item is fetched from the pool,
 * filled by setData, and given back by destroy. The tip takes two steps: a long press notes the
 * stage and asks for the names of its items, and showTip draws once they are known, whether that
 * is at once or when the callback comes.
 */
#include "game/features/mission/MissionStageItem.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/img/StarRating.h"
#include "core/utils/Html.h"
#include "core/utils/Pool.h"
#include "game/widgets/DigitNumber.h"
#include "runtime/base/Text.h"

namespace {

using States = MissionStageStates;

constexpr int STARS = 3;
constexpr int NUMBER_Y = 48;
constexpr int DIGIT_STEP = 50;
constexpr int TIP_SIZE = FontSizes::FONT_SIZE_SMALLL_BEST;

Pool<MissionStageItem> pool;

} // namespace

Ref<MissionStageItem> MissionStageItem::fetch() {
    return pool.fetch();
}

MissionStageItem::MissionStageItem()
    : ground_(make<SkinBitmap>()), number_(make<DigitNumber>("misson_", DigitNumber::every(DIGIT_STEP))),
      lock_(make<SkinBitmap>("misson_lock", "stageItemLock")), star_(make<StarRating>(STARS)) {
    setChildrenTakePointer(false);
    star_->setStyleName("stageItemStar");
    add(ground_);
    add(number_);
    add(lock_);
    add(star_);
}

void MissionStageItem::setData(int number, const Ref<StageRecord>& stage) {
    // Without a stage the item goes straight back to the pool.
    if (!stage)
        return destroy();
    data_ = stage;
    star_->update(stage->stars, STARS);
    const std::string kind = stage->isBoss() ? "misson_boss_" : "misson_";
    ground_->setBg(kind + (stage->isEnterable() ? "open" : "close"));
    // Only STAGE_LOCK shows the lock. A stage that is STAGE_LIMITED has the closed ground without
    // a lock, and keeps its number unless it is a boss.
    const bool isLocked = stage->state == States::STAGE_LOCK;
    lock_->setVisible(isLocked);
    number_->setVisible(!isLocked && !stage->isBoss());
    number_->setNumber(number);
    // Centred last, because both widths depend on what was set above: a ground of 100 and a number
    // of 40 give x = 30.
    number_->setPosition((ground_->width() - number_->width()) / 2, NUMBER_Y);
}

void MissionStageItem::destroy() {
    // Records and callback are dropped before the release, so that the next user of the item does
    // not inherit them.
    data_ = tipStage_ = nullptr;
    clickCallBack = {};
    removeFromParent();
    pool.release(this);
}

void MissionStageItem::onClick() {
    // isEnterable is false without data, so data_ is set when its id is read.
    if (isEnterable())
        clickCallBack(data_->id);
}

void MissionStageItem::showLongPressTip() {
    tipStage_ = data_;
    if (data_)
        data_->askForBonus({this, &MissionStageItem::onTemplate});
    // Serves the case that the names are known already; otherwise it returns and onTemplate tries
    // again.
    showTip();
}

void MissionStageItem::onTemplate() {
    if (stage())
        showTip();
}

// The tip waits until all names are known, so that its box does not jump.
void MissionStageItem::showTip() {
    // The second test drops a tip whose item has been given another stage in the meantime.
    if (!tipStage_ || tipStage_ != data_ || !data_->knowsBonus())
        return;
    // Cleared before drawing, so that further callbacks for the same press do not show the tip
    // again.
    tipStage_ = nullptr;
    const std::string cost = " -" + ResourceStore::getLang("stageitemCostPhy") + std::to_string(data_->costPhy);
    const std::string bonus = join(data_->bonusNames(TIP_SIZE), ", ");
    ToolTip::showPos({Html::coloured(Html::plain(data_->name), QualityColors::WHITE2, TIP_SIZE) +
                          Html::coloured(cost, QualityColors::ORANGE, TIP_SIZE),
                      bonus.empty() ? "" : ResourceStore::getHtmlLang("stageitemBonusEquip") + "<br>" + bonus},
                     this);
}

void MissionStageItem::hideLongPressTip() {
    ToolTip::hide();
}
