#pragma once
#include "core/mvc/IView.h"
#include "game/features/notices/MessagePromptRecord.h"

class MailIcon;

// Shows a letter in a corner of the HUD as long as another player wants something. A tap on the letter asks for the
// answer, and the next letter comes.
class RequestMailPanel : public IView {
public:
    RequestMailPanel();

    void relayout() override;
    void show() override; // shows the next letter, unless one is there already
    void close() override;
    void clear() override;

private:
    void open();

    const Ref<MailIcon> icon_;
    Ref<MessagePromptRecord> prompt_; // the letter that is shown
};
