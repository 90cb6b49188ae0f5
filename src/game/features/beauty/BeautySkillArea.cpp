/*
 * Shows the first skill of a beauty and runs its buttons and countdown. A call to update copies
 * the record, picks the matching Kind and lets showSkill arrange the pictures and buttons. While
 * time is left, a frame callback keeps the countdown current. Touches pass through PriceQuestion
 * and end in a BEAUTY_SKILL_BUTTON notification; they leave the stored skill alone, which changes
 * only with the next update. An area that is no longer seen needs stopCountdown, or its frame
 * callback and timer stay active.
 */
#include "game/features/beauty/BeautySkillArea.h"

#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/ProgressBar.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"
#include "game/config/OpcodeTable.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/tutor/TutorConstants.h"

#include <map>

using Constants = BeautyConstants;

// How a kind of skill looks, and what its buttons say.
struct BeautySkillArea::Kind {
    std::string picture;
    std::string use = {}; // empty for a skill that nobody can use
    // The text receives the number of uses left.
    std::string useTip = {};
    std::string underWay = {}; // stands before the time that is left
    std::string fetch = {};    // empty for a skill that brings all at once
    // Replaces `picture` once the skill is ripe.
    std::string ripePicture = {};
    // The action whose request also plays `effect`; the other buttons send theirs without one.
    int effectAction = 0;
    std::string effect = {};
    bool hasIcon = false;
    // Shows the button for speeding up, and makes the area ask for the skill again when the
    // countdown ends.
    bool canHurry = false;
    std::string useStyle = "MakeMaterialRenderer_makeButton"; // the place of the button that uses the skill
};

namespace {

constexpr double WIDTH = 230; // of the column; its texts stand in the middle

// Centres by the width the text really takes: one of 100 in the column of 230 starts at 65.
void centre(BaseTextField& field, const std::string& html) {
    field.singleLineHtml(html, WIDTH);
    field.setX((WIDTH - field.textWidth()) / 2);
}

} // namespace

// The kinds are static, so the pointer kept in `kind_` stays valid. A type without a case gets
// `unknown`, whose empty `use` and `fetch` and false `canHurry` leave all three buttons hidden.
const BeautySkillArea::Kind& BeautySkillArea::kindOf(int skillType) {
    static const Kind unknown{"beauty_10"};
    // The values of these kinds go by position, so they must follow the order of the fields in
    // Kind.
    static const Kind make{"beauty_10", "beautyskill_make",   "beautyskill_useTime",      "",  "",
                           "",          Constants::USE_SKILL, ResourcePaths::BEAUTY_MAKE, true};
    // Here the effect belongs to fetching, while the other two usable kinds play theirs when the
    // skill is used.
    static const Kind grow{"beauty_20",
                           "beautyskill_water",
                           "beautyskill_watertime",
                           "",
                           "beautyskill_getfrut",
                           "beauty_21",
                           Constants::GET_FRUT,
                           ResourcePaths::BEAUTY_GETFRUTE,
                           false,
                           true,
                           "GrowSkillRenderer_waterButton"};
    static const Kind trip{"beauty_60",           "beautyskill_trip",        "beautyskill_useTime",
                           "beautyskill_triping", "beautyskill_tripback",    "beauty_61",
                           Constants::USE_SKILL,  ResourcePaths::BEAUTY_TRIP};
    switch (skillType) {
    case Constants::SKILLTYPE_MAKE:
    case Constants::SKILLTYPE_REMIX:
    case Constants::SKILLTYPE_BUFF:
    case Constants::SKILLTYPE_TILIDAN:
        return make;
    case Constants::SKILLTYPE_GROW:
        return grow;
    case Constants::SKILLTYPE_TRIP:
        return trip;
    }
    return unknown;
}

