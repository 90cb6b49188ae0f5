#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/display/Picture.h"

#include <functional>
#include <string>

// Makes the bytes of a clip file from its description; docs/formats.md explains both. Throws DataError with the number
// of the line that is wrong.
Bytes makeClip(const std::string& description, const std::string& folder); // where its picture files are
// The function gives the picture for the name that stands in the place of a file; nothing when there is none.
Bytes makeClip(const std::string& description, const std::function<Ref<Picture>(const std::string&)>& pictureOf);
