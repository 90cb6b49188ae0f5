#pragma once
#include "runtime/display/Bitmap.h"

#include <array>
#include <string>

// One face. All moving faces change their picture together, five times a second.
class EmoteBitmap : public Bitmap {
public:
    static constexpr double SIZE = 26; // every picture is drawn at this size

    explicit EmoteBitmap(const std::string& code);

    const std::string emote;

    static void addEmote(EmoteBitmap* face); // the face moves from now on
    static void removeEmote(EmoteBitmap* face);
    static void onFrame(int now); // for the frame loop

private:
    void step();

    const std::array<Ref<Picture>, 4> emoteList_;
    size_t frame_ = 0;
};
