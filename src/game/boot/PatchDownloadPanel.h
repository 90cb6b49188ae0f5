#pragma once
#include "core/mvc/IView.h"

class PatchDownloadWindow;

// Offers a player of a certain level a patch that makes later downloads short.
class PatchDownloadPanel : public IView {
public:
    PatchDownloadPanel();

    void load(); // the one that the operator's configuration has for the player, if any
    void show() override;
    void close() override; // the download goes on
    bool outlastsPlayer() const override { return true; }

private:
    const Ref<PatchDownloadWindow> popup_;
};
