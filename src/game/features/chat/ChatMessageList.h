#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <deque>
#include <string>
#include <vector>

class EmoteTextField;
class ScrollList;
class TextField;

// The last lines of a chat. The list follows the talk as long as the reader is at its end. The ChatController answers
// taps on links. A closed list keeps nothing but the texts of its lines.
class ChatMessageList : public Sprite, public IMouseBlocker {
public:
    explicit ChatMessageList(const std::string& styleName);

    void addLine(const std::string& html, int channel);
    void setChannel(int channel); // ChatConfig::CHANNEL_ALL shows the lines of all channels
    void clear();

    void open(); // shows the lines, scrolled to the last one
    void close();

    Callback<void()> clickCallBack; // the player has touched the list

private:
    struct Line {
        std::string html;
        int channel;
        Ref<EmoteTextField> row{}; // none while the line is not shown
    };

    bool shows(const Line& line) const;
    void show(Line& line);
    double hide(Line& line); // gives the height that the line had
    void onLink(const TextField& field, const std::string& payload);

    const Ref<ScrollList> list_;
    const int width_;
    int channel_;
    bool isOpen_ = false;
    std::deque<Line> lines_;                // the oldest first
    std::vector<Ref<EmoteTextField>> free_; // rows without a line
};
