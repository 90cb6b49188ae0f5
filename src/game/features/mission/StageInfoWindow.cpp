/*
 * Builds the window of one stage and fills it again for each stage that is shown. The constructor
 * creates a fixed set of rows, cells and text fields in two areas; after that the setters only
 * fill, blank or hide them, so longer lists are cut off. Name, hero photo, forces, reports and
 * bonus names each have a setter of their own, apart from update. What the player chooses leaves
 * through the four callbacks, a sweep only after the count dialog has answered.
 */
#include "game/features/mission/StageInfoWindow.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/TipArea.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/cooldowns/CdButton.h"
#include "game/features/mission/MissionMonsterItem.h"
#include "game/features/mission/MissionStageRewardCell.h"
#include "game/features/mission/MissionSweepCountDialog.h"
#include "game/features/mission/StageRecord.h"
#include "game/features/mission/StageReportRow.h"
#include "game/features/tutor/TutorTargets.h"
#include "runtime/base/Text.h"

namespace {

constexpr double FORCE_WIDTH = 360; // of both bars together
constexpr double PHOTO_SCALE = 0.88;
constexpr int MONSTER_OVERLAP = 22; // their rows are closer than they are high
constexpr int CELL_STEP = 90;
constexpr Point REPORT{15, 60};
constexpr int REPORT_STEP = 53;
constexpr size_t BONUS_SHOWN = 2;

} // namespace

// Each click handler looks up its callback member at the moment of the click, so the owner can set
// the callbacks after construction.
StageInfoWindow::StageInfoWindow()
    : name_(BaseTextField::styled("stageInfo_Name")),
      myBar_(make<SkinBitmap>("battlevalue_mybar", "stageInfo_myBattleBar")),
      monsterBar_(make<SkinBitmap>("battlevalue_monsterbar", "stageInfo_monsterBattleBar")),
      glow_(make<SkinBitmap>("battlevalue_guang", "stageInfo_guang")), heroPhoto_(make<LoadImage>()),
      sweep_(make<CdButton>("stageItem_swap", CdQueueTypes::RAIDS, ButtonLook::NO)),
      sweepDialog_(make<MissionSweepCountDialog>()) {
    panelId = PanelIds::STAGEINFO;
    addButton(*this, "stageInfo_backBtn", "", {this, [this] { backCallback(); }}, ButtonLook::RETURN);
    add(name_);

    const Ref<StyledSprite> left = make<StyledSprite>();
    left->setStyleName("infoSubView");
    left->add(SkinResources::getRectShape("component_bg_rect", "infoSubViewBg"));
    left->add(make<SkinBitmap>("component_bg_line", "infoSubViewline2"));
    // These builders create the fields and slots that update and the other setters use without a
    // null check, so they have to run here, before any setter is called.
    addForces(*left);
    addMonsters(*left);
    addRewards(*left);
    strength_ = addText(*left, "stageitemNeedStrength");
    const Ref<Button> start =
        addButton(*left, "stage_startBattle", "stage_startBattle", {this, [this] { battleCallback(); }});
    TutorTargets::offer(TutorTargets::START_BATTLE, {start.get(), [button = start.get()] { return button; }});
    add(left);

    const Ref<StyledSprite> right = make<StyledSprite>();
    right->setStyleName("posSubView");
    right->add(SkinResources::getRectShape("component_bg_rect", "posSubViewBg"));
    addReports(*right);
    sweep_->setStyleName("stage_autoBattle");
    sweep_->clickCallBack = {this, [this] { sweepDialog_->show(); }};
    right->add(sweep_);
    add(right);
    sweepDialog_->answerCallBack = {this, [this](int times) {
                                        // An answer of 0 or less counts as no sweep and goes no
                                        // further.
                                        if (times > 0)
                                            sweepCallback(times);
                                    }};
}

// The format and the text come first because the x position is worked out from the resulting
// width: in a window 800 wide, a name 200 wide starts at 300.
void StageInfoWindow::setName(const std::string& name) {
    name_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_BIG, QualityColors::WHITE));
    name_->fitText(name);
    name_->setX((StageLayers::WIN_WIDTH_MIN - name_->width()) / 2);
}

