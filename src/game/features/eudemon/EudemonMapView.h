#pragma once
#include "core/mvc/IView.h"
#include "game/features/eudemon/EudemonRecord.h"
#include "game/widgets/PriceQuestion.h"

#include <vector>

class EudemonHomeScene;
class EudemonLevelUpWindow;

// The home of the player's eudemons. Here they are raised and sold, and one of them can go along with the hero. A
// button leads to the hunt, which brings new ones.
class EudemonMapView : public IView {
public:
    EudemonMapView();
    ~EudemonMapView() override;

    void show() override;
    void close() override;

    // ---- What the server says

    void eudemonList(const Long64& battleId, const std::vector<Ref<EudemonRecord>>& eudemons);
    void setBattleEudemon(const Long64& id);
    void removeEudemon(const Long64& id);
    void updateEudemon(const Ref<EudemonRecord>& eudemon);

    void hideLevelUp(); // closes the window in which an eudemon is raised

private:
    void refresh(); // places and souls
    void onPropChanged();
    void openGrowth();
    void raise(int kind); // EudemonConstants::JINGHUN ... TALENT

    // What the player can pay for. An eudemon has to be the one in the window still.
    Offer place(int index) const; // one more place in the roster
    Offer awakening(const Long64& id, int kind) const;
    Offer farewell(const Long64& id) const;
    Offer newMeridian(const Long64& id) const;
    void ask(Offer (EudemonMapView::*offer)(const Long64& id) const); // for the eudemon in the window
    const EudemonRecord* inWindow(const Long64& id) const;            // null when another one is there by now

    const Ref<EudemonHomeScene> scene_;
    const Ref<EudemonLevelUpWindow> levelUp_;
};
