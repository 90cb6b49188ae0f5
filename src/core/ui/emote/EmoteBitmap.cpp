/*
 * Animates faces from one shared list and one shared clock. Once more than PAUSE has passed,
 * onFrame steps the faces in the list together; each keeps its own frame, so faces added at
 * different times may show different pictures.
 */
#include "core/ui/emote/EmoteBitmap.h"

#include "core/ui/emote/EmoteTable.h"

#include <algorithm>

namespace {

constexpr int PAUSE = 200; // milliseconds that a picture stays, at least

// Weak, so that the list keeps no face alive; ended ones stay until onFrame takes them out before
// it steps the rest.
std::vector<Weak<EmoteBitmap>> renderList;
int lastTime = 0;

} // namespace

EmoteBitmap::EmoteBitmap(const std::string& code) : emote(code), emoteList_(EmoteTable::getEmoteBitmap(code)) {
    setPicture(emoteList_[0]);
    setSize(SIZE, SIZE);
}

void EmoteBitmap::addEmote(EmoteBitmap* face) {
    if (face && std::find(renderList.begin(), renderList.end(), face) == renderList.end())
        renderList.push_back(face);
}

void EmoteBitmap::removeEmote(EmoteBitmap* face) {
    std::erase(renderList, face);
}

void EmoteBitmap::onFrame(int now) {
    if (now - lastTime <= PAUSE)
        return;
    lastTime = now;
    removeEmote(nullptr); // takes out the faces that have ended
    for (const Weak<EmoteBitmap>& face : renderList)
        face->step();
}

void EmoteBitmap::step() {
    setPicture(emoteList_[frame_]);
    frame_ = (frame_ + 1) % emoteList_.size();
}
