#pragma once
#include "runtime/display/Picture.h"

#include <array>
#include <map>
#include <string>

// The little faces of the chat, by what a player types for them: ":wx" is a smile.
class EmoteTable {
public:
    struct Emote {
        std::string image; // the four pictures are called so, with "_0" to "_3" behind
        std::string name;  // as players read it
    };
    static std::map<std::string, Emote> emoteText;

    static void init(); // to be called once the language file is there
    static std::array<Ref<Picture>, 4> getEmoteBitmap(const std::string& code);
};
