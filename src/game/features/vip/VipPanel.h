#pragma once
#include "core/ui/core/WindowView.h"

class VipPrivilegeWindow;

// What those who have paid may do, see VipPrivilegeWindow. Some platforms know no such players.
class VipPanel : public WindowView {
public:
    VipPanel();

    void show() override;

private:
    void onShow() override;

    const Ref<VipPrivilegeWindow> window_;
};
