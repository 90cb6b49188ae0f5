/*
 * Shows a text as one field per letter, centred over a dimmed window, and lifts one letter at a
 * time. `info` builds the letters and registers `hop` for each frame; `close` unregisters it and
 * rewinds the index.
 */
#include "core/ui/core/WaitingMask.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/base/Text.h"

WaitingMask::WaitingMask() {
    DisplayUtil::drawRect(this, StageLayers::window(), 0.4);
    add(content_);
}

void WaitingMask::info(const std::string& text) {
    // Closing first takes back an earlier registration of `hop` and sets `curIndex_` to 0, which
    // stays in range even when the new text is shorter.
    close();
    content_->removeAll();
    letterFields_.clear();
    double x = 0;
    for (int i = 0; i < textLength(text); ++i) {
        const Ref<BaseTextField> letter = BaseTextField::fetch();
        letter->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_NORMAL, QualityColors::WHITE));
        letter->fitText(textPart(text, i, 1));
        letter->setPosition(x, 0);
        x += letter->width();
        content_->add(letter);
        letterFields_.push_back(letter);
    }
    content_->setPosition((StageLayers::WIN_WIDTH - content_->width()) / 2,
                          (StageLayers::WIN_HEIGHT - content_->height()) / 2);
    DisplayUtil::bringToFront(&StageLayers::prompt(), this);
    NotificationBus::addToFrameProcessList({this, &WaitingMask::hop});
}

void WaitingMask::close() {
    removeFromParent();
    NotificationBus::removeFromFrameProcessList({this, &WaitingMask::hop});
    curIndex_ = 0;
}

void WaitingMask::hop(int now) {
    // An empty text leaves no letters, and the modulo below would then divide by zero.
    if (letterFields_.empty() || now - lastTime_ < 100)
        return;
    lastTime_ = now;
    for (const Ref<BaseTextField>& letter : letterFields_)
        letter->setY(0);
    letterFields_[curIndex_]->setY(-10);
    // With three letters the index runs 0, 1, 2, 0.
    curIndex_ = (curIndex_ + 1) % letterFields_.size();
}
