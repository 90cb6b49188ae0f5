/*
 * Shows how far the weapon of the chosen general is quenched and asks the server to quench it in
 * one of three ways. choice_ knows the general and records_ holds what the server has told;
 * record() joins the two by the general's id. Opening the page asks for the list, and updateData
 * stores the answer and draws it. showInfo draws what depends on the record, while updateTimes
 * draws the tries left and enables the buttons. A tap on a button goes through quench to
 * PriceQuestion, which gets its offer from quenching.
 */
#include "game/features/skillstones/SkillStoneQuenchView.h"

#include "core/ani/Effect.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/features/skillstones/SkillStoneWeaponChoice.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/BagItemCell.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

namespace {

constexpr int REPLACE_ALL = 0; // what GC_SKILL_STONE_LIST says of its records
constexpr int QUENCHED = 1;

constexpr int MOST_LEVEL = 10;
constexpr int TIMES_A_DAY = 10; // until the server has told how many are left
constexpr int BUFF_DISTANCE = 80;
constexpr int TIP_SPACE = 40;  // how far around its button it can be hit
constexpr Point FLASH{75, 55}; // from the page's middle

// Ways count from 1 but the names of styles and texts from 0, so way 3 is "SkillStoneQuench_btn2".
std::string wayName(int way) {
    return "SkillStoneQuench_btn" + std::to_string(way - 1);
}

bool isOf(const SkillStoneRecord& record, const Long64& petId) {
    return Long64::compare(record.generalId, petId);
}

} // namespace

// The bar's full height and lower end and the right end of the points text are measured here,
// before anything resizes or moves them. Fields are initialised in the order of their declaration,
// so levelBar_ and points_ must stay declared before the numbers taken from them.
SkillStoneQuenchView::SkillStoneQuenchView()
    : SkillStonePage("quenchBg"), stoneCell_(make<BagItemCell>()),
      levelBar_(make<SkinBitmap>("weaponskill_block", "SkillStoneQuenchInfo_levelBar")),
      levelBarHeight_(levelBar_->height()), levelBarEnd_(levelBar_->y() + levelBarHeight_),
      choice_(make<SkillStoneWeaponChoice>()), times_(addText(*this, "SkillStoneQuenchInfo_dailyText")),
      level_(addText(*this, "SkillStoneQuenchInfo_quenchLevelText")),
      exp_(addText(*this, "SkillStoneQuenchInfo_quenchExpText")),
      desc_(addText(*this, "SkillStoneQuenchInfo_quenchDescText")),
      points_(addText(*this, "SkillStoneQuenchInfo_quenchPointText")), pointsEnd_(points_->x() + points_->width()),
      levelTip_(make<Button>("", "weaponskill_tan", "weaponskill_tan")) {
    stoneCell_->setPosition(ResourceStore::getStyle("skillStone_weaponGrid").place());
    stoneCell_->setState(ItemTypes::OPEN);
    stoneCell_->dragEnabled = false;
    add(stoneCell_);
    add(choice_);
    addText(*this, "SkillStoneQuenchInfo_skillAddonText", "SkillStoneQuenchInfo_skillAddonText");
    levelTip_->setStyleName("weaponskill_tan");
    levelTip_->tipText = ResourceStore::getLang("SkillStoneQuenchInfo_quenchLevelTip");
    DisplayUtil::drawHitBySpace(levelTip_, TIP_SPACE);
    add(levelTip_);
    for (int way = 1; way <= int(ways_.size()); ++way) {
        const auto button = make<Button>(ResourceStore::getLang(wayName(way)));
        button->setStyleName(wayName(way));
        button->clickCallBack = {this, [this, way] { quench(way); }};
        add(button);
        // Way 1 is kept in slot 0; applyRights and the names rely on this shift.
        ways_[size_t(way) - 1] = button;
    }
    const Point first = ResourceStore::getStyle("SkillStoneQuench_buff").place();
    // The four cells stand 80 apart, at 0, 80, 160 and 240 from the style's place.
    for (size_t i = 0; i < buffs_.size(); ++i) {
        buffs_[i] = make<BagItemCell>();
        buffs_[i]->setState(ItemTypes::OPEN);
        buffs_[i]->setPosition(first + Point{double(i) * BUFF_DISTANCE, 0});
        buffs_[i]->setScale(0.5);
        add(buffs_[i]);
    }
    add(levelBar_);
}

void SkillStoneQuenchView::onOpen() {
    ItemMessages::CG_WEAPON_REFINE_INFO();
}

// Only ways 2 and 3 depend on a right; the button of way 1 is left alone.
void SkillStoneQuenchView::applyRights() {
    FeatureGate::setVisable(FunctionRightIds::WEAPON_REFINE_GOLD, *ways_[1]);
    FeatureGate::setVisable(FunctionRightIds::WEAPON_REFINE_KING, *ways_[2]);
}

void SkillStoneQuenchView::clear() {
    // The choice has to change first, because refresh and showInfo both read it.
    choice_->choose(nullptr);
    refresh();
    showInfo();
}

void SkillStoneQuenchView::choosePet(const Ref<PetInfoRecord>& pet) {
    choice_->choose(pet);
    refresh();
    showInfo();
}

// Draws the stone and the tries only. Level, experience and buffs come from the records and are
// redrawn by updateData.
void SkillStoneQuenchView::refresh() {
    stoneCell_->setData(choice_->stone().get());
    updateTimes();
}

// Gives null when no general is chosen or the server has told nothing about him. The pointer leads
// into records_, so it must not be kept across updateData, which may replace the list.
const SkillStoneRecord* SkillStoneQuenchView::record() const {
    const Ref<PetInfoRecord> pet = choice_->pet();
    const auto found = std::ranges::find_if(records_, [&](const auto& held) { return pet && isOf(held, pet->petId); });
    return found == records_.end() ? nullptr : &*found;
}

