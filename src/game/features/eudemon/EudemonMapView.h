#pragma once
#include "core/mvc/IView.h"
#include "core/mvc/Subscriptions.h"
#include "game/features/eudemon/EudemonRecord.h"

#include <vector>

class EudemonHomeScene;
class EudemonLevelUpWindow;

// The home of the eudemons: here they are looked at, sent along with the hero or to rest, raised and let go. From here
// the player goes hunting for others.
class EudemonMapView : public IView {
public:
    EudemonMapView();
    ~EudemonMapView() override;

    void show() override;
    void close() override;
    void clear() override;

    // ---- What the server says

    void eudemonList(const Long64& battleId, const std::vector<Ref<EudemonRecord>>& eudemons);
    void setBattleEudemon(const Long64& id);
    void removeEudemon(const Long64& id);
    void updateEudemon(const Ref<EudemonRecord>& eudemon);

    void hideLevelUp(); // the window in which one is raised

private:
    void refresh(); // what the player has
    void onPropChanged();
    void openGrowth();
    void openCatalogue();
    void askForPlace(int place);
    void raise(int kind);
    void askToSell();
    void askForNewMeridian(int locked);

    const Ref<EudemonHomeScene> scene_;
    const Ref<EudemonLevelUpWindow> levelUp_;
    Subscriptions heard_; // until the scene is gone
};
