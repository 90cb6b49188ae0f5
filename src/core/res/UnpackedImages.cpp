#include "core/res/UnpackedImages.h"

#include "core/res/ResourceStore.h"

namespace {

constexpr int64_t MUCH = 3 << 19; // pixels unpacked since the last time

struct Unpacked {
    PackedImageRecord packed;
    Weak<Picture> picture;
};
std::vector<Unpacked>& unpacked = *new std::vector<Unpacked>;
int64_t pixels = 0;

// Whether the picture is gone. As long as somebody beside the store has it, it stays.
bool packAgain(Unpacked& image) {
    const auto found = ResourceStore::imgDataList.find(image.packed.key);
    auto* const owner = found == ResourceStore::imgDataList.end() ? nullptr : std::get_if<Ref<Picture>>(&found->second);
    if (!owner || *owner != image.picture.get())
        return true; // another pack has replaced it
    *owner = nullptr;
    if (image.picture)
        *owner = image.picture.get();
    else
        found->second = std::move(image.packed);
    return !image.picture;
}

} // namespace

void UnpackedImages::add(PackedImageRecord packed, const Ref<Picture>& picture) {
    pixels += int64_t(picture->width()) * picture->height();
    if (pixels > MUCH)
        letGo();
    unpacked.push_back({std::move(packed), picture});
}

void UnpackedImages::letGo() {
    std::erase_if(unpacked, packAgain);
    pixels = 0;
}
