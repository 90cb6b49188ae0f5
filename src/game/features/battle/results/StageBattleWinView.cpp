/*
 * Builds the whole window of a won stage at once, then plays its entrance step by step. The
 * constructor puts scores, bonuses, items and buttons into contentBox_, which lies with the
 * background in mainBox_. After that flyIn() slides a band across, showEmblem() brings in the
 * emblem of victory, playEmblem() runs its animation and showStars() fills the rating. Each step
 * starts the next when it ends, while bonuses and items appear on delays of their own.
 */
#include "game/features/battle/results/StageBattleWinView.h"

#include "core/ani/Effect.h"
#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/StringUtil.h"
#include "game/features/battle/BattleReportParser.h"
#include "game/features/battle/results/BattleAttackDefenceBar.h"
#include "game/features/battle/results/BattleRewardItem.h"
#include "game/features/battle/results/BattleSpoils.h"
#include "game/features/battle/results/BattleStarRating.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

// The contents are laid out in this fixed width, and contentBox_ as a whole is centred in the
// window, so their places do not depend on how wide the window is.
constexpr double CONTENT_WIDTH = 925;

// Where the first of so many begins, so that the row stands in the middle.
double beginOf(size_t count, int step) {
    // Four columns of 200 begin at (925 - 800) / 2 = 62.5.
    return (CONTENT_WIDTH - double(count) * step) / 2;
}

} // namespace

StageBattleWinView::StageBattleWinView(const BattleReportParser& report)
    : star_(make<BattleStarRating>()), resultStarNum_(report.result.stageStar) {
    DisplayUtil::drawRect(this, StageLayers::window(), 0.8);
    add(mainBox_);
    const auto background = make<SkinBitmap>("battle_bg", "battle_winbg");
    background->setWidth(StageLayers::WIN_WIDTH);
    mainBox_->add(background);
    // Centres the background rather than the box, whose child may have a y of its own. In a window
    // 600 high, a background 300 high at y 20 puts the box at 130, and so itself at 150.
    mainBox_->setY((StageLayers::WIN_HEIGHT - background->height()) / 2 - background->y());
    contentBox_->setX((StageLayers::WIN_WIDTH - CONTENT_WIDTH) / 2);
    mainBox_->add(contentBox_);

    star_->setStyleName("battle_resultStar");
    contentBox_->add(star_);
    addScores(report.result);
    addBonuses(report.result);
    addItems(report.result);
    addChoice(*contentBox_, "battle_replayBtn", "battle_r", "battle_replay2", {this, [this] { watchAgain(); }});
    // Watching again is offered in any case, fighting again only after a battle that was not
    // itself a replay.
    if (report.result.canFightAgain && !report.replay)
        addChoice(*contentBox_, "battle_again", "battle_c", "battle_again2", {this, [this] { fightAgain(); }});
    const auto tip = BaseTextField::styled("battle_battleWinTipTF");
    tip->fitText(ResourceStore::getLang("battle_tipText"));
    tip->setX((CONTENT_WIDTH - tip->width()) / 2);
    contentBox_->add(tip);

    const auto close = make<Button>("", "component_close_btn_light", "component_close_btn_up");
    close->setStyleName("battle_yes2");
    close->setX(StageLayers::WIN_WIDTH - close->width() - 5);
    close->clickCallBack = {this, [this] { leave(); }};
    mainBox_->add(close);
    // Comes last, so that the band and the emblem are added to mainBox_ after the contents and lie
    // above them.
    flyIn();
}

void StageBattleWinView::addScores(const BattleResultData& result) {
    const auto addBar = [this](const std::string& label, const std::string& style, int score, int kind) {
        contentBox_->add(make<SkinBitmap>(label, label));
        const auto bar = make<BattleAttackDefenceBar>();
        bar->setStyleName(style);
        bar->update(score, kind);
        contentBox_->add(bar);
    };
    addBar("battle_txt_a", "battle_attScore", result.attackScore, BattleAttackDefenceBar::ATTACK);
    addBar("battle_txt_d", "battle_defScore", result.defenceScore, BattleAttackDefenceBar::DEFENCE);
}

