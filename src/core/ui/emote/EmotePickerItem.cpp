/*
 * Shows one face to choose and answers its taps and long presses. It joins the shared animation
 * when it is built; stop takes it out and play puts it back, and a second play changes nothing
 * because addEmote skips a face it already has.
 */
#include "core/ui/emote/EmotePickerItem.h"

#include "core/ui/core/ToolTip.h"
#include "core/ui/emote/EmoteBitmap.h"
#include "core/ui/emote/EmoteTable.h"

EmotePickerItem::EmotePickerItem(const std::string& code, const Callback<void(const std::string&)>& addEmote)
    : emoteBitmap_(make<EmoteBitmap>(code)), addEmoteCallBack_(addEmote) {
    add(emoteBitmap_);
    play();
}

void EmotePickerItem::play() {
    EmoteBitmap::addEmote(emoteBitmap_);
}

void EmotePickerItem::stop() {
    EmoteBitmap::removeEmote(emoteBitmap_);
}

void EmotePickerItem::onClick() {
    addEmoteCallBack_(emoteBitmap_->emote);
    ToolTip::hide();
}

void EmotePickerItem::showLongPressTip() {
    ToolTip::show(EmoteTable::emoteText[emoteBitmap_->emote].name);
}

void EmotePickerItem::hideLongPressTip() {
    ToolTip::hide();
}
