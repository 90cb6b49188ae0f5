/*
 * Draws the wheel with its prizes, turns it by a timer and lets the player throw at a place on it.
 * aim turns a tap into a sector and an offset and keeps both with the place; showResult later uses
 * them to turn the wheel so that the prize lies under that place. setState decides whether the
 * wheel spins and which buttons show, while show and leave only start and stop the timer around
 * the time on stage. The view decides nothing about the prize and reports taps through its
 * callbacks.
 */
#include "game/features/goddart/GodDartGameView.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/features/goddart/GodDartController.h"
#include "game/widgets/DigitNumber.h"

#include <cmath>
#include <numbers>

namespace {

constexpr int SECTORS = 6;
constexpr int SECTOR = 360 / SECTORS; // degrees; the first one lies to the right, the next ones clockwise
// More than a full turn, so each tick moves the picture on by 40 degrees to the eye.
constexpr double SPIN_STEP = 400;     // degrees
constexpr double SPIN_TICK = 20;      // milliseconds
constexpr double RADIANS = std::numbers::pi / 180;

constexpr Point WHEEL_PLACE{110, 50}; // on the panel
constexpr double RIM = 20;            // the edge of the wheel, where no dart sticks
constexpr Point AIM_FROM{5, 0};
constexpr double TITLE_Y = -50;
constexpr double OVERLAP = 5; // px between neighbouring digits
constexpr double ICON_GAP = 10;
constexpr Point INFO_PLACE{10, -200}; // from the lower left corner
constexpr const char* HIT = "60004";

std::string day(int seconds) {
    // The factor is a double because milliseconds would overflow an int: 1500000000 seconds
    // already make 1500000000000.
    return StringUtil::getYearAndMonthAndDateAndHour(seconds * 1000.0);
}

// Takes the taps that go to the wheel, with their places.
class TapCircle : public Sprite, public IClickable {
public:
    TapCircle(double radius, const Callback<void(Point)>& tapped) : tapped_(tapped) {
        drawing().fill(0, 0).circle({0, 0}, radius);
    }
    void onClick() override { tapped_(pointer()); }

private:
    const Callback<void(Point)> tapped_;
};

} // namespace

GodDartGameView::GodDartGameView()
    : dart_(make<SkinBitmap>("goddart_dart")),
      spin_(SPIN_TICK, 0, {this, [this] { wheel_->setRotation(wheel_->rotation() + SPIN_STEP); }}) {
    id = SceneTypeIds::GOD_DART;
    layerType = SceneTypeIds::TOP;
    const auto ground = make<SkinBitmap>("goddart_bg"), title = make<SkinBitmap>("goddart_title");
    panel_->setPosition((StageLayers::WIN_WIDTH - ground->width()) / 2, StageLayers::WIN_HEIGHT - ground->height());
    title->setPosition((ground->width() - title->width()) / 2, TITLE_Y);
    panel_->add(ground);
    panel_->add(title);
    addWheel();
    // The callback is held by reference, so the one that is set on the view after construction is
    // the one that runs.
    const auto button = [this](const std::string& name, Callback<void()>& tapped) {
        return addButton(*panel_, name, name, {this, [&tapped](Button&) { tapped(); }});
    };
    startButton_ = button("goddart_startBtn", startCallBack);
    goonButton_ = button("goddart_goonBtn", goonCallBack);
    button("goddart_getDartBtn", getDartCallBack);
    frontLayer->add(panel_);
    addInfo();
    addExitButton({this, [this] { closeCallBack(); }});
}

void GodDartGameView::addWheel() {
    const auto picture = make<SkinBitmap>("goddart_circle");
    const double radius = picture->width() / 2;
    const Point middle = WHEEL_PLACE + Point{radius, picture->height() / 2};
    // Puts the middle of the picture on the origin of the wheel, about which it rotates.
    picture->setPosition(-radius, -picture->height() / 2);
    wheel_->add(picture);
    wheel_->setPosition(middle);
    for (int i = 0; i < SECTORS; ++i) {
        const PrizeLabel prize{make<Sprite>(), make<DigitNumber>("goddart_", DigitNumber::apart(-OVERLAP)),
                               make<SkinBitmap>("goddart_yuanbao")};
        const double angle = i * SECTOR * RADIANS;
        prize.label->setPosition(SECTOR_MIDDLE * std::cos(angle), SECTOR_MIDDLE * std::sin(angle));
        // The first label lies to the right, and a quarter turn points its top at the rim; each
        // further one turns along with its sector.
        prize.label->setRotation(i * SECTOR + 90);
        prize.label->setVisible(false); // until the server has told the prizes
        prize.label->add(prize.number);
        prize.label->add(prize.icon);
        wheel_->add(prize.label);
        prizes_.push_back(prize);
    }
    const auto circle = make<TapCircle>(radius - RIM, Callback<void(Point)>{this, &GodDartGameView::aim});
    // All three have their origin in the middle of the wheel, so a place tapped on the circle is
    // the same place on hitLayer_. That layer is no child of the wheel, so the dart does not turn
    // with it.
    for (const Ref<Sprite>& part : {wheel_, Ref<Sprite>(circle), hitLayer_}) {
        part->setPosition(middle);
        panel_->add(part);
    }
}