// Collects the lines first and places them afterwards, because their number decides where the row
// begins. The order of collecting is also the order of importance, as whatever comes after the
// fourth line is dropped.
void StageBattleWinView::addBonuses(const BattleResultData& result) {
    constexpr size_t MOST = 4;
    const std::string GOLD = "2", COINS = "3"; // kinds of money
    struct Line {
        CountingText::Writer text;
        bool shines = false;
    };
    std::vector<Line> lines;
    const auto addLine = [&lines](const std::string& key, int amount) {
        // An amount of zero gets no line and leaves its place to the next one.
        if (amount != 0)
            lines.push_back({[key, amount](double counted) {
                return ResourceStore::getHtmlLang(key, {BattleSpoils::part(amount, counted)});
            }});
    };
    addLine("battle_expBonus", result.expBonus);
    for (const BattleResultData::Money& money : result.coinBonuses) {
        // The percentage is added behind the counted amount, so it stands still while the amount
        // runs up.
        std::string extra;
        if (money.type == COINS && result.extraCoinCoeff > 0)
            extra = StringUtil::styleStr("(+" + std::to_string(result.extraCoinCoeff) + "%)", QualityColors::GREEN,
                                         FontSizes::FONT_SIZE_SMALLL);
        // Captures copies of money and extra, for the writer is called again during the tween,
        // when this loop is long over.
        lines.push_back({[money, extra](double counted) {
                             return BattleSpoils::coin(money, BattleSpoils::part(money.count, counted) + extra);
                         },
                         money.type == GOLD});
    }
    addLine("battle_yueliBonus", result.yueliBonus);
    addLine("battle_presitgeBonus", result.prestigeBonus);
    // With experience and three kinds of money the row is full, and the last two bonuses fall
    // away. Because of min() this can only shorten the list.
    lines.resize(std::min(lines.size(), MOST));

    const StyleRecord place = ResourceStore::getStyle("battle_resultbonuslist");
    for (size_t i = 0; i < lines.size(); ++i) {
        const auto text = make<CountingText>();
        text->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_NORMAL, QualityColors::GOLD));
        // The lines start 0.2 seconds apart, at 0.3, 0.5, 0.7 and 0.9. The text must be set here,
        // before its width is used to centre it.
        text->run(lines[i].text, 0.3 + 0.2 * double(i));
        // The middle of column i: two columns of 200 begin at 262.5 and have their middles at
        // 362.5 and 562.5.
        const double middle = beginOf(lines.size(), place.w) + (double(i) + 0.5) * place.w;
        text->setPosition(middle - text->width() / 2, place.y);
        if (lines[i].shines)
            Effect::play(*contentBox_, ResourcePaths::BATTLE_GET_YUANBAO, {middle, place.y + text->height() / 2}, {},
                         Effect::LOOP_INFINITER);
        contentBox_->add(text);
    }
}

// Shows four items at most, centred as a row. They fade in from 0.6 seconds on, each 0.2 after the
// one before, so they overlap with the later bonus lines.
void StageBattleWinView::addItems(const BattleResultData& result) {
    constexpr size_t MOST = 4;
    const StyleRecord place = ResourceStore::getStyle("battle_bonusitem");
    const size_t count = std::min(result.bonusItems.size(), MOST);
    for (size_t i = 0; i < count; ++i) {
        const auto item = make<BattleRewardItem>(result.bonusItems[i], place.w);
        item->setPosition(beginOf(count, place.w) + double(i) * place.w, place.y);
        item->setAlpha(0);
        Tween::to(item, 0.4).delay(0.6 + 0.2 * double(i)).alpha(1);
        contentBox_->add(item);
    }
}

void StageBattleWinView::flyIn() {
    const auto band = make<SkinBitmap>("battle_effectbg");
    band->setWidth(StageLayers::WIN_WIDTH);
    // Begins one full window width to the right, out of sight, and slides to x 0.
    band->setPosition(StageLayers::WIN_WIDTH, -50);
    mainBox_->add(band);
    Tween::to(band, 0.3).x(0).done({this, &StageBattleWinView::showEmblem});
}

void StageBattleWinView::showEmblem() {
    winEffect_ = Effect::fetch();
    winEffect_->hasStandIn = false;
    winEffect_->load(ResourcePaths::BATTLE_WIN_EFFECT);
    // Half of what the window has beyond its least width is added to 220, so the emblem keeps its
    // distance from the middle in wider windows.
    winEffect_->setPosition((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0 + 220, 105);
    winEffect_->setAlpha(0);
    winEffect_->setScale(3);
    mainBox_->add(winEffect_);
    Tween::to(winEffect_, 0.4).alpha(1).scale(1).ease(Ease::inOut).done({this, &StageBattleWinView::playEmblem});
}

// Makes sure that the stars come even if the picture of the emblem does not. Either the end of the
// animation calls for them, or the timer does.
void StageBattleWinView::playEmblem() {
    constexpr double PATIENCE = 1; // seconds, for a file that is still on its way
    const auto end = [this] {
        winEffect_->setActionType(FrameAnimation::STAND);
        showStars();
    };
    // If the picture has arrived by then, nothing happens here, and the stars wait for the
    // animation to end.
    const auto passOver = [this] {
        if (!winEffect_->frameBitmap->picture())
            showStars();
    };
    winEffect_->playOnce(FrameAnimation::RUN, {this, end});
    Tween::call(PATIENCE, {this, passOver});
}

void StageBattleWinView::showStars() {
    // Both ways may lead here when the picture comes late. exchange() returns the old value, so
    // only the first call passes; a second one would clear the stars and play them again.
    if (!std::exchange(hasStars_, true))
        star_->update(resultStarNum_);
}
