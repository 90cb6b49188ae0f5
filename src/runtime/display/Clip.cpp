/*
 * Reads a clip file into films, the unchanging descriptions that copies share, and builds a tree
 * of display objects from the last one. The constructor makes an object for each part, and inner
 * clips build their own parts in the same way. After that the outermost clip is called for each
 * frame, steps itself and passes the step on to its inner clips. Each clip has its own frame and
 * playing state, and show alone moves the parts.
 */
#include "runtime/display/Clip.h"

#include "runtime/app/Loop.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/PackedPixels.h"
#include "runtime/display/TextField.h"
#include "runtime/files/Packing.h"

#include <cmath>

namespace {

constexpr std::string_view MARK = "CLIP1";
// Far above any film that somebody has drawn. A small file could ask for billions of objects by showing clips that show
// clips.
constexpr int MOST_OBJECTS = 10'000;
// Building, playing and advancing call themselves for inner clips, so this also limits how deep
// those calls go.
constexpr int MOST_DEPTH = 20;
constexpr size_t LONGEST_TEXT = 1'000;

// These values are the kind bytes in the file, from 0 to 2, so their order is part of the format.
enum Kind { PICTURE, CLIP, TEXT };

void check(bool sound) {
    if (!sound)
        throw DataError("the clip file contradicts itself");
}

float readReal(ByteReader& reader) {
    const float real = reader.readFloat();
    // A comparison with not-a-number is false and so fails the check; the reversed test, `> 1e5f`,
    // would let it through.
    check(std::abs(real) <= 1e5f); // no endless or undefined number either
    return real;
}

// From a frame on, where an object is and how it looks.
struct Place {
    // Members are initialized in the order of their declaration, so the fields below must stay in
    // the order of the file.
    explicit Place(ByteReader& reader)
        : frame(reader.readUnsignedShort()), visible(reader.readBoolean()), x(readReal(reader)), y(readReal(reader)),
          scaleX(readReal(reader)), scaleY(readReal(reader)), rotation(readReal(reader)), alpha(readReal(reader)) {}

    int frame;
    bool visible;
    float x, y, scaleX, scaleY, rotation, alpha;
};

} // namespace

// What all copies of a clip have in common.
struct Clip::Film {
    using Films = std::vector<std::shared_ptr<const Film>>;
    using Pictures = std::vector<Ref<Picture>>;

    // Holds a picture or a film; with neither, makeObject builds a text field.
    struct Part {
        Ref<DisplayObject> makeObject() const;

        Ref<Picture> picture;
        std::shared_ptr<const Film> film;
        std::string text;
        float textWidth = 0;
        // Never empty, with frames that rise strictly within 1 to frameCount; show relies on both.
        std::vector<Place> places; // by frame
    };

    Film(ByteReader& reader, const Pictures& pictures, const Films& films);
    Part readPart(ByteReader& reader, const Pictures& pictures, const Films& films);

    int frameCount;
    std::vector<Part> parts; // from the bottom up
    int objectCount = 1;     // itself and everything in it
    int depth = 1;
};

Clip::Film::Film(ByteReader& reader, const Pictures& pictures, const Films& films)
    : frameCount(reader.readUnsignedShort()) {
    check(frameCount > 0);
    for (int left = reader.readUnsignedShort(); left > 0; --left) {
        parts.push_back(readPart(reader, pictures, films));
        const Film* inner = parts.back().film.get();
        // An inner clip counts with all it contains: a film of two pictures counts 3, and one that
        // shows it ten times counts 31. Checking after each part keeps the sum far from
        // overflowing.
        objectCount += inner ? inner->objectCount : 1;
        depth = std::max(depth, inner ? inner->depth + 1 : 1);
        check(objectCount <= MOST_OBJECTS && depth <= MOST_DEPTH);
    }
}

Clip::Film::Part Clip::Film::readPart(ByteReader& reader, const Pictures& pictures, const Films& films) {
    Part part;
    const int kind = reader.readUnsignedByte();
    if (kind == TEXT) {
        part.text = reader.readUTF();
        part.textWidth = readReal(reader);
        check(part.text.size() <= LONGEST_TEXT && part.textWidth >= 0);
    } else {
        const size_t index = reader.readUnsignedShort();
        // `films` holds just those finished before this one, so no film can contain itself. An
        // unknown kind fails here too.
        check(kind == PICTURE ? index < pictures.size() : kind == CLIP && index < films.size());
        if (kind == PICTURE)
            part.picture = pictures[index];
        else
            part.film = films[index];
    }
    int frame = 0;
    for (int left = reader.readUnsignedShort(); left > 0; --left) {
        part.places.emplace_back(reader);
        check(part.places.back().frame > frame && part.places.back().frame <= frameCount);
        frame = part.places.back().frame;
    }
    // At least one place is needed, as show falls back on the first.
    check(frame > 0);
    return part;
}

