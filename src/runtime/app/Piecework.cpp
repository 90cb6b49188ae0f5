#include "runtime/app/Piecework.h"

#include "runtime/app/Loop.h"
#include "runtime/app/PieceworkWatch.h"

#include <algorithm>
#include <deque>

namespace {

constexpr double BYTES_A_MILLISECOND = 128 << 10; // with half of the time left for the frames

std::deque<Callback<Piecework::Piece()>> waiting;
double bytesLeft = 0; // how much there is still time for; below 0 after a piece that was too large

size_t doNext() {
    const Callback<Piecework::Piece()> work = std::move(waiting.front());
    waiting.pop_front();
    Piecework::Piece piece;
    Loop::guard([&] { piece = work(); });
    if (piece.goesOn)
        waiting.push_front(work);
    return piece.bytes;
}

} // namespace

void Piecework::add(const Callback<Piece()>& work) {
    waiting.push_back(work);
}

bool Piecework::busy() {
    return !waiting.empty();
}

void Piecework::doPiece() {
    for (size_t made = 0; made < PIECE && busy();)
        made += doNext();
}

void Piecework::doFor(double milliseconds) {
    bytesLeft += milliseconds * BYTES_A_MILLISECOND;
    while (busy() && bytesLeft > 0) {
        pieceworkWatch(true);
        bytesLeft -= double(doNext());
        pieceworkWatch(false);
    }
    bytesLeft = std::min(bytesLeft, 0.0); // time does not wait
}
