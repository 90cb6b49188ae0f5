#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>

class Button;
class ChatEmotePicker;
class ChatMessageList;
class InputBox;
class TabBar;

// The whole chat, which lies above all windows. It shows the lines of all channels or of one, and has an input for what
// the player says himself.
class ChatPanel : public Sprite, public IMouseBlocker {
public:
    ChatPanel();

    void appendMessage(const std::string& line, int channel);
    void show();
    void hide();
    void clear(); // for the next player

    Callback<void()> closeCallBack; // the player has tapped the cross

private:
    void selectChannel(int channel);
    void chooseChannel(Button& button);
    void send();
    void insertEmote(const std::string& code);
    void clearTip();

    const Ref<TabBar> tabs_;
    const Ref<ChatMessageList> list_;
    const Ref<Button> channelBtn_;
    const Ref<InputBox> input_;
    const Ref<ChatEmotePicker> emotes_;
    int inputChannel_ = 0; // the channel for what is typed next
};
