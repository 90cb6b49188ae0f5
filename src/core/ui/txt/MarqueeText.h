#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

#include <vector>

class BaseTextField;
class TextField;

// A band through which messages run from right to left, one after the other. The messages stand still while a finger
// holds the band.
class MarqueeText : public StyledSprite, public ILongPressTip {
public:
    // `background` is an interface picture; without one, `fill` makes the band green. Without `loop` it stops as soon
    // as no message is on it.
    explicit MarqueeText(const std::string& styleName, bool loop = true, const std::string& background = "",
                         bool fill = false);

    void showMessages(const std::vector<std::string>& messages); // rich texts; a running band goes on with the new ones
    void play();
    void stop(); // stops the band and forgets its messages

    Callback<void(int)> clickCallBack; // a link was tapped: the second of the four parts of its text
    bool joinMessages = false;         // shows all messages as a single one

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    void step(int now);
    void enterNext();
    void put(const std::string& message);
    void takeFirst();
    Ref<BaseTextField> fetchField();
    void push(const Ref<BaseTextField>& field);
    void onLink(TextField& field, const std::string& link);

    const bool loopPlay_;
    bool isPlaying_ = false;
    bool isCurLoopOk_ = false; // the band has run empty, so the messages may begin anew
    double lastTime_ = 0;      // of the last frame in which there was room for a message
    size_t curIndex_ = 0;      // number of the next message
    std::vector<std::string> messages_;
    std::vector<Ref<BaseTextField>> fields_; // on the band, the left-most first
};
