#pragma once
#include "core/mvc/IView.h"
#include "game/features/dungeon/FormationDungeonRecords.h"

class FormationMatrixScene;
struct Offer;

// The dungeon of formations: the player fights the keepers of one point after the other, or has all of them swept away
// whom he could fight. What is beaten stays so until he resets the dungeon.
class MatrixFormationMapView : public IView {
public:
    MatrixFormationMapView();
    ~MatrixFormationMapView() override;

    void show() override;
    void close() override;
    void clear() override;

    void setMatrixList(const FormationDungeonList& list);
    void setStates(const FormationDungeonStates& states);
    void showRaidsInfo(int experience, int itemTemplateId);
    void endRaids();

private:
    void refreshResetButton();
    void freeResetHandler();
    static Offer reset(); // the next one, free or for gold

    const Ref<FormationMatrixScene> formationUI_;
};
