/*
 * Keeps what the server tells about the beauties and passes changes on to the windows, the city
 * and the HUD. Requests go in two steps: the templates first, then the player's own state, which
 * the receive methods ask for when it is still empty. Results of single actions are worked into
 * the stored lists, so the windows can be refreshed without asking for everything again. needsOf()
 * is the one place that judges what a beauty asks for; the button and the coloured lines both rest
 * on it.
 */
#include "game/features/beauty/BeautyController.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyMessages.h"
#include "game/features/beauty/BeautyPanel.h"
#include "game/features/beauty/BeautyReceiveMapView.h"
#include "game/features/cooldowns/LeftQueueBar.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/hud/TopFunctionButton.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

using Constants = BeautyConstants;
using Keys = GamePropertyKeys;

namespace {

constexpr int LINE_SIZE = 20;

const Value& ownValue(int key) {
    return controllers().playerProps().playerPropMap[key];
}

// The pointer leads into the vector itself, so it holds only until that list is replaced or grows.
// Callers should use it at once and not keep it across a server message.
template <class Record> const Record* find(const std::vector<Record>& records, int beautyId) {
    const auto found = std::ranges::find(records, beautyId, &Record::beautyId);
    return found == records.end() ? nullptr : &*found;
}

struct NeededItem {
    int kind;
    std::string name;
    std::string amount;
};

// Reads "kind=name=amount", with exactly two equals signs: "12=Rose=3" gives kind 12, name "Rose"
// and amount "3". Fewer or more signs give nothing. The amount stays a text because it is shown as
// well as compared.
std::optional<NeededItem> readNeededItem(const std::string& text) {
    const size_t first = text.find('='), second = text.find('=', first + 1);
    if (first == std::string::npos || second == std::string::npos || text.find('=', second + 1) != std::string::npos)
        return {};
    return NeededItem{Value(text.substr(0, first)).toInt(), text.substr(first + 1, second - first - 1),
                      text.substr(second + 1)};
}

} // namespace

BeautyController::BeautyController() {
    NotificationBus::subscribeNotification(NotificationIds::UPDATE_TOPFUNCID, {this, &BeautyController::onRight});
    // The tutor may point at the icon while it is scrolled out of sight, so the stack is scrolled
    // before the icon is handed over. The icon is null until updateReceiveIcon() has made it.
    TutorTargets::offer(TutorTargets::BEAUTY_ICON, {this, [this](int) -> DisplayObject* {
                                                        views().mainHud().rightStack().scrollTo(receiveIcon_);
                                                        return receiveIcon_;
                                                    }});
}

// Defined here because TopFunctionButton, which receiveIcon_ refers to, is only declared in the
// header.
BeautyController::~BeautyController() = default;

void BeautyController::clear() {
    // With the templates gone, the next request starts again with the first step.
    templates_.clear();
    states_.clear();
    results_.clear();
    skills_.clear();
    actTemplates_.clear();
    acts_.clear();
}

const BeautyRecord* BeautyController::templateOf(int beautyId) const {
    return find(templates_, beautyId);
}

const BeautyStateRecord* BeautyController::stateOf(int beautyId) const {
    return find(states_, beautyId);
}

const BeautySkillLevelRecord* BeautyController::getSkill(int beautyId) const {
    const auto found = skills_.find(beautyId);
    return found == skills_.end() ? nullptr : &found->second;
}

std::vector<BeautyRecord> BeautyController::getRightTemplateInfo() const {
    std::vector<BeautyRecord> right;
    // Follows the order of the conditions. One whose beauty is not among the templates is left
    // out, and the later ones move up, so an index fits the cards only when all are known.
    for (const BeautySignRecord& condition : actTemplates_)
        if (const BeautyRecord* beauty = templateOf(condition.beautyId))
            right.push_back(*beauty);
    return right;
}

void BeautyController::requestPanelInfo() {
    if (templates_.empty())
        BeautyMessages::CG_BEAUTY_TMPL_INFO();
    else
        BeautyMessages::CG_BEAUTY_PANEL_INFO();
}

