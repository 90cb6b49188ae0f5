#include "demo/artist/Animations.h"

#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/files/Packing.h"
#include "runtime/files/Xml.h"

#include <cmath>

Animation::Frame Animation::frameOf(const Artwork &art, Point anchor) {
    const Ref<Picture> whole = art.picture();
    const Rect seen = whole->boundsOfAlpha(4);
    if (seen.isEmpty())
        return {0, 0, make<Picture>(1, 1)};
    const Ref<Picture> cut = make<Picture>(int(seen.width), int(seen.height));
    cut->copy(*whole, seen, {0, 0});
    return {int(std::lround(seen.x - anchor.x)), int(std::lround(seen.y - anchor.y)), cut};
}

Bytes Animation::file() const {
    int count = 0;
    std::string header;
    ByteWriter records;
    for (const Action &action : actions) {
        std::string rects;
        for (size_t i = 0; i < action.frames.size(); ++i) {
            const Frame &frame = action.frames[i];
            const Bytes pixels = frame.picture->argb();
            const std::string name = std::to_string(action.number) + (i < 10 ? "00" : "0") + std::to_string(i);
            records.writeUTF(name + "," + std::to_string(pixels.size())).writeBytes(pixels);
            rects += (i ? ":" : "") + std::to_string(frame.x) + "," + std::to_string(frame.y) + "," +
                     std::to_string(frame.picture->width()) + "," + std::to_string(frame.picture->height());
            ++count;
        }
        header += "<action time=\"" + std::to_string(action.frameTime) + "\" action=\"" +
                  std::to_string(action.number) + "\" frame=\"" + std::to_string(action.frames.size()) + "\">" + rects +
                  "</action>";
    }
    ByteWriter file;
    file.writeUTF("<animation num=\"" + std::to_string(count) + "\">" + header + "</animation>").writeBytes(records);
    return Packing::deflate(file, 9);
}

std::vector<Ref<Picture>> Animation::picturesOf(ByteView file) {
    const Bytes bytes = Packing::inflate(file);
    ByteReader reader(bytes);
    std::vector<Ref<Picture>> pictures;
    const Xml header = Xml::parse(reader.readUTF());
    for (const Xml &action : header.children())
        for (const std::string &rect : split(action.text(), ":")) {
            const std::vector<std::string> numbers = split(rect, ",");
            const std::string name = reader.readUTF();
            pictures.push_back(Picture::fromArgb(toInt(numbers[2]), toInt(numbers[3]),
                                                 reader.readBytes(size_t(toInt(split(name, ",")[1])))));
        }
    return pictures;
}

const std::map<std::string, Motion> &motions() {
    static const std::map<std::string, Motion> all{
        {"arrow", Effects::arrow},   {"aura", Effects::aura},   {"bolt", Effects::bolt},   {"burst", Effects::burst},
        {"figure", Figures::figure}, {"flame", Effects::flame}, {"frame", Effects::frame}, {"mark", Effects::mark},
        {"ring", Effects::ring},     {"slash", Effects::slash}, {"title", Effects::title},
    };
    return all;
}
