/*
 * Shows one letter at a time as an icon at the left edge and sends the player's answer to the
 * server. show() takes a letter from the queue only when prompt_ is empty. A tap runs open(),
 * which moves the letter into a dialog, brings up the next one and leaves the reply to answer().
 * What is sent depends on the type of the letter and the ids in its params.
 */
#include "game/features/notices/RequestMailPanel.h"

#include "core/data/Long64.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/convoy/ConvoyMessages.h"
#include "game/features/friends/FriendMessages.h"
#include "game/features/guild/GuildMessages.h"
#include "game/features/notices/MailIcon.h"
#include "game/features/notices/PromptQueueController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/time/Tween.h"

namespace {

constexpr int ABOVE_EDGE = 180; // from the letter to the lower edge of the screen

// Without the ids that its answer needs, a letter can only be read.
void answer(const MessagePromptRecord& prompt, bool agrees) {
    const std::vector<std::string>& ids = prompt.params;
    if (ids.empty())
        return;
    // The ids are hexadecimal. With a single id such as "1f", first and last are both 31.
    const Long64 first = Long64::hexToLong(ids.front()), last = Long64::hexToLong(ids.back());
    switch (prompt.promptType) {
    case MessagePromptRecord::FRIEND_REQUEST:
        if (agrees)
            FriendMessages::CG_FRIEND_ADD(first, ChatConfig::FRINEND_LIST);
        return;
    case MessagePromptRecord::CONVOY_ESCORT:
        return ConvoyMessages::CG_CONVOY_SABER_ACCEPT(last, agrees); // the other player waits for a no as well
    case MessagePromptRecord::CONVOY_ATTACKED:
        // The choice is not looked at here: the reply goes out whichever button ends the dialog.
        return ConvoyMessages::CG_CONVOY_ATTACKED_MAIL_CALL_BACK(last);
    case MessagePromptRecord::GUILD_INVITATION:
        // An invitation needs two ids, so one that has a single id sends nothing.
        if (agrees && ids.size() > 1)
            GuildMessages::CG_DIRECT_ENTER_GUILD(first, Long64::hexToLong(ids[1]));
        return;
    case MessagePromptRecord::FRIEND_PRESENT:
        if (agrees)
            FriendMessages::CG_FRIEND_PRESENT(first);
        return;
    }
}

} // namespace

RequestMailPanel::RequestMailPanel() : icon_(make<MailIcon>()) {
    icon_->clickCallBack = {this, &RequestMailPanel::open};
}

void RequestMailPanel::relayout() {
    icon_->setPosition(0, StageLayers::WIN_HEIGHT - ABOVE_EDGE);
}

void RequestMailPanel::show() {
    if (!prompt_)
        prompt_ = controllers().requestMail().takeNext();
    if (!prompt_)
        return;
    Sprite& layer = views().stageLayers->ui();
    // A repeated show() with the same letter only brings the icon to the front. A new letter
    // starts 50 left of and 100 below its resting place and slides in.
    if (icon_->prompt() != prompt_) {
        icon_->setPrompt(prompt_);
        icon_->setPosition(-50, StageLayers::WIN_HEIGHT - ABOVE_EDGE + 100);
        Tween::to(icon_, 0.3).x(0).y(StageLayers::WIN_HEIGHT - ABOVE_EDGE);
    }
    DisplayUtil::bringToFront(&layer, icon_);
}

// Takes away only the icon. prompt_ stays, so the next show() brings back the same letter.
void RequestMailPanel::close() {
    icon_->removeFromParent();
}

void RequestMailPanel::clear() {
    prompt_ = nullptr;
    icon_->setPrompt(nullptr);
    close();
}

void RequestMailPanel::open() {
    // clear() empties prompt_, so the letter is held here first. The callback holds it too, and
    // the answer goes to this letter even though the next one is already in the corner.
    const Ref<MessagePromptRecord> prompt = prompt_;
    clear();
    show();
    const AlertDialog::Answer answered = [prompt](int, uint32_t button) {
        answer(*prompt, button == AlertType::YESBTN);
    };
    switch (prompt->promptType) {
    case MessagePromptRecord::NOTICE:
    case MessagePromptRecord::CONVOY_ATTACKED:
        return AlertDialog::confirm(prompt->content, answered);
    case MessagePromptRecord::FRIEND_REQUEST:
    case MessagePromptRecord::CONVOY_ESCORT:
    case MessagePromptRecord::GUILD_INVITATION:
    case MessagePromptRecord::FRIEND_PRESENT:
        return AlertDialog::askshow(prompt->content, answered);
    }
}
