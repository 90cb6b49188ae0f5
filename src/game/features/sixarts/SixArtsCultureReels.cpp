/*
 * Shows a number of successes on six reels, either at once or by running strips of random faces
 * through clipped windows. When a turn begins, state_ and the face of each turning reel already
 * hold the final result, so stop() can end the turn at any moment and still show the right faces.
 * turning_ counts the reels in motion, and the last one to stop calls done_.
 */
#include "game/features/sixarts/SixArtsCultureReels.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

constexpr int SUCCESSIMGINDEX = 7; // the face of a success; the faces below it are the others
constexpr int STARTX = 32, STARTY = 8, DICEWIDTH = 64;
constexpr int LEAST_FACES = 15; // that pass by in the first reel; each reel to the right has one more
constexpr double FACES_A_SECOND = 7;

int otherFace() {
    return randomInt(1, SUCCESSIMGINDEX - 1);
}

Ref<Picture> pictureOf(int face) {
    return ResourceStore::getImgData("sixArts_culture_" + std::to_string(face));
}

} // namespace

SixArtsCultureReels::SixArtsCultureReels() {
    add(make<SkinBitmap>("sixArts_iconbg"));
    for (int i = 0; i < ICONNUM; ++i) {
        Reel& reel = reels_[size_t(i)];
        reel.window->setPosition(STARTX + DICEWIDTH * i, STARTY);
        reel.window->add(reel.image);
        add(reel.window);
        showFace(reel, otherFace());
        // Takes its size from the face just shown, so it must follow showFace. Without the clip,
        // the whole strip of a turning reel would be visible.
        reel.window->setClip(Rect{0, 0, reel.image->width(), reel.image->height()});
    }
}

void SixArtsCultureReels::showFace(Reel& reel, int face) {
    reel.face = face;
    reel.image->setPicture(pictureOf(face));
    reel.image->setY(0);
}

// Ends a turn without calling done_, and replaces each strip by the single face its reel was to
// stop at.
void SixArtsCultureReels::stop() {
    turning_ = 0;
    for (Reel& reel : reels_) {
        Tween::stopAll(reel.image);
        showFace(reel, reel.face);
    }
}

void SixArtsCultureReels::setCultureState(int successes) {
    stop();
    successes = std::clamp(successes, 0, ICONNUM);
    // Only reels that change between success and failure get a new face. From 2 to 4, reels 2 and
    // 3 change while the others keep theirs.
    for (int i = 0; i < ICONNUM; ++i)
        if ((i < successes) != (i < state_))
            showFace(reels_[size_t(i)], i < successes ? SUCCESSIMGINDEX : otherFace());
    state_ = successes;
}

void SixArtsCultureReels::turnTo(int successes, const Callback<void()>& done) {
    if (state_ < 0) {
        setCultureState(successes);
        return done();
    }
    stop();
    successes = std::clamp(successes, 0, ICONNUM);
    done_ = done;
    // Reels below both the old and the new number are successes before and after, so they stand
    // still. From 2 to 4 as well as from 4 to 2, reels 2 to 5 turn; from 6 to 6 none does, and
    // done is called at once below.
    const int first = std::min(state_, successes);
    state_ = successes;
    for (int i = first; i < ICONNUM; ++i) {
        const bool isSuccess = i < successes;
        reels_[size_t(i)].face = isSuccess ? SUCCESSIMGINDEX : otherFace();
        // The bool adds one more face for a success. Reel 0 as a success passes 16 faces and takes
        // 17 / 7, about 2.4 seconds; reel 5 as a failure passes 20 and takes 3.
        turn(reels_[size_t(i)], LEAST_FACES + i + isSuccess);
    }
    if (!isTurning())
        done();
}

// A strip of faces runs through the reel's window and stops at the last face.
void SixArtsCultureReels::turn(Reel& reel, int faces) {
    const Ref<Picture> last = pictureOf(reel.face);
    // Without a picture the reel does not turn and is not counted, so done_ does not wait for it.
    if (!last)
        return;
    const int height = last->height();
    const auto strip = make<Picture>(last->width(), height * (faces + 1));
    for (int i = 0; i < faces; ++i)
        if (const Ref<Picture> face = pictureOf(otherFace()))
            strip->copy(*face, face->area(), {0, double(i * height)});
    // The final face lies below the passing ones, at faces * height; moving the strip up by just
    // that much brings it into the window.
    strip->copy(*last, last->area(), {0, double(faces * height)});
    reel.image->setPicture(strip);
    reel.image->setY(0);
    ++turning_;
    Tween::to(reel.image, (faces + 1) / FACES_A_SECOND)
        .y(-double(faces * height))
        .done({this, &SixArtsCultureReels::onStopped});
}

void SixArtsCultureReels::onStopped() {
    if (--turning_ > 0)
        return;
    // Puts the reels to rest before the call, so that done_ finds none turning and can start
    // another turn.
    stop();
    done_();
}
