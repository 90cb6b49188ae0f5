#pragma once
#include "core/mvc/IView.h"
#include "game/features/notices/MessagePromptRecord.h"

class MailIcon;

// The letter in a corner of the HUD while another player wants something. A tap asks the player what to answer, and the
// next letter comes.
class RequestMailPanel : public IView {
public:
    RequestMailPanel();

    void relayout() override;
    void show() override; // the next letter, unless there is one already
    void close() override;
    void clear() override;

private:
    void open();

    const Ref<MailIcon> icon_;
    Ref<MessagePromptRecord> prompt_; // behind the letter that shows
};
