#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/dungeon/FormationDungeonRecords.h"
#include "runtime/base/Value.h"

class BaseTextField;
class FormationDetailView;
class FormationKeeperPopup;
class FormationListView;
class FormationRaidsPopup;

// The dungeon of formations as one sees it: a strip of them, the chosen one with its points, and over it the keepers of
// a point, or the window of a sweep.
class FormationMatrixScene : public SceneBackground {
public:
    FormationMatrixScene();

    bool isEmpty() const; // no formations have come yet
    void setMatrixList(const FormationDungeonList& list);
    void setStates(const FormationDungeonStates& states);
    void setResetButton(bool disabled, const std::string& label, int left); // `left`: how many resets are left
    void showRaidsInfo(int experience, int itemTemplateId);
    void endRaids();

    void show() override;
    void destroy() override; // forgets all that it shows

    Callback<void()> exitCallBack;

private:
    void showFormation(const FormationDungeonInfoRecord& formation, const Value::List& conditions);
    void onPointClick(const FormationDungeonGroupRecord& point, int formationId);
    void startRaidsHandler();
    void switchRaids(bool stopped);
    int getRaidsTime() const;
    Value::List findRaidsTarget();
    void sendRequest();
    void centreInMargin(DisplayObject& object, bool left) const; // beside the formation

    const Ref<FormationListView> formationList_;
    const Ref<FormationDetailView> formationDetailInfo_;
    const Ref<FormationKeeperPopup> keeperInfo_;
    const Ref<FormationRaidsPopup> formationRaidsInfo_;
    const Ref<Button> freeResetButton_;
    const Ref<BaseTextField> resetTipText_;
    double margin_ = 0; // on each side of the formation
    struct {
        int keeperId = 0, pointId = 0, formationId = 0;
    } target_; // the next keeper of a sweep; zeros when none has been found since the last one
};
