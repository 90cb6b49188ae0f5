/*
 * Plays a debate as a chain of timed steps: join() waits, ask() puts a question, tellVotes() shows
 * who stands where, tellAnswer() scores, and goOn() asks again or ends. Each step sends its
 * message and names the next one through then(), which holds a single pending step. The client's
 * answer only cuts the waiting short. The number of the question says where the debate is, and 0
 * means that no question is open.
 */
#include "demo/server/DebateFeature.h"

#include "demo/server/DemoNeighbours.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

namespace {

const DemoFeature::Listed<DebateFeature> debateFeature;

// The arithmetic below needs just these values: LEFT + RIGHT - side is the other side, and side -
// 1 is an index.
constexpr int LEFT = 1, RIGHT = 2;
constexpr int WAIT = 20;
constexpr int TIME = 15; // seconds for an answer
constexpr int TALENT = 20;

struct Question {
    const char *text, *left, *right;
    int answer;
};
const std::vector<Question> QUESTIONS = {
    {"Liu Bei rode to his thatched hut three times before he came along. Who lived there?", "Zhuge Liang", "Pang Tong",
     LEFT},
    {"In the winter of 208 Cao Cao's fleet burned at the Red Cliffs. On which river?", "Yellow River", "Yangtze",
     RIGHT},
    {"The kingdom of Shu lay behind the mountains of the west. What was its capital?", "Luoyang", "Chengdu", RIGHT},
    {"A boy of six weighed an elephant with a boat and a heap of stones. Whose son was he?", "Cao Cao's", "Sun Quan's",
     LEFT},
    {"Boats full of straw came back from the fog, heavier than before. What had they caught?", "Fish", "Arrows", RIGHT},
    {"Liu Bei, Guan Yu and Zhang Fei swore to be brothers. What was in bloom around them?", "Peach trees", "Lotus",
     LEFT},
    {"His brother gave him seven steps to make a poem, or he was lost. Who made it?", "Cao Zhi", "Zhou Yu", LEFT},
    {"Tiger, deer, bear, monkey and crane: what did the doctor Hua Tuo learn from them?", "To cook", "Exercises",
     RIGHT},
    {"The horse Red Hare ran a thousand li a day. Who rode it before Guan Yu?", "Lu Bu", "Zhao Yun", LEFT},
    {"Three kingdoms had fought for sixty years. Which house made them one in 280?", "Han", "Jin", RIGHT},
};

} // namespace

DebateFeature::DebateFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_DEBATE_ANSWER, &DebateFeature::CG_DEBATE_ANSWER);
    on(OpcodeTable::CG_QUIT_DEBATE_ACTIVITY, &DebateFeature::CG_QUIT_DEBATE_ACTIVITY);
    on(OpcodeTable::CG_GIFT_RANK, &DebateFeature::CG_GIFT_RANK);
}

// Replaces whatever step was pending, since the timer looks up next_ only when it fires. An answer
// relies on this to put its 1 second in place of what remains of the 15.
void DebateFeature::then(double seconds, void (DebateFeature::*step)()) {
    next_ = step;
    wait_.setInterval(seconds * 1000);
    wait_.start();
}

void DebateFeature::join() {
    number_ = right_ = wrong_ = 0;
    player.send(OpcodeTable::GC_DEBATE_WAIT_TIME, ByteWriter().writeShort(WAIT));
    then(WAIT, &DebateFeature::ask);
}

void DebateFeature::ask() {
    // The number is the index before the increment and counts from 1 after it. The first question
    // is thus QUESTIONS[0], sent as number 1 with 10 - 1 = 9 still to come.
    const Question& question = QUESTIONS[size_t(number_++)];
    chosen_ = 0;
    ByteWriter body;
    body.writeInt(number_).writeUTF(question.text).writeUTF(question.left).writeUTF(question.right);
    body.writeInt(int(QUESTIONS.size()) - number_).writeByte(TIME);
    player.send(OpcodeTable::GC_DEBATE_QUESTION, body);
    then(TIME, &DebateFeature::tellVotes);
}

