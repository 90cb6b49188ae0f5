/*
 * Shows short lines that fade by themselves, in one banner that all callers share. showNotice and
 * showSystem make a line and hand it to put, which brings the banner to the front and starts one
 * timer for all lines. Each tick goes to sendAway, which fades the lines that have stayed long
 * enough; the end of a fade removes the line and moves up the next notice or shows the next
 * waiting text. A tick that finds no line clears the banner and stops the timer.
 */
#include "game/features/notices/FloatingNoticeBanner.h"

#include "core/config/FontSizes.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/chat/ChatController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"
#include "runtime/time/Tween.h"

#include <deque>

namespace {

class BannerLine : public Sprite {
public:
    explicit BannerLine(const std::string& text) {
        const auto background = make<SkinBitmap>("chat_sys");
        const auto words = make<BaseTextField>();
        words->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL, 0xFFFF00));
        words->singleLineHtml(text);
        words->setHeight(words->textHeight() + 4); // little room between two lines
        words->linkTapped.add(
            {this, [](TextField&, const std::string& link) { controllers().chat().linkClickHandler(link); }});
        const double width = std::max(background->width(), words->width());
        centre(*background, 0, width);
        centre(*words, 0, width);
        add(background);
        add(words);
        setScale(std::min(1.0, StageLayers::WIN_WIDTH / width)); // a line wider than the screen gets small letters
        // The scaled width counts here, so the scale is set first: a line twice as wide as the
        // screen gets 0.5 and starts at x = 0.
        setX((StageLayers::WIN_WIDTH - width * scaleX()) / 2);
    }

    // A fading line answers false, so a later tick does not start a second fade.
    bool hasStayed(double milliseconds) const { return !fading_ && Clock::reached(shownAt_ + milliseconds); }
    void fade(const Callback<void()>& done) {
        fading_ = true;
        Tween::to(this, 1).alpha(0).done(done);
    }

private:
    const double shownAt_ = Clock::milliseconds();
    bool fading_ = false;
};

class Banner : public Sprite {
public:
    Banner() { setY(108); }

    void showNotice(const std::string& text) {
        constexpr size_t MAX_NOTICE_NUM = 2;
        rising_.complete(); // the rising notice would lie on the new one
        // With A and B shown, C removes A without a fade, B jumps to the top and C goes below it.
        if (notices_.size() == MAX_NOTICE_NUM) {
            notices_.front()->removeFromParent();
            notices_.pop_front();
            notices_.front()->setY(0);
        }
        const auto line = make<BannerLine>(text);
        line->setY(notices_.empty() ? 0 : notices_.front()->height());
        notices_.push_back(line);
        put(line);
    }

    void showSystem(const std::string& text) {
        if (system_) {
            waiting_.push_back(text);
            return;
        }
        system_ = make<BannerLine>(text);
        // Above the notices: the banner stands at 108, so this line is at 108 - 28 = 80.
        system_->setY(-28);
        put(system_);
    }

    void clear() {
        leaving_.stop();
        waiting_.clear();
        notices_.clear();
        system_ = nullptr;
        removeAll();
        removeFromParent();
    }

private:
    void put(BannerLine* line) {
        add(line);
        DisplayUtil::bringToFront(&StageLayers::prompt(), this);
        // A running timer is left alone, or lines in quick succession could put off the tick again
        // and again.
        if (!leaving_.running())
            leaving_.start();
    }

    void sendAway() {
        // Ages are checked only on a tick, every two seconds: a system line that started the timer
        // is about 4 seconds old at the second tick and goes at the third.
        constexpr double NOTICE_TIME = 2000, SYS_TIME = 5000;
        if (notices_.empty() && !system_)
            return clear();
        for (const Ref<BannerLine>& notice : notices_)
            if (notice->hasStayed(NOTICE_TIME))
                notice->fade({this, [this, gone = notice.get()] { onNoticeGone(gone); }});
        if (system_ && system_->hasStayed(SYS_TIME))
            system_->fade({this, &Banner::onSystemGone});
    }

    void onNoticeGone(BannerLine* gone) {
        const bool wasFirst = notices_.front() == gone;
        gone->removeFromParent();
        std::erase_if(notices_, [gone](const Ref<BannerLine>& notice) { return notice == gone; });
        if (wasFirst && !notices_.empty())
            rising_ = Tween::to(notices_.front(), 0.5).y(0);
    }

    void onSystemGone() {
        system_->removeFromParent();
        system_ = nullptr;
        if (waiting_.empty())
            return;
        // system_ is null by now, or showSystem would queue the text again. pop_front comes after
        // because showSystem gets a reference to the front.
        showSystem(waiting_.front());
        waiting_.pop_front();
    }

    std::deque<Ref<BannerLine>> notices_; // the oldest first
    Tween rising_;                        // moves the second notice up when the first has gone
    Ref<BannerLine> system_;
    std::deque<std::string> waiting_; // lines of the system that come next
    Timer leaving_{2000, 0, {this, &Banner::sendAway}};
};

OnePerStage<Banner> banner;

} // namespace

void FloatingNoticeBanner::show(const std::string& text) {
    if (!text.empty())
        banner->showNotice(text);
}

void FloatingNoticeBanner::showSys(const std::string& text) {
    if (!text.empty())
        banner->showSystem(text);
}

void FloatingNoticeBanner::clear() {
    if (banner.isMade())
        banner->clear();
}
