/*
 * Maps a feature number to a view and toggles that view. Three of the cases return a panel id,
 * with which the caller can ask whether the window is open after the toggle; the others return 0.
 */
#include "game/features/player/AdvisedFeature.h"

#include "game/config/PanelIds.h"
#include "game/features/beauty/BeautyPanel.h"
#include "game/features/divineweapons/WeaponFallDownPanel.h"
#include "game/features/draug/DraugPanel.h"
#include "game/features/fates/FateSlotPanel.h"
#include "game/features/items/EquipEnhancePanel.h"
#include "game/features/shop/MallPanel.h"
#include "game/features/sixarts/SixArtsPanel.h"
#include "game/features/talents/TalentResearchPanel.h"
#include "game/features/tavern/TavernPanel.h"
#include "game/frame/ViewManager.h"

int AdvisedFeature::toggle(int number) {
    // Numbers without a case, such as 5 or 8, change nothing here and give 0;
    // BattlePowerGuidePanel handles those two itself and doesn't pass them on.
    switch (number) {
    case 1:
        views().upgrade().toggle();
        return PanelIds::UPGRADE;
    case 2:
        views().talentResearch().toggle();
        return PanelIds::RESEARCH;
    case 3:
        views().draug().toggle();
        break;
    case 4:
        views().tavernVisit().toggle();
        break;
    case 7:
        views().weaponFallDown().toggle();
        break;
    case 9:
        views().fateSlot().toggle();
        return PanelIds::FATSLOT;
    case 10:
        views().beautyAppoint().toggle();
        break;
    case 11:
        views().sixArts().toggle();
        break;
    case 15:
        views().market().toggle();
        break;
    }
    return 0;
}
