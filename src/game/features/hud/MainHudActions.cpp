/*
 * Turns taps on the tool bar, on the top buttons and on the guide's hint into features that open,
 * close or are asked of the server. The tool and top handlers first drop a quick second tap, each
 * with a LastTap of its own, and then choose by id. Some ids act on a window at once, while others
 * only send a request. The hint takes its own way through takeHint, which settles some actions
 * itself and leaves the rest to AdvisedFeature.
 */
#include "core/config/NotificationIds.h"
#include "core/config/SoundEffectIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/TapVeil.h"
#include "game/config/PanelIds.h"
#include "game/features/activity/ActivityListPanel.h"
#include "game/features/arena/ArenaMapView.h"
#include "game/features/arena/ArenaMessages.h"
#include "game/features/beauty/BeautyPanel.h"
#include "game/features/beauty/BeautyReceiveMapView.h"
#include "game/features/blackhouse/BlackHouseMessages.h"
#include "game/features/bless/BlessMapView.h"
#include "game/features/chargereward/ChargeRewardPanel.h"
#include "game/features/convoy/ConvoyMapView.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/features/dailyquest/DailyQuestMessages.h"
#include "game/features/dailyquest/DailyQuestPanel.h"
#include "game/features/divineweapons/WeaponFallDownPanel.h"
#include "game/features/draug/DraugPanel.h"
#include "game/features/dungeon/MatrixFormationMapView.h"
#include "game/features/eudemon/EudemonMapView.h"
#include "game/features/fashion/FashionStoneShopPanel.h"
#include "game/features/fates/FateHuntMapView.h"
#include "game/features/fates/FateSlotPanel.h"
#include "game/features/formation/DeployPanel.h"
#include "game/features/friends/FriendPanel.h"
#include "game/features/goddart/GodDartMapView.h"
#include "game/features/guild/GuildController.h"
#include "game/features/guildactivities/GuildFunctionPanel.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/items/EquipEnhancePanel.h"
#include "game/features/landlords/LandlordsPanel.h"
#include "game/features/newactivity/NewActivityController.h"
#include "game/features/noticeboard/LoginBonusMessages.h"
#include "game/features/noticeboard/NoticeBoardPanel.h"
#include "game/features/notices/HelperHintDialog.h"
#include "game/features/notices/SystemMessages.h"
#include "game/features/oil/OilMessages.h"
#include "game/features/player/AdvisedFeature.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/practice/PracticeStatePanel.h"
#include "game/features/quest/QuestLogPanel.h"
#include "game/features/role/RolePanel.h"
#include "game/features/settings/SettingsPanel.h"
#include "game/features/shop/MallPanel.h"
#include "game/features/sixarts/SixArtsPanel.h"
#include "game/features/skillstones/SkillStonePanel.h"
#include "game/features/talents/TalentResearchPanel.h"
#include "game/features/tavern/TavernPanel.h"
#include "game/features/tax/TaxLevyController.h"
#include "game/features/timereward/TimeAwardPanel.h"
#include "game/features/vip/VipPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Clock.h"

// What the buttons of the HUD open.

namespace {

void toggleRole() {
    if (views().role().isOpen())
        views().role().close();
    else // always on this page, since others would ask the server
        views().role().showPage(PanelIds::ROLE_INFO_BOX);
}

// Opens or closes the feature to which the guide's hint leads. Returns the same as AdvisedFeature::toggle.
int takeHint(int action) {
    // The cases handled here return 0, so the caller gets no panel id from them. Whatever is not
    // listed falls through to AdvisedFeature::toggle below.
    switch (action) {
    case 5:
    case 6:
    case 8:
        FloatingNotice::showImportantTip(ResourceStore::getLang("pbattleValue_tips"));
        return 0;
    case 12:
        views().fashionStoneShop().show();
        return 0;
    // These three hints lead to the same role window, and close it if it is open.
    case 13:
    case 14:
    case 17:
        toggleRole();
        return 0;
    case 16:
        controllers().playerProps().openBattleForceGuide();
        return 0;
    case 18:
        controllers().tax().openLevy();
        // Sent after the levy has been asked to open, so listeners hear of the step only then.
        NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
        return 0;
    case 19:
        views().chargeReward().show();
        return 0;
    case 20:
        views().recharge().toggle();
        return 0;
    }
    return AdvisedFeature::toggle(action);
}

} // namespace

// Tells whether this tap repeats the last one on the same button within SECOND_TAP. A repeated tap
// does not renew the time, so the span is counted from the last tap that was let through: taps at
// 0, at half of SECOND_TAP and just after SECOND_TAP give no, yes, no. A tap on another button
// always counts and becomes the new one to compare with.
bool MainHudView::LastTap::isRepeatedBy(int tapped) {
    const double now = Clock::milliseconds();
    const bool isRepeated = tapped == button && now < time + TapVeil::SECOND_TAP;
    if (!isRepeated)
        *this = {tapped, now};
    return isRepeated;
}

