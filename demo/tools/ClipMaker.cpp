/*
 * Turns the description of a clip into the bytes of a clip file. makeClip hands the lines one by
 * one to a Maker, which has at most one film and one object open; whatever begins a new one closes
 * the one before. The places of an object gather until endObject writes them to the film's bytes,
 * and endFilm adds those to the bytes of all films, since each count stands before what it counts.
 * An object refers to a picture or film by number, so it can only use what stands above it. finish
 * closes what is still open, puts the pictures before the films and packs both.
 */
#include "demo/tools/ClipMaker.h"

#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/display/Picture.h"
#include "runtime/files/Files.h"
#include "runtime/files/Packing.h"

#include <map>

namespace {

// How an object looks from one frame on. Without any change it stands at 0, 0 in full size,
// unturned and opaque.
struct Place {
    int frame = 1;
    bool shown = true;
    std::array<double, 6> values{0, 0, 1, 1, 0, 1};
};
// In the order of Place::values: apply uses one index for both, and endObject writes the values in
// this order.
constexpr std::string_view VALUE_NAMES[] = {"x", "y", "scaleX", "scaleY", "rotation", "alpha"};

class Maker {
public:
    explicit Maker(const std::function<Ref<Picture>(const std::string&)>& pictureOf) : pictureOf_(pictureOf) {}

    void readLine(const std::string& line) {
        // In a text " #" may belong to the markup, so only the other lines lose what follows it.
        const bool isText = line.starts_with("text ");
        const std::vector<std::string> words = wordsOf(isText ? line : line.substr(0, line.find(" #")));
        if (words.empty() || words[0][0] == '#')
            return;
        const std::string& command = words[0];
        // The markup of a text is cut from the line itself, because the words have lost their
        // double spaces. The search for it starts behind the width: "text 5 5 apples" has the
        // width 5 and the markup "5 apples".
        if (command == "picture" && words.size() == 3)
            addPicture(words[1], words[2]);
        else if (command == "clip" && words.size() == 3)
            beginFilm(words[1], toInt(words[2]));
        else if (command == "show" && words.size() == 2)
            beginObject(words[1]);
        else if (command == "text" && words.size() >= 3)
            beginText(toNumber(words[1]), line.substr(line.find(words[2], line.find(words[1]) + words[1].size())));
        else if ((command == "at" || command == "to") && words.size() >= 3)
            addPlace(toInt(words[1]), command == "to", {words.begin() + 2, words.end()});
        else
            throw DataError("nobody understands \"" + line + "\"");
    }

    Bytes finish() {
        endFilm();
        if (films_.empty())
            throw DataError("there is no clip");
        ByteWriter content;
        content.writeShort(static_cast<int>(pictures_.size())).writeBytes(pictureBytes_);
        content.writeShort(static_cast<int>(films_.size())).writeBytes(filmBytes_);
        // The mark at the beginning stays outside of the packed content.
        ByteWriter file;
        file.writeUTFBytes("CLIP1").writeBytes(Packing::deflate(content, 9));
        return file.bytes();
    }

private:
    static std::vector<std::string> wordsOf(const std::string& line) {
        std::vector<std::string> words = split(replaceAll(line, "\t", " "), " ");
        // Several spaces in a row leave empty words between them.
        std::erase(words, "");
        return words;
    }

    void addPicture(const std::string& name, const std::string& file) {
        const Ref<Picture> picture = pictureOf_(file);
        if (!picture)
            throw DataError("there is no picture " + file);
        pictures_.emplace(name, static_cast<int>(pictures_.size()));
        pictureBytes_.writeShort(picture->width()).writeShort(picture->height()).writeBytes(picture->argb());
    }

    void beginFilm(const std::string& name, int frames) {
        endFilm();
        film_ = name;
        frames_ = frames;
    }
    // Does nothing before the first clip. film_ keeps its name afterwards, so this is to be called
    // once for each film, and beginFilm names the next one right after it.
    void endFilm() {
        // The last object must be counted and written before the film is.
        endObject();
        if (film_.empty())
            return;
        filmBytes_.writeShort(frames_).writeShort(objects_).writeBytes(objectBytes_);
        films_.emplace(film_, static_cast<int>(films_.size()));
        objectBytes_.clear();
        objects_ = 0;
    }

