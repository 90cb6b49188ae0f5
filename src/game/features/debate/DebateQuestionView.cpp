/*
 * Shows one question with its number, and a head, name, vote count and tick box for each of the
 * two answers. The constructor builds both sides through addSide, and setQuestion then refills the
 * texts and reopens the boxes. A tick locks both boxes and reports the answer through
 * answerCallBack, so a question takes one choice until the next setQuestion. The values 1 and 2
 * serve as answer, box id and index of the label width alike.
 */
#include "game/features/debate/DebateQuestionView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/CheckBox.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/widgets/DigitNumber.h"

namespace {

constexpr int LEFT = 1, RIGHT = 2;
constexpr double NAME_GAP = 5;
constexpr double COUNT_GAP = 2;
constexpr double BOX_GAP = 3;
constexpr double BOX_INDENT = 50;
// Indexed by the answer, 1 or 2; the entry at 0 only fills the gap before them.
constexpr int LABEL_WIDTH[] = {0, 110, 100};

// As one says it in Chinese: 23 is "2", "ten", "3". Beyond 99 there is no picture.
std::vector<std::string> numeral(int number) {
    const std::string family = "debate_number_";
    std::vector<std::string> pictures;
    if (number < 0 || number > 99)
        return pictures;
    // The ten's digit is left out for 10 to 19, and the one's digit for round tens: 5 gives "5",
    // 10 gives "shi", 14 gives "shi", "4", and 20 gives "2", "shi". Zero still gets its own
    // picture.
    const int tens = number / 10, ones = number % 10;
    if (tens > 1)
        pictures.push_back(family + std::to_string(tens));
    if (tens > 0)
        pictures.push_back(family + "shi");
    if (tens == 0 || ones > 0)
        pictures.push_back(family + std::to_string(ones));
    return pictures;
}

} // namespace

DebateQuestionView::DebateQuestionView()
    : ground_(make<SkinBitmap>("debate_questBg")),
      before_(make<SkinBitmap>("debate_number_di", "QuestionRender_title")),
      after_(make<SkinBitmap>("debate_number_ti", "QuestionRender_title")),
      number_(make<DigitNumber>("debate_number_")), content_(make<BaseTextField>()) {
    add(ground_);
    add(make<SkinBitmap>("debate_questImg", "QuestionRender_questImg"));
    // The three parts of the number share the height that the style gives the first one. Their x
    // is set in showNumber, since it depends on how wide the number is.
    for (const Ref<Bitmap>& part : std::initializer_list<Ref<Bitmap>>{before_, number_, after_}) {
        part->setY(before_->y());
        add(part);
    }
    content_->setStyleName("QuestionRender_questTxt");
    add(content_);
    left_ = addSide(LEFT, "l");
    right_ = addSide(RIGHT, "r");
}

DebateQuestionView::Side DebateQuestionView::addSide(int answer, const std::string& letter) {
    const std::string style = "QuestionRender_" + letter;
    const auto head = make<SkinBitmap>("debate_" + letter + "Head", style + "HeadBg");
    add(head);
    const auto name = BaseTextField::styled(style + "Name");
    name->fitText(ResourceStore::getLang(style + "RealName"));
    // The name stands on the inner side of the head, so on the right it is placed by its own
    // width. That is why the text has to be fitted first.
    name->setX(answer == LEFT ? head->x() + head->width() + NAME_GAP : head->x() - NAME_GAP - name->width());
    add(name);

    const auto count = BaseTextField::styled(style + "SelectedNum");
    count->fitText(ResourceStore::getLang("QuestionRender_SelectedNum", {0}));
    count->setPosition(head->x(), head->y() + head->height() + COUNT_GAP);
    add(count);

    const auto box = make<CheckBox>("", false, "bg_choose", "bg_normal", style + "cb");
    box->setStyleName(style + "cb");
    box->setPosition(count->x() + (answer == LEFT ? BOX_INDENT : -BOX_INDENT), count->y() + count->height() + BOX_GAP);
    box->id = answer;
    box->setTextWidth(LABEL_WIDTH[answer]);
    box->clickCallBack = {this, &DebateQuestionView::onTick};
    add(box);
    return {box, count};
}

void DebateQuestionView::onTick(const CheckBox& box) {
    if (!box.selected())
        return;
    // Both boxes are locked before the callback runs, so the choice is already final when the
    // owner hears of it.
    lockChoice(true);
    answerCallBack(box.id);
}

void DebateQuestionView::setQuestion(const DebateQuestionRecord& question) {
    showNumber(question.curTimes);
    content_->fitHtml(question.content);
    lockChoice(false);
    left_.answer->setSelected(false);
    right_.answer->setSelected(false);
    left_.answer->fitHtml(Html::plain(question.answer1));
    right_.answer->fitHtml(Html::plain(question.answer2));
}

void DebateQuestionView::showNumber(int number) {
    number_->setPictures(numeral(number));
    // Centres the three parts as one line. With a ground of 600, a number of 40 and 30 for each of
    // the others, the line starts at (600 - 100) / 2 = 250. The cast comes before the division, so
    // the start is a whole pixel.
    before_->setX(int(ground_->width() - number_->width() - before_->width() - after_->width()) / 2);
    number_->setX(before_->x() + before_->width());
    after_->setX(number_->x() + number_->width());
}

void DebateQuestionView::markAnswer(int answer) {
    // Any other value means no answer to show, and the boxes stay as they are, open or locked.
    if (answer != LEFT && answer != RIGHT)
        return;
    left_.answer->setSelected(answer == LEFT);
    right_.answer->setSelected(answer == RIGHT);
    lockChoice(true);
}

void DebateQuestionView::lockChoice(bool locked) {
    left_.answer->setDisabled(locked);
    right_.answer->setDisabled(locked);
}

void DebateQuestionView::setSelectedNums(int left, int right) {
    left_.selectedNum->fitText(ResourceStore::getLang("QuestionRender_SelectedNum", {left}));
    right_.selectedNum->fitText(ResourceStore::getLang("QuestionRender_SelectedNum", {right}));
}
