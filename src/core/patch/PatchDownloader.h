#pragma once
#include "core/patch/RangeDownloader.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;
class PatchProgressBar;

// Downloads a patch and installs it, and shows how far it is.
class PatchDownloader : public Sprite {
public:
    PatchDownloader();

    void load(const std::string& url, const Callback<void()>& done); // `done` once every file is written
    void pause() { loader_->pause(); }                               // the next `load` of the same patch goes on
    RangeDownloader& loader() { return *loader_; }

private:
    void show(uint32_t percent, const char* status);
    void onProgress(double percent);
    void onLoaded(const Bytes& bytes);
    void onError(const std::string& reason);

    Ref<PatchProgressBar> bar_;
    Ref<BaseTextField> status_;
    Ref<RangeDownloader> loader_;
    Callback<void()> done_;
    double startTime_ = 0;
};
