/*
 * Each walk puts a copy of itself into one list as it is constructed.
 */
#include "demo/walk/Walk.h"

Walk::Walk(std::string givenName, std::vector<Part> givenParts)
    : name(std::move(givenName)), parts(std::move(givenParts)) {
    all().push_back(*this);
}

std::vector<Walk>& Walk::all() {
    // Built at the first call, so walks in any file can enter themselves before main.
    static std::vector<Walk> list;
    return list;
}
