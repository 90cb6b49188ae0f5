#pragma once
#include "core/res/PackedImages.h"

// The interface pictures that have been unpacked. When many are, `ResourceStore` gets those back as packed ones that
// nobody shows any more; until then they are there at once when a window is opened again.
struct UnpackedImages {
    static void add(PackedImageRecord packed, const Ref<Picture>& picture);
    static void letGo(); // of all that nobody shows
};
