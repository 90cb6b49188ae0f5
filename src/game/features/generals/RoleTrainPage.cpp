/*
 * Runs the training of a general through four states, and setState shows the buttons that fit each
 * of them. showPet clears the page and asks the server for the general's figures; showInfo stores
 * these, which train needs before it can start, and showResult compares the rolled values with
 * them. Both answers are dropped when the window shows another general by then. train and
 * askToSave send their messages through PriceQuestion, and a timer ends a wait that brings no
 * answer.
 */
#include "game/features/generals/RoleTrainPage.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/generals/PetTrainMessages.h"
#include "game/features/generals/TrainModeButton.h"
#include "game/features/generals/TrainResultEffect.h"
#include "game/features/role/RolePanel.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

// The styles of an attribute's name, values and mark.
struct RowStyles {
    int property;
    const char *label, *now, *rolled, *mark;
};
// The order is that of Values: row i shows base[i], trained[i] and rolled[i], so the rows cannot
// change places without the data.
constexpr RowStyles ROWS[] = {
    {Keys::STRENGTH, "TrainUI.wuli_label", "TrainUI.wuli", "TrainUI.n_wuli", "TrainUI_strengthImg"},
    {Keys::UNIQUESKILL, "TrainUI.zhihui_label", "TrainUI.zhihui", "TrainUI.n_zhihui", "TrainUI__intellectImg"},
    {Keys::INTELLECT, "TrainUI.juexue_label", "TrainUI.juexue", "TrainUI.n_juexue", "TrainUI_uniqueSkillImg"}};

constexpr int VALUE_SIZE = 24;
constexpr double TITLE_WIDTH = 385;
constexpr double PATIENCE = 5; // seconds; a refusal has no answer of its own

// What training can add to a value at most.
int mostOf(int level) {
    // A general of level 30 can gain 80 in each value, one of level 0 still 20.
    return level * 2 + 20;
}

} // namespace

RoleTrainPage::RoleTrainPage()
    : title_(addText(*this, "prop2_title")), fullText_(addText(*this, "train_fullText", "train_fullText")),
      trainBtn_(addButton(*this, "trainBtn", "train_btn", {this, &RoleTrainPage::train}, ButtonLook::MAIN)),
      saveBtn_(addButton(*this, "saveBtn", "train_save", {this, &RoleTrainPage::askToSave}, ButtonLook::MAIN)),
      cancelBtn_(addButton(*this, "cancelBtn", "alertno", {this, [this] { setState(READY); }}, ButtonLook::PLAIN)),
      effect_(make<TrainResultEffect>()) {
    addBackButton();
    add(make<SkinBitmap>("component_bg_line", "prop2_line"));
    add(make<SkinBitmap>("train_frame", "train_frame"));
    addText(*this, "train_label")->fitHtml(ResourceStore::getHtmlLang("train_label"));
    for (size_t i = 0; i < rows_.size(); ++i) {
        const RowStyles& styles = ROWS[i];
        addText(*this, styles.label, "prop_" + std::to_string(styles.property));
        rows_[i] = {addText(*this, styles.now), addText(*this, styles.rolled), make<SkinBitmap>("", styles.mark)};
        add(rows_[i].mark);
    }
    for (size_t i = 0; i < modes_.size(); ++i) {
        modes_[i] = make<TrainModeButton>(int(i) + 1);
        modes_[i]->setLabel(ResourceStore::getHtmlLang("train_shell_" + std::to_string(i), {""}));
        modes_[i]->clickCallBack = {this, [this](Button& button) { chooseMode(int(button.id)); }};
        add(modes_[i]);
    }
    // Matches the initial mode_ of 1, as modes_[i] carries the id i + 1.
    modes_[0]->setChosen(true);
    setState(READY);
    add(effect_);

    TutorTargets::offer(TutorTargets::TRAIN_BUTTON, {this, [this] { return trainBtn_.get(); }});
    TutorTargets::offer(TutorTargets::TRAIN_SAVE, {this, [this] { return saveBtn_.get(); }});
}

void RoleTrainPage::showPet(const PetInfoRecord& pet) {
    for (const Row& row : rows_) {
        row.rolled->fitText("");
        row.mark->setBg("");
    }
    effect_->stop();
    // Locks train until showInfo has come for this general, so that no training starts while his
    // price is unknown.
    knowsPrice_ = false;
    setState(READY);
    PetTrainMessages::CG_TRAIN_PANEL(pet.petId);
}

void RoleTrainPage::onClose() {
    effect_->stop();
}

void RoleTrainPage::applyRights() {
    FeatureGate::setVisable(FunctionRightIds::TRAIN_PLATINUM, *modes_[2]);
    FeatureGate::setVisable(FunctionRightIds::TRAIN_DIAMOND, *modes_[3]);
    FeatureGate::setVisable(FunctionRightIds::TRAIN_EXTREME, *modes_[4]);
}

bool RoleTrainPage::isShown(const Long64& petId) const {
    const Ref<PetInfoRecord> pet = role().pet();
    return pet && pet->petId == petId;
}

