/*
 * Keeps the last lines of the chat and shows those of the chosen channel in a scrolling list. A
 * line holds a text field only while it is shown; hide returns the field to free_, and show takes
 * it from there. The lines themselves outlast closing and a change of channel.
 */
#include "game/features/chat/ChatMessageList.h"

#include "core/res/ResourceStore.h"
#include "core/ui/emote/EmoteTextField.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/frame/ControllerRegistry.h"

ChatMessageList::ChatMessageList(const std::string& styleName)
    : list_(make<ScrollList>(styleName, this)), width_(ResourceStore::getStyle(styleName).w),
      channel_(ChatConfig::CHANNEL_ALL) {
    pointerEvents().add({this, [this](const PointerEvent& event) {
                             if (event.kind == PointerEvent::DOWN)
                                 clickCallBack();
                         }});
}

bool ChatMessageList::shows(const Line& line) const {
    return isOpen_ && (channel_ == ChatConfig::CHANNEL_ALL || line.channel == channel_);
}

void ChatMessageList::addLine(const std::string& html, int channel) {
    // This must be asked before rows change, since a new row moves the end.
    const bool follows = list_->isAtEnd();
    double dropped = 0;
    if (lines_.size() == ChatConfig::MAX_ROW) {
        dropped = hide(lines_.front());
        lines_.pop_front();
    }
    lines_.push_back({html, channel});
    // If the new line stays hidden and no visible row went, the layout is as before.
    if (!shows(lines_.back()) && dropped == 0)
        return;
    show(lines_.back());
    list_->layoutRows();
    // A reader at the end follows the new line. For one further up, the height of the dropped row
    // is passed on, say 20, by which the rest has moved.
    follows ? list_->scrollToEnd() : list_->skip(dropped);
}

void ChatMessageList::show(Line& line) {
    if (!shows(line))
        return;
    if (free_.empty()) {
        free_.push_back(make<EmoteTextField>(-1, 0xFFFFFF, width_));
        // Added once, when the field is made; adding it at each reuse would answer one tap several
        // times.
        free_.back()->field().linkTapped.add({this, &ChatMessageList::onLink});
    }
    line.row = free_.back();
    free_.pop_back();
    line.row->setHtmlText(line.html);
    list_->addListItem(line.row);
}

double ChatMessageList::hide(Line& line) {
    if (!line.row)
        return 0;
    // The height is taken before clear empties the field.
    const double height = line.row->height();
    line.row->removeFromParent();
    line.row->clear();
    free_.push_back(std::exchange(line.row, nullptr));
    return height;
}

void ChatMessageList::open() {
    // Rows already shown go back first, or show would give their lines a second one. That also
    // lets setChannel rebuild an open list through this method.
    close();
    isOpen_ = true;
    for (Line& line : lines_)
        show(line);
    list_->layoutRows();
    list_->scrollToEnd();
}

void ChatMessageList::close() {
    isOpen_ = false;
    for (Line& line : lines_)
        hide(line);
}

void ChatMessageList::setChannel(int channel) {
    channel_ = channel;
    if (isOpen_)
        open();
}

void ChatMessageList::clear() {
    for (Line& line : lines_)
        hide(line);
    lines_.clear();
}

// Fields are reused, so the line is found by the address of the field it holds now.
void ChatMessageList::onLink(const TextField& field, const std::string& payload) {
    for (const Line& line : lines_)
        if (line.row && &line.row->field() == &field)
            return controllers().chat().linkClickHandler(payload, line.channel, line.html);
}
