#pragma once
#include "runtime/display/Picture.h"

class PackedReader;

// The picture whose pixels come next in a packed stream, as `Picture::fromArgb` takes them. They are unpacked straight
// to where they stay. Throws DataError when the stream holds fewer, or the sizes are none of a picture.
Ref<Picture> readPicture(PackedReader& stream, int width, int height);
// The same for a stream that holds nothing else, which takes half the time.
Ref<Picture> unpackPicture(ByteView packed, int width, int height);
