/*
 * Lets the player pay for a try that changes three trained values of a general, and save the
 * result if he likes it. CG_TRAIN computes new values and only shows them; they wait in rolled_
 * until CG_TRAIN_SAVE writes them into the player's numbers. Nothing is random: the number of
 * earlier tries decides which values rise and by how much.
 */
#include "demo/server/TrainingFeature.h"

#include "demo/server/DailyQuestFeature.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/dailyquest/DailyQuestConstants.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<TrainingFeature> trainingFeature(DemoFeature::FIRST);

constexpr int PROPERTIES[] = {Keys::STRENGTH, Keys::UNIQUESKILL, Keys::INTELLECT};

// What a try costs, and how much it can change.
struct Mode {
    // The reach is the largest change; a single value can change by one or two less.
    int currency, price, reach;
};
constexpr Mode MODES[] = {{Keys::COIN, 2'000, 3},
                          {Keys::YUANBAO, 2, 5},
                          {Keys::YUANBAO, 5, 8},
                          {Keys::YUANBAO, 10, 12},
                          {Keys::YUANBAO, 20, 16}};

// How many values don't fall, try after try: everybody's first one is a success.
constexpr int LUCK[] = {3, 0, 2, 1};
// Chosen by how many values rise, so there must be one for each number from 0 to 3.
constexpr const char* WORDS[] = {"Ill omens", "A dark cloud", "A fair wind", "Heaven smiles"};

} // namespace

TrainingFeature::TrainingFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_TRAIN_PANEL, &TrainingFeature::CG_TRAIN_PANEL);
    on(OpcodeTable::CG_TRAIN, &TrainingFeature::CG_TRAIN);
    on(OpcodeTable::CG_TRAIN_SAVE, &TrainingFeature::CG_TRAIN_SAVE);
}

int& TrainingFeature::value(int general, size_t which) const {
    // A value that was never trained starts at 10.
    return player.number("training " + std::to_string(general) + " " + std::to_string(PROPERTIES[which]), 10);
}

TrainingFeature::Values TrainingFeature::trained(int general) const {
    return {value(general, 0), value(general, 1), value(general, 2)};
}

// Accepts only generals in the team and throws for others, so the handlers can use the result
// without a test.
int TrainingFeature::readGeneral(ByteReader& body) const {
    const Long64 id = Long64::read(body);
    const std::vector<int> team = player.feature<GeneralsFeature>().team();
    const auto general = std::ranges::find(team, id, &GeneralsFeature::idOf);
    if (general == team.end())
        throw DataError("there is no general " + id.toHexString());
    return *general;
}

void TrainingFeature::sendPanel(int general) {
    const DemoGeneral now = player.feature<GeneralsFeature>().trained(general);
    const auto [strength, uniqueSkill, intellect] = trained(general);
    ByteWriter body;
    GeneralsFeature::idOf(general).write(body); // what he has without training, and what that adds
    body.writeInt(now.strength - strength).writeInt(now.uniqueSkill - uniqueSkill).writeInt(now.intellect - intellect);
    body.writeInt(strength).writeInt(uniqueSkill).writeInt(intellect);
    player.send(OpcodeTable::GC_TRAIN_PANEL, body.writeInt(MODES[0].price));
}

void TrainingFeature::CG_TRAIN_PANEL(ByteReader& body) {
    sendPanel(readGeneral(body));
}

void TrainingFeature::CG_TRAIN(ByteReader& body) {
    rolledFor_ = readGeneral(body);
    // Modes count from 1 in the message. The clamp keeps the index inside the array: 0 is taken as
    // 1, and 9 as 5.
    const Mode& mode = MODES[std::clamp(body.readByte(), 1, 5) - 1];
    if (!player.feature<PlayerFeature>().pay(mode.price, mode.currency))
        return sendPanel(rolledFor_);
    player.feature<DailyQuestFeature>().did(DailyQuestConstants::TRAIN);
    // This is the count before the present try, so the very first one has 0 and a luck of 3.
    const int tries = player.number("trainings")++;
    const int luck = LUCK[size_t(tries) % std::size(LUCK)];
    // The upper limit grows with the general: at level 15 it is 50.
    const int most = player.feature<GeneralsFeature>().levelOf(rolledFor_) * 2 + 20;
    for (int i = 0; i < 3; ++i) {
        // The three values get reach, reach - 1 and reach - 2 in a changing order. On the third
        // try in the first mode tries is 2 and luck is 2, so the changes are +1, +3 and -2.
        const int change = mode.reach - (tries + i) % 3;
        // Each try starts from the saved value and not from the last result, so tries without a
        // save don't add up.
        rolled_[size_t(i)] = std::clamp(value(rolledFor_, size_t(i)) + (i < luck ? change : -change), 0, most);
    }
    ByteWriter result;
    GeneralsFeature::idOf(rolledFor_).write(result);
    result.writeUTF(WORDS[luck]);
    for (const int value : rolled_)
        result.writeInt(value);
    player.send(OpcodeTable::GC_TRAIN_RESULT, result);
}

void TrainingFeature::CG_TRAIN_SAVE(ByteReader& body) {
    const int general = readGeneral(body);
    if (general != rolledFor_)
        return player.server.complain("nobody has trained this general");
    // The values have to be stored before the panel is sent, since sendPanel() reads them back.
    for (size_t i = 0; i < 3; ++i)
        value(general, i) = rolled_[i];
    player.feature<GeneralsFeature>().tell(general);
    sendPanel(general);
}
