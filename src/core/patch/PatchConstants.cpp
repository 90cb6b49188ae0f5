/*
 * Names the folder for temporary files, ending in a slash.
 */
#include "core/patch/PatchConstants.h"

#include "runtime/files/Files.h"

std::string PatchConstants::path() {
    return Files::folders().temporary + "/";
}
