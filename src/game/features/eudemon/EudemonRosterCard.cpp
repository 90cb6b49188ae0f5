/*
 * Draws one place of the roster: an eudemon with its name, button and animation, or an empty place
 * that may be locked. The setters store the new state, and update() works out all the visible
 * parts from it. The animation is handled apart in updateEffect(), which loads only when the
 * effect wanted differs from the current one, and only for a card on the visible page.
 */
#include "game/features/eudemon/EudemonRosterCard.h"

#include "core/ani/Effect.h"
#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/DisplayUtil.h"

namespace {

constexpr Point BODY{108, 190}, EMPTY{100, 200};

} // namespace

EudemonRosterCard::EudemonRosterCard(int place)
    : index(place), waiting_(make<LoadImage>()),
      battleIcon_(make<SkinBitmap>("eudemon_battleIcon", "EudemonEquipRender_battleIcon")),
      nameBg_(make<SkinBitmap>("eudemon_nameBg", "EudemonEquipRender_nameBg")), name_(make<BaseTextField>()),
      lockBtn_(make<Button>("", "eudemon_lock", "eudemon_lock")), battleBtn_(make<Button>("", ButtonLook::PLAIN)) {
    const StyleRecord style = ResourceStore::getStyle("EudemonMap_eudemonEquipUI_render");
    DisplayUtil::drawHitByRect(this, {0, 0, double(style.w), double(style.h)});
    // Added first, so that the animation put into it later lies behind the name, the icon and the
    // buttons.
    add(stage_);
    waiting_->setPosition(BODY);
    add(waiting_);
    add(nameBg_);
    add(name_);
    add(battleIcon_);
    lockBtn_->setStyleName("EudemonEquipRender_lock");
    lockBtn_->clickCallBack = {this, [this](Button&) { unlockCallBack(*this); }};
    add(lockBtn_);
    battleBtn_->setStyleName("EudemonEquipRender_battleBtn");
    battleBtn_->clickCallBack = {this, [this](Button&) { battleCallBack(*this); }};
    add(battleBtn_);
    // Brings the new card into the state of a place without an eudemon.
    update();
}

void EudemonRosterCard::setData(const Ref<EudemonRecord>& eudemon, bool isBattle) {
    data_ = eudemon;
    // An empty place never counts as in battle, whatever the caller says, so its icon stays
    // hidden.
    isBattle_ = eudemon && isBattle;
    update();
}

void EudemonRosterCard::setLock(bool locked) {
    isLock_ = locked;
    update();
}

void EudemonRosterCard::setVisiblePage(bool visible) {
    isOnPage_ = visible;
    // Only the animation depends on the page, so the other parts are left alone.
    updateEffect();
}

void EudemonRosterCard::setHighlight(bool chosen) {
    ColorStateFilters::setGlow(nameBg_, chosen, 0xECE56F, 1, 9, 9, 3);
}

void EudemonRosterCard::update() {
    const bool isTaken = data_;
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{nameBg_, name_, battleBtn_})
        part->setVisible(isTaken);
    battleIcon_->setVisible(isBattle_);
    // An eudemon hides the lock even while isLock_ is set; the lock shows again once the place is
    // empty.
    lockBtn_->setVisible(isLock_ && !isTaken);
    if (isTaken) {
        battleBtn_->setText(
            ResourceStore::getLang(isBattle_ ? "EudemonEquipRender_xiuxi" : "EudemonEquipRender_battleBtn"));
        // Format and fitting come before the position, as they decide the size that is centred: a
        // name 60 wide on a background at 20, 100 wide, starts at 40.
        name_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL_BEST,
                                                             QualityColors::getColorByType(data_->color)));
        name_->fitText(data_->name, nameBg_->width());
        name_->setPosition(nameBg_->x() + (nameBg_->width() - name_->width()) / 2,
                           nameBg_->y() + (nameBg_->height() - name_->height()) / 2);
    }
    updateEffect();
}

// ---- The animation

void EudemonRosterCard::updateEffect() {
    // An eudemon brings its own effect, and all empty places share one, locked or not.
    const std::string id = !isOnPage_ ? "" : data_ ? data_->body : ResourcePaths::EUDEMON_EMPTYPOSITION;
    // update() also runs for changes that leave the animation as it is, and this keeps it from
    // starting again.
    if (id == effectId_)
        return;
    effectId_ = id;
    if (effect_)
        effect_->destroy();
    effect_ = nullptr;
    // The effect just destroyed may still have been loading, so its placeholder is taken away
    // here.
    endWaiting();
    if (id.empty())
        return;
    waiting_->showPlaceholder(true);
    waiting_->setVisible(true);
    effect_ = Effect::fetch();
    // Both callbacks are set before load(), so a load that ends at once still removes the
    // placeholder.
    effect_->firstFrameCallBack = {this, [this](FrameAnimation&) { endWaiting(); }};
    effect_->errorHandler = {this, &EudemonRosterCard::endWaiting};
    effect_->setPosition(data_ ? BODY : EMPTY);
    stage_->add(effect_);
    effect_->load(id);
}

// Serves the first frame, a failed load and a change of effect alike. After a failure the place
// stays without an animation.
void EudemonRosterCard::endWaiting() {
    waiting_->stopLoadingAni();
    waiting_->setVisible(false);
}
