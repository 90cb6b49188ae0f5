/*
 * Lets the player type a gift code and sends it to the server. The enter key and the button both
 * lead to send, so the check for an empty code stands in one place.
 */
#include "game/features/noticeboard/GiftCodeInputRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/txt/InputBox.h"
#include "core/utils/StringUtil.h"
#include "game/features/noticeboard/ActivityBonusMessages.h"

namespace {

constexpr double BUTTON_GAP = 12;

} // namespace

GiftCodeInputRow::GiftCodeInputRow()
    : codeInput_(make<InputBox>("NoticeBoard_Active_KeyCode", "noticeboard_active_keycode", "chat_input")) {
    setPosition(ResourceStore::getStyle("NoticeBoard_Active_CodeItem").place());
    codeInput_->clearOnFocus();
    codeInput_->enterCallBack = {this, &GiftCodeInputRow::send};
    add(codeInput_);
    const auto button = make<Button>(ResourceStore::getLang("noticeboard_get_gift"));
    button->clickCallBack = {this, &GiftCodeInputRow::send};
    // Placed by the actual width of the field, so a change of its style moves the button along.
    button->setX(codeInput_->x() + codeInput_->width() + BUTTON_GAP);
    add(button);
}

void GiftCodeInputRow::send() {
    // Spaces around the code are cut off first, so a field with nothing but spaces counts as empty
    // and brings up the notice instead of a request.
    const std::string code = StringUtil::trim(codeInput_->value());
    if (code.empty())
        return FloatingNotice::showFailTip(ResourceStore::getLang("noticeboard_active_keycode"));
    ActivityBonusMessages::CG_PRIZE_PLATFORM_ACTIVE(code);
}