// Replaces enemies, rewards, stamina and the state of the sweep button. Name, photo, forces,
// reports and bonus names keep the values of the former stage until their own setters are called.
void StageInfoWindow::update(const StageDetailRecord& detail, const std::vector<MissionDropLabel>& monsters,
                             const StageRecord& stage, bool isElite) {
    closeSweepDialog();
    // Goes through the slots, not the list, so that nothing of the former stage stays: with two
    // enemies, slots 2 to 5 get an empty label. A seventh enemy would not be shown.
    for (size_t i = 0; i < monsters_.size(); ++i)
        monsters_[i]->setData(i < monsters.size() ? monsters[i] : MissionDropLabel());
    exp_->fitText(std::to_string(detail.exp));
    coin_->fitText(std::to_string(detail.coin));
    yueli_->fitText(std::to_string(detail.yueli));
    strength_->fitText(ResourceStore::getLang("stageitemNeedStrength", {stage.costPhy}));
    // Works as for the enemies, with kind 0 for an unused cell: three ids fill cells 0 to 2, and
    // cells 3 and 4 get 0.
    for (size_t i = 0; i < cells_.size(); ++i)
        cells_[i]->setKind(i < detail.rewardItemIds.size() ? detail.rewardItemIds[i] : 0);
    // Only a stage in the state STAGE_PASS offers the single sweep, and an elite one does not;
    // those are swept together from the map of the mission.
    sweep_->setVisible(stage.state == MissionStageStates::STAGE_PASS && !isElite);
    sweep_->updateCd();
}

void StageInfoWindow::updateCd() {
    sweep_->updateCd();
}

void StageInfoWindow::closeSweepDialog() {
    sweepDialog_->hide();
}

// ---- Who is stronger

void StageInfoWindow::addForces(Sprite& area) {
    area.add(myBar_);
    area.add(monsterBar_);
    area.add(glow_);
    area.add(make<SkinBitmap>("battlevalue_zhuangshi", "stageInfo_zhuangshi"));
    heroPhoto_->setStyleName("stageInfo_heroPhoto");
    heroPhoto_->setScaleX(PHOTO_SCALE);
    heroPhoto_->setScaleY(PHOTO_SCALE);
    area.add(heroPhoto_);
    myForce_ = addText(area, "stageinfouidialog_myBattleTF");
    monsterForce_ = addText(area, "stageinfouidialog_monsterBattleTF");
}

void StageInfoWindow::loadHeroPhoto(const std::string& head) {
    heroPhoto_->load(ResourcePaths::getHeadIcon(head));
}

// Both bars share one fixed width in proportion to the forces, so only their relation can be read
// from them; the texts give the numbers.
void StageInfoWindow::showBattleForce(int mine, int monsters) {
    myForce_->fitText(ResourceStore::getLang("stageInfo_myzhanli") + std::to_string(mine));
    monsterForce_->fitText(ResourceStore::getLang("stageInfo_monsterzhanli") + std::to_string(monsters));
    // The sum is taken in double, so that two large forces cannot overflow an int.
    const double all = double(mine) + monsters;
    // Forces of 300 and 100 give 360 * 300 / 400 = 270 for the player and leave 90 for the
    // monsters. When both are 0, each side gets 180 and nothing is divided by zero.
    const double myWidth = all > 0 ? FORCE_WIDTH * mine / all : FORCE_WIDTH / 2;
    myBar_->setWidth(myWidth);
    monsterBar_->setWidth(FORCE_WIDTH - myWidth);
    // The monsters' bar starts where the player's ends, and the glow is moved back by half its
    // width so that its middle lies on that seam. Both follow from myWidth and have to be set
    // again whenever it changes.
    monsterBar_->setX(myBar_->x() + myWidth);
    glow_->setX(myBar_->x() + myWidth - glow_->width() / 2);
}

// ---- Who waits there, and what can be won

