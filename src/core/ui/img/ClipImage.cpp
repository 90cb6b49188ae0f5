/*
 * Loads an animation clip by its path and shows it. load notes the path and the callback before it
 * asks the loader, since the answer may come at once; onLoaded and onError compare the item with
 * that path, so answers for an earlier path are dropped.
 */
#include "core/ui/img/ClipImage.h"

#include "core/load/ResourceLoader.h"
#include "core/load/WantedFiles.h"

void ClipImage::setMoveclip(Clip* clip, bool stop) {
    if (!clip)
        return;
    if (stop)
        clip->stopAll();
    else
        clip->playAll();
}

void ClipImage::load(const std::string& path, const Callback<void(Clip&)>& done, int priority) {
    resPath_ = path;
    loadCompleteCallBack_ = done;
    ResourceLoader::Instance().loadFile(path, {this, &ClipImage::onLoaded}, {}, {this, &ClipImage::onError}, true,
                                        priority);
}

void ClipImage::onError(LoadItem& item) {
    const auto loadAgain = [this, path = resPath_] {
        // Checked again, because the image may have been given another path or been destroyed
        // during the wait.
        if (path == resPath_)
            load(path, loadCompleteCallBack_);
    };
    if (item.realUrl == resPath_)
        WantedFiles::askAgain(*this, item, {this, loadAgain});
}

void ClipImage::onLoaded(LoadItem& item) {
    if (item.realUrl != resPath_ || !item.clip)
        return;
    clear();
    mc_ = item.clip;
    add(mc_);
    loadCompleteCallBack_(*mc_);
}

void ClipImage::clear() {
    if (contains(mc_)) // another image may show the clip by now
        setMoveclip(mc_);
    mc_ = nullptr;
    removeAll();
}

void ClipImage::destroy() {
    clear();
    // Without the path, a load still under way no longer matches when it arrives.
    resPath_.clear();
}
