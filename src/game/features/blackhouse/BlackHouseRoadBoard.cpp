/*
 * Draws the round of squares and moves the player's figure along it. initRoad has to come first,
 * since without squares startWalk, standAt and setGridState do nothing. A walk is a chain:
 * startWalk fills way_, step sends the figure to the first square in it, the arrival drops that
 * square and calls step again after a short rest, and an empty way_ ends in callBack. next_ holds
 * the one pending link of this chain, so stopping it ends the walk without callBack.
 */
#include "game/features/blackhouse/BlackHouseRoadBoard.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DistanceUtil.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseRecords.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/DigitNumber.h"

#include <algorithm>

namespace {

constexpr int SQUARES = 20;
constexpr int ITEMWIDTH = 72, ITEMHEIGHT = 53; // of a square's upright middle part
constexpr int OFFSETX = 16;                    // how far each of its sides slants
// 72 + 16 = 88, which is 16 less than the full width of 104 that MIDDLE halves, because the
// slanted ends of neighbours overlap.
constexpr int COLUMN = ITEMWIDTH + OFFSETX;
constexpr Point MIDDLE{(ITEMWIDTH + 2 * OFFSETX) / 2.0, ITEMHEIGHT / 2.0};
// Reaches from x 104, the lower right corner of square 17 (16 + 88), to 592, the upper left corner
// of square 7 (576 + 16).
constexpr Rect INSIDE{104, 53, 5 * ITEMWIDTH + 8 * OFFSETX, 3 * ITEMHEIGHT}; // what the squares go around
constexpr Point DIGIT{25, 43};

constexpr double SPEED = 200; // pixels in a second
constexpr double STEP_REST = 0.05, ARRIVAL_REST = 0.2;
constexpr double FLOAT_TIME = 2, FLOAT_HEIGHT = 100, FLOAT_ALPHA = 0.2;

// Clockwise, the first one in the upper left corner.
Point placeOf(int square) {
    // Squares 0 to 6 form the top row, 7 to 9 go down the right side, 10 to 16 run back along the
    // bottom, and 17 to 19 climb the left side. Square 8, for instance, lies at x 592 - 32 = 560
    // and y 106.
    if (square <= 6)
        return {64.0 + COLUMN * square, 0};
    if (square <= 9)
        return {592.0 - OFFSETX * (square - 6), double(ITEMHEIGHT * (square - 6))};
    if (square <= 16)
        return {double(COLUMN * (16 - square)), 4.0 * ITEMHEIGHT};
    return {double(OFFSETX * (square - 16)), double(ITEMHEIGHT * (SQUARES - square))};
}

int directionAt(int square) {
    // step passes the square ahead of the figure, so it turns on the way from 7 to 8, and back
    // again on the way from 16 to 17.
    return square >= 8 && square <= 16 ? -1 : 1;
}

std::string pictureOf(int state) {
    switch (state) {
    case BlackHouseConstants::ROAD_CLOSE:
        return "blackhouse_roadDefault";
    case BlackHouseConstants::ROAD_ITEM:
        return "blackhouse_roadItem";
    case BlackHouseConstants::ROAD_EVENT:
        return "blackhouse_roadEvent";
    case BlackHouseConstants::ROAD_OMEN:
        return "blackhouse_roadOmen";
    case BlackHouseConstants::ROAD_NONE:
        return "blackhouse_roadNone";
    }
    return "";
}

} // namespace

BlackHouseRoadBoard::BlackHouseRoadBoard()
    : hero_(make<HeroAvatar>()), stepNumber_(make<DigitNumber>("blackhouse_num_")), knownText_(make<BaseTextField>()) {
    add(road_);
    const auto shadow = make<LoadImage>();
    shadow->load(ResourcePaths::getBlackHouseImg("shadow", "png"));
    add(shadow);
    stepNumber_->setPosition(INSIDE.x + (INSIDE.width - DIGIT.x) / 2, INSIDE.y + (INSIDE.height - DIGIT.y) / 2);
    knownText_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_NORMAL, QualityColors::ORANGE));
    knownText_->fitText(ResourceStore::getLang("blackhouseroad_nexttxt"));
}

