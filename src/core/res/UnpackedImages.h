#pragma once
#include "core/res/PackedImages.h"

// Knows which interface pictures of the `ResourceStore` have been unpacked. When there are many, those that nobody
// shows any more are packed again. Until then, a window that is opened a second time has its pictures at once.
struct UnpackedImages {
    static void add(PackedImageRecord packed, const Ref<Picture>& picture);
    static void letGo(); // packs all pictures that nobody shows
};
