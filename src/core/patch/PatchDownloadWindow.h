#pragma once
#include "core/patch/PatchDownloader.h"
#include "core/ui/core/PromptPopup.h"

// Shows the download of a patch. Closed with its button, the download waits until it is wanted again; hidden, it goes
// on.
class PatchDownloadWindow : public PromptPopup {
public:
    PatchDownloadWindow();

    void load(const std::string& url, const Callback<void()>& done); // `done` once it is installed

protected:
    void close() override;

private:
    const Ref<PatchDownloader> downloader_;
};
