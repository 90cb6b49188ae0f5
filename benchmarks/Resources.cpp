#include "benchmarks/Figures.h"
#include "core/res/ResourceStore.h"
#include "runtime/base/Numbers.h"
#include "runtime/files/Packing.h"

#include <zlib.h>

namespace {

// The content of a skin pack of 20 MB: 2,000 pictures that look like packed ones.
Bytes packContent() {
    constexpr uint32_t COUNT = 2000;
    ByteWriter content;
    content.writeUnsignedInt(COUNT);
    Bytes pixels;
    for (uint32_t i = 0; i < COUNT; ++i) {
        pixels.resize(size_t(randomInt(1'000, 19'000)));
        for (uint8_t& byte : pixels)
            byte = uint8_t(randomInt(0, 255));
        content.writeUTF("component_btn_" + std::to_string(i)).writeInt(80).writeInt(40);
        content.writeInt(int32_t(pixels.size())).writeBytes(pixels);
    }
    return content.bytes();
}

// Against unpacking the file with nothing else done.
const Figure skinPack("skin-pack-ratio", "", atMost(1.3), [] {
    Bytes content = packContent();
    const Bytes pack = Packing::deflate(content);
    return ratio([&] { ResourceStore::readResData(pack); },
                 [&] {
                     uLongf size = content.size();
                     uncompress(content.data(), &size, pack.data(), pack.size());
                 });
});

} // namespace
