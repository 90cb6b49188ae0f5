/*
 * Builds a panel of faces and a button that shows or hides it. The faces are made at the first
 * showing and kept in emotes_, so later ones only attach the panel and start them again. Whether
 * the panel has a parent tells whether it is showing.
 */
#include "game/features/chat/ChatEmotePicker.h"

#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/emote/EmotePickerItem.h"
#include "core/ui/emote/EmoteTable.h"

namespace {

constexpr int FACE_CELL = 6; // faces in a row
constexpr int STEP = 60;     // from one face to the next
constexpr int WIDTH = 360;
constexpr int HEIGHT = 300;
constexpr double SCALE = 1.8;
constexpr double BUTTON = 46; // height of the button

} // namespace

ChatEmotePicker::ChatEmotePicker(const Callback<void(const std::string&)>& chosen) : chosen_(chosen) {}

void ChatEmotePicker::addButton(Sprite& container, const std::string& styleName) {
    const auto button = make<Button>("", "face_face_001_0", "face_face_001_0", "", "", true);
    button->setStyleName(styleName);
    // Scales any skin to the same height: one of 92 becomes half as large.
    button->setScale(BUTTON / button->skinHeight());
    button->clickCallBack = {this, &ChatEmotePicker::toggle};
    container.add(button);
}

void ChatEmotePicker::fill() {
    SkinResources::drawByScaleBitmap("component_bg_bg", drawing(), WIDTH, HEIGHT);
    for (const auto& [code, emote] : EmoteTable::emoteText) {
        const auto item = make<EmotePickerItem>(code, chosen_);
        const int place = int(emotes_.size());
        item->setScale(SCALE);
        // The ninth face has place 8, so column 2 and row 1, and stands at 127, 67.
        item->setPosition(7 + place % FACE_CELL * STEP, 7 + place / FACE_CELL * STEP);
        add(item);
        emotes_.push_back(item);
    }
}

void ChatEmotePicker::toggle(const Button& button) {
    if (parent())
        return hide();
    if (emotes_.empty())
        fill();
    button.parent()->add(this);
    // The panel's right edge meets the button's, and its bottom the button's top. A button at 400,
    // 500 puts it at 86, 200.
    setPosition(button.position() + Point{BUTTON - WIDTH, double(-HEIGHT)});
    for (const Ref<EmotePickerItem>& emote : emotes_)
        emote->play();
}

void ChatEmotePicker::hide() {
    removeFromParent();
    for (const Ref<EmotePickerItem>& emote : emotes_)
        emote->stop();
}
