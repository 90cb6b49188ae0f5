/*
 * Puts a skip button over a film and hands both the skipping and a failure to callbacks of its
 * user.
 */
#include "core/sound/VideoPlayer.h"

#include "core/ui/core/Button.h"
#include "core/utils/DisplayUtil.h"

VideoPlayer::VideoPlayer(int width, int height)
    : video_(make<Video>(width, height)), skip_(make<Button>("", "story_skip", "story_skip")) {
    video_->failed = {this, &VideoPlayer::onFailed};
    add(video_);
    add(skip_);
    // In the lower right corner: a button 50 high ends 15 above the bottom edge.
    skip_->setPosition(width - skip_->width(), height - skip_->height() * 1.3);
}

void VideoPlayer::play(const std::string& url) {
    video_->play(url);
}

void VideoPlayer::clear() {
    video_->stop();
    DisplayUtil::removeFromParent(this);
    setSkipCallBack({});
    setPosition(0, 0);
}

void VideoPlayer::setSkipCallBack(const Callback<void(Button&)>& skipped) {
    skip_->clickCallBack = skipped;
}

void VideoPlayer::onFailed() {
    // Comes before the handler, so that clearing cannot undo what the handler sets up.
    clear();
    errorHandler();
}
