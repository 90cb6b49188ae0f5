#pragma once
#include "core/ui/core/WindowView.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/cooldowns/CdRecord.h"
#include "game/features/tax/TaxFactorRecord.h"
#include "runtime/time/Timer.h"

#include <vector>

class CdQueueItem;
class TaxLevyWindow;
struct Offer;

// The levy of taxes: the player chooses a general from the strip of heads, and a grade. The window lies above whatever
// other window is open, and stays until the player taps beside it.
class TaxPanel : public WindowView {
public:
    TaxPanel();

    // Opens the window, or fills it anew.
    void showLevy(int chancePrice, const std::vector<TaxFactorRecord>& grades,
                  std::vector<Ref<PetInfoRecord>> generals);
    void playLevyEffect();
    void onCdChange(const Ref<CdRecord>& queue); // a general has left or has come back
    void onTaxCounterChange();

    void relayout() override;

private:
    // What the button does now.
    enum class Action { LEVY, END_WAIT, BUY_CHANCE, NONE, USED_UP };

    void onClose() override;

    void selectPet(const Long64& petId);
    void refreshYields();
    void refreshState();
    void showAction();
    void tick();

    void onButton();
    void endWait();
    Offer levy() const;
    Offer chance() const;

    const TaxFactorRecord* chosenGrade() const;
    Ref<CdRecord> findTaxCd(const Long64& petId) const;

    const Ref<TaxLevyWindow> window_;
    int chancePrice_ = 0; // gold for one more levy
    std::vector<TaxFactorRecord> grades_;
    Long64 curPetId_;
    Action action_ = Action::NONE;
    const Ref<CdQueueItem> wait_; // of the chosen general. It is never shown, and only tells the time that is left
    Timer tick_{1000, 0, {this, &TaxPanel::tick}};
};
