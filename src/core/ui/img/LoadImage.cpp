/*
 * Loads a picture by path and puts it in place once it has come. load() sends the request to the
 * ResourceLoader, which answers through onLoaded(), onProgress() and onError(). While the file is
 * on its way, a frame handler drives a small bar that is made when first needed. A failed file
 * gives way to the default image and is handed to WantedFiles, through which loadAgain() may start
 * a new request.
 */
#include "core/ui/img/LoadImage.h"

#include "core/load/ResourceLoader.h"
#include "core/load/WantedFiles.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/LoadingBar.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/time/Clock.h"

#include <algorithm>

// The bar hangs on the image's parent, not on the image, so it would stay on the display if it
// were not taken off here.
LoadImage::~LoadImage() {
    if (info_)
        info_->clear();
}

void LoadImage::load(const std::string& path, const Callback<void()>& done, int priority,
                     const std::string& defaultImage, const Callback<void()>& failed) {
    // resPath_ starts empty, so without hasPath_ a first load("") would look like a repeat and do
    // nothing.
    if (path == resPath_ && hasPath_ && !hasFailed_)
        return;
    hasPath_ = true;
    hasFailed_ = false;
    resPath_ = path;
    loadComplete_ = done;
    loadFailed_ = failed;
    defaultRes_ = defaultImage;
    // The fields above must be set first: a picture loaded before is reported at once, and
    // onLoaded() compares it with resPath_ and calls loadComplete_.
    const Ref<LoadItem> item =
        ResourceLoader::Instance().loadFile(path, {this, &LoadImage::onLoaded}, {this, &LoadImage::onProgress},
                                            {this, &LoadImage::onError}, true, priority);
    // A request that is already finished must not reach clear(), which would remove the picture or
    // the default image just set.
    if (item->status != LoadConstants::LOAD && item->status != LoadConstants::PARSE)
        return;
    clear(); // what was shown or loaded before
    item_ = item;
    startLoadingAni();
}

void LoadImage::setStyleName(const std::string& name) {
    setPosition(ResourceStore::getStyle(name).place());
}

void LoadImage::showPlaceholder(bool animate) {
    if (animate)
        startLoadingAni();
    setPicture(ResourceStore::getImgData(defaultRes_.empty() ? "delay_1" : defaultRes_));
}

void LoadImage::clear() {
    item_ = nullptr;
    shown_ = nullptr;
    setPicture(nullptr);
    stopLoadingAni();
    if (info_)
        info_->clear();
}

void LoadImage::destroy() {
    clear();
    resPath_.clear();
    hasPath_ = hasFailed_ = false;
}

void LoadImage::onLoaded(LoadItem& item) {
    // An answer to an earlier load() is dropped: after "a" and then "b", the late "a" changes
    // nothing.
    if (item.realUrl != resPath_)
        return;
    clear();
    hasFailed_ = false;
    shown_ = &item;
    setPicture(item.picture);
    loadComplete_();
}

void LoadImage::onProgress(LoadItem& item) {
    if (&item == item_ && info_ && info_->parent())
        showProgress();
}

void LoadImage::onError(LoadItem& item) {
    if (item.realUrl != resPath_)
        return;
    WantedFiles::askAgain(*this, item, {this, &LoadImage::loadAgain});
    // A repeated failure is registered again above but goes no further, so `failed` is not called
    // twice for one load().
    if (std::exchange(hasFailed_, true))
        return;
    clear();
    showPlaceholder();
    loadFailed_();
}

// The default image stays until the picture comes.
void LoadImage::loadAgain() {
    // The flag is false after destroy() or a success, so a late call then requests nothing.
    if (hasFailed_)
        ResourceLoader::Instance().loadFile(resPath_, {this, &LoadImage::onLoaded}, {}, {this, &LoadImage::onError});
}

void LoadImage::startLoadingAni() {
    lastTime_ = Clock::milliseconds();
    NotificationBus::addToFrameProcessList({this, &LoadImage::animate});
}

void LoadImage::stopLoadingAni() {
    frame_ = 1;
    lastTime_ = 0;
    NotificationBus::removeFromFrameProcessList({this, &LoadImage::animate});
}

void LoadImage::animate(int now) {
    if (!item_ || now - lastTime_ <= 100)
        return;
    lastTime_ = now;
    if (!info_)
        info_ = make<LoadingBar>();
    if (!info_->parent()) {
        DisplayUtil::addChild(parent(), info_);
        info_->setPosition(x(), y() + 5);
    }
    // With an unknown size the bar shows 0.2, 0.3, then 0.4, and waits there.
    frame_ = std::min(frame_ + 1, 4);
    showProgress();
}

// As long as nobody knows how much has arrived, the bar moves a little by itself.
void LoadImage::showProgress() {
    if (item_->bytesTotal > 0)
        info_->setProgress(double(item_->bytesLoaded) / item_->bytesTotal, item_->bytesTotal);
    else
        info_->setProgress(frame_ / 10.0);
}
