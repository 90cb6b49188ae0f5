#pragma once
#include "runtime/display/Picture.h"

#include <string>

// A picture that comes with the application itself and is there before anything has been loaded; nothing when there is
// none of that name, or a damaged one.
Ref<Picture> packedPicture(const std::string& name);
// The same for a large one, which is decoded between the frames.
void packedPicture(const std::string& name, const Callback<void(const Ref<Picture>&)>& done);
