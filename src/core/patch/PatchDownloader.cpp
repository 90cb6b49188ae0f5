/*
 * Joins the range loader, the installer and the bar into one visible process. A load starts the
 * clock and the loader, whose three callbacks come back here: progress moves the bar, a whole
 * archive is installed, a failure shows the error state. Each step is drawn by the same method,
 * with percentage, status text and elapsed seconds.
 */
#include "core/patch/PatchDownloader.h"

#include "core/log/DebugLogConsole.h"
#include "core/patch/PatchConstants.h"
#include "core/patch/PatchInstaller.h"
#include "core/patch/PatchProgressBar.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Numbers.h"
#include "runtime/files/Packing.h"
#include "runtime/time/Clock.h"

#include <cmath>

PatchDownloader::PatchDownloader()
    : bar_(make<PatchProgressBar>()), status_(make<BaseTextField>()),
      loader_(make<RangeDownloader>(RangeDownloader::Progress(this, &PatchDownloader::onProgress),
                                    RangeDownloader::Complete(this, &PatchDownloader::onLoaded),
                                    RangeDownloader::Error(this, &PatchDownloader::onError))) {
    add(bar_);
    add(status_);
    status_->setDefaultFormat(BaseTextField::getTextFormat());
    status_->setY(PatchProgressBar::HEIGHT + 2);
}

void PatchDownloader::load(const std::string& url, const Callback<void()>& done) {
    done_ = done;
    // Set anew for a resumed download too, so the seconds count from this call.
    startTime_ = Clock::milliseconds();
    show(0, PatchConstants::INIT);
    loader_->load(url);
}

void PatchDownloader::show(uint32_t percent, const char* status) {
    bar_->update(percent);
    // Rounded to whole milliseconds before the division: 12345.6 becomes 12346 and then 12.346
    // seconds.
    const double seconds = std::round(Clock::milliseconds() - startTime_) / 1000;
    status_->setText(ResourceStore::getLang(status) + " " + numberText(seconds) + "s");
    status_->setWidth(status_->textWidth() + 10);
}

void PatchDownloader::onProgress(double percent) {
    show(static_cast<uint32_t>(percent), PatchConstants::LOADING);
}

void PatchDownloader::onLoaded(const Bytes& bytes) {
    show(100, PatchConstants::LOADED);
    try {
        ZipArchive archive(bytes);
        show(100, PatchConstants::UNZIP);
        PatchInstaller::install(archive);
    } catch (const DataError& error) { // the next attempt needs a new archive; after any other failure this one will do
        // A normal return lets the loader delete the temporary file. A failed write is no
        // DataError: it passes on to the loader, which keeps the file and reports through onError.
        return onError(error.what());
    }
    show(100, PatchConstants::SAVE);
    Loop::guard(done_);
}

void PatchDownloader::onError(const std::string& reason) {
    show(0, PatchConstants::ERROR);
    DebugLogConsole::error(reason);
}