// `kind_` points to an entry from the start, so no method has to test it for null before the first
// update.
BeautySkillArea::BeautySkillArea()
    : kind_(&kindOf(0)), picture_(make<SkinBitmap>("", "BTSkillArea_bg")), skillIcon_(make<LoadImage>()),
      expBar_(make<ProgressBar>("BTSkillArea_EXPbar", true, 14)), level_(make<BaseTextField>()),
      skillName_(make<BaseTextField>()), skillDesc_(make<BaseTextField>()),
      useButton_(makeButton(Constants::USE_SKILL, "beauty_skill", "MakeMaterialRenderer_makeButton")),
      spreadButton_(makeButton(Constants::SCALE_DOWNTIME, "beauty_hurry", "GrowSkillRenderer_cdButton")),
      fetchButton_(makeButton(Constants::GET_FRUT, "beauty_skill", "MakeMaterialRenderer_makeButton")) {
    setStyleName("BTSkillArea");
    add(picture_);
    skillIcon_->setStyleName("BTSkillArea_skillIcon");
    add(skillIcon_);
    expBar_->overCallBack = {this, &BeautySkillArea::showExpTip};
    expBar_->outCallBack = &ToolTip::hide;
    add(expBar_);
    add(make<SkinBitmap>("beauty_textbg", "BTSkillArea_levelBg"));
    level_->setStyleName("BTSkillArea_beautyLevel");
    add(level_);
    add(make<SkinBitmap>("beauty_textbg", "BTSkillArea_nameBg"));
    skillName_->setStyleName("BTSkillArea_skillName");
    add(skillName_);
    skillDesc_->setStyleName("BTSkillArea_skillDesc");
    add(skillDesc_);
    for (const Ref<Button>& button : {useButton_, spreadButton_, fetchButton_})
        add(button);
}

// The action is bound to the button for good. What changes with the skill is only the text, tip,
// place and visibility.
Ref<Button> BeautySkillArea::makeButton(int action, const std::string& skin, const std::string& styleName) {
    const Ref<Button> button = make<Button>("", skin + "_up", skin + "_down");
    button->disabledColor = button->normalColor; // so that the countdown on it can be read
    button->setStyleName(styleName);
    button->clickCallBack = {this, [this, action] { buttonClickHandler(action); }};
    return button;
}

void BeautySkillArea::update(const BeautySkillLevelRecord& learned) {
    // The old countdown has to end before the fields change, because secondTick works on `skill_`
    // and `kind_`. This also drops a question still waiting in `askAgain_`; showSkill starts a new
    // countdown if one is needed.
    stopCountdown();
    beautyId_ = learned.beautyId;
    // With 70 of 100 points, 30 are missing. At 0 or below, the tip says that the level is full.
    missingExp_ = learned.maxExp - learned.exp;
    expBar_->setData(learned.exp, learned.maxExp);
    centre(*level_, ResourceStore::getLang("beautyskill_level", {learned.level}));
    // A beauty without skills gets a default record, with no name, no uses and no time left.
    skill_ = learned.skillInfo.empty() ? BeautySkillRecord() : learned.skillInfo.front();
    kind_ = &kindOf(skill_.skillType);
    centre(*skillName_, skill_.skillName);
    skillDesc_->fitHtml(skill_.skillDesc);
    showSkill();
}

void BeautySkillArea::showSkill() {
    // The ripe flag counts only for a kind that has something to fetch. For the others the use
    // button stays, whatever the record says.
    const bool isRipe = skill_.isRipe && !kind_->fetch.empty();
    picture_->setBg(isRipe ? kind_->ripePicture : kind_->picture);
    skillIcon_->setVisible(kind_->hasIcon);
    if (kind_->hasIcon)
        skillIcon_->load(ResourcePaths::getItemIcon(skill_.skillIcon));

    fetchButton_->setVisible(isRipe);
    useButton_->setVisible(!isRipe && !kind_->use.empty());
    spreadButton_->setVisible(!isRipe && kind_->canHurry);
    // A ripe skill offers nothing but fetching, so neither the other texts nor a countdown are set
    // up.
    if (isRipe)
        return fetchButton_->setText(ResourceStore::getLang(kind_->fetch));
    if (kind_->use.empty())
        return;
    // Set again each time, since the same button serves kinds that want it in different places.
    useButton_->setStyleName(kind_->useStyle);
    useButton_->tipText = ResourceStore::getLang(kind_->useTip, {skill_.useCount});
    spreadButton_->setText(ResourceStore::getLang("beautyskill_spread"));
    spreadButton_->tipText = ResourceStore::getLang("beautyskill_spreadtime", {skill_.spreadCount});
    // This sets `lastSecond_`, which secondTick compares with, so it comes before the frame
    // callback is added.
    showCountdown();
    if (secondsLeft() > 0)
        NotificationBus::addToFrameProcessList({this, &BeautySkillArea::secondTick});
}

// ---- While it takes its time