void DebateFeature::CG_DEBATE_ANSWER(ByteReader& body) {
    const int answer = body.readByte();
    // A choice is final until ask() clears it, and before the first question there is nothing to
    // choose.
    if (number_ == 0 || chosen_ != 0 || (answer != LEFT && answer != RIGHT))
        return player.server.complain("nobody can give answer " + std::to_string(answer) + " now");
    chosen_ = answer;
    player.send(OpcodeTable::GC_DEBATE_ANSWER, ByteWriter().writeByte(answer));
    then(1, &DebateFeature::tellVotes); // the neighbours have chosen by then
}

// Each side gathers its voters in a writer of its own, because their count has to stand in front
// of them and is known only at the end.
void DebateFeature::tellVotes() {
    const int answer = QUESTIONS[size_t(number_ - 1)].answer;
    ByteWriter sides[2];
    int votes[2] = {};
    const auto vote = [&](int side, const Long64& roleId, const std::string& name) {
        ++votes[side - 1];
        roleId.write(sides[side - 1]);
        sides[side - 1].writeUTF(name).writeShort(1).writeInt(GamePropertyKeys::LEVEL).writeUTF("45");
    };
    if (chosen_)
        vote(chosen_, player.roleId(), player.account->role);
    // A neighbour errs when his number and the question's add up to a multiple of 4: number 3 is
    // wrong on questions 1, 5 and 9.
    for (const DemoNeighbour& person : DemoNeighbour::nearby())
        vote((person.number + number_) % 4 ? answer : LEFT + RIGHT - answer, person.roleId(), person.name);
    ByteWriter body;
    for (int side = 0; side < 2; ++side)
        body.writeShort(votes[side]).writeBytes(sides[side]);
    player.send(OpcodeTable::GC_DEBATE_PLAYERS, body);
    then(2, &DebateFeature::tellAnswer);
}

void DebateFeature::tellAnswer() {
    const int answer = QUESTIONS[size_t(number_ - 1)].answer;
    // Who has not chosen gets neither a right nor a wrong one. His 0 cannot equal an answer
    // either, so he earns no talent below.
    if (chosen_)
        ++(chosen_ == answer ? right_ : wrong_);
    player.send(OpcodeTable::GC_DEBATE_CORRECT_ANSWER, ByteWriter().writeByte(answer));
    player.send(OpcodeTable::GC_DEBATE_SCORE, ByteWriter().writeInt(right_).writeInt(wrong_));
    if (chosen_ == answer)
        player.feature<PlayerFeature>().change(GamePropertyKeys::GIFT_VAL, TALENT);
    then(4, &DebateFeature::goOn);
}

void DebateFeature::goOn() {
    if (number_ < int(QUESTIONS.size()))
        return ask();
    // No step is set here, so the chain stops, and further answers are refused.
    number_ = 0;
    player.send(OpcodeTable::GC_DEBATE_END);
}

void DebateFeature::CG_QUIT_DEBATE_ACTIVITY(ByteReader&) {
    number_ = 0;
    // A step still waiting would look for the question before the first, as number_ is 0 now.
    wait_.stop();
}

void DebateFeature::CG_GIFT_RANK(ByteReader&) {
    struct Scholar {
        Long64 roleId;
        std::string name;
        int level, talent;
    };
    const PlayerFeature& role = player.feature<PlayerFeature>();
    std::vector<Scholar> scholars = {{player.roleId(), player.account->role, role.has(GamePropertyKeys::LEVEL),
                                      role.has(GamePropertyKeys::GIFT_VAL)}};
    // Their talent is made up from their number: number 2 has 460 - 110 = 350.
    for (const DemoNeighbour& person : DemoNeighbour::nearby())
        scholars.push_back({person.roleId(), person.name, person.level, 460 - person.number * 55});
    // The player was put in first and the sort is stable, so he stands before a neighbour with the
    // same talent.
    std::ranges::stable_sort(scholars, std::greater(), &Scholar::talent);
    ByteWriter body;
    body.writeShort(int(scholars.size()));
    for (const Scholar& scholar : scholars) {
        scholar.roleId.write(body);
        body.writeUTF(scholar.name).writeInt(scholar.level).writeInt(scholar.talent);
    }
    player.send(OpcodeTable::GC_GIFT_RANK, body);
}
