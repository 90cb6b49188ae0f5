/*
 * Turns pictures into records and records into a skin pack, and back. The pixels of each picture
 * are compressed on their own, so that a single one can be unpacked later. A pack has the number
 * of records first, then name, width, height, length and data of each; PackedImageReader relies on
 * this order.
 */
#include "core/res/PackedImages.h"

#include "core/res/PackedImageReader.h"
#include "runtime/display/PackedPixels.h"
#include "runtime/files/Packing.h"

PackedImageRecord PackedImageRecord::of(const std::string& name, const Picture& picture) {
    return {name, uint32_t(picture.width()), uint32_t(picture.height()), Packing::deflate(picture.argb(), 9)};
}

Ref<Picture> PackedImageRecord::unpack() const {
    if (width == 0 || height == 0)
        return nullptr;
    // Multiplied in 64 bits: 65536 by 65536 would be 0 in 32 bits and pass the limit.
    if (uint64_t(width) * height > uint64_t(Picture::MAX_PIXELS))
        throw DataError("the picture " + key + " claims to be too large");
    return unpackPicture(data, int(width), int(height));
}

void PackedImages::read(ByteView pack, const std::function<void(PackedImageRecord&&)>& found) {
    PackedImageReader reader(pack);
    while (std::optional<PackedImageRecord> record = reader.next())
        found(std::move(*record));
}

Bytes PackedImages::write(const std::map<std::string, Ref<Picture>>& pictures) {
    std::vector<PackedImageRecord> records;
    records.reserve(pictures.size());
    // No entry may be null, as each is dereferenced.
    for (const auto& [name, picture] : pictures)
        records.push_back(PackedImageRecord::of(name, *picture));
    return write(records);
}

Bytes PackedImages::write(const std::vector<PackedImageRecord>& records) {
    ByteWriter content;
    content.writeUnsignedInt(uint32_t(records.size()));
    for (const PackedImageRecord& record : records) {
        content.writeUTF(record.key).writeUnsignedInt(record.width).writeUnsignedInt(record.height);
        content.writeUnsignedInt(uint32_t(record.data.size())).writeBytes(record.data);
    }
    return Packing::deflate(content, 0); // the pictures are packed already
}