int BeautySkillArea::secondsLeft() const {
    // Goes negative once the end has passed, so callers compare with 0 instead of testing for
    // equality.
    return skill_.skillEndTime - ServerClock::getServerNowSec();
}

void BeautySkillArea::showCountdown() {
    // With an end at 1000 and a server time of 940, 60 seconds are shown, using is blocked, and
    // speeding up is open if `spreadCount` is not 0. From 1000 on, the button shows its normal
    // text and works while uses remain.
    lastSecond_ = secondsLeft();
    if (lastSecond_ > 0)
        useButton_->setText((kind_->underWay.empty() ? "" : ResourceStore::getLang(kind_->underWay)) +
                            StringUtil::secondToString2(lastSecond_ * 1000.0));
    else
        useButton_->setText(ResourceStore::getLang(kind_->use));
    useButton_->setDisabled(lastSecond_ > 0 || skill_.useCount <= 0);
    spreadButton_->setDisabled(lastSecond_ <= 0 || skill_.spreadCount == 0);
}

void BeautySkillArea::secondTick() {
    // The callback comes with every frame, but the texts are set only when the number of seconds
    // has changed.
    if (secondsLeft() == lastSecond_)
        return;
    showCountdown();
    if (lastSecond_ > 0)
        return;
    // stopCountdown also stops `askAgain_`, so the timer must be started after it. Reaching zero
    // does not make the stored skill ripe; that takes a new record, which is asked for 1,000 ms
    // later.
    stopCountdown();
    if (kind_->canHurry)
        askAgain_.start();
}

void BeautySkillArea::askWhatHasGrown() {
    NotificationBus::sendNotification(NotificationIds::BEAUTY_SKILL_BUTTON, Constants::SHOW_SKILL, beautyId_);
}

void BeautySkillArea::stopCountdown() {
    NotificationBus::removeFromFrameProcessList({this, &BeautySkillArea::secondTick});
    askAgain_.stop();
}

// ---- Touches

void BeautySkillArea::buttonClickHandler(int action) {
    // Keeps the beauty of the touch, so that rainFor can refuse if the area shows another one by
    // the time it is called.
    if (action == Constants::SCALE_DOWNTIME)
        return PriceQuestion::ask(*this, {this, [this, beautyId = beautyId_] { return rainFor(beautyId); }});
    // The request is built at the touch and holds the ids of that moment, while the effect is
    // chosen from `kind_` when the payment goes through.
    const auto use = [this, action, request = requestFor(action)] {
        request();
        if (action == kind_->effectAction)
            Effect::play(*this, kind_->effect, ResourceStore::getStyle("BTSkillArea_effect").place());
        NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, TutorConstants::BEAUTY);
    };
    // The count of uses and the end time are part of the subject, so a later use of the same skill
    // has a different one.
    PriceQuestion::pay({.pay = {this, use},
                        .subject = {OpcodeTable::CG_BEAUTY_OP, action, beautyId_, skill_.skillId, skill_.useCount,
                                    skill_.skillEndTime},
                        .costsMoney = false});
}

Callback<void()> BeautySkillArea::requestFor(int action) const {
    // Copies the ids instead of capturing the area, so the request still names the same beauty and
    // skill after an update.
    return [action, beautyId = beautyId_, skillId = skill_.skillId] {
        NotificationBus::sendNotification(NotificationIds::BEAUTY_SKILL_BUTTON, action, beautyId, {skillId});
    };
}

// Rain makes a garden grow faster, so it needs one that still grows.
Offer BeautySkillArea::rainFor(int beautyId) const {
    // An offer needs the same beauty on show, a skill that is not ripe, time left to shorten and a
    // call of rain left. If one is missing, there is no offer.
    if (beautyId != beautyId_ || skill_.isRipe || secondsLeft() <= 0 || skill_.spreadCount == 0)
        return Offer::none();
    return {.question = ResourceStore::getLang("beautyskill_scaleTime", {skill_.scaleCost}),
            .pay = requestFor(Constants::SCALE_DOWNTIME),
            .subject = {beautyId_, skill_.skillId}};
}

void BeautySkillArea::showExpTip() const {
    ToolTip::show(missingExp_ > 0 ? ResourceStore::getLang("beautyskill_leveluptip", {missingExp_})
                                  : ResourceStore::getLang("beautyskill_levelfull"));
}