void SkillStoneQuenchView::updateData(int kind, const std::vector<SkillStoneRecord>& records) {
    if (kind == REPLACE_ALL)
        records_ = records;
    if (kind == QUENCHED) {
        // Each quenched record takes the place of the one held for the same general. One for a
        // general who is not in the list is passed over, and the rest stay as they were.
        for (const SkillStoneRecord& quenched : records)
            if (const auto held =
                    std::ranges::find_if(records_, [&](const auto& known) { return isOf(known, quenched.generalId); });
                held != records_.end())
                *held = quenched;
        // On a page of 400 by 300 the effect would play at 200 + 75 and 150 + 55, that is at (275,
        // 205).
        Effect::play(*this, ResourcePaths::QUENCH_EFFECT, Point{width() / 2, height() / 2} + FLASH);
    }
    showInfo(); // the player may have chosen a weapon before the first records came
    updateTimes();
}

void SkillStoneQuenchView::showInfo() {
    const SkillStoneRecord* shown = record();
    // Without a record the text is emptied, so nothing of the general chosen before stays in
    // sight.
    const auto say = [shown](const Ref<BaseTextField>& text, const char* key, const Value::List& values) {
        text->fitHtml(shown ? ResourceStore::getHtmlLang(key, values) : "");
        narrow(*text, key);
    };
    // Without a record a default one stands in, which empties the bar and the buffs and hides the
    // tip. The reference keeps this temporary alive until the method ends.
    const SkillStoneRecord& stone = shown ? *shown : SkillStoneRecord();
    say(level_, "SkillStoneQuenchInfo_quenchLevelText", {stone.level});
    say(exp_, "SkillStoneQuenchInfo_quenchExpText", {stone.curExp, stone.maxExp});
    say(desc_, "SkillStoneQuenchInfo_quenchDescText", {stone.refineDesc});
    levelTip_->setVisible(stone.levelTipFlag);
    // Levels outside 0 to 10 are drawn as the nearer end. With a full height of 200, level 3 gives
    // 200 * 3 / 10 = 60; the bar then starts 60 above its fixed lower end, so it grows upwards.
    levelBar_->setHeight(levelBarHeight_ * std::clamp(stone.level, 0, MOST_LEVEL) / MOST_LEVEL);
    levelBar_->setY(levelBarEnd_ - levelBar_->height());
    // Cells beyond the end of the list lose their tip and icon; effects after the fourth are not
    // shown.
    for (size_t i = 0; i < buffs_.size(); ++i) {
        const bool isThere = i < stone.refineEffects.size();
        buffs_[i]->tip = isThere ? stone.refineEffects[i].desc : "";
        if (isThere)
            buffs_[i]->iconBitmap().load(ResourcePaths::getItemIcon(stone.refineEffects[i].img));
        else
            buffs_[i]->iconBitmap().destroy();
    }
    updatePoints();
}

void SkillStoneQuenchView::updatePoints() {
    const int owned = controllers().playerProps().playerPropMap[GamePropertyKeys::REFINE_STONE].toInt();
    const int cost = record() ? record()->refineCost : 0;
    // Owning exactly the cost is enough: 5 of 5 is green, 5 of 4 is red. Without a record the cost
    // is 0.
    const uint32_t colour = cost > owned ? QualityColors::RED : QualityColors::GREEN;
    points_->singleLineHtml(ResourceStore::getHtmlLang("SkillStoneQuenchInfo_quenchPointText",
                                                       {Html::coloured(std::to_string(cost), colour), owned}));
    // Keeps the right end in place whatever the length, so it must follow the new text: with the
    // end at 300, a text 80 wide starts at 220.
    points_->setX(pointsEnd_ - points_->textWidth());
}

int SkillStoneQuenchView::timesLeft() {
    const Ref<DailyCounterRecord> counter = controllers().dailyCounter().get(DailyCounterTypes::WEAPON_REFINE);
    return counter ? counter->times : TIMES_A_DAY;
}

void SkillStoneQuenchView::updateTimes() {
    const int left = timesLeft();
    times_->fitHtml(ResourceStore::getHtmlLang("SkillStoneQuenchInfo_dailyText", {left}));
    // A way needs both a try left today and a stone in the chosen weapon.
    for (const Ref<Button>& way : ways_)
        way->setDisabled(left <= 0 || !choice_->stone());
}

void SkillStoneQuenchView::quench(int way) {
    PriceQuestion::ask(*this, {this, [this, way] { return quenching(way); }});
}

Offer SkillStoneQuenchView::quenching(int way) {
    // Must stay ahead of the use of pet() below, which counts on a general being chosen.
    if (!choice_->stone())
        return Offer::none();
    const Long64 petId = choice_->pet()->petId;
    const SkillStoneRecord* stone = record();
    const int cost = stone ? stone->refineCost : 0;
    // The last two numbers follow from the way: 100 and 150 for way 2, 200 and 200 for way 3.
    const Value::List words{ResourceStore::getLang(wayName(way)), cost, 100 * (way - 1), 50 + 50 * way};
    return {.question = way == 1 ? "" : ResourceStore::getHtmlLang("SkillStoneQuench_Alert", words),
            .pay = [way, petId] { ItemMessages::CG_REFINE_WEAPON(way, petId); },
            .subject = {petId.toHexString(), way, timesLeft()},
            .costsMoney = way != 1,
            .neverAskKey = LocalSettingKeys::SKILLSTONE_QUENCH};
}
