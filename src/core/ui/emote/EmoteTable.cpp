/*
 * Maps typed codes to picture names and readable names. init fills the table, in which
 * getEmoteBitmap looks up a code to fetch its four pictures; an unknown code gives four empty
 * references.
 */
#include "core/ui/emote/EmoteTable.h"

#include "core/res/ResourceStore.h"
#include "runtime/base/Text.h"

namespace {

// In the order of their pictures.
constexpr const char* CODES[] = {"WX", "PZ", "SE", "FD", "DY", "LL", "HX", "BZ", "SJ", "DK",
                                 "GG", "FN", "TP", "CY", "JY", "JS", "KU", "HL", "ZK", "TU",
                                 "TX", "KA", "BY", "AM", "JE", "KN", "JK", "LH", "NX", "KL"};

} // namespace

std::map<std::string, EmoteTable::Emote> EmoteTable::emoteText;

void EmoteTable::init() {
    // Counting from 1000 and cutting off the first digit keeps the leading zeros: WX gets 1001, so
    // its image is face_face_001. Codes need two letters, as EmoteTextField looks up three
    // characters, colon included.
    int number = 1000;
    for (const std::string code : CODES)
        emoteText[":" + lowerCase(code)] = {"face_face_" + std::to_string(++number).substr(1),
                                            ResourceStore::getLang("FACE_TEXT_" + code)};
}

std::array<Ref<Picture>, 4> EmoteTable::getEmoteBitmap(const std::string& code) {
    std::array<Ref<Picture>, 4> frames;
    const auto emote = emoteText.find(code);
    if (emote != emoteText.end())
        for (size_t i = 0; i < frames.size(); ++i)
            frames[i] = ResourceStore::getImgData(emote->second.image + "_" + std::to_string(i));
    return frames;
}
