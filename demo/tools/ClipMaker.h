#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// Makes the bytes of a clip file from its description; docs/formats.md explains both. Picture files are looked for in
// the folder. Throws DataError with the number of the line that is wrong.
Bytes makeClip(const std::string &description, const std::string &folder);