void StageInfoWindow::addMonsters(Sprite& area) {
    area.add(make<StyledLabel>("stageInfo_monster", "stageInfo_monster"));
    const StyleRecord style = ResourceStore::getStyle("stageInfo_monsterItem");
    for (int i = 0; i < MONSTERMAX; ++i) {
        const Ref<MissionMonsterItem> monster = make<MissionMonsterItem>();
        // Two columns, filled row by row: i = 3 gives column 1 and row 1. The division i / 2 has
        // to stay an integer one, since it counts whole rows.
        monster->setPosition(style.x + i % 2 * style.w, style.y + double(i / 2) * (style.h - MONSTER_OVERLAP));
        area.add(monster);
        monsters_.push_back(monster);
    }
}

void StageInfoWindow::addRewards(Sprite& area) {
    area.add(make<StyledLabel>("stageInfo_bonus", "stageInfo_bonus"));
    // One kind gives the names of all its parts: "exp" leads to stageInfo_expBonus, expBonusBg and
    // expBonusText. The returned field is the one that update fills with the amount.
    const auto addValue = [&](const std::string& kind) {
        area.add(make<StyledLabel>("stageInfo_" + kind + "Bonus", "stageInfo_" + kind + "Bonus"));
        area.add(make<SkinBitmap>("component_bg_numBg", kind + "BonusBg"));
        return addText(area, kind + "BonusText");
    };
    exp_ = addValue("exp");
    coin_ = addValue("coin");
    yueli_ = addValue("yueli");

    area.add(make<StyledLabel>("stageInfo_item", "stageInfo_item"));
    const StyleRecord style = ResourceStore::getStyle("stageInfo_bagGrid");
    for (int i = 0; i < ITEMMAX; ++i) {
        const Ref<MissionStageRewardCell> cell = make<MissionStageRewardCell>(i);
        // The cells stand in one line, 90 apart, so the last of the five is 360 to the right of
        // the first.
        cell->setPosition(style.x + i * CELL_STEP, style.y);
        area.add(cell);
        cells_.push_back(cell);
    }

    bonusLabel_ = make<StyledLabel>("stageitemBonusOthertxt", "stageitemBonusOthertxt");
    area.add(bonusLabel_);
    bonusNames_ = addText(area, "stageitemBonusOther");
    const Ref<BaseTextField> more = BaseTextField::styled("stageitemBonusMore");
    more->singleLineHtml(ResourceStore::getHtmlLang("stageitemBonusMore"));
    bonusMore_ = make<TipArea>(more);
    area.add(bonusMore_);
}

// With three names, the line shows the first two and the tip lists all three, one below the other.
// Without names the label and the tip area are hidden and the line is emptied.
void StageInfoWindow::setBonusNames(const std::vector<std::string>& names) {
    bonusLabel_->setVisible(!names.empty());
    // The limit keeps the end of the range below inside the list when there are fewer than two
    // names.
    const size_t shown = std::min(names.size(), BONUS_SHOWN);
    bonusNames_->singleLineHtml(join({names.begin(), names.begin() + ptrdiff_t(shown)}, " "));
    bonusMore_->setVisible(names.size() > BONUS_SHOWN);
    bonusMore_->tip = join(names, "<br>");
}

// ---- Who has won there

void StageInfoWindow::addReports(Sprite& area) {
    reportTitle_ = addText(area, "stageInfo_report");
    for (int i = 0; i < REPORTS; ++i) {
        // Rows 0, 2 and 4 get a ground, so that neighbours can be told apart. The step of 53
        // leaves a gap of 3 between rows that are 50 high.
        const Ref<StageReportRow> row = make<StageReportRow>(i % 2 == 0);
        row->setPosition(REPORT.x, REPORT.y + i * REPORT_STEP);
        row->clickCallBack = {this, [this](const std::string& reportId) { reportCallback(reportId); }};
        area.add(row);
        reports_.push_back(row);
    }
}

void StageInfoWindow::showBattleReports(const std::vector<StagePlayerRecord>& players, const std::string& stageName) {
    reportTitle_->fitText(ResourceStore::getLang("stageInfo_report", {stageName}));
    for (size_t i = 0; i < reports_.size(); ++i) {
        // Rows without a player are hidden and keep their old data, which is replaced before they
        // are shown again. Players after the sixth are left out.
        reports_[i]->setVisible(i < players.size());
        if (i < players.size())
            reports_[i]->setData(players[i]);
    }
}
