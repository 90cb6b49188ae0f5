/*
 * Declares a scene that takes the server's news through its methods and reports the player's
 * actions through callbacks, while two private parts do the showing. The owner has to fill the
 * callbacks before the scene is shown, since the handlers call them directly.
 */
#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/eudemon/EudemonRecord.h"

class EudemonPropertyArea;
class EudemonRosterPager;

// The home of the player's eudemons, above the clouds.
class EudemonHomeScene : public SceneBackground {
public:
    EudemonHomeScene();

    void eudemonList(const Long64& battleId, const std::vector<Ref<EudemonRecord>>& eudemons);
    void removeEudemon(const Long64& id);
    void updateEudemon(const Ref<EudemonRecord>& eudemon);
    void setBattleEudemon(const Long64& id);
    // Counts all open places, not the ones just added.
    void setBagSize(int places);
    void setSouls(int jing, int qi, int shen);

    void show() override;
    void leave() override;

    // See EudemonRosterPager::selectCallBack.
    Callback<void(const Ref<EudemonRecord>&, bool isBattle)> selectCallBack;
    Callback<void(int place)> unlockCallBack;
    Callback<void(const Long64& eudemonId)> battleCallBack;
    Callback<void()> closeCallBack, huntCallBack, growCallBack, catalogueCallBack;

private:
    // The reason ends here: it decides whether the name in the property area changes, and
    // selectCallBack is called without it.
    void onSelected(const Ref<EudemonRecord>& eudemon, bool isBattle, const std::string& why);
    void showPlaces();

    const Ref<EudemonPropertyArea> properties_;
    const Ref<EudemonRosterPager> roster_;
};
