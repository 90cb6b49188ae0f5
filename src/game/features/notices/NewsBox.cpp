/*
 * Runs a queue of notices through a single box. Being on the stage is the sign that a notice is
 * up: show slides the box in when it has no parent and otherwise queues the notice. Both buttons
 * go through next, which takes the box away and slides it in again with the notice at the front of
 * waiting_; the action button also runs the action of the notice that has left.
 */
#include "game/features/notices/NewsBox.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/notices/NoticeActions.h"
#include "game/frame/ViewManager.h"
#include "runtime/time/Tween.h"

#include <algorithm>
#include <deque>

namespace {

class NewsBoxPopup : public Sprite, public IMouseBlocker {
public:
    NewsBoxPopup() {
        // The members have added the texts and buttons by now, so the background goes to index 0,
        // beneath them.
        addAt(make<SkinBitmap>("practise_bg"), 0);
        icon_->setStyleName("newsBox_icon");
        add(icon_);
    }

    void show(const Ref<PopupNoticeRecord>& notice) {
        const auto isSame = [&](const Ref<PopupNoticeRecord>& known) { return known->id == notice->id; };
        if (!parent())
            return slideIn(notice);
        if (!isSame(notice_) && std::ranges::none_of(waiting_, isSame))
            waiting_.push_back(notice);
    }

    void raise() { DisplayUtil::bringTop(this); }

    void clear() {
        waiting_.clear();
        removeFromParent();
    }

private:
    void act() {
        // next may put another notice into notice_, so this one is kept for the action.
        const Ref<PopupNoticeRecord> notice = notice_;
        next();
        NoticeActions::run(*notice);
    }

    void next() {
        // Measured before the box leaves, since the veil must cover the place where the finger
        // was.
        const Rect place = bounds(&StageLayers::prompt());
        removeFromParent();
        if (waiting_.empty())
            return;
        const Ref<PopupNoticeRecord> notice = waiting_.front();
        waiting_.pop_front();
        slideIn(notice);
        // 0.7 seconds become 700 milliseconds, so the veil lasts as long as the slide.
        TapVeil::cover(place, SLIDE * 1'000); // the next notice arrives under the finger
    }

    void slideIn(const Ref<PopupNoticeRecord>& notice) {
        constexpr int OF_NPC = 4, QUEST_BUTTON = 150; // room for that button below the box
        notice_ = notice;
        title_->fitHtml(notice->title);
        text_->fitHtml(notice->desc);
        icon_->load(notice->noticeType == OF_NPC ? ResourcePaths::getNpcSmallHeadIcon(notice->icon)
                                                 : ResourcePaths::getItemIcon(notice->icon));
        actionBtn_->setText(notice->buttonText);
        actionBtn_->setVisible(!notice->buttonText.empty());
        DisplayUtil::bringToFront(&views().stageLayers->ui(), this);
        // The texts come first because the size depends on them. The box starts just below the
        // screen; with a height of 200, it rises by 200 + 150 = 350.
        setPosition(StageLayers::WIN_WIDTH - width() - 10, StageLayers::WIN_HEIGHT);
        Tween::to(this, SLIDE).y(StageLayers::WIN_HEIGHT - height() - QUEST_BUTTON);
    }

    static constexpr double SLIDE = 0.7; // seconds

    const Ref<LoadImage> icon_ = make<LoadImage>();
    const Ref<BaseTextField> title_ = addText(*this, "newsBox_title"), text_ = addText(*this, "newsBox_text");
    const Ref<Button> closeBtn_ = addButton(*this, "newsBox_close_btn", "", {this, &NewsBoxPopup::next},
                                            {"component_close_btn_down", "component_close_btn_up"}),
                      actionBtn_ =
                          addButton(*this, "newsBox_btn", "", {this, &NewsBoxPopup::act}, ButtonLook::SMALL_MAIN);
    Ref<PopupNoticeRecord> notice_;
    std::deque<Ref<PopupNoticeRecord>> waiting_;
};

OnePerStage<NewsBoxPopup> popup;

} // namespace

void NewsBox::show(const Ref<PopupNoticeRecord>& notice) {
    if (notice)
        popup->show(notice);
}

void NewsBox::raise() {
    if (popup.isMade())
        popup->raise();
}

void NewsBox::clear() {
    if (popup.isMade())
        popup->clear();
}
