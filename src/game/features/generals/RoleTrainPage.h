#pragma once
#include "game/config/PanelIds.h"
#include "game/features/generals/PetTrainController.h"
#include "game/features/role/RolePageBase.h"
#include "runtime/time/Tween.h"

struct Offer;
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
    // These two change nothing when the window shows another general by now.
    void showInfo(const Long64& petId, const Values& base, const Values& trained, int price);
    void showResult(const Long64& petId, const Values& rolled, const std::string& words);

private:
    enum State {
        READY,   // the player can ask the shell
        ROLLING, // the server has been asked for new values
        ROLLED,  // the new values have come, to be kept or refused
        SAVING   // the server has been told to keep the new values
    };

    struct Row {
        Ref<BaseTextField> now, rolled;
        Ref<SkinBitmap> mark; // an arrow: the value would rise or fall
    };

    void onClose() override;
    void applyRights() override;
    void setState(State state);
    void chooseMode(int mode);
    bool isShown(const Long64& petId) const;
    void train();
    void askToSave();
    Offer result(); // to keep the rolled values

    State state_ = READY;
    int mode_ = 1;            // the chosen way to train; the next general keeps it
    int answerCount_ = 0;     // how often the server has answered
    int upCount_ = 0;         // how many of the rolled values have not fallen
    bool knowsPrice_ = false; // the server has told what this general's training costs
    bool isFull_ = false;     // training can add nothing more
    Values trained_{};        // what training has added so far
    Tween patience_;          // ends a state in which the server owes an answer
    const Ref<BaseTextField> title_;
    const Ref<BaseTextField> fullText_;
    std::array<Row, 3> rows_;
    std::array<Ref<TrainModeButton>, 5> modes_;
    const Ref<Button> trainBtn_;
    const Ref<Button> saveBtn_;
    const Ref<Button> cancelBtn_;
    const Ref<TrainResultEffect> effect_;
};
