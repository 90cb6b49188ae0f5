#pragma once
#include "core/ui/core/WindowView.h"

class VipPrivilegeWindow;

// Opens the window of VIP levels, see VipPrivilegeWindow. Some platforms have no such levels.
class VipPanel : public WindowView {
public:
    VipPanel();

    void show() override;

private:
    void onShow() override;

    const Ref<VipPrivilegeWindow> window_;
};
