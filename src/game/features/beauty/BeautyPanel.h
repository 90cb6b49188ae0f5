#pragma once
#include "core/ui/core/WindowView.h"

class BeautyAppointView;

// Shows the beauties whom the player knows and those whom he can still meet, and asks the server for what he wants of
// them.
class BeautyPanel : public WindowView {
public:
    BeautyPanel();

    // ---- What the server says. A closed window asks the controller when it opens.

    void setTemplateInfo(); // the list has other beauties now
    void setStateInfo();    // who has come along, and what they do
    void onAppointed();     // a beauty has come along
    void onTouched();       // a beauty has got a gift
    void updateSkill(int beautyId);

private:
    void onShow() override;
    void onClose() override;
    void skillOptionHandler(const Notification& wish);

    const Ref<BeautyAppointView> window_;
};
