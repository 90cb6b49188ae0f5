#pragma once
#include "runtime/display/Picture.h"

#include <array>
#include <map>
#include <string>

// The little faces of the chat, by what a player types for them: ":wx" is a smile.
class EmoteTable {
public:
    struct Emote {
        std::string image; // "_0" to "_3" follow in the names of its pictures
        std::string name;  // for the player
    };
    static std::map<std::string, Emote> emoteText;

    static void init(); // once the texts are there
    static std::array<Ref<Picture>, 4> getEmoteBitmap(const std::string& code);
};
