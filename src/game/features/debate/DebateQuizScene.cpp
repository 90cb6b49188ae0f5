/*
 * Lays out the debate between the two flags and passes on what its owner sets. A question begins
 * with setQuestion, which wipes the players, counts, stamp and answer of the last one; addPlayers,
 * setCountdown and showOwnAnswer then fill it, and revealAnswer ends it by replacing the time with
 * the answer and locking the boxes. The player's tick and the exit button travel the other way,
 * through answerCallBack and exitCallBack.
 */
#include "game/features/debate/DebateQuizScene.h"

#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/debate/DebateAnswerResult.h"
#include "game/features/debate/DebateAnswerStamp.h"
#include "game/features/debate/DebatePlayerList.h"
#include "game/features/debate/DebateQuestionView.h"
#include "game/widgets/DigitNumber.h"

namespace {

constexpr double TITLE_TOP = 10;
constexpr double QUESTION_TOP = 40;
// How far the answer stands from its caption: x is the gap after the caption's right edge, y is
// how much lower the answer sits.
constexpr Point BEHIND_CAPTION{10, 3};

// A scholar on the flag of his side.
class DebateSideFlag : public Sprite {
public:
    explicit DebateSideFlag(const std::string& scholar) {
        const auto flag = make<SkinBitmap>("debate_qizi"), figure = make<SkinBitmap>(scholar);
        centre(*figure, *flag);
        add(flag);
        add(figure);
    }
};

} // namespace

DebateQuizScene::DebateQuizScene()
    : question_(make<DebateQuestionView>()), leftPlayers_(make<DebatePlayerList>()),
      rightPlayers_(make<DebatePlayerList>()), timeCaption_(make<SkinBitmap>("debate_desc1", "DebateMapUI_timeDesc")),
      answerCaption_(make<SkinBitmap>("debate_correctTxtImg")), time_(make<DigitNumber>("rechargeaward_")),
      result_(make<DebateAnswerResult>()), stamp_(make<DebateAnswerStamp>()) {
    id = SceneTypeIds::DEBATE;
    layerType = SceneTypeIds::MIDDLE;
    const auto title = make<SkinBitmap>("debate_title");
    title->setY(TITLE_TOP);
    centre(*title);
    frontLayer->add(title);
    addSide("debate_lpeople", leftPlayers_, false);
    addSide("debate_rpeople", rightPlayers_, true);
    result_->setY(ResourceStore::getStyle("DebateMapUI_QuestionResultRender").y);
    centre(*result_);
    frontLayer->add(result_);
    talent_ = addText(*frontLayer, "DebateMapUI_wencaiTxt");

    question_->setY(QUESTION_TOP);
    // The lambda reads the scene's own answerCallBack at the moment of the tick, so the owner can
    // set it after the scene has been built.
    question_->answerCallBack = {this, [this](int answer) { answerCallBack(answer); }};
    centre(*question_);
    frontLayer->add(question_);

    centre(*timeCaption_);
    time_->setY(ResourceStore::getStyle("DebateMapUI_timeImg").y);
    frontLayer->add(timeCaption_);
    frontLayer->add(time_);
    frontLayer->add(answerCaption_);
    answer_ = addText(*frontLayer, "DebateMapUI_CorrectAnswerTxt");
    // The caption takes the height from the answer's style before the answer itself moves down by
    // 3. In the other order the caption would move down too, and the two would be level.
    answerCaption_->setY(answer_->y());
    answer_->setY(answer_->y() + BEHIND_CAPTION.y);
    stamp_->setX(StageLayers::WIN_WIDTH / 2.0);
    frontLayer->add(stamp_);
    addExitButton({this, [this] { exitCallBack(); }});
    // This has to come last, since it hides the answer text, which addText creates further up.
    reset();
}

void DebateQuizScene::addSide(const std::string& scholar, const Ref<DebatePlayerList>& players, bool isRight) {
    const auto flag = make<DebateSideFlag>(scholar);
    const double right = StageLayers::WIN_WIDTH;
    // Everything on the right is placed by its own width, so that it ends at the screen's edge;
    // the player list also ends at the bottom.
    flag->setX(isRight ? right - flag->width() : 0);
    players->setPosition(isRight ? right - players->width() : 0, StageLayers::WIN_HEIGHT - players->height());
    frontLayer->add(flag);
    frontLayer->add(players);
}

void DebateQuizScene::show() {
    loadBackground(ResourcePaths::DEBATE_BG);
}

void DebateQuizScene::clear() {
    reset();
    SceneBackground::clear();
}

void DebateQuizScene::reset() {
    leftPlayers_->clear();
    rightPlayers_->clear();
    question_->setSelectedNums(0, 0);
    stamp_->clear();
    showAnswer(false);
}

void DebateQuizScene::showAnswer(bool isKnown) {
    // The caption of the time and that of the answer take turns in the same part of the scene. The
    // digits of the time are not touched here; revealAnswer empties them itself.
    timeCaption_->setVisible(!isKnown);
    answerCaption_->setVisible(isKnown);
    answer_->setVisible(isKnown);
}

// ---- One question

void DebateQuizScene::setQuestion(const DebateQuestionRecord& question) {
    // Players of the new question must be added after this call, as the reset empties both lists.
    reset();
    question_->setQuestion(question);
    result_->setRemainNum(question.remainNum);
}

void DebateQuizScene::setCountdown(int seconds) {
    time_->setNumber(seconds);
    // The width changes with the number of digits, so the time is centred again at each change.
    centre(*time_);
}

void DebateQuizScene::addPlayers(const std::vector<Ref<DebatePlayerRecord>>& left,
                                 const std::vector<Ref<DebatePlayerRecord>>& right) {
    leftPlayers_->addPlayers(left);
    rightPlayers_->addPlayers(right);
    // The counts come from the whole lists, not from this batch: 3 players and later 2 more show
    // as 5.
    question_->setSelectedNums(leftPlayers_->length(), rightPlayers_->length());
}

void DebateQuizScene::showOwnAnswer(int answer) {
    question_->markAnswer(answer);
}

void DebateQuizScene::revealAnswer(const std::string& answer) {
    time_->setPictures({});
    showAnswer(true);
    answer_->fitText(answer);
    const double behind = answerCaption_->width() + BEHIND_CAPTION.x;
    // Caption, gap and answer are centred as one line. On a width of 1000, with a caption of 90
    // and an answer of 200, the caption starts at (1000 - 100 - 200) / 2 = 350 and the answer at
    // 450, which leaves 350 free on both sides.
    answerCaption_->setX((StageLayers::WIN_WIDTH - behind - answer_->width()) / 2);
    answer_->setX(answerCaption_->x() + behind);
    // A player who has not ticked anything by now can no longer do so.
    question_->lockChoice(true);
}

void DebateQuizScene::playStamp(bool right) {
    stamp_->start(right);
}

// ---- The player

void DebateQuizScene::setScore(int correct, int wrong) {
    result_->setScore(correct, wrong);
}

void DebateQuizScene::setTalent(int points) {
    talent_->fitText(ResourceStore::getLang("DebateMapUI_wencaiTxt", {points}));
    centre(*talent_);
}
