/*
 * Writes actions as one packed animation file: first a header with the times and places, then the
 * pixels of all frames in the same order.
 */
#include "core/ani/AnimationFile.h"

#include "core/ani/AnimationData.h"
#include "runtime/base/Text.h"
#include "runtime/files/Packing.h"

// Each frame must have its picture, as its pixels and size are read without a check. The pictures
// gather in a writer of their own, because the header before them needs their total number.
Bytes AnimationFile::write(const std::vector<Action>& actions) {
    const auto quoted = [](int number) { return "\"" + std::to_string(number) + "\""; };
    std::string header;
    ByteWriter pictures;
    int count = 0;
    for (const Action& action : actions) {
        std::vector<std::string> places;
        for (const AnimationFrame& frame : action.frames) {
            const Bytes pixels = frame.data->argb();
            // The places gathered so far give the index of this frame, so it counts from 0 in each
            // action.
            const std::string name = AnimationData::getImageName(action.number, int(places.size()));
            pictures.writeUTF(name + "," + std::to_string(pixels.size())).writeBytes(pixels);
            places.push_back(std::to_string(frame.x) + "," + std::to_string(frame.y) + "," +
                             std::to_string(frame.data->width()) + "," + std::to_string(frame.data->height()));
            ++count;
        }
        header += "<action time=" + quoted(action.frameTime) + " action=" + quoted(action.number) +
                  " frame=" + quoted(int(places.size())) + ">" + join(places, ":") + "</action>";
    }
    ByteWriter file;
    file.writeUTF("<animation num=" + quoted(count) + ">" + header + "</animation>").writeBytes(pictures);
    return Packing::deflate(file, 9);
}
