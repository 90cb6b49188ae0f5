#include "game/features/notices/NewsBox.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/notices/NoticeActions.h"
#include "game/frame/ViewManager.h"
#include "runtime/time/Tween.h"

#include <algorithm>
#include <deque>

namespace {

class Popup : public Sprite, public IMouseBlocker {
public:
    Popup() {
        add(make<SkinBitmap>("practise_bg"));
        closeBtn_->setStyleName("newsBox_close_btn");
        closeBtn_->clickCallBack = {this, &Popup::next};
        icon_->setStyleName("newsBox_icon");
        title_->setStyleName("newsBox_title");
        text_->setStyleName("newsBox_text");
        actionBtn_->setStyleName("newsBox_btn");
        actionBtn_->clickCallBack = {this, [this](Button&) {
                                         const Ref<PopupNoticeRecord> notice = notice_;
                                         next();
                                         NoticeActions::run(*notice);
                                     }};
        for (DisplayObject* part : std::initializer_list<DisplayObject*>{closeBtn_, icon_, title_, text_, actionBtn_})
            add(part);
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
    void next() {
        removeFromParent();
        if (waiting_.empty())
            return;
        const Ref<PopupNoticeRecord> notice = waiting_.front();
        waiting_.pop_front();
        slideIn(notice);
    }

    void slideIn(const Ref<PopupNoticeRecord>& notice) {
        constexpr int OF_NPC = 4, QUEST_BUTTON = 150;
        notice_ = notice;
        title_->fitHtml(notice->title);
        text_->fitHtml(notice->desc);
        icon_->load(notice->noticeType == OF_NPC ? ResourcePaths::getNpcSmallHeadIcon(notice->icon)
                                                 : ResourcePaths::getItemIcon(notice->icon));
        actionBtn_->setText(notice->buttonText);
        actionBtn_->setVisible(!notice->buttonText.empty());
        DisplayUtil::bringToFront(&views().stageLayers->ui(), this);
        setPosition(StageLayers::WIN_WIDTH - width() - 10, StageLayers::WIN_HEIGHT);
        Tween::to(this, 0.7).y(StageLayers::WIN_HEIGHT - height() - QUEST_BUTTON);
    }

    const Ref<Button> closeBtn_ = make<Button>("", "component_close_btn_down", "component_close_btn_up");
    const Ref<LoadImage> icon_ = make<LoadImage>();
    const Ref<BaseTextField> title_ = make<BaseTextField>();
    const Ref<BaseTextField> text_ = make<BaseTextField>();
    const Ref<Button> actionBtn_ = make<Button>("", ButtonLook::SMALL_MAIN);
    Ref<PopupNoticeRecord> notice_;
    std::deque<Ref<PopupNoticeRecord>> waiting_;
};

OnePerStage<Popup> popup;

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
