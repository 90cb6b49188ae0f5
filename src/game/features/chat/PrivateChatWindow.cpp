/*
 * Draws the state that PrivateChatPanel hands it and passes taps back through callbacks; it holds
 * no talks itself. showTalk() fills the title, lines and input, and setPartners() rebuilds the
 * whole column of heads. Both work before open(), as the closed list keeps the texts of its lines.
 * What is decided here is removable_, the head that carries the cross. Whoever needs the unsent
 * words has to read typed() before showTalk() or clear(), since both overwrite the input.
 */
#include "game/features/chat/PrivateChatWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/InputBox.h"
#include "core/utils/StringUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatEmotePicker.h"
#include "game/features/chat/ChatMessageList.h"
#include "game/features/chat/PrivateChatPartnerHead.h"

namespace {

constexpr int MOST_LETTERS = 140;
constexpr double TITLE_WIDTH = 190; // from the HUD's money bar to the cross of the window
constexpr int HEAD_STEP = 120;
constexpr int HEAD_MARGIN = 21; // leaves room for the cross on the corner of a head

} // namespace

PrivateChatWindow::PrivateChatWindow()
    : heads_(make<ScrollList>("PrivateChatUI_Content", this)), name_(BaseTextField::styled("PrivateChatUI_name")),
      messages_(make<ChatMessageList>("PrivateChatUI_msg")),
      input_(make<InputBox>("PrivateChatUI_send", "chat_hint", "chat_input")),
      emotes_(make<ChatEmotePicker>(Callback<void(const std::string&)>(this, &PrivateChatWindow::insertEmote))) {
    panelId = PanelIds::PRIVATECHAT;
    for (const char* ground : {"PrivateChatUI_bg", "PrivateChatUI_leftbg", "PrivateChatUI_topbg"})
        addFrame(*this, ground);
    // The list joined the window while the members were built, so the grounds added since would
    // cover it.
    heads_->bringToFront();
    add(name_);
    addButton(*this, "PrivateChatUI_addFriendBtn", "PrivateChatUI_addFriendBtn",
              {this, [this] { addFriendCallBack(); }}, ButtonLook::PLAIN);
    addButton(*this, "PrivateChatUI_addBlackBtn", "PrivateChatUI_addBlackBtn", {this, [this] { blackListCallBack(); }},
              ButtonLook::PLAIN);
    messages_->clickCallBack = {this, [this] { emotes_->hide(); }};
    add(messages_);
    input_->setMaxChars(MOST_LETTERS);
    input_->enterCallBack = {this, &PrivateChatWindow::send};
    add(input_);
    emotes_->addButton(*this, "PrivateChatUI_face");
    addButton(*this, "PrivateChatUI_sendBtn", "chat_send", {this, &PrivateChatWindow::send}, ButtonLook::SMALL_MAIN);
}

void PrivateChatWindow::setPartners(const std::vector<Head>& heads) {
    heads_->removeAll();
    double y = HEAD_MARGIN;
    for (const Head& head : heads) {
        // The callbacks outlive the heads vector, which the caller builds for this call, so they
        // hold a copy of the id.
        const Long64 id = head.partner.roleId;
        const auto row = make<PrivateChatPartnerHead>(head.partner, head.isCurrent, head.hasNews);
        row->selectCallBack = {this, [this, id] { onHead(id); }};
        row->removeCallBack = {this, [this, id] { removeCallBack(id); }};
        if (Long64::compare(id, removable_))
            row->showRemoveButton();
        // Heads stand at y = 21, 141, 261 and so on.
        row->setPosition(HEAD_MARGIN, y);
        heads_->add(row);
        y += HEAD_STEP;
    }
    heads_->settle();
}

// The cross that ends a talk comes and goes with taps on the head.
void PrivateChatWindow::onHead(const Long64& partnerId) {
    removable_ = Long64::compare(partnerId, removable_) ? Long64() : partnerId;
    // removable_ must be set by now: the callback leads to setPartners(), which reads it to place
    // the cross.
    selectCallBack(partnerId);
}

void PrivateChatWindow::showTalk(const ChatPartnerRecord& partner, const std::deque<std::string>& lines,
                                 const std::string& typed) {
    setTitle(ResourceStore::getLang("privateChatTitle", {partner.name}));
    // The title keeps its right edge: with the edge at 600 and a width cut from 250 to 190, x
    // moves from 350 to 410.
    const double right = titleField->x() + titleField->width();
    titleField->fitText(titleField->text(), TITLE_WIDTH);
    titleField->setX(right - titleField->width());
    name_->fitText(ResourceStore::getLang("privateChatName", {partner.name, partner.level}));
    messages_->clear();
    for (const std::string& line : lines)
        appendMessage(line);
    input_->setValue(typed);
}

void PrivateChatWindow::appendMessage(const std::string& line) {
    messages_->addLine(line, ChatConfig::CHANNEL_PRIVATE);
}

std::string PrivateChatWindow::typed() const {
    return input_->value();
}

void PrivateChatWindow::open() {
    messages_->open();
}

void PrivateChatWindow::clear() {
    // The cross is forgotten too, so that the window opens without one next time.
    removable_ = {};
    messages_->close();
    messages_->clear();
    heads_->removeAll();
    input_->setValue("");
    emotes_->hide();
}

void PrivateChatWindow::send() {
    const std::string text = StringUtil::trim(typed());
    if (text.empty())
        return;
    // text is a trimmed copy, so the input can be emptied first; typed() is then empty while the
    // callback runs.
    input_->setValue("");
    input_->setFocus();
    sendCallBack(text);
}

void PrivateChatWindow::insertEmote(const std::string& code) {
    emotes_->hide();
    input_->append(code);
    input_->setFocus();
}
