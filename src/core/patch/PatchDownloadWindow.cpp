/*
 * Puts a patch downloader into a popup, centred across, and passes it the address and the
 * callback.
 */
#include "core/patch/PatchDownloadWindow.h"

#include "core/log/DebugLogConsole.h"
#include "core/patch/PatchProgressBar.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"

PatchDownloadWindow::PatchDownloadWindow() : downloader_(make<PatchDownloader>()) {
    exitBtn->setStyle("component_close_btn_light", "component_close_btn_up");
    exitBtn->setPosition(StageLayers::WIN_WIDTH - exitBtn->width(), 0);
    downloader_->setPosition((StageLayers::WIN_WIDTH - PatchProgressBar::WIDTH) / 2.0, height() / 2);
    add(downloader_);
}

void PatchDownloadWindow::load(const std::string& url, const Callback<void()>& done) {
    DebugLogConsole::info(url);
    downloader_->load(url, done);
}

void PatchDownloadWindow::close() {
    // Stops only the stream: the temporary file and the known length stay, so a later load of the
    // same address goes on from them.
    downloader_->pause();
    hide();
}
