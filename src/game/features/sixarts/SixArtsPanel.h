#pragma once
#include "core/ui/core/WindowView.h"
#include "game/widgets/PriceQuestion.h"

class SixArtsView;

// Opens the window in which the player practises the six arts. He throws dice, keeps the result or throws again, and
// spends the culture that this brings on studying an art.
class SixArtsPanel : public WindowView {
public:
    SixArtsPanel();
    ~SixArtsPanel() override;

    // What the server has changed. A closed window takes no notice.
    void updateValues();
    void updateArts(bool isGasUsedUp);
    void updateBuff();

private:
    void onShow() override;
    void onClose() override;
    void onButtonClick(int action);
    Offer perfusion() const;

    const Ref<SixArtsView> window_;
    double clickBtnLastTime_;
};
