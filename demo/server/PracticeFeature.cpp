#include "demo/server/DemoFeature.h"
#include "demo/server/RightsFeature.h"
#include "game/config/OpcodeTable.h"
#include "runtime/time/Clock.h"

#include <algorithm>

namespace {

constexpr int LONGEST = 8 * 3600; // seconds
constexpr int EXPERIENCE = 12, EVERY = 5;

// While the hero practises he gains experience. It is his when he stops, or leaves the game.
class PracticeFeature : public DemoFeature {
public:
    explicit PracticeFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_PRACTICE_START, &PracticeFeature::CG_PRACTICE_START);
        on(OpcodeTable::CG_PRACTICE_STOP, &PracticeFeature::CG_PRACTICE_STOP);
        event("tired", &PracticeFeature::tire);
    }
    void depart() override {
        if (since_ > 0)
            end(0);
    }

private:
    void CG_PRACTICE_START(ByteReader&) {
        since_ = Clock::wallMilliseconds();
        ByteWriter figures;
        figures.writeInt(0).writeInt(LONGEST).writeInt(0).writeInt(EVERY).writeInt(EXPERIENCE);
        player.send(OpcodeTable::GC_PRACTICE_START, figures);
    }
    void CG_PRACTICE_STOP(ByteReader&) { end(0); }
    void tire() { end(1); } // as after those hours

    void end(int result) {
        const double seconds = since_ > 0 ? (Clock::wallMilliseconds() - since_) / 1000 : 0;
        since_ = 0;
        const int gained = int(std::min<double>(seconds, LONGEST) / EVERY) * EXPERIENCE;
        player.send(OpcodeTable::GC_PRACTICE_STOP, ByteWriter().writeByte(result).writeInt(gained));
        player.feature<RightsFeature>().learn(gained);
    }

    double since_ = 0; // 0: he does not practise
};

const DemoFeature::Listed<PracticeFeature> practiceFeature;

} // namespace