void BlackHouseRoadBoard::initRoad(const BlackHouseRoadRecord& road) {
    removeRoad();
    current_ = std::clamp(road.curGridIndex, 0, SQUARES - 1);
    // With a list of another length the board stays without squares, and has() is false for every
    // index.
    if (road.gridStates.size() != SQUARES)
        return;
    states_ = road.gridStates;
    const auto inside = make<SkinBitmap>("blackhouse_roadBg");
    inside->setPosition(INSIDE.x, INSIDE.y);
    inside->setSize(INSIDE.width, INSIDE.height);
    road_->add(inside);
    for (int i = 0; i < SQUARES; ++i) {
        const auto square = make<SkinBitmap>(pictureOf(states_[size_t(i)]));
        square->setPosition(placeOf(i));
        road_->add(square);
        squares_.push_back(square);
    }
    placeHero();
}

void BlackHouseRoadBoard::placeHero() {
    hero_->setPosition(placeOf(current_) + MIDDLE);
    hero_->setDir(directionAt(current_));
    hero_->setActionType(HeroAvatar::STAND);
    if (!hero_->load(controllers().playerProps().playerBrief.bodyImg))
        hero_->play();
    add(hero_);
}

bool BlackHouseRoadBoard::startWalk(int steps, int target) {
    if (!has(target))
        return false;
    stopWalk();
    steps_ = steps;
    // Moves on before it compares, so a target equal to current_ gives a full round; from 18 to 2
    // the way is 19, 0, 1, 2. The check of has() above makes sure that the loop ends. From here on
    // current_ is the end of the walk, ahead of the figure.
    do {
        current_ = (current_ + 1) % SQUARES;
        way_.push_back(current_);
    } while (current_ != target);
    step();
    return true;
}

void BlackHouseRoadBoard::step() {
    if (way_.empty()) {
        stepNumber_->removeFromParent();
        hero_->setActionType(HeroAvatar::STAND);
        next_ = Tween::call(ARRIVAL_REST, {this, [this] { callBack(BlackHouseConstants::CALLBACK_ROAD); }});
        return;
    }
    const int square = way_.front();
    if (states_[size_t(square)] == BlackHouseConstants::ROAD_CLOSE)
        showSteps();
    else
        floatText(square);
    hero_->setDir(directionAt(square));
    if (hero_->actionType() != HeroAvatar::RUN)
        hero_->setActionType(HeroAvatar::RUN);
    const Point to = placeOf(square) + MIDDLE;
    const int way = DistanceUtil::dist2(int(hero_->x()), int(hero_->y()), int(to.x), int(to.y));
    const auto arrive = [this] {
        way_.erase(way_.begin());
        next_ = Tween::call(STEP_REST, {this, &BlackHouseRoadBoard::step});
    };
    next_ = Tween::to(hero_, way / SPEED).x(to.x).y(to.y).ease(&Ease::linear).done({this, arrive});
}

void BlackHouseRoadBoard::showSteps() {
    // Only closed squares come here, and the number is shown before it is counted down: steps of 3
    // give 3, 2, 1, 0 and then a blank.
    if (steps_ < 0)
        stepNumber_->setPictures({});
    else
        stepNumber_->setNumber(steps_);
    --steps_;
    road_->add(stepNumber_);
}

void BlackHouseRoadBoard::floatText(int square) {
    // All squares share this one text. Without the stop, the end of an earlier flight would take
    // it away in the middle of the new one.
    Tween::stopAll(knownText_);
    const Point middle = placeOf(square) + MIDDLE;
    knownText_->setPosition(middle.x - knownText_->width() / 2, middle.y - knownText_->height() / 2);
    knownText_->setAlpha(1);
    road_->add(knownText_);
    Tween::to(knownText_, FLOAT_TIME)
        .y(knownText_->y() - FLOAT_HEIGHT)
        .alpha(FLOAT_ALPHA)
        .done({knownText_, &BaseTextField::removeFromParent});
}

void BlackHouseRoadBoard::stopWalk() {
    // The tween must not outlive the entries of way_, because its end erases the first of them.
    next_.stop();
    way_.clear();
    stepNumber_->removeFromParent();
}

void BlackHouseRoadBoard::standAt(int square) {
    if (!has(square))
        return;
    stopWalk();
    current_ = square;
    placeHero();
}

void BlackHouseRoadBoard::setGridState(int square, int state) {
    if (!has(square))
        return;
    states_[size_t(square)] = state;
    squares_[size_t(square)]->setBg(pictureOf(state));
}

void BlackHouseRoadBoard::clear() {
    // Comes before destroy(), so that no tween moves the figure afterwards.
    removeRoad();
    hero_->destroy();
}

void BlackHouseRoadBoard::removeRoad() {
    stopWalk();
    Tween::stopAll(knownText_);
    road_->removeAll();
    squares_.clear();
    states_.clear();
}
