#pragma once
#include "core/ui/core/WindowView.h"

class SixArtsView;

// The player practises the six arts: he throws, throws again or takes what he has got, and studies an art with it.
class SixArtsPanel : public WindowView {
public:
    SixArtsPanel();
    ~SixArtsPanel() override;

    // The server has said something new.
    void updateValues();
    void updateArts(bool isGasUsedUp);
    void updateBuff();

    void clear() override { hasRequest_ = false; }

private:
    void onShow() override;
    void onClose() override;
    void onButtonClick(int action);
    void culture();
    void reculture();
    void repose();
    void perfuse();
    void throwFree(int operation);

    const Ref<SixArtsView> window_;
    bool hasRequest_ = false; // the server tells of changes by itself from then on
    double clickBtnLastTime_;
    int uncounted_ = 0; // free throws of which the server has not told yet: the next one may cost something
};
