#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/notices/MessagePromptRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class SkinBitmap;

// A closed letter. A tap opens it, and a held finger shows what is written there.
class MailIcon : public Sprite, public IClickable, public ILongPressTip {
public:
    MailIcon();

    const Ref<MessagePromptRecord>& prompt() const { return prompt_; }
    void setPrompt(const Ref<MessagePromptRecord>& prompt); // without a letter, there is no picture

    Callback<void()> clickCallBack;

    void onClick() override { clickCallBack(); }
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<SkinBitmap> picture_;
    Ref<MessagePromptRecord> prompt_;
};
