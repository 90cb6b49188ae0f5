#include "runtime/display/PictureMemory.h"

#include "runtime/base/Bytes.h"

PictureMemory::PictureMemory(int64_t bytes) : bytes_(bytes + 1000) { // the smallest one takes about so much
    if (taken_ + bytes_ > MOST)
        makeRoom();
    if (taken_ + bytes_ > MOST)
        throw DataError("there are too many large pictures");
    taken_ += bytes_;
}
