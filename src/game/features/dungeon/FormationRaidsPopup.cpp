/*
 * Runs a sweep by the server's clock and lists what it brings. show sets the counters, has the
 * first target found and starts the timer; onTick then sends the requests and counts down, and
 * each reward that arrives starts the search for the next target. The countdown, the player or the
 * server can end the sweep. The static isRaidsComplete is shared with the points and keepers,
 * which do not open or fight while it is false.
 */
#include "game/features/dungeon/FormationRaidsPopup.h"

#include "core/config/QualityColors.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/ScrollTextArea.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/dungeon/FormationDungeonMessages.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ModalClickMask.h"

namespace {

constexpr double BOTTOM = 50; // below the band

} // namespace

FormationRaidsPopup::FormationRaidsPopup()
    : restTime_(make<BaseTextField>()), raidsFormationInfo_(make<BaseTextField>()),
      rewordProp_(make<ScrollTextArea>("", "matrix_awardArea")) {
    add(make<ModalClickMask>(Callback<void()>{this, &FormationRaidsPopup::onMaskClick}));
    const auto band = make<SkinBitmap>("component_bg_sysPropBg");
    band->setWidth(StageLayers::WIN_WIDTH);
    band->setY(StageLayers::WIN_HEIGHT - BOTTOM - band->height());
    add(band);

    // Three tiles, the third to the right of the others, and the button in the room beside them.
    const auto content = make<Sprite>();
    const auto addTile = [&](const char* skin, double x, double y) {
        const auto tile = make<Sprite>();
        tile->add(make<SkinBitmap>(skin));
        tile->setPosition(x, y);
        content->add(tile);
        return tile;
    };
    const StyleRecord first = ResourceStore::getStyle("matrix_raidsTiles");
    const auto time = addTile("formation_tips", first.x, first.y);
    const double space = first.number("space");
    const auto target = addTile("formation_tips2", first.x, first.y + time->height() + space);
    const auto rewards = addTile("formation_tips1", first.x + time->width() + space, first.y);
    // The tiles are laid out for the narrowest window; on a wider one the spare width is split
    // between both sides.
    content->setPosition((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2, band->y());
    add(content);

    addText(*time, "matrix_restTimeText", "matrix_restTimeText");
    restTime_->setStyleName("matrix_restTime");
    time->add(restTime_);
    raidsFormationInfo_->setStyleName("matrix_raidsFormationInfo");
    target->add(raidsFormationInfo_);
    addText(*rewards, "matrix_raidsAwardDesc", "matrix_raidsAwardDesc");
    rewordProp_->setStyleName("matrix_awardAreaUI");
    rewards->add(rewordProp_);

    const auto cancel = make<Button>("", "formation_stopWipOut", "formation_stopWipOut");
    const double free = rewards->x() + rewards->width();
    // Centred between the right edge of the rewards and that of the narrowest window: with the
    // edge at 600, a least width of 800 and a button of 100, x is 650.
    cancel->setPosition(free + (StageLayers::WIN_WIDTH_MIN - free - cancel->width()) / 2,
                        time->y() + (time->height() - cancel->height()) / 2);
    cancel->clickCallBack = {this, &FormationRaidsPopup::cancelRaidsHandler};
    content->add(cancel);
    setVisible(false);
}

void FormationRaidsPopup::show() {
    // The clock is read afresh, or the first step would count all the time since the last sweep.
    lastTime_ = ServerClock::getServerNowSec();
    currentTime_ = 0;
    currentSec_ = getRaidsTime();
    restTime_->fitText(StringUtil::secondToString2(currentSec_ * 1000.0));
    isRaidsComplete = false;
    showTarget();
    setVisible(true);
    tick_.start();
}

// A step may come late, after the phone has slept, but none is left out.
void FormationRaidsPopup::onTick() {
    const int now = ServerClock::getServerNowSec();
    const int passed = now - std::exchange(lastTime_, now);
    // The timer fires several times in a second, so many calls find no new second and stop here.
    // They also stop if the clock has gone back; lastTime_ has then already taken the new value.
    if (passed <= 0)
        return;
    currentTime_ += passed;
    // While the steps come one second apart, a sweep of 45 seconds sends its requests at the 15th,
    // 30th and 45th step. The first keeper is therefore asked for only after a full interval.
    if (currentTime_ >= RAIDS_INTERVAL) {
        currentTime_ = 0;
        sendRequest();
    }
    if (--currentSec_ >= 0)
        return restTime_->fitText(StringUtil::secondToString2(currentSec_ * 1000.0));
    // The server is told when the time has run out, just as when the player cancels. The window
    // stays open so that the rewards can be read, and a tap on the mask now closes it.
    FormationDungeonMessages::CG_WIPOUT_CANCEL();
    stopRaids();
}

void FormationRaidsPopup::stopRaids() {
    tick_.stop();
    isRaidsComplete = true;
}

void FormationRaidsPopup::close() {
    // A second call changes nothing, so destroy of the scene can call this without knowing whether
    // a sweep was ever opened.
    if (!visible())
        return;
    setVisible(false);
    stopRaids();
    rewards_.clear();
    // With the list emptied, this wipes the old lines from the text area.
    showRewards();
}

void FormationRaidsPopup::finishRaids() {
    // Once the countdown has ended the sweep by itself, a late word from the server must not shut
    // the window over the rewards.
    if (!isRaidsComplete)
        switchRaids(true);
}

void FormationRaidsPopup::cancelRaidsHandler() {
    if (!isRaidsComplete)
        FormationDungeonMessages::CG_WIPOUT_CANCEL();
    switchRaids(true);
}

void FormationRaidsPopup::onMaskClick() {
    if (isRaidsComplete)
        close();
    else
        FloatingNotice::showFailTip(ResourceStore::getLang("matrix_raidsOptionTip"));
}

void FormationRaidsPopup::showTarget() {
    const Value::List target = getRaidsTarget();
    // When no target is left, the text of the last one stays.
    if (!target.empty())
        raidsFormationInfo_->fitHtml(ResourceStore::getHtmlLang("matrix_raidsFormationInfo", target));
}

void FormationRaidsPopup::addRaidsReward(int experience, int itemTemplateId) {
    // A reward means that the last request is done, so the next target is looked up now and is
    // ready when the interval ends.
    showTarget();
    rewards_.push_back({experience, itemTemplateId});
    if (!itemTemplateId)
        return showRewards();
    // The lines are built again when the template arrives; until then this reward has no line.
    controllers().item().getItemTemplate(itemTemplateId, {this, &FormationRaidsPopup::showRewards});
}

// Each item is named as soon as its template is known.
void FormationRaidsPopup::showRewards() {
    const auto& templates = controllers().item().itemTmplMap;
    std::string lines;
    // The whole text is rebuilt each time, so an item whose template comes late still takes its
    // place in the order of the rewards.
    for (const Reward& reward : rewards_) {
        const auto item = templates.find(reward.itemTemplateId);
        if (reward.itemTemplateId == 0)
            lines += ResourceStore::getHtmlLang("matrix_raidsRewordForExp2", {reward.experience}) + "<br>";
        if (item == templates.end())
            continue;
        const uint32_t colour = QualityColors::getColorByType(item->second->color);
        const std::string name = Html::coloured(Html::plain(item->second->name), colour);
        lines += ResourceStore::getHtmlLang("matrix_raidsReword", {reward.experience, name}) + "<br>";
    }
    rewordProp_->fitHtml(lines);
    rewordProp_->scrollToEnd();
}
