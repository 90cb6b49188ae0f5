/*
 * Fills gallery pages with the result windows of battles, one kind of battle to a page, from
 * made-up data. Each page function hands its kind to show, which prepares the skins and the
 * player's pets and then opens four windows. For each of them report builds a new battle, whose
 * gains depend on the kind and on who won.
 */
#include "game/features/battle/results/BattleResults.h"

#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"
#include "demo/gallery/Skins.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/battle/BattleConstants.h"
#include "game/features/battle/BattleReportParser.h"
#include "game/features/generals/PetRosterController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

Ref<BattleFighterData> leader(const std::string& name, bool attacks) {
    const auto fighter = make<BattleFighterData>();
    fighter->name = name;
    fighter->isAttacker = attacks;
    fighter->leaderFlag = 1;
    return fighter;
}

Ref<BattleReportParser> report(int kind, bool hasWon, bool isReplay) {
    const auto battle = make<BattleReportParser>();
    battle->replay = isReplay;
    battle->fighters = {leader("Zhao Yun", true), leader("Lu Bu", false)};
    BattleResultData& result = battle->result;
    result.battleType = kind;
    // The winner is written as a number here and as text in landownerResultType, and the two must
    // agree.
    result.attackWin = hasWon ? 1 : 2;
    result.canFightAgain = true;
    result.totalDamage = 182450;
    result.landownerResultType = hasWon ? "1" : "2";
    result.cultivatePet = "Guan Yu";
    result.cultivateLevel = "7";
    result.maxHpBonus = 180;
    // A lost battle keeps the defaults of a new result for these fields, except against a boss,
    // where both outcomes bring gains.
    if (hasWon || kind == BattleConstants::BOSS_PVE) {
        result.expBonus = 1250;
        result.coinBonuses = {{"3", "4800"}};
        result.prestigeBonus = 35;
        result.stageStar = 3;
        result.attackScore = 5;
        result.defenceScore = 4;
        result.extraCoinCoeff = 10;
        result.bonusItems = {{"sword_3", "Sword of the river", "3", "1"}, {"ore_1", "Iron ore", "1", "12"}};
    }
    // Must come after the block above, which assigns coinBonuses anew and would drop this entry. A
    // won stage ends up with "2" first and "3" second.
    if (kind == BattleConstants::STAGE_PVE && hasWon)
        result.coinBonuses.insert(result.coinBonuses.begin(), {"2", "20"});
    return battle;
}

// A kind's window at half its size: won and lost, below them as a replay.
void show(Sprite& page, int kind) {
    showLayers(page);
    SkinResources::init();
    const auto hero = make<PetInfoRecord>();
    hero->leaderFlag = 1;
    hero->bodyImg = "12001";
    // Replaces the whole list in the controller with this one leader, before the first window is
    // shown.
    controllers().pet().petList = {hero};
    const Ref<Picture> field = Ornaments::landscape(int(GalleryPage::WIDTH), int(GalleryPage::HEIGHT), 2);
    for (int i = 0; i < 4; ++i) {
        const auto screen = make<Sprite>();
        screen->setClip(StageLayers::window());
        screen->add(make<Bitmap>(field));
        screen->setScale(0.5);
        // The column tells won from lost and the row tells live from replay. For i = 3 the
        // whole-number division gives row 1, so the lost replay stands at the lower right.
        screen->setPosition(i % 2 * GalleryPage::WIDTH / 2, double(i / 2) * GalleryPage::HEIGHT / 2);
        page.add(screen);
        BattleResults::show(*screen, *report(kind, i % 2 == 0, i >= 2));
    }
}

} // namespace

void stageResultsPage(Sprite& page) {
    show(page, BattleConstants::STAGE_PVE);
}

void arenaResultsPage(Sprite& page) {
    show(page, BattleConstants::ARENA_PVP);
}

void formationResultsPage(Sprite& page) {
    show(page, BattleConstants::FORMATION_PVE);
}

void convoyResultsPage(Sprite& page) {
    show(page, BattleConstants::CONVOY_PVE);
}

// The lost windows on this page have gains too, since report fills them in for this kind either
// way.
void bossResultsPage(Sprite& page) {
    show(page, BattleConstants::BOSS_PVE);
}

void campResultsPage(Sprite& page) {
    show(page, BattleConstants::CAMP_PVP);
}

void assistantResultsPage(Sprite& page) {
    show(page, BattleConstants::ASSISTROLE_PVE);
}

void heroResultsPage(Sprite& page) {
    show(page, BattleConstants::TWELVEHERO_PVE);
}

void landlordResultsPage(Sprite& page) {
    show(page, BattleConstants::LANDLORDS_PVP);
}

void otherResultsPage(Sprite& page) {
    show(page, BattleConstants::GUILD_PVP);
}
