#pragma once
#include "core/mvc/IView.h"
#include "core/mvc/Subscriptions.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/cooldowns/CdRecord.h"
#include "game/features/tax/TaxFactorRecord.h"
#include "runtime/time/Timer.h"

#include <vector>

class CdQueueItem;
class TaxLevyWindow;

// Leads the levy of taxes: the player chooses a general from the strip of heads, then a grade. It lies above whatever
// window is open, and stays until he taps beside it.
class TaxPanel : public IView {
public:
    TaxPanel();

    // Opens the window, or fills it anew.
    void showLevy(int chancePrice, const std::vector<TaxFactorRecord>& grades,
                  std::vector<Ref<PetInfoRecord>> generals);
    void playLevyEffect();
    void onCdChange(const Ref<CdRecord>& queue); // of one who levies
    void onTaxCounterChange();

    void relayout() override;
    void show() override;
    void close() override;
    void clear() override { close(); }

private:
    // What the button does now.
    enum class Action { LEVY, END_WAIT, BUY_CHANCE, NONE, USED_UP };

    void selectPet(const Long64& petId);
    void refreshYields();
    void refreshState();
    void showAction();
    void tick();

    void onButton();
    void levy();
    void endWait();

    const TaxFactorRecord* chosenGrade() const;
    Ref<CdRecord> findTaxCd(const Long64& petId) const;

    const Ref<TaxLevyWindow> window_;
    Subscriptions heard_;
    int chancePrice_ = 0;
    std::vector<TaxFactorRecord> grades_;
    Long64 curPetId_;
    Action action_ = Action::NONE;
    const Ref<CdQueueItem> wait_; // never shown: it tells the time that is left and its price
    Timer tick_{1000, 0, {this, &TaxPanel::tick}};
};
