/*
 * Takes the count from the head of a skin pack, then one record with each call.
 */
#include "core/res/PackedImageReader.h"

// The count comes out of reader_, which must therefore stay declared before left_.
PackedImageReader::PackedImageReader(ByteView pack) : reader_(pack), left_(reader_.readUnsignedInt()) {}

std::optional<PackedImageRecord> PackedImageReader::next() {
    if (left_ == 0)
        return std::nullopt;
    PackedImageRecord record;
    record.key = reader_.readUTF();
    record.width = reader_.readUnsignedInt();
    record.height = reader_.readUnsignedInt();
    record.data = reader_.readBytes(reader_.readUnsignedInt());
    --left_;
    return record;
}
