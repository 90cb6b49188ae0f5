/*
 * Asks for a number in an editable field and hands it to answerCallBack. The field is corrected at
 * several points: show fills in the highest number, onTyped pulls a typed one into the range, and
 * onFocusOut replaces an empty field when the player leaves it. confirm takes the field as it
 * stands.
 */
#include "game/features/mission/MissionSweepCountDialog.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

constexpr int MOST = 10;  // sweeps at once
constexpr int INDENT = 5; // of the number in its box

Ref<BaseTextField> text(const std::string& key, const std::string& style) {
    const Ref<BaseTextField> field = BaseTextField::styled(style);
    field->fitText(ResourceStore::getLang(key));
    return field;
}

} // namespace

MissionSweepCountDialog::MissionSweepCountDialog() : count_(make<BaseTextField>(true)) {
    const Ref<BaseTextField> before = text("stageinfouidialog_lefttxt", "stageinfouidialog_lefttxt");
    const Ref<BaseTextField> after = text("stageinfouidialog_righttxt", "stageinfouidialog_righttxt");
    const Ref<SkinBitmap> box = make<SkinBitmap>("component_bg_numBg", "stageinfouidialog_txtbg");
    count_->setStyleName("stageinfouidialog_timestxt");
    count_->setEditable(true);
    count_->setRestrict("0-9");
    // One character more than the highest number needs; onTyped turns an entry such as 100 into
    // 10.
    count_->setMaxChars(3);
    count_->setClearOnFocus(true);
    count_->changeCallBack = {this, &MissionSweepCountDialog::onTyped};
    count_->focusOutCallBack = {this, &MissionSweepCountDialog::onFocusOut};

    const Ref<Sprite> row = make<Sprite>();
    before->setX(0);
    box->setX(before->width());
    count_->setX(before->width() + INDENT);
    // The right-hand text follows whichever ends further right. If the left text is 60 wide, the
    // box 40 and the field 30, the box ends at 100 and the field at 95, so the text begins at 100.
    after->setX(std::max(box->x() + box->width(), count_->x() + count_->width()));
    // The box is added before the field, so that the number is drawn on top of it.
    for (const Ref<DisplayObject>& part :
         {Ref<DisplayObject>(before), Ref<DisplayObject>(box), Ref<DisplayObject>(count_), Ref<DisplayObject>(after)})
        row->add(part);
    // The row is centred as a whole once its parts are in, since they determine its width.
    centre(*row);
    add(row);

    for (const auto& [key, style] : {std::pair{"stageinfouidialog_tips", "stageinfouidialog_tips"},
                                     std::pair{"stageinfouidialog_cooling", "stageinfouidialog_coolingtxt"}}) {
        const Ref<BaseTextField> line = text(key, style);
        centre(*line);
        add(line);
    }
    centre(*addButton(*this, "stageinfouidialog_yesbtn", "alertConfirm", {this, &MissionSweepCountDialog::confirm}));
}

void MissionSweepCountDialog::show() {
    PromptPopup::show();
    // Every opening starts from the highest number, not from the last answer.
    count_->setText(std::to_string(MOST));
}

void MissionSweepCountDialog::onTyped() {
    const std::string typed = count_->text();
    // An empty field is left alone, so that the player can delete the number and type another.
    if (typed.empty())
        return;
    // 0 becomes 1 and 37 becomes 10, while a number in the range is not written again.
    if (const int times = toInt(typed); times == 0 || times > MOST)
        count_->setText(std::to_string(std::clamp(times, 1, MOST)));
}

void MissionSweepCountDialog::onFocusOut() {
    // An empty field counts as 0 and becomes 1; the upper limit has been kept by onTyped already.
    count_->setText(std::to_string(std::max(1, toInt(count_->text()))));
}

void MissionSweepCountDialog::confirm() {
    // Read before the dialog hides and answered afterwards, so the callback runs when the dialog
    // is gone.
    const int times = toInt(count_->text());
    hide();
    answerCallBack(times);
}
