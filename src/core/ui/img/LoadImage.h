#pragma once
#include "core/load/LoadItem.h"
#include "runtime/display/Bitmap.h"

#include <string>

class LoadingBar;

// A picture that is loaded when it is needed: maps, icons, heads. When that takes its time, a small bar shows how far
// it is; pictures that come at once don't flicker. The bar is a child of the image's parent, above all others there.
class LoadImage : public Bitmap {
public:
    ~LoadImage() override;

    // The same path again does nothing, unless it has failed. `done` is called once the picture shows, at once when it
    // was loaded before. When it cannot be loaded, the default image shows and `failed` is called instead; the picture
    // is asked for again as long as it can be seen, so that `done` may still follow.
    void load(const std::string& path, const Callback<void()>& done = {}, int priority = 0,
              const std::string& defaultImage = "", const Callback<void()>& failed = {});
    const std::string& path() const { return resPath_; } // the file of the picture that shows or loads
    void setStyleName(const std::string& name);          // counts only for the place
    void showPlaceholder(bool animate = false);          // the default image, without loading anything
    void stopLoadingAni();
    void clear();   // no picture; the path stays known, and one that has failed may still come
    void destroy(); // no picture and no path, so that the next `load` loads any path

private:
    void onLoaded(LoadItem& item);
    void onProgress(LoadItem& item);
    void onError(LoadItem& item);
    void loadAgain();
    void startLoadingAni();
    void animate(int now);
    void showProgress();

    std::string resPath_;
    bool hasPath_ = false; // an empty path can be asked for too, and counts as failed
    bool hasFailed_ = false;
    Callback<void()> loadComplete_;
    Callback<void()> loadFailed_;
    std::string defaultRes_;
    int frame_ = 1;
    double lastTime_ = 0;
    Ref<LoadItem> item_;  // the file while it loads
    Ref<LoadItem> shown_; // keeps the file in memory for others who want it
    Ref<LoadingBar> info_;
};
