#pragma once
#include "runtime/display/Sprite.h"
#include "runtime/display/TextField.h"

#include <vector>

class EmoteBitmap;

// A line of the chat: rich text in which the codes of faces are faces.
class EmoteTextField : public Sprite {
public:
    explicit EmoteTextField(int type = -1, uint32_t colour = 0xFFFFFF, int width = 281);

    int type; // the channel; only the owner reads it

    std::string htmlText() const { return field_->markup(); }
    void setHtmlText(const std::string& html); // an empty text changes nothing
    void setW(int width);
    double textWidth() const { return field_->textWidth(); }
    double textHeight() const { return field_->textHeight(); }
    TextField& field() const { return *field_; } // for whoever wants to hear of its links

    void clearEmotes();
    void clear();

private:
    struct Face {
        Ref<EmoteBitmap> bitmap;
        int character; // the one over which the face stands
    };
    void addEmote(const std::string& code, int character);
    void placeEmotes();

    const Ref<TextField> field_;
    std::vector<Face> emoteList_;
};