void RoleTrainPage::showInfo(const Long64& petId, const Values& base, const Values& trained, int price) {
    if (!isShown(petId))
        return;
    // The count goes into the subject of both questions, so one asked after this answer differs
    // from one asked before it.
    ++answerCount_;
    const PropertyMap* props = controllers().pet().getPetProps(petId);
    // Without properties the level counts as 0, which makes the limit 20.
    const int most = mostOf(props ? (*props)[Keys::LEVEL].toInt() : 0);
    title_->singleLineHtml(
        ResourceStore::getHtmlLang("train_for", {props ? Html::plain((*props)[Keys::NAME].toText()) : ""}),
        TITLE_WIDTH);
    modes_[0]->setLabel(ResourceStore::getHtmlLang("train_shell_0", {price}));
    knowsPrice_ = true;
    for (size_t i = 0; i < rows_.size(); ++i) {
        const std::string full = trained[i] == most ? ResourceStore::getLang("train_full") : "";
        rows_[i].now->singleLineHtml(
            Html::coloured(std::to_string(base[i]), QualityColors::WHITE, VALUE_SIZE) + "+" +
            Html::coloured(std::to_string(trained[i]) + full, QualityColors::YELLOW2, VALUE_SIZE));
    }
    trained_ = trained;
    // Has to be known before setState, which chooses between the train button and the full text by
    // it. At level 30, 80, 80 and 80 are full, while 80, 80 and 79 are not.
    isFull_ = std::ranges::all_of(trained, [most](int value) { return value >= most; });
    setState(READY);
}

void RoleTrainPage::showResult(const Long64& petId, const Values& rolled, const std::string& words) {
    if (!isShown(petId))
        return;
    ++answerCount_;
    upCount_ = 0;
    for (size_t i = 0; i < rows_.size(); ++i) {
        // Measured against what training has added so far, not against the base. With 12 stored, a
        // roll of 15 gives an arrow up, 9 gives red digits and an arrow down, and 12 gives no
        // arrow but still counts in upCount_.
        const int change = rolled[i] - trained_[i];
        upCount_ += change >= 0;
        rows_[i].rolled->setTextColor(change < 0 ? QualityColors::RED : QualityColors::YELLOW);
        rows_[i].rolled->fitText(std::to_string(rolled[i]));
        rows_[i].mark->setBg(change > 0 ? "train_up" : change < 0 ? "train_down" : "");
    }
    effect_->play(upCount_, words);
    setState(ROLLED);
}

void RoleTrainPage::setState(State state) {
    state_ = state;
    const bool hasResult = state == ROLLED || state == SAVING;
    // Read before the loop below changes the button, since it tells whether the result buttons are
    // only now coming or going.
    const bool hadResult = saveBtn_->visible();
    trainBtn_->setVisible(!hasResult && !isFull_);
    trainBtn_->setDisabled(state == ROLLING);
    fullText_->setVisible(!hasResult && isFull_);
    for (const Ref<Button>& button : {saveBtn_, cancelBtn_}) {
        button->setVisible(hasResult);
        button->setDisabled(state == SAVING);
    }
    // Nobody can have meant a button that has only just come.
    if (hasResult != hadResult && stage())
        for (const Ref<Button>& button : {saveBtn_, cancelBtn_})
            TapVeil::cover(*button);
    // The timer of the former state has to end first, or it could push the page out of the new
    // one. After five seconds without an answer ROLLING falls back to READY, and SAVING to ROLLED,
    // where the result can still be kept.
    patience_.stop();
    if (state == ROLLING || state == SAVING)
        patience_ = Tween::call(PATIENCE, {this, [this, state] { setState(state == SAVING ? ROLLED : READY); }});
}

void RoleTrainPage::chooseMode(int mode) {
    mode_ = mode;
    for (const Ref<TrainModeButton>& button : modes_)
        button->setChosen(int(button->id) == mode);
    // Drops a result that is not kept yet, since saving works only in ROLLED.
    setState(READY);
}

void RoleTrainPage::train() {
    const Ref<PetInfoRecord> pet = role().pet();
    if (!pet || !knowsPrice_)
        return;
    // The general and the way are copied, so the request stays with what the player asked for even
    // if the page shows something else when this runs.
    const auto begin = [this, petId = pet->petId, mode = mode_] {
        setState(ROLLING);
        PetTrainMessages::CG_TRAIN(petId, mode);
        NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
    };
    PriceQuestion::pay({.pay = {this, begin}, .subject = {pet->petId.toHexString(), mode_, answerCount_}});
}

void RoleTrainPage::askToSave() {
    PriceQuestion::ask(*this, {this, &RoleTrainPage::result});
}

// A bad result is not kept by mistake, so only that has a question.
Offer RoleTrainPage::result() {
    const Ref<PetInfoRecord> pet = role().pet();
    // The page may have left ROLLED through the cancel button, another way or another general, and
    // then there is nothing to keep.
    if (!pet || state_ != ROLLED)
        return Offer::none(ResourceStore::getLang("train_gone"));
    const auto keep = [this, petId = pet->petId] {
        setState(SAVING);
        PetTrainMessages::CG_TRAIN_SAVE(petId);
        NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
    };
    // With upCount_ 0 the first text is asked, with 1 the second; from 2 on the question stays
    // empty.
    const char* question = upCount_ == 0 ? "train_second_daxiong" : "train_second_xiong";
    return {.question = upCount_ > 1 ? "" : ResourceStore::getHtmlLang(question),
            .pay = {this, keep},
            .subject = {pet->petId.toHexString(), answerCount_},
            .costsMoney = false};
}
