/*
 * Shows what the gifts made so far bring, and offers the button for another. Each setData rebuilds
 * the reward lines from the state and the beauty, then sets the button, the tip and the count. The
 * button only reports the beauty id through answerCallBack; the numbers change with the next
 * setData. Its tip callbacks reveal and hide the increments that the lines already hold.
 */
#include "game/features/beauty/BeautyTouchArea.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/beauty/BeautyTouchRewardLine.h"

#include <cmath>

using Constants = BeautyConstants;

namespace {

constexpr double LINE = 27;

// What a number of gifts brings. The first one counts in full, and each further one adds a part of that.
double gainOf(double first, double part, int gifts) {
    // With a first gift of 100 and a part of 0.5, three gifts bring 100 + 50 * 2 = 200. Zero needs
    // its own case, as the formula would give 50.
    return gifts == 0 ? 0 : first + part * first * (gifts - 1);
}

} // namespace

BeautyTouchArea::BeautyTouchArea()
    : touchBtn_(make<Button>("", "beauty_touch_light", "beauty_touch_down")), count_(make<BaseTextField>()) {
    add(make<StyledLabel>("beautyBottom_discribeLabel", "beautyBottom_discribeLabel"));
    touchBtn_->setStyleName("beautyBottom_touchBtn");
    touchBtn_->clickCallBack = {this, [this] { answerCallBack(int(touchBtn_->id)); }};
    touchBtn_->tipShowCallBack = {this, &BeautyTouchArea::showNext};
    touchBtn_->tipHideCallBack = {this, &BeautyTouchArea::hideNext};
    add(touchBtn_);
    count_->setStyleName("beautyBottom_touchNumText");
    add(count_);
}

void BeautyTouchArea::setData(const BeautyStateRecord& state, const BeautyRecord& beauty) {
    // The old lines must leave both the display and the list, because addLine takes the position
    // of a new line from the size of the list.
    for (const Ref<BeautyTouchRewardLine>& line : lines_)
        line->removeFromParent();
    lines_.clear();
    const int gifts = state.touchCount;
    if (beauty.rewardType == Constants::TYPE_COIN || beauty.rewardType == Constants::TYPE_TILI) {
        // The difference of two totals also covers the first gift. With a gain of 300, the next
        // gift adds 300 at first, and after two gifts the total is 450 and the next adds 150.
        const double next = gainOf(beauty.touchGain, 0.5, gifts + 1) - gainOf(beauty.touchGain, 0.5, gifts);
        // Total and increment are rounded up separately: a gain of 25 after two gifts gives 37.5
        // and 12.5, shown as 38 and 13.
        addLine(ResourceStore::getLang(beauty.rewardType == Constants::TYPE_COIN ? "beautyBottom_propText4"
                                                                                 : "beautyBottom_propText5"),
                Value(std::ceil(gainOf(beauty.touchGain, 0.5, gifts))).toText(), Value(std::ceil(next)).toText());
    }
    if (beauty.rewardType == Constants::TYPE_PROP)
        for (const PropertyPair& given : beauty.propList) {
            const std::string label = ResourceStore::getLang("prop_" + std::to_string(given.key));
            // Before the first gift, the next one brings the full value, so its text is used
            // unchanged.
            if (gifts == 0) {
                addLine(label, "0", given.value);
                continue;
            }
            // The percent sign is taken off for the sum and put back afterwards: "10%" after three
            // gifts becomes "14%", and the next adds "2%".
            const std::string unit = given.value.find('%') == std::string::npos ? "" : "%";
            const double first = Value(StringUtil::replace(given.value, "%", "")).toNumber();
            addLine(label, Value(gainOf(first, 0.2, gifts)).toText() + unit, Value(0.2 * first).toText() + unit);
        }

    const bool canTouch = BeautyController::canTouch(state, beauty);
    // The click handler reads the beauty id from here.
    touchBtn_->id = uint32_t(beauty.beautyId);
    touchBtn_->setDisabled(!canTouch);
    const std::string name = Html::plain(beauty.name);
    // The arguments follow the places in the text, which is why the name is repeated. The tip is
    // kept until showNext needs it.
    touchTip_ = ResourceStore::getHtmlLang(
        "beautyTouch_touchBtn_tip", {name, name, state.touchTimes, name, beauty.touchTimesMax, gifts, name,
                                     canTouch ? "00ff00" : "ff0000", beauty.touchCountMax, beauty.touchTipValue});
    count_->fitText(std::to_string(gifts));
}

void BeautyTouchArea::addLine(const std::string& label, const std::string& value, const std::string& increment) {
    const Ref<BeautyTouchRewardLine> line = make<BeautyTouchRewardLine>(label, value, increment);
    // The first line stands at 0, the third at 54.
    line->setY(LINE * double(lines_.size()));
    add(line);
    lines_.push_back(line);
}

void BeautyTouchArea::showNext() {
    for (const Ref<BeautyTouchRewardLine>& line : lines_)
        line->showUp(true);
    ToolTip::show(touchTip_);
}

void BeautyTouchArea::hideNext() {
    for (const Ref<BeautyTouchRewardLine>& line : lines_)
        line->showUp(false);
    ToolTip::hide();
}
