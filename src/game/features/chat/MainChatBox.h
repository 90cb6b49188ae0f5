#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class ChatPanel;
class ChatPreviewStrip;

// The chat of the HUD. In a corner of every scene it is a small strip with the last lines; a tap on the strip opens the
// whole chat. Lines come from the ChatController. This container holds the strip, and the whole chat lies above all
// windows.
class MainChatBox : public Sprite {
public:
    MainChatBox();

    void appendMessage(const std::string& line, int channel); // puts rich text into the whole chat
    void showStripLine(const std::string& line);              // puts rich text into the strip

    void togglePanel();
    void close(); // shows the strip in place of the whole chat
    void clear();
    void showSimpleIn(Sprite& container); // puts the strip into the lower left corner

private:
    const Ref<ChatPanel> panel_;
    const Ref<ChatPreviewStrip> strip_;
};
