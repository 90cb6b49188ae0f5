#pragma once
#include "runtime/base/Callback.h"

#include <cstddef>

// Work that would make a frame late if all of it was done at once: unpacking files, decoding pictures. The loop does it
// piece by piece, and has its other turns in between: input, network, frames.
//
//   Piecework::add({this, &Reader::readNext});
class Piecework {
public:
    // What takes longer than making so many bytes is best done in several pieces.
    static constexpr size_t PIECE = 512 << 10;

    struct Piece {
        size_t bytes = 0;    // about how much has been made
        bool goesOn = false; // whether the same work has more pieces
    };

    // The work begins when all before it has ended, though never before this returns, and is called while it goes on.
    static void add(const Callback<Piece()>& work);
    static bool busy();

    // For the loop. No time passes on a held clock while something is made, so there the loop tells how much time there
    // was for it.
    static void doPiece();
    static void doFor(double milliseconds);
};
