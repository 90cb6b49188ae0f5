/*
 * Shows short messages in one shared sprite, which is filled, sized, placed and then taken away by
 * its timer. A new message reuses the sprite and so replaces one that is still there. The two
 * entry points differ in the layer they name.
 */
#include "core/ui/core/FloatingNotice.h"

#include "core/Host.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/app/FloatingLayer.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Timer.h"

namespace {

class Notice : public Sprite {
public:
    Notice() {
        setTakesPointer(false); // taps are for what lies below
        setChildrenTakePointer(false);
        add(background_);
        text_->setStyleName("NoticeTip.text");
        add(text_);
    }

    void show(Sprite& layer, const std::string& message) {
        if (!FloatingLayer::addAbove(this)) // text inputs would cover it
            DisplayUtil::bringToFront(&layer, this);
        text_->fitHtml(ResourceStore::getHtmlLang("NoticeTip", {message}));
        // A longer message may have stretched the background before, so it returns to its natural
        // height first.
        background_->setScaleY(1);
        // The rim below the text equals the one above: a text 60 px high at y = 15 needs 60 + 2 *
        // 15 = 90.
        if (text_->lineCount() > 1)
            background_->setHeight(std::max(background_->height(), text_->textHeight() + 2 * text_->y()));
        ScreenAlign::alginScreenCenter(this);
        if (Host::instance().isMobile)
            setY(y() - 100);
        // The place was worked out in the root layout, but the notice may have another parent, so
        // it is converted. This needs the parent from the first step.
        setPosition(parent()->fromStage(StageLayers::rootLayout->toStage(position())));
        leaving_.start();
    }

private:
    const Ref<SkinBitmap> background_ = make<SkinBitmap>("alert_notice");
    const Ref<BaseTextField> text_ = make<BaseTextField>();
    Timer leaving_{1800, 1, {this, &Notice::removeFromParent}};
};

OnePerStage<Notice> notice;

} // namespace

void FloatingNotice::showFailTip(const std::string& text) {
    if (!text.empty())
        notice->show(StageLayers::prompt(), text);
}

void FloatingNotice::showImportantTip(const std::string& text) {
    if (!text.empty())
        notice->show(*StageLayers::stage, text);
}