void BeautyController::requestActPanel() {
    if (actTemplates_.empty())
        BeautyMessages::CG_BEAUTY_TMPL_INFO();
    else
        BeautyMessages::CG_BEAUTY_ACT_PANEL();
}

// ---- What the server says

void BeautyController::receiveTemplateInfo(const std::vector<BeautyRecord>& beauties) {
    templates_ = beauties;
    // The window is told at once, though the states may still be missing; receivePanelInfo() tells
    // it again when they come.
    views().beautyAppoint.tell(&BeautyPanel::setTemplateInfo);
    if (states_.empty())
        BeautyMessages::CG_BEAUTY_PANEL_INFO();
}

void BeautyController::receiveActTemplateInfo(const std::vector<BeautySignRecord>& conditions) {
    actTemplates_ = conditions;
    // Without progress there is nothing to show yet, so it is asked for first, and
    // receiveActPanel() then refreshes the window.
    if (acts_.empty())
        BeautyMessages::CG_BEAUTY_ACT_PANEL();
    else
        views().beautyReceive.tell(&BeautyReceiveMapView::setStateInfo);
}

void BeautyController::receivePanelInfo(const std::vector<BeautyStateRecord>& states,
                                        const std::vector<BeautyResultRecord>& results) {
    states_ = states;
    results_ = results;
    views().beautyAppoint.tell(&BeautyPanel::setStateInfo);
}

void BeautyController::receiveActPanel(const std::vector<BeautyActionResultRecord>& acts) {
    acts_ = acts;
    views().beautyReceive.tell(&BeautyReceiveMapView::setStateInfo);
}

void BeautyController::receiveActOpResult(int kind, int result) {
    // The cases below use the places 0 to 3 directly, so a shorter list cannot take the result.
    if (acts_.size() < Constants::BEAUTY_LEN)
        return;
    switch (kind) {
    case Constants::EXTRA_RECHARGE:
        // This does not stamp the first card, which looks at propList; the RECEIVE answer fills
        // that.
        acts_[0].result = result;
        break;
    case Constants::EXTRA_SIGN: // a visit counts for both beauties
        // With a result of 8, the second beauty is won (7 days) and the third still waits (25
        // days).
        acts_[1].result = acts_[2].result = result;
        break;
    case Constants::EXTRA_PHONE_CALL:
        acts_[3].result = result;
        break;
    }
    views().beautyReceive.tell(&BeautyReceiveMapView::setStateInfo);
}

void BeautyController::receiveOpResult(int beautyId, int action) {
    // Can be the end of the list, so each case that uses it checks first. APPOINT may move the
    // list in memory by adding to it, and must not use this iterator afterwards.
    const auto state = std::ranges::find(states_, beautyId, &BeautyStateRecord::beautyId);
    const Single<BeautyPanel>& window = views().beautyAppoint;
    switch (action) {
    case Constants::APPOINT:
        // A new beauty starts at home. The state is stored before the window hears of it, and the
        // window gets the new state before onAppointed().
        states_.push_back({beautyId, Constants::STATE_RELAX});
        window.tell(&BeautyPanel::setStateInfo);
        window.tell(&BeautyPanel::onAppointed);
        break;
    case Constants::RELAX:
        if (state != states_.end())
            state->status = Constants::STATE_RELAX;
        window.tell(&BeautyPanel::setStateInfo);
        views().city().refreshBeautyFollower();
        break;
    case Constants::BE_WITH: // all others stay at home then
        // One pass keeps the rule that at most one beauty follows: if 3 follows and 5 is chosen, 3
        // goes home and 5 goes along.
        for (BeautyStateRecord& other : states_)
            other.status = other.beautyId == beautyId ? Constants::STATE_BE_WITH : Constants::STATE_RELAX;
        window.tell(&BeautyPanel::setStateInfo);
        views().city().refreshBeautyFollower();
        break;
    case Constants::TOUCH:
        // The answer carries no counts, so both are raised here. canTouch() reads them to decide
        // whether another gift is possible.
        if (state != states_.end()) {
            ++state->touchCount;
            ++state->touchTimes;
        }
        window.tell(&BeautyPanel::setStateInfo);
        window.tell(&BeautyPanel::onTouched);
        break;
    case Constants::RECEIVE:
        if (acts_.empty())
            return;
        // Puts in the property that the first card takes as the sign that she has been won. It
        // replaces the whole list, not just one entry.
        acts_.front().propList = {{Keys::BEAUTY_GOT_BONUS, "1"}};
        views().beautyReceive.tell(&BeautyReceiveMapView::showRechargeReceived);
        break;
    }
}

