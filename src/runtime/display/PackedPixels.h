#pragma once
#include "runtime/display/Picture.h"

class PackedReader;

// The picture whose pixels come next in a packed stream, as `Picture::fromArgb` takes them. They are unpacked straight
// to where they stay. Throws DataError when the stream holds fewer, or the sizes are none of a picture.
Ref<Picture> readPicture(PackedReader& stream, int width, int height);
