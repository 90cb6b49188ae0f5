/*
 * Carries out what the button of a notice stands for, chosen by its actionType. run reads
 * actionParam as one number, and the type decides whether that number means a function, an item, a
 * panel or a counter; a path reads the text itself. A type or number without a case here does
 * nothing.
 */
#include "game/features/notices/NoticeActions.h"

#include "core/config/SceneTypeIds.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/PanelIds.h"
#include "game/data/FindPathTargetRecord.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/features/generals/GeneralRecruitPanel.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/notices/NoticeActionTypes.h"
#include "game/features/notices/PopupNoticeRecord.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/features/role/RolePanel.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/SceneController.h"
#include "game/features/settings/SettingsPanel.h"
#include "game/features/shop/PortableShopController.h"
#include "game/features/talents/TalentResearchPanel.h"
#include "game/features/tutor/TutorialController.h"
#include "game/features/vip/VipPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

namespace {

// The parameter holds the five numbers of the target, of which missing ones are 0. Where the tutorial has a guide for
// this notice, the guide leads the player instead.
void findPath(const PopupNoticeRecord& notice) {
    if (controllers().tutor().startMsgBoxTutor(notice.id))
        return;
    // A text of 7,120,45 fills the first three numbers, and resize adds two empty ones; a sixth
    // number would be cut off.
    std::vector<std::string> numbers = split(notice.actionParam, ",");
    numbers.resize(5);
    controllers().scene().findway(
        {toInt(numbers[0]), toInt(numbers[1]), toInt(numbers[2]), toInt(numbers[3]), toInt(numbers[4])});
}

void openFunction(int rightId) {
    switch (rightId) {
    case FunctionRightIds::TALENT:
        return views().talentResearch().show();
    case FunctionRightIds::FREE_QUICK_SHOP:
        return controllers().carryShop().openCarryShop();
    case FunctionRightIds::PRACTICE:
        // Both kinds of city count, so the city is refreshed only from elsewhere, and before the
        // practice starts.
        if (views().curSceneType != SceneTypeIds::CITY && views().curSceneType != SceneTypeIds::HEGEMONCITY)
            views().city().refresh(); // the player practises in the city
        return controllers().practice().startPractice(true);
    case FunctionRightIds::HIRE_PET:
        return views().tavern().toggle();
    }
}

void openPanel(int choice) {
    // These numbers belong to the parameter of ACTION_OPEN_PANLE and are not PanelIds; any other
    // choice opens nothing.
    constexpr int OPEN_BAG = 1, OPEN_CHARGE = 2;
    if (choice == OPEN_BAG)
        views().role().showPage(PanelIds::ROLE_BAG_BOX);
    if (choice == OPEN_CHARGE)
        views().recharge().show();
}

} // namespace

void NoticeActions::run(const PopupNoticeRecord& notice) {
    // For a path the text is a list, so this number is not used there and findPath splits the text
    // itself.
    const int param = toInt(notice.actionParam);
    switch (notice.actionType) {
    case NoticeActionTypes::ACTION_FIND_PATH:
        return findPath(notice);
    case NoticeActionTypes::ACTION_USE_CLIENT_FUNC:
        return openFunction(param);
    case NoticeActionTypes::ACTION_USE_ITEM:
        // The place is looked up at the moment of the tap, as the item may have moved or gone
        // since the notice came; without a place nothing is used.
        if (const auto place = controllers().item().findItemPos(param))
            controllers().item().useItem(place->first, place->second);
        return;
    case NoticeActionTypes::ACTION_OPEN_PANLE:
        return openPanel(param);
    case NoticeActionTypes::ACTION_USE_DAILY_DATA:
        // COIN_RUNE is the one counter with details to ask for here; others end without a request.
        if (param == DailyCounterTypes::COIN_RUNE)
            controllers().dailyTask().requestCoinRuneDetail();
        return;
    case NoticeActionTypes::ACTION_QUICK_BIND:
        return views().settings().show();
    }
}