void BeautyController::receiveSkillInfo(const BeautySkillLevelRecord& learned) {
    skills_[learned.beautyId] = learned;
    views().beautyAppoint.tell(&BeautyPanel::updateSkill, learned.beautyId);
}

void BeautyController::receiveLevelUp() {
    views().city().playEffect(ResourcePaths::BEAUTY_UPLEVEL);
}

void BeautyController::receiveBeautyState(int state) {
    // Any state other than 0 becomes 1.
    views().mainHud().leftBar().updateInfo("", FunctionRightIds::BEAUTY, state == 0 ? 0 : 1);
}

// ---- What she asks for

bool BeautyController::canAppoint(const BeautyRecord& beauty) const {
    return needsOf(beauty).areMet;
}

bool BeautyController::canTouch(const BeautyStateRecord& state, const BeautyRecord& beauty) {
    // The two limits work differently: touchCount refuses only when it equals its maximum,
    // touchTimes from its maximum upwards. With 4 of 5 and 2 of 3 she takes a gift; after that it
    // is 5 and 3, and both refuse.
    return state.touchCount != beauty.touchCountMax && state.touchTimes < beauty.touchTimesMax;
}

void BeautyController::Needs::add(const std::string& text, const std::string& value, bool isMet) {
    // Only the value is coloured. Both texts go in as rich text, so names and amounts from the
    // server must pass through Html::plain() first.
    lines.push_back(text + Html::coloured(value, isMet ? QualityColors::GREEN : QualityColors::RED, LINE_SIZE));
    // One need that is not met settles it; later ones cannot turn this back.
    areMet = areMet && isMet;
}

BeautyController::Needs BeautyController::needsOf(const BeautyRecord& beauty) const {
    Needs needs;
    // A need of 0 means she does not ask for it, and gives no line. For level 30 and a player at
    // 28, the line shows a red 30 and areMet becomes false.
    const auto addValue = [&](const char* text, int needed, int key) {
        if (needed != 0)
            needs.add(ResourceStore::getHtmlLang(text), std::to_string(needed), ownValue(key).toInt() >= needed);
    };
    addValue("beautyPropArea_level", beauty.needPlayerLevel, Keys::LEVEL);
    addValue("beautyPropArea_prestige", beauty.needPrestige, Keys::PRESTIGE);
    addValue("beautyPropArea_money", beauty.needCoin, Keys::COIN);
    addValue("beautyPropArea_yuanbao", beauty.needYuanbao, Keys::YUANBAO);
    for (const std::string& text : beauty.needItems) {
        const auto item = readNeededItem(text);
        if (!item) { // a text that names no item: the condition cannot be met
            needs.areMet = false;
            // Leaves out all that would follow, but the lines collected so far are kept and can
            // still be shown.
            return needs;
        }
        needs.add(ResourceStore::getHtmlLang("beautyPropArea_recruitItems", {Html::plain(item->name)}),
                  Html::plain(item->amount),
                  controllers().item().getItemCount(item->kind) >= Value(item->amount).toInt());
    }
    if (beauty.needBeautyId != 0) {
        // The other beauty must have come along already, which stateOf() tells. If her template is
        // unknown, the name stays empty but the need still counts.
        const BeautyRecord* friendOfHers = templateOf(beauty.needBeautyId);
        needs.add(ResourceStore::getHtmlLang("beautyPropArea_lastBeauty"),
                  friendOfHers ? Html::plain(friendOfHers->name) : "", stateOf(beauty.needBeautyId));
    }
    addCondition(needs, beauty.beautyId);
    return needs;
}

