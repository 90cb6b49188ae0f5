#pragma once
#include "runtime/display/Picture.h"

// Decodes a PNG or JPEG some rows at a time, so that a large one makes no frame late.
//
//   PictureReader reader(file);
//   while (!reader.next(Piecework::PIECE).goesOn) ...
class PictureReader {
public:
    // The file must outlive it. This and `next` throw DataError as `Picture::decode` does.
    explicit PictureReader(ByteView file);
    ~PictureReader();
    PictureReader(const PictureReader&) = delete;

    Piecework::Piece next(size_t bytes); // as many rows as have about so many bytes
    const Ref<Picture>& picture() const; // whole when nothing goes on

    class Format;

private:
    std::unique_ptr<Format> format_;
};
