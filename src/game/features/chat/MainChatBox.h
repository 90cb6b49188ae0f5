#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class ChatPanel;
class ChatPreviewStrip;

// The chat of the HUD: a small strip with the last lines in a corner of every scene, or the whole chat when the strip
// has been tapped. Lines come from the ChatController. This container is the strip; the whole chat lies above all
// windows.
class MainChatBox : public Sprite {
public:
    MainChatBox();

    void appendMessage(const std::string& line, int channel); // rich text, into the whole chat
    void showStripLine(const std::string& line);              // and into the strip

    void togglePanel();
    void close(); // folds back to the strip
    void clear();
    void showSimpleIn(Sprite& container, bool folded = false); // the strip, in the lower left corner of the screen

private:
    const Ref<ChatPanel> panel_;
    const Ref<ChatPreviewStrip> strip_;
};
