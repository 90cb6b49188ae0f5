#pragma once
#include "game/config/PanelIds.h"
#include "game/features/generals/PetTrainController.h"
#include "game/features/role/RolePageBase.h"
#include "runtime/time/Tween.h"

class SkinBitmap;
class TrainModeButton;
class TrainResultEffect;

// The training of the general whom the window shows. The player chooses one of five ways, sees what it would make of
// him, and keeps that or not.
class RoleTrainPage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_TRAIN_BOX;
    using Values = PetTrainController::Values;

    RoleTrainPage();

    void showPet(const PetInfoRecord& pet) override;
    void showInfo(const Long64& petId, const Values& base, const Values& trained, int price);
    void showResult(const Values& rolled, const std::string& words);

private:
    // What the player can do now: begin, wait for the dice, keep or refuse the result, wait for its end.
    enum State { READY, ROLLING, ROLLED, SAVING };

    struct Row {
        Ref<BaseTextField> now, rolled;
        Ref<SkinBitmap> mark; // whether the value would rise or fall
    };

    void onClose() override;
    void applyRights() override;
    void setState(State state);
    void chooseMode(int mode);
    void train();
    void askToSave();
    void save(const Long64& petId);

    int mode_ = 1;    // it stays for the next general
    int upCount_ = 0; // how many values have not fallen
    bool isFull_ = false;
    Values trained_{};
    Tween patience_;
    const Ref<BaseTextField> title_;
    const Ref<BaseTextField> fullText_;
    std::array<Row, 3> rows_;
    std::array<Ref<TrainModeButton>, 5> modes_;
    const Ref<Button> trainBtn_;
    const Ref<Button> saveBtn_;
    const Ref<Button> cancelBtn_;
    const Ref<TrainResultEffect> effect_;
};
