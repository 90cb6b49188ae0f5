/*
 * Turns a letter into its picture and shows its content in a tool tip, together with a highlight,
 * while the finger is held.
 */
#include "game/features/notices/MailIcon.h"

#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"

MailIcon::MailIcon() : picture_(make<SkinBitmap>()) {
    add(picture_);
}

void MailIcon::setPrompt(const Ref<MessagePromptRecord>& prompt) {
    prompt_ = prompt;
    // An iconKind of 3 asks for the picture mail_3.
    picture_->setBg(prompt ? "mail_" + std::to_string(prompt->iconKind) : "");
}

void MailIcon::showLongPressTip() {
    ColorStateFilters::setColorState(this, ColorStateFilters::HIGHTLIGHT);
    ToolTip::show(prompt_->content);
}

void MailIcon::hideLongPressTip() {
    ColorStateFilters::setColorState(this);
    ToolTip::hide();
}
