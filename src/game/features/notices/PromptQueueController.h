#pragma once
#include "core/mvc/IController.h"
#include "game/features/notices/MessagePromptRecord.h"

#include <deque>

// The letters of other players that wait until the player opens them.
class PromptQueueController : public IController {
public:
    void receivePrompts(const std::vector<Ref<MessagePromptRecord>>& prompts);
    Ref<MessagePromptRecord> takeNext(); // nothing when none waits

    void clear() override { waiting_.clear(); }

private:
    std::deque<Ref<MessagePromptRecord>> waiting_;
};
