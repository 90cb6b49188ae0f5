#pragma once
#include "core/mvc/IController.h"
#include "game/features/dungeon/FormationDungeonRecords.h"

// The dungeon of formations as the server tells of it. It takes two lists: the formations, and the templates of their
// hidden points, in either order. How all of them stand is kept where it is shown.
class MatrixFormationController : public IController {
public:
    void onFormationList(const FormationDungeonList& list);
    void onFormationTemplates(const FormationDungeonList& templates);
    void onFormationState(const std::vector<FormationDungeonStateRecord>& formations,
                          const std::vector<FormationDungeonStateRecord>& points,
                          const std::vector<FormationDungeonStateRecord>& keepers);
    void onRaidsInfo(int experience, int itemTemplateId); // a keeper has been swept away; an item of 0: he had none
    void onRaidsEnd();

    void clear() override;

private:
    void remixTmpl();

    FormationDungeonList matrixList_;
    FormationDungeonList templates_;
};
