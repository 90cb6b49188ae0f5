/*
 * Runs messages through a clipped band, driven by step() once a frame. A step lets in the next
 * message if there is room, moves all fields to the left and takes off the first one when it has
 * left. The fields come from a pool that all bands share and go back to it, so whatever ties a
 * field to one band has to be undone on its return. The frame listener is there only while the
 * band plays and is not held.
 */
#include "core/ui/txt/MarqueeText.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Pool.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

namespace {

constexpr double SPEED = 3;            // pixels a frame
constexpr double WAIT = 5000;          // milliseconds without room, after which a message may follow the one before
constexpr const char* GAP = "       "; // behind each of the joined messages

Pool<BaseTextField> txtPool; // shared by all bands

} // namespace

MarqueeText::MarqueeText(const std::string& styleName, bool loop, const std::string& background, bool fill)
    : loopPlay_(loop) {
    setStyleName(styleName);
    const Rect band{0, 0, double(w), double(h)};
    setClip(band);
    drawing().fill(QualityColors::GREEN, fill && background.empty() ? 0.6 : 0).rect(band); // so that it can be held
    if (!background.empty())
        add(make<SkinBitmap>(background));
}

void MarqueeText::showMessages(const std::vector<std::string>& messages) {
    // The index of the next message stays as it is, so a running band goes on from its place in
    // the new list.
    messages_ = messages;
    if (joinMessages) {
        std::string all;
        for (const std::string& message : messages)
            all += message + GAP;
        messages_ = {all};
    }
    play();
}

void MarqueeText::play() {
    // Only a band that stood still starts a new round; one that is playing keeps its state.
    if (!std::exchange(isPlaying_, true))
        isCurLoopOk_ = false;
    NotificationBus::addToFrameProcessList({this, &MarqueeText::step});
}

void MarqueeText::stop() {
    NotificationBus::removeFromFrameProcessList({this, &MarqueeText::step});
    // Gives the fields back to the pool before the messages are forgotten.
    while (!fields_.empty())
        takeFirst();
    messages_.clear();
    curIndex_ = 0;
    isPlaying_ = false;
}

void MarqueeText::step(int now) {
    // There is room once the last message is wholly inside the right edge.
    const bool hasRoom = fields_.empty() || fields_.back()->x() < w - fields_.back()->width();
    if (hasRoom && !messages_.empty()) {
        // The time is renewed in each frame with room. A message that took 6000 ms to come in is
        // therefore followed at once, while after one that took 2000 ms the wait never reaches
        // 5000 and the next comes when the band is empty.
        if (fields_.empty() || now - lastTime_ > WAIT)
            enterNext();
        lastTime_ = now;
    }
    for (const Ref<BaseTextField>& field : fields_)
        field->setX(field->x() - SPEED);
    // A field 120 wide has left when its x is -120 or less.
    if (fields_.empty() || fields_.front()->x() > -fields_.front()->width())
        return;
    takeFirst();
    if (!fields_.empty())
        return;
    isCurLoopOk_ = true;
    if (!loopPlay_)
        stop();
}

void MarqueeText::enterNext() {
    if (curIndex_ > messages_.size() && loopPlay_) // the new list is shorter
        curIndex_ = 0;
    // All messages have had their turn. The first comes again only if the band has run empty since
    // the last restart or is empty now; the flag is used up by asking.
    if (curIndex_ >= messages_.size()) {
        if (!std::exchange(isCurLoopOk_, false) && !fields_.empty())
            return;
        curIndex_ = 0;
    }
    // Needs a list that is not empty, which step() has checked. An empty message uses up its turn
    // without a field.
    const std::string& message = messages_[curIndex_++];
    if (!message.empty())
        put(message);
}

void MarqueeText::put(const std::string& message) {
    const Ref<BaseTextField> field = fetchField();
    // The text comes before the position, because centring needs its height.
    field->singleLineHtml(message);
    field->setPosition(w + 5, (h - field->height()) / 2);
    add(field);
    fields_.push_back(field);
}

void MarqueeText::takeFirst() {
    // This copy keeps the field alive while it is taken from the list and from the band.
    const Ref<BaseTextField> field = fields_.front();
    fields_.erase(fields_.begin());
    remove(field);
    push(field);
}

Ref<BaseTextField> MarqueeText::fetchField() {
    const Ref<BaseTextField> field = txtPool.fetch();
    field->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_NORMAL, QualityColors::YELLOW2));
    // Decided when a message enters: `clickCallBack` has to be set before that for its links to
    // work.
    if (clickCallBack)
        field->linkTapped.add({this, &MarqueeText::onLink});
    return field;
}

void MarqueeText::push(const Ref<BaseTextField>& field) {
    // Otherwise the next band to use this field would still report its links to this one.
    field->linkTapped.clear();
    txtPool.release(field);
}

void MarqueeText::onLink(TextField&, const std::string& link) {
    const std::vector<std::string> parts = split(link, ";");
    // A link "a;42;b;c" calls back with 42; one with another number of parts is ignored.
    if (parts.size() == 4)
        clickCallBack(toInt(parts[1]));
}

void MarqueeText::showLongPressTip() {
    // `isPlaying_` stays true, which lets hideLongPressTip() go on, but not after a stop().
    NotificationBus::removeFromFrameProcessList({this, &MarqueeText::step});
}

void MarqueeText::hideLongPressTip() {
    if (isPlaying_)
        NotificationBus::addToFrameProcessList({this, &MarqueeText::step});
}