void BeautyController::addCondition(Needs& needs, int beautyId) const {
    // Most needs stand in the template, but this one comes from the list of visits. A beauty
    // without an entry there gets no extra line.
    const BeautySignRecord* condition = find(actTemplates_, beautyId);
    if (!condition)
        return;
    const BeautyResultRecord* progress = find(results_, beautyId);
    if (!progress) { // the server has not told how far the player is
        // No line is added, so the player can be refused although no red text says why.
        needs.areMet = false;
        return;
    }
    const bool isMet = progress->result >= condition->needValue;
    // Shows the player's progress when it is enough, otherwise what is needed: for 7 days, a
    // progress of 9 gives a green 9 and a progress of 3 a red 7. For recharge and phone, words
    // take the place of the number.
    std::string value = std::to_string(isMet ? progress->result : condition->needValue);
    if (condition->extraType == Constants::EXTRA_RECHARGE)
        value = ResourceStore::getLang("beautyPropArea_condition_needMoney");
    if (condition->extraType == Constants::EXTRA_PHONE_CALL)
        value = ResourceStore::getLang("beautyPropArea_condition_needPhone");
    needs.add(ResourceStore::getHtmlLang("beautyPropArea_condition" + std::to_string(condition->extraType)), value,
              isMet);
}

BeautyController::RecruitLines BeautyController::getRecruitLines(const BeautyRecord& beauty) const {
    RecruitLines lines{needsOf(beauty).lines, {}};
    // The label comes from the language text for the number of the property, such as "prop_5" for
    // key 5.
    for (const PropertyPair& given : beauty.propList)
        lines.gains.push_back(ResourceStore::getLang("prop_" + std::to_string(given.key)) + ": " +
                              Html::plain(PropertyPair::getProByKey(beauty.propList, given.key)));
    // What a gift brings is listed for coins and stamina; the type for props gets no line.
    if (beauty.touchGain != 0 && beauty.rewardType == Constants::TYPE_COIN)
        lines.gains.push_back(ResourceStore::getHtmlLang("beautyPropArea_moneyUp", {beauty.touchGain}));
    if (beauty.touchGain != 0 && beauty.rewardType == Constants::TYPE_TILI)
        lines.gains.push_back(ResourceStore::getHtmlLang("beautyPropArea_tiliUp", {beauty.touchGain}));
    return lines;
}

// ---- Beside the hero, and on the HUD

void BeautyController::updateBeautyFollower(HeroAvatar* hero, const std::string& figure) {
    if (hero)
        hero->setFollower(figure, FollowerTypes::BEAUTY_TYPE);
}

void BeautyController::updateReceiveIcon() {
    RightSideWidgetStack& stack = views().mainHud().rightStack();
    const Value& unfinished = ownValue(Keys::BEAUTY_ACT_UNFINISHED_NUM);
    // A count that has not been set is kept apart from 0: the icon goes away only when the count
    // is known to be 0.
    if (!unfinished.isNone() && unfinished.toInt() == 0)
        return stack.pop(receiveIcon_);
    // While the feature is closed nothing is pushed; onRight() tries again when it opens.
    if (!FeatureGate::isVisable(FunctionRightIds::BEAUTY))
        return;
    // Made once and used again, so the tutor target points at the same icon each time.
    if (!receiveIcon_) {
        receiveIcon_ = make<TopFunctionButton>();
        receiveIcon_->setData(make<TopFunctionButtonData>(TopFunctionIds::BEAUTY_RECEIVE,
                                                          TopFunctionIds::IMG_BEAUTY_RECEIVE,
                                                          ResourceStore::getLang("beauty_receive")));
    }
    stack.push(receiveIcon_);
}

void BeautyController::onRight(const Notification& opened) {
    // The notification is sent for other features too, so its body is compared with the id of this
    // one.
    if (opened.body == Value(FunctionRightIds::BEAUTY))
        updateReceiveIcon();
}
