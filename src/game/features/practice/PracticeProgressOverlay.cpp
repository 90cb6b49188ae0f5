/*
 * Computes both lines afresh each second from the server's clock and the figures of the start, so
 * no count is kept that could drift. setFigures fixes the end and starts the timer; stop halts it
 * and leaves the last text.
 */
#include "game/features/practice/PracticeProgressOverlay.h"

#include "core/config/QualityColors.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"
#include "game/features/cooldowns/CdQueueBar.h"
#include "game/features/hud/MainHudView.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

constexpr int SIZE = 16;
constexpr double MARGIN = 6;

void show(BaseTextField& line, const std::string& html) {
    line.singleLineHtml(StringUtil::styleStr(html, QualityColors::YELLOW, SIZE));
    // The lines are centred on x = 0, so this must follow each change of text.
    line.setX(-line.width() / 2);
}

} // namespace

PracticeProgressOverlay::PracticeProgressOverlay()
    : exp_(BaseTextField::styled("gainExp")), time_(BaseTextField::styled("practiseTime")) {
    add(exp_);
    add(time_);
}

void PracticeProgressOverlay::setFigures(const PracticeFigures& figures) {
    figures_ = figures;
    end_ = int64_t(ServerClock::getServerNowSec()) + figures.seconds;
    second_.start();
    refresh();
}

void PracticeProgressOverlay::stop() {
    second_.stop();
}

void PracticeProgressOverlay::refresh() {
    const int64_t left = end_ - ServerClock::getServerNowSec();
    // Whole intervals only: with 3600 seconds, 3000 left and an interval of 60, 600 / 60 = 10
    // steps; at 5 each on a base of 100 the line shows 150. An interval of 0 would divide by zero,
    // so it adds nothing.
    const int64_t steps = figures_.expInterval > 0 ? (figures_.seconds - left) / figures_.expInterval : 0;
    show(*exp_, ResourceStore::getLang("exp") + std::to_string(figures_.baseExp + steps * figures_.expPerInterval));
    show(*time_, StringUtil::secondToString2(double(left) * 1000));

    const double width = std::max(exp_->textWidth(), time_->textWidth()) + 2 * MARGIN;
    const double height = time_->y() + time_->height() - exp_->y();
    drawing().clear().fill(0x140906, 0.6).roundRect({-width / 2, exp_->y(), width, height}, 5); // over signs and roofs

    // The queues of the forge may have slid out over the hero's head.
    setY(0);
    // Measured after y is back at 0, else the shift of the last second would count again.
    const Rect lines = drawing().bounds(), queues = views().mainHud().cdBar().bounds(this);
    // With queues from -50 and lines down to -20, y becomes -30, and the lines end where the
    // queues begin.
    if (lines.intersects(queues))
        setY(queues.y - lines.bottom());
}
