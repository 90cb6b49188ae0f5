/*
 * Queues long jobs that are done piece by piece and checks, in one shared log, where the frames
 * fall between the pieces. Digits are pieces still to do and dots are frames.
 */
#include "runtime/app/Piecework.h"

#include "runtime/app/Loop.h"
#include "runtime/time/Clock.h"

#include <gmock/gmock.h>
#include <stdexcept>

TEST(Piecework, FramesComeBetweenThePieces) {
    struct Reader : Object {
        int left;
        std::string* log;
        Reader(int pieces, std::string& log) : left(pieces), log(&log) {}
        Piecework::Piece readNext() {
            *log += std::to_string(left);
            // Gives the weight of this piece, then whether more are left.
            return {2 * Piecework::PIECE, --left > 0};
        }
    };
    Clock::hold();
    std::string log;
    const Callback<void()> frame = [&] { log += '.'; };
    Loop::frame().add(frame);
    const Ref<Reader> first = make<Reader>(9, log), second = make<Reader>(2, log);
    Piecework::add({make<Reader>(7, log), &Reader::readNext}); // is gone before its turn
    Piecework::add([]() -> Piecework::Piece { throw std::runtime_error("damaged"); });
    Piecework::add({first, &Reader::readNext});
    Piecework::add({second, &Reader::readNext});
    EXPECT_EQ(log, "");
    Loop::advance(3 * Loop::FRAME);
    Loop::frame().remove(frame);
    Clock::release();
    // Five pieces fit before a frame. The second job waits for the first to end, and neither the
    // vanished reader nor the failing job leaves a trace.
    EXPECT_EQ(log, "98765.4321.21.");
    EXPECT_FALSE(Piecework::busy());
}