    void beginObject(const std::string& name) {
        endObject();
        // A picture goes before a clip of the same name. The first byte tells the kind of object:
        // 0 a picture, 1 a clip, and 2 a text, as in beginText.
        if (const auto picture = pictures_.find(name); picture != pictures_.end())
            object_.writeByte(0).writeShort(picture->second);
        else if (const auto film = films_.find(name); film != films_.end())
            object_.writeByte(1).writeShort(film->second);
        else
            throw DataError("there is no picture or clip \"" + name + "\" above");
    }
    void beginText(double width, const std::string& markup) {
        endObject();
        object_.writeByte(2).writeUTF(markup).writeFloat(static_cast<float>(width));
    }
    void endObject() {
        // Empty bytes mean that no object is open, which is why they are cleared at the end.
        if (object_.size() == 0)
            return;
        if (film_.empty())
            throw DataError("an object stands outside of any clip");
        // An object without any "at" or "to" is there from frame 1 with the default values.
        if (places_.empty())
            places_.emplace_back();
        objectBytes_.writeBytes(object_).writeShort(static_cast<int>(places_.size()));
        for (const Place& place : places_) {
            objectBytes_.writeShort(place.frame).writeBoolean(place.shown);
            for (const double value : place.values)
                objectBytes_.writeFloat(static_cast<float>(value));
        }
        ++objects_;
        object_.clear();
        places_.clear();
    }

    // "at" changes the object at one frame; "to" (evenly) also fills the frames since its last
    // place. What is not mentioned stays as it was.
    void addPlace(int frame, bool evenly, const std::vector<std::string>& changes) {
        // A "to" that comes first starts from the default place at frame 1.
        if (evenly && places_.empty())
            places_.emplace_back();
        // Before a first "at" stands frame 0, so that frame 1 passes as a later one.
        const Place before = places_.empty() ? Place{0} : places_.back();
        // The frames of an object must rise and stay within those of its film.
        if (object_.size() == 0 || frame <= before.frame || frame > frames_)
            throw DataError("frame " + std::to_string(frame) + " is out of order");
        Place place = before;
        for (const std::string& change : changes)
            apply(place, change);
        // For "at" this loop does not run at all. For "to 5 x=8" after x=0 at frame 1, it adds
        // x=2, 4 and 6 at the frames 2, 3 and 4, and frame 5 follows below with 8 itself.
        for (place.frame = evenly ? before.frame + 1 : frame; place.frame < frame; ++place.frame) {
            // Copied from the goal, so "hidden" or "shown" holds from the first frame of the way
            // on; only the values go over evenly.
            Place step = place;
            const double way = double(place.frame - before.frame) / (frame - before.frame);
            for (size_t i = 0; i < step.values.size(); ++i)
                step.values[i] = before.values[i] + way * (place.values[i] - before.values[i]);
            places_.push_back(step);
        }
        places_.push_back(place);
    }
    static void apply(Place& place, const std::string& change) {
        if (change == "hidden" || change == "shown") {
            place.shown = change == "shown";
            return;
        }
        // substr throws when it starts behind the end, so both positions are held to the size. A
        // change without "=" is all name and has an empty value.
        const size_t equals = std::min(change.find('='), change.size());
        const std::string name = change.substr(0, equals);
        const std::string value = change.substr(std::min(equals + 1, change.size()));
        bool known = false;
        // This goes on after a match because "scale" sets both scaleX and scaleY.
        for (size_t i = 0; i < place.values.size(); ++i) {
            if (name != VALUE_NAMES[i] && !(name == "scale" && VALUE_NAMES[i].starts_with("scale")))
                continue;
            place.values[i] = toNumber(value);
            // A known name with something else than a number, as in "x=abc", is refused too.
            known = isNumber(value);
        }
        if (!known)
            throw DataError("nobody understands \"" + change + "\"");
    }

    const std::function<Ref<Picture>(const std::string&)> pictureOf_;
    std::map<std::string, int> pictures_;
    std::map<std::string, int> films_;
    ByteWriter pictureBytes_;
    ByteWriter filmBytes_;

    std::string film_; // the one that is being described
    int frames_ = 0;
    int objects_ = 0;
    ByteWriter objectBytes_;

    ByteWriter object_; // the last object of it, without its places
    std::vector<Place> places_;
};

} // namespace

Bytes makeClip(const std::string& description, const std::string& folder) {
    return makeClip(description, [&](const std::string& file) {
        const std::optional<Bytes> bytes = Files::read(folder + "/" + file);
        // A file that cannot be read gives no picture, which addPicture reports by its name.
        return bytes ? Picture::decode(*bytes) : nullptr;
    });
}

Bytes makeClip(const std::string& description, const std::function<Ref<Picture>(const std::string&)>& pictureOf) {
    Maker maker(pictureOf);
    int number = 0;
    try {
        for (const std::string& line : split(description, "\n")) {
            // Counted before the line is read, so the first is 1. An error from finish carries the
            // number of the last line.
            ++number;
            maker.readLine(trim(line));
        }
        return maker.finish();
    } catch (const DataError& error) {
        throw DataError("line " + std::to_string(number) + ": " + error.what());
    }
}
