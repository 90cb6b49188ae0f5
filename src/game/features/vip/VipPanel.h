#pragma once
#include "core/ui/core/WindowView.h"

class VipPrivilegeWindow;

// The window of the VIP levels. Some platforms have no such levels, and there it does not open.
class VipPanel : public WindowView {
public:
    VipPanel();

    void show() override;

private:
    void onShow() override;

    const Ref<VipPrivilegeWindow> window_;
};