Ref<DisplayObject> Clip::Film::Part::makeObject() const {
    if (picture)
        return make<Bitmap>(picture);
    if (film)
        return make<Clip>(film);
    const Ref<TextField> field = make<TextField>();
    field->setAutoSize(TextField::AutoSize::LEFT);
    field->setMultiline(true);
    // A width of 0 means that lines are not wrapped.
    if (textWidth > 0) {
        field->setWordWrap(true);
        field->setWidth(textWidth);
    }
    field->setMarkup(text);
    return field;
}

Ref<Clip> Clip::read(ByteView file) {
    // The size is tested first because first() needs that many bytes to be there.
    if (file.size() < MARK.size() || textOf(file.first(MARK.size())) != MARK)
        throw DataError("this is no clip file");
    PackedReader content(file.subspan(MARK.size()));
    Film::Pictures pictures;
    for (int left = content.readUnsignedShort(); left > 0; --left) {
        const int width = content.readUnsignedShort();
        const int height = content.readUnsignedShort();
        pictures.push_back(readPicture(content, width, height));
    }
    const Bytes rest = content.readRest();
    ByteReader reader(rest);
    Film::Films films;
    // The films' own limit holds for each alone; this one limits the parts of all films together,
    // also of those that nothing shows.
    int objects = 0;
    for (int left = reader.readUnsignedShort(); left > 0; --left) {
        films.push_back(std::make_shared<const Film>(reader, pictures, films));
        objects += static_cast<int>(films.back()->parts.size());
        check(objects <= MOST_OBJECTS);
    }
    // Bytes left over mean that the counts were wrong. The last film is the one shown, so there
    // must be one.
    check(!films.empty() && reader.remaining() == 0);

    const Ref<Clip> clip = make<Clip>(films.back());
    // Not in the constructor, which also builds inner clips: those would then step twice in each
    // frame.
    Loop::frame().add({clip, &Clip::onFrame});
    return clip;
}

Clip::Clip(std::shared_ptr<const Film> film) : film_(std::move(film)) {
    for (const Film::Part& part : film_->parts) {
        parts_.push_back(part.makeObject());
        add(parts_.back());
        // The cast holds because makeObject returns a Clip whenever the part has a film. parts_
        // keeps the order of film_->parts, as show pairs them by index.
        if (part.film)
            clips_.push_back(static_cast<Clip*>(parts_.back().get()));
    }
    show(1);
}

int Clip::frameCount() const {
    return film_->frameCount;
}

// Moves this clip alone; inner clips go on from where they are, unlike with playAll.
void Clip::goToAndPlay(int frame) {
    playing_ = true;
    show(frame);
}

void Clip::goToAndStop(int frame) {
    playing_ = false;
    show(frame);
}

void Clip::playAll() {
    goToAndPlay(1);
    for (Clip* clip : clips_)
        clip->playAll();
}

void Clip::stopAll() {
    goToAndStop(1);
    for (Clip* clip : clips_)
        clip->stopAll();
}

void Clip::show(int frame) {
    // A frame out of range becomes the nearest one, so 0 shows frame 1. The film's check for at
    // least one frame keeps the range valid.
    frame_ = std::clamp(frame, 1, frameCount());
    // Makes the next advance wait, so that the frame chosen is seen before the clip moves on.
    fresh_ = true;
    for (size_t i = 0; i < parts_.size(); ++i) {
        const std::vector<Place>& places = film_->parts[i].places;
        // Finds the first place after this frame; the one before it still applies. With places at
        // 1, 5 and 9, frame 6 uses that of 5. Before its first place an object is hidden.
        const auto next = std::upper_bound(places.begin(), places.end(), frame_,
                                           [](int wanted, const Place& place) { return wanted < place.frame; });
        const bool begun = next != places.begin();
        const Place& place = begun ? next[-1] : places.front();
        DisplayObject& object = *parts_[i];
        object.setVisible(begun && place.visible);
        object.setPosition(place.x, place.y);
        object.setScaleX(place.scaleX);
        object.setScaleY(place.scaleY);
        object.setRotation(place.rotation);
        object.setAlpha(place.alpha);
    }
}

// Only the outermost clip listens to the frames of the stage.
void Clip::onFrame() {
    // Away from the stage the clip and everything in it stand still.
    if (stage())
        advance();
}

void Clip::advance() {
    const bool last = frame_ == frameCount();
    if (playing_ && !fresh_ && frameCount() > 1) {
        show(last ? 1 : frame_ + 1);
        // Reached by stepping onto the last frame, not by a jump there, and once in each round.
        // The step after it goes back to 1.
        if (frame_ == frameCount())
            lastFrame();
    }
    fresh_ = false; // wherever it is now, that is what this frame of the stage shows
    // Inner clips keep their own time, so they move on even while this one is stopped.
    for (Clip* clip : clips_)
        clip->advance();
}
