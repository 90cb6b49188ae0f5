/*
 * Shows the score and the number of remaining questions as two texts on a titled ground; both stay
 * without numbers until their setters are called.
 */
#include "game/features/debate/DebateAnswerResult.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"

DebateAnswerResult::DebateAnswerResult() {
    const auto ground = make<SkinBitmap>("debate_answerinfo"), title = make<SkinBitmap>("debate_answerResult");
    centre(*title, *ground);
    add(ground);
    add(title);
    score_ = addText(*this, "QuestionResultRender_correct");
    remaining_ = addText(*this, "QuestionResultRender_other");
}

void DebateAnswerResult::setScore(int correct, int wrong) {
    // The language text takes the right answers as its first value and the wrong ones as its
    // second.
    score_->fitHtml(ResourceStore::getHtmlLang("QuestionResultRender_correct", {correct, wrong}));
}

void DebateAnswerResult::setRemainNum(int questions) {
    remaining_->fitHtml(ResourceStore::getHtmlLang("QuestionResultRender_QuestionNum", {questions}));
}
