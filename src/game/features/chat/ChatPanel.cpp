/*
 * Shows the chat lines and sends what the player types. The tabs drive the rest: a tab's callback
 * runs selectChannel(), which sets the filter of the list, the channel for the input and the text
 * of the channel button. The button's menu goes through the tabs as well, so the three stay in
 * step. Lines come in through appendMessage() whether or not the panel is on a layer, and show()
 * and hide() open and close the list with it.
 */
#include "game/features/chat/ChatPanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/InputBox.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/StringUtil.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/chat/ChatEmotePicker.h"
#include "game/features/chat/ChatMessageList.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr int MOST_LETTERS = 80;

} // namespace

ChatPanel::ChatPanel()
    : tabs_(make<TabBar>()), list_(make<ChatMessageList>("ChatUI.chatArea")),
      channelBtn_(
          addButton(*this, "ChatUI_channel", "ChatUI.world", {this, &ChatPanel::chooseChannel}, ButtonLook::PLAIN)),
      input_(make<InputBox>("chat_text_send", "chat_hint", "chat_input2")),
      emotes_(make<ChatEmotePicker>(Callback<void(const std::string&)>(this, &ChatPanel::insertEmote))) {
    // The channel button was added while the members were built, so the ground has to go in below
    // it.
    addAt(make<SkinBitmap>("chat_bg"), 0);
    tabs_->setStyleName("ChatUI.Tabar");
    // chooseChannel() passes a channel number as the index of a tab, so this order must match the
    // numbers of the channels.
    for (const int channel : {ChatConfig::CHANNEL_ALL, ChatConfig::CHANNEL_WORLD, ChatConfig::CHANNEL_GUILD})
        tabs_->addItem(ChatConfig::CHANNELS[size_t(channel)].tagKey,
                       {this, [this, channel] { selectChannel(channel); }});
    add(tabs_);
    list_->clickCallBack = {this, &ChatPanel::clearTip};
    add(list_);

    input_->setMaxChars(MOST_LETTERS);
    input_->enterCallBack = {this, &ChatPanel::send};
    add(input_);
    emotes_->addButton(*this, "ChatUI_face");
    addButton(*this, "ChatUI_sendBtn", "chat_send", {this, &ChatPanel::send}, ButtonLook::SMALL_MAIN);
    const auto closeBtn = make<Button>("", "component_close_btn_down", "component_close_btn_up", "", "", true);
    closeBtn->setPosition(StageLayers::WIN_WIDTH_MIN - closeBtn->width() - 5, 5);
    closeBtn->clickCallBack = {this, [this] { closeCallBack(); }};
    add(closeBtn);
    tabs_->selectIndex(0);
}

void ChatPanel::appendMessage(const std::string& line, int channel) {
    list_->addLine(line, channel);
}

void ChatPanel::show() {
    setPosition((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0,
                (StageLayers::WIN_HEIGHT - StageLayers::WIN_HEIGHT_MIN) / 2.0);
    DisplayUtil::bringToFront(&StageLayers::prompt(), this);
    StageLayers::cover(*this);
    list_->open();
}

void ChatPanel::hide() {
    // Having a parent is the sign of being open, and MainChatBox::clear() gets here for a closed
    // panel too.
    if (!parent())
        return;
    clearTip();
    removeFromParent();
    list_->close();
}

void ChatPanel::clear() {
    list_->clear();
    input_->setValue("");
    tabs_->selectIndex(0);
}

void ChatPanel::selectChannel(int channel) {
    // The tab for all channels is for reading; what is typed under it goes to the world channel,
    // while the list still gets CHANNEL_ALL.
    inputChannel_ = channel == ChatConfig::CHANNEL_ALL ? ChatConfig::CHANNEL_WORLD : channel;
    channelBtn_->setText(ResourceStore::getLang(ChatConfig::CHANNELS[size_t(inputChannel_)].tagKey));
    list_->setChannel(channel);
}

void ChatPanel::chooseChannel(Button& button) {
    const auto entry = [](int channel) {
        return std::pair(ResourceStore::getLang(ChatConfig::CHANNELS[size_t(channel)].tagKey), channel);
    };
    PopupMenu::showBeside({entry(ChatConfig::CHANNEL_WORLD), entry(ChatConfig::CHANNEL_GUILD)}, button,
                          {this, [this](int channel) { tabs_->selectIndex(channel); }});
}

void ChatPanel::send() {
    const std::string text = StringUtil::trim(input_->value());
    // Blanks alone send nothing and stay in the input.
    if (text.empty())
        return;
    input_->setValue("");
    input_->setFocus(); // the player may have more to say
    controllers().chat().sendMsg(inputChannel_, text);
}

void ChatPanel::insertEmote(const std::string& code) {
    emotes_->hide();
    input_->append(code);
    input_->setFocus();
}

void ChatPanel::clearTip() {
    PopupMenu::hide();
    emotes_->hide();
}