// Serves the tool bar and also the MAIN_SYSCLICK notification, so both share lastTool_, and a tap
// through one soon after the same id through the other is dropped. An id without a case does
// nothing.
void MainHudView::toolButtonHandler(int buttonId) {
    if (lastTool_.isRepeatedBy(buttonId))
        return;
    switch (buttonId) {
    // The character and the bag share one window, so either button closes what the other opened.
    // Their ids differ, though, so a quick tap on one after the other is not taken for a repeat.
    case PanelIds::CHARBTN:
    case PanelIds::BAGBTN:
        return toggleRole();
    case PanelIds::QIANGBTN:
        return views().upgrade().toggle();
    case PanelIds::DEPLOYBTN:
        return views().deploy().toggle();
    case PanelIds::RESEARCHBTN:
        return views().talentResearch().toggle();
    case PanelIds::QUESTBTN:
        return views().quest().toggle();
    case PanelIds::FRIENDBTN:
        return views().friends().toggle();
    case PanelIds::FATESLOTBTN:
        return views().fateHunt().show();
    // Goes straight to the gem page and never closes the window, unlike the character button.
    case PanelIds::GEMSTONEBTN:
        return views().role().showPage(PanelIds::ROLE_GEM_BOX);
    case PanelIds::GUILDBTN:
        return controllers().guild().openGuild();
    case PanelIds::SIXARTSBTN:
        return views().sixArts().toggle();
    case PanelIds::PRACTISEBTN:
        return views().practiceState().toggle();
    case PanelIds::BEAUTYBTN:
        return views().beautyAppoint().toggle();
    case PanelIds::MARKETBTN:
        return views().market().toggle();
    case PanelIds::SETTINGBTN:
        // The exchange sets the flag and gives its old value. The first tap therefore only asks
        // the server, and later taps toggle the window themselves, until clear() resets the flag.
        if (!std::exchange(hasAskedForAssistant_, true))
            return SystemMessages::CG_ASSISTANT_PANEL(); // the answer opens the settings
        views().settings().toggle();
        // Checked after the toggle, so closing the window asks nothing. Opening it without any
        // assistant checks asks once more.
        if (views().settings().isOpen() && views().settings().assistantChecks.empty())
            SystemMessages::CG_ASSISTANT_PANEL(); // the server may have refused
        return;
    }
}

// The button's id comes as the body of the notification. Repeats are judged against lastTopFunc_,
// apart from those of the tool bar.
void MainHudView::topFuncHandler(const Notification& tap) {
    const int id = tap.body.toInt();
    if (lastTopFunc_.isRepeatedBy(id))
        return;
    switch (id) {
    case TopFunctionIds::DAILYQUEST:
        return views().dailyQuest().show();
    case TopFunctionIds::ARENA:
        return views().arena().show();
    case TopFunctionIds::ACTIVITY:
        return views().active().toggle();
    case TopFunctionIds::CONVOY:
        return views().convoy().enterConvoy();
    case TopFunctionIds::GUILDACTIVITY:
        return views().guildFunction().toggle();
    // This case and some others below open nothing themselves but send a request to the server.
    case TopFunctionIds::LOGINBONUS:
        return LoginBonusMessages::CG_GET_LOGINBONUS();
    case TopFunctionIds::COIN_RUNE:
        return controllers().dailyTask().requestCoinRuneDetail();
    case TopFunctionIds::ARENA_BONUS:
        return ArenaMessages::CG_GET_ARENA_BONUS();
    case TopFunctionIds::ACTIVITY_BOUNDS:
        return views().noticeBoard().toggle();
    case TopFunctionIds::DRAUG:
        return views().draug().show();
    case TopFunctionIds::DESTORY_DEPLOY:
        return views().formation().show();
    case TopFunctionIds::TAVERN:
        return views().tavernVisit().toggle();
    case TopFunctionIds::BLESS:
        return views().bless().show();
    case TopFunctionIds::BLACKHOUSE:
        return BlackHouseMessages::CG_ENTER_BLACK_HOUSE();
    // Asks for the panel only while it is closed, so a tap on the open one sends nothing and
    // leaves it open.
    case TopFunctionIds::TWELVEHERO:
        if (!StageLayers::panel().isPanelOpen(PanelIds::TWELVEHERO))
            OilMessages::CG_OPEN_OIL_BATTLE_PANEL();
        return;
    case TopFunctionIds::LANDLORDS:
        return views().landlords().toggle();
    case TopFunctionIds::WEAPON_FALLDOWN:
        return views().weaponFallDown().toggle();
    case TopFunctionIds::EUDEMON:
        return views().eudemonMap().show();
    case TopFunctionIds::BEAUTY_RECEIVE:
        return views().beautyReceive().show();
    case TopFunctionIds::TIME_AWARD:
        return views().timeAward().toggle();
    case TopFunctionIds::SKILLSTONE:
        return views().skillStone().toggle();
    case TopFunctionIds::NEW_ACTIVITY:
        return controllers().cycleActivity().openActivities();
    case TopFunctionIds::GOD_DART:
        return views().godDartMap().show();
    // Toggles the same window that the hint with action 19 only shows.
    case TopFunctionIds::PRECHARGE_AWARD:
        return views().chargeReward().toggle();
    }
    // Reached only by ids without a case above. The distance from the limit is what the server
    // gets: the limit plus 3 sends 3, and the limit itself sends 0. Smaller unknown ids are
    // ignored.
    if (id >= TopFunctionIds::OFFLINE_BONUS_LIMIT)
        DailyQuestMessages::CG_TOP_BONUS(id - TopFunctionIds::OFFLINE_BONUS_LIMIT);
}

void MainHudView::hintButtonHandler(int buttonId) {
    // A reference of its own keeps the record alive while the feature opens, even if the dialog's
    // data changes meanwhile.
    const Ref<PopupNoticeRecord> hint = helperHint_->data;
    if (buttonId == HelperHintDialog::LOOK && hint) {
        // The feature is toggled first and the panel looked up afterwards, so the sound tells of
        // the new state. An action that yields 0 asks about panel 0, not about the window it
        // opened.
        const bool isOpen = StageLayers::panel().isPanelOpen(uint32_t(takeHint(toInt(hint->actionParam))));
        SoundManager::playAudio(isOpen ? SoundEffectIds::OPEN_PANEL : SoundEffectIds::CLOSE_PANEL);
    }
    // The hint goes away whichever button was pressed, and also when it carried no record.
    helperHint_->closePanel();
}
