#include "core/ui/emote/EmoteTextField.h"

#include "core/ui/emote/EmoteBitmap.h"
#include "core/ui/emote/EmoteTable.h"
#include "core/utils/Html.h"
#include "runtime/base/Text.h"

namespace {

constexpr int MOST_COLONS = 50; // further ones stay as they were typed
// As wide as a face, and not seen beside it on the dark grounds of the chat.
constexpr const char* PLACEHOLDER = "<font color='#0'>口</font>";

} // namespace

EmoteTextField::EmoteTextField(int type, uint32_t colour, int width) : type(type), field_(make<TextField>()) {
    field_->setWidth(width);
    field_->setWordWrap(true);
    field_->setMultiline(true);
    field_->setAutoSize(TextField::AutoSize::CENTER);
    field_->setDefaultFormat({.font = "tahoma", .size = 12, .color = colour, .leading = 3});
    add(field_);
}

void EmoteTextField::setHtmlText(const std::string& html) {
    if (html.empty())
        return;
    clearEmotes();
    std::string line;
    int colons = 0;
    bool inTag = false;
    for (size_t i = 0; i < html.size(); ++i) {
        inTag = html[i] == '<' || (inTag && html[i] != '>');
        if (html[i] != ':' || inTag || ++colons > MOST_COLONS) {
            line += html[i];
        } else if (const std::string code = html.substr(i, 3); EmoteTable::emoteText.contains(code)) {
            // The face stands over the character that comes next. Setting the text to count them would take seconds.
            addEmote(code, textLength(Html::textOf(line)));
            line += PLACEHOLDER;
            i += code.size() - 1;
        } else {
            line += ':';
        }
    }
    field_->setMarkup(line);
    placeEmotes();
}

void EmoteTextField::addEmote(const std::string& code, int character) {
    const Ref<EmoteBitmap> face = make<EmoteBitmap>(code);
    add(face);
    EmoteBitmap::addEmote(face);
    emoteList_.push_back({face, character});
}

// Puts the faces into the middle of their placeholders.
void EmoteTextField::placeEmotes() {
    for (const Face& face : emoteList_) {
        const Rect place = field_->charBounds(face.character);
        face.bitmap->setPosition(place.x + (place.width - EmoteBitmap::SIZE) / 2,
                                 place.y + (place.height - EmoteBitmap::SIZE) / 2);
    }
}

void EmoteTextField::setW(int width) {
    field_->setWidth(width);
    placeEmotes();
}

void EmoteTextField::clearEmotes() {
    for (const Face& face : emoteList_) {
        EmoteBitmap::removeEmote(face.bitmap);
        face.bitmap->removeFromParent();
    }
    emoteList_.clear();
}

void EmoteTextField::clear() {
    field_->setText("");
    type = -1;
    clearEmotes();
}