void GodDartGameView::addInfo() {
    const auto group = make<Sprite>();
    group->setPosition(INFO_PLACE.x, StageLayers::WIN_HEIGHT + INFO_PLACE.y);
    const auto addLine = [&group](const std::string& label, const std::string& valueStyle) {
        group->add(make<StyledLabel>(label, label));
        return addText(*group, valueStyle);
    };
    times_ = addLine("goddart_timesTF", "goddart_timesValueTF");
    cost_ = addLine("goddart_costTF", "goddart_costValueTF");
    time_ = addLine("goddart_activityTimeTF", "goddart_activityTimeValueTF");
    frontLayer->add(group);
}

void GodDartGameView::show() {
    loadBackground(ResourcePaths::GOD_DART_BG);
    // setState does not start the timer while the view has no parent, so a spin that began before
    // is taken up here.
    if (isSpinning_)
        spin_.start();
}

void GodDartGameView::leave() {
    // isSpinning_ stays as it is, so that show can go on with the spin.
    spin_.stop();
}

// ---- The wheel at rest

void GodDartGameView::setInfo(const GodDartStateRecord& info) {
    times_->fitHtml(std::to_string(info.curTimes) + "/" + std::to_string(info.timesLimit));
    cost_->fitHtml(std::to_string(info.yuanbaoCost) + ResourceStore::getLang("goddart_yuanbao") + "  " +
                   ResourceStore::getLang("goddart_feibiao") + "*" + std::to_string(info.dartCost));
    time_->fitHtml(Html::plain(day(info.startTime) + " " + ResourceStore::getLang("newactivity_zhi") + " " +
                               day(info.finishTime)));
    wheel_->setRotation(0);
    removeDart();
    // Stops at the shorter of the two, as the server's list need not have as many prizes as the
    // wheel has sectors.
    for (size_t i = 0; i < std::min(info.prizeList.size(), prizes_.size()); ++i) {
        const auto& [label, number, icon] = prizes_[i];
        number->setNumber(info.prizeList[i]);
        icon->setPosition((number->width() + OVERLAP - icon->width()) / 2, number->height() + ICON_GAP);
        // The middle of number and icon together, which the next lines move to the origin of the
        // label. A number of 60 by 30 and an icon of 40 by 40 put the icon at 12.5, 40 and the
        // middle at 30, 40; the number then goes to -30, -40 and the icon to -17.5, 0.
        const Point middle{std::max(number->width(), icon->x() + icon->width()) / 2, (icon->y() + icon->height()) / 2};
        number->setPosition(-middle.x, -middle.y);
        icon->setPosition(icon->x() - middle.x, icon->y() - middle.y);
        label->setVisible(true);
    }
}

void GodDartGameView::setState(int state) {
    using Controller = GodDartController;
    startButton_->setVisible(state == Controller::READY || state == Controller::SPINNING);
    // While the wheel spins the start button stays in view but grey; after a hit the other button
    // takes its place, and at the end neither shows.
    startButton_->setDisabled(state != Controller::READY);
    goonButton_->setVisible(state == Controller::HIT);
    isSpinning_ = state == Controller::SPINNING;
    if (isSpinning_ && parent())
        spin_.start();
    else
        spin_.stop();
}

// ---- The throw

void GodDartGameView::aim(Point place) {
    const Point from = place - AIM_FROM;
    // A tap exactly on the starting point has no direction, so it cannot name a sector.
    if (!isSpinning_ || from == Point{})
        return;
    const double angle = std::atan2(from.y, from.x) / RADIANS;
    // The sectors are centred on multiples of 60 degrees, so the borders lie 30 degrees off. An
    // angle of 100 gives ceil(70 / 60) = 2, stored as sector 3 with offset -20; -100 gives -2,
    // stored as sector 5 with offset 20. Both 180 and -180 end in sector 4.
    const double sector = std::ceil((angle - SECTOR / 2.0) / SECTOR); // -3 to 3
    // Has to be stored before the callback, since showResult reads the place, the sector and the
    // offset from it.
    aim_ = {place, (int(sector) + SECTORS) % SECTORS + 1, int(angle - sector * SECTOR)};
    throwCallBack();
}

void GodDartGameView::showResult(int sector) {
    removeDart();
    // With a tap at 100 degrees, aim_ holds sector 3 and offset -20. For a prize in sector 5 the
    // wheel turns to (3 - 5) * 60 - 20 = -140, which brings that sector from 240 to 100 degrees,
    // below the dart. It rests there only when the timer has stopped, as each tick adds to the
    // rotation.
    wheel_->setRotation((aim_.sector - sector) * SECTOR + aim_.offset);
    // The dart appears only when the hit effect has ended, and hit_ is cleared then so that
    // removeDart does not destroy a finished effect.
    hit_ = Effect::play(*hitLayer_, HIT, aim_.place, {this, [this] {
                                                          hit_ = nullptr;
                                                          dart_->setPosition(aim_.place.x - dart_->width() / 2 - 10,
                                                                             aim_.place.y - dart_->height() / 2 - 10);
                                                          hitLayer_->add(dart_);
                                                      }});
}

void GodDartGameView::removeDart() {
    // Covers both stages of a hit: the effect that still plays, and the dart that already sticks.
    if (hit_)
        hit_->destroy();
    hit_ = nullptr;
    dart_->removeFromParent();
}
