#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <deque>
#include <string>
#include <vector>

class EmoteTextField;
class ScrollList;
class TextField;

// The lines of a chat, of which the last ones are kept. It follows the talk as long as the reader is at its end. Links
// lead to where the ChatController says. While it is not shown, a line costs nothing but its text.
class ChatMessageList : public Sprite, public IMouseBlocker {
public:
    explicit ChatMessageList(const std::string& styleName);

    void addLine(const std::string& html, int channel);
    void setChannel(int channel); // ChatConfig::CHANNEL_ALL shows the lines of all
    void clear();

    void open();  // shows its lines, from the last one on,
    void close(); // or lets go of them

    Callback<void()> clickCallBack; // it was touched

private:
    struct Line {
        std::string html;
        int channel;
        Ref<EmoteTextField> row{}; // while it is shown
    };

    bool shows(const Line& line) const;
    void show(Line& line);
    double hide(Line& line); // how high it was
    void onLink(const TextField& field, const std::string& payload);

    const Ref<ScrollList> list_;
    const int width_;
    int channel_;
    bool isOpen_ = false;
    std::deque<Line> lines_;                // the oldest first
    std::vector<Ref<EmoteTextField>> free_; // rows that show nothing
};
