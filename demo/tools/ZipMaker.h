#pragma once
#include "runtime/base/Bytes.h"

#include <string>
#include <utility>
#include <vector>

// A ZIP archive of these names and contents. A name that ends in a slash is a folder.
Bytes zipOf(const std::vector<std::pair<std::string, std::string>>& files, const char* password = nullptr);
