#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// Resource files as clients in load mode 1 want them, which have a version: masked, and under names that tell nothing.
// What lies in "assets/update/application/" is read by its own name in every mode.
std::string hashedPath(const std::string& path, const std::string& version);
Bytes maskedFile(ByteView plain);
