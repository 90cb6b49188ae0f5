#pragma once
#include "core/mvc/IView.h"

class PatchDownloadWindow;

// Offers a player of a certain level a patch that makes later downloads short.
class PatchDownloadPanel : public IView {
public:
    PatchDownloadPanel();

    void load(); // downloads the patch that the operator has for this player, if there is one
    void show() override;
    void close() override; // a running download goes on
    bool outlastsPlayer() const override { return true; }

private:
    const Ref<PatchDownloadWindow> popup_;
};
