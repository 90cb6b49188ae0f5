#pragma once
#include "core/mvc/IController.h"
#include "game/features/dungeon/FormationDungeonRecords.h"

// What the server says about the dungeon of formations. Two lists make it up: the formations, and the templates of
// their hidden points, in either order. All of it is kept where it is shown, which asks for the lists when it opens.
class MatrixFormationController : public IController {
public:
    std::vector<FormationDungeonStates> earlyStates; // told before the player's first visit

    // ---- What the server says

    void onFormationList(const FormationDungeonList& list);
    void onFormationTemplates(const FormationDungeonList& templates);
    void onFormationState(const FormationDungeonStates& states);
    void onRaidsInfo(int experience, int itemTemplateId); // for one keeper of a sweep; an item of 0: there is none
    void onRaidsEnd();

    void clear() override;

private:
    void remixTmpl();

    FormationDungeonList matrixList_;
    FormationDungeonList templates_;
};
