#pragma once
#include "core/ui/core/WindowView.h"

class BeautyAppointView;

// Shows the beauties whom the player knows and those whom he may still meet, and asks for what he wants of them.
class BeautyPanel : public WindowView {
public:
    BeautyPanel();

    // ---- What the controller has heard. A closed window learns it when it opens.

    void setTemplateInfo(); // all beauties anew
    void setStateInfo();    // who has come along, and what they do
    void onAppointed();
    void onTouched();
    void updateSkill(int beautyId);

private:
    void onShow() override;
    void onClose() override;
    void skillOptionHandler(const Notification& wish);

    const Ref<BeautyAppointView> window_;
};
