#include "demo/server/QuestFeature.h"

#include "demo/server/DemoItemKinds.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/KitsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/RightsFeature.h"
#include "demo/server/SceneFeature.h"
#include "demo/server/StoryFeature.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

enum Person { TAO = 101, WEN = 102, LU = 104, BO = 201, LIAN = 202, XU = 301 };
enum Kind { MAIN = 1, SIDE = 2, TRIAL = 3 };

struct Goal {
    enum What {
        STAGE, // to win it
        ITEM,  // to bring so many
        LEVEL, // to reach it
        VISIT, // to choose the goal's name in a talk
    };
    What what;
    int which; // the stage, the kind of item or the person
    int needed;
    std::string name;
    std::string find{}; // where the taker knows of more: the choice that gives what is missing
};

} // namespace

struct DemoQuest {
    int id;
    Kind kind;
    int level;
    int before; // the quest that has to be handed in first, or 0
    std::string title;
    int giver, taker;
    std::string story, task, thanks; // the story is also what the giver says
    std::vector<Goal> goals;         // without one it is done as soon as it is taken
    int experience, coins;
    int item = 0;  // a kind
    int opens = 0; // a feature of the game: FunctionRightIds
};

namespace {

const std::vector<DemoQuest> QUESTS = {
    {100001,
     MAIN,
     1,
     0,
     "A warm welcome",
     TAO,
     TAO,
     "A new face in Peach Garden! Have a cup of tea with me, and I will tell you why the drums are beating.",
     "Talk to Governor Tao.",
     "Now you know: the Yellow Turbans are coming closer every night. I am glad that you are here.",
     {},
     100,
     500,
     2001},
    {100002,
     MAIN,
     1,
     100001,
     "Smoke at the gate",
     TAO,
     TAO,
     "Do you smell that? Somebody is burning our fences! Chase the rascals away from the War Gate.",
     "Win the first battle at the War Gate.",
     "They ran so fast that they lost their shoes. Keep the boots, they are good ones!",
     {{Goal::STAGE, 1001, 1, "Burning Fence"}},
     200,
     1'000,
     DemoItemKind::equipment(5, 0),
     FunctionRightIds::HIRE_PET},
    {100003,
     MAIN,
     2,
     100002,
     "The road to the mill",
     TAO,
     TAO,
     "No flour, no dumplings! The miller cannot leave his house. Open the road for him.",
     "Win three battles on the way to the mill.",
     "The first dumplings are for you. The miller has put a coin into one of them, so bite with care.",
     {{Goal::STAGE, 1002, 1, "Bridge"}, {Goal::STAGE, 1003, 1, "Reed Bank"}, {Goal::STAGE, 1004, 1, "Old Mill"}},
     300,
     1'500,
     2002,
     FunctionRightIds::STRENTHEN},
    {100004,
     MAIN,
     3,
     100003,
     "A blade that holds",
     TAO,
     LU,
     "Your sword looks as if it had cut stones. Smith Lu owes me a favour. Go and see him!",
     "Let Smith Lu have a look at your sword.",
     "A good blade. Strike it often, and it will sing! Take this helmet too. A clever head is worth even more.",
     {{Goal::VISIT, LU, 1, "Please look at my sword"}},
     400,
     2'000,
     DemoItemKind::equipment(3, 1)},
    {100005,
     MAIN,
     4,
     100004,
     "Embers in the hills",
     LU,
     WEN,
     "My apprentice has seen camp fires in the hills. Put them out, then tell Scribe Wen. He wants to write it down.",
     "Win three battles in the hills.",
     "Slower, slower! My brush can hardly follow you. What a story!",
     {{Goal::STAGE, 1005, 1, "Pine Camp"}, {Goal::STAGE, 1006, 1, "Fox Hollow"}, {Goal::STAGE, 1007, 1, "Hill Top"}},
     500,
     2'500,
     2004},
    {100006,
     MAIN,
     5,
     100005,
     "A name worth writing",
     WEN,
     WEN,
     "A hero needs a long chapter, and yours is still short. Help the people of the town, and come back stronger.",
     "Reach level 8.",
     "Now that fills a whole scroll! I have drawn a little dragon beside your name.",
     {{Goal::LEVEL, 0, 8, "Level"}},
     600,
     3'000,
     DemoItemKind::equipment(1, 1)},
    {100007,
     MAIN,
     7,
     100006,
     "A letter for the ferryman",
     WEN,
     BO,
     "This letter must reach Ferryman Bo in Willow Ford before the rain does. Please keep it dry!",
     "Bring the letter to Ferryman Bo in Willow Ford.",
     "From Wen? He writes that I owe him two ducks. And that you can be trusted.",
     {},
     700,
     3'500,
     2012},
    {100008,
     MAIN,
     7,
     100007,
     "Lotus tea",
     BO,
     LIAN,
     "My old bones want lotus tea, and only Lian can make it. She needs ten flowers. The pond is behind her house.",
     "Bring ten lotus flowers to Tea maid Lian.",
     "What a scent! The first cup is for the ferryman, the second one for you.",
     {{Goal::ITEM, 2012, 10, "Lotus", "Pick lotus flowers"}},
     800,
     4'000,
     2003},
    {100009,
     MAIN,
     8,
     100008,
     "Shadows at the shipyard",
     LIAN,
     XU,
     "At night somebody knocks holes into our boats. I have heard them laugh! Captain Xu should know who it is.",
     "Win two battles at the Shipyard.",
     "River pirates, and you have sent them swimming. My soldiers could learn from you.",
     {{Goal::STAGE, 2001, 1, "Night Watch"}, {Goal::STAGE, 2002, 1, "Pirate Boat"}},
     900,
     4'500,
     DemoItemKind::equipment(4, 1)},
    {100010,
     MAIN,
     9,
     100009,
     "The captain's word",
     XU,
     XU,
     "I promised my soldiers a leader who never gives up. Show them that I was right.",
     "Reach level 13.",
     "Look at them, they are standing straight! They will follow you wherever you go.",
     {{Goal::LEVEL, 0, 13, "Level"}},
     1'000,
     5'000,
     DemoItemKind::equipment(2, 1)},
    {100011,
     MAIN,
     40,
     100010,
     "Thunder over Iron Pass",
     XU,
     XU,
     "Behind Iron Pass an army is gathering. Whoever goes there must be as strong as a storm.",
     "Win the battle for Iron Pass.",
     "The pass is free, and the whole land knows your name.",
     {{Goal::STAGE, 3001, 1, "Iron Pass"}},
     5'000,
     20'000,
     2005},
    {100012,
     MAIN,
     50,
     100011,
     "The northern camp",
     XU,
     XU,
     "Behind the pass the snow lies as high as a horse, and Tadun has built his camp on it. Bring a warm cloak.",
     "Win the battle for the northern camp.",
     "You are back, and your ears are still on! Come to the fire and tell me everything.",
     {{Goal::STAGE, 3006, 1, "Northern Camp"}},
     6'000,
     25'000,
     2005},

    {200001,
     SIDE,
     4,
     100005,
     "Ore for the forge",
     LU,
     LU,
     "My fire is hungry and my ore is gone. Five good lumps, and I can shoe all horses of the town.",
     "Bring five lumps of iron ore to Smith Lu.",
     "That will keep me busy until the moon is full. Thank you!",
     {{Goal::ITEM, 2010, 5, "Iron ore"}},
     350,
     800,
     0},
    {200002,
     SIDE,
     4,
     100005,
     "The scribe's lost brush",
     WEN,
     WEN,
     "I have left my best brush at the forge. Or has the smith's cat taken it? Would you have a look?",
     "Ask Smith Lu for the brush.",
     "There it is! A little chewed, but it writes better than before.",
     {{Goal::VISIT, LU, 1, "Has your cat got a brush?"}},
     350,
     600,
     2001},
    {200003,
     SIDE,
     7,
     100007,
     "A song for the river",
     LIAN,
     BO,
     "Ferryman Bo hums all day, but always the same song. Teach him this one, for the sake of us all.",
     "Sing Lian's song to Ferryman Bo.",
     "La la la... I will sing it from dawn to dusk!",
     {},
     400,
     900,
     2012},
    {300001,
     TRIAL,
     40,
     0,
     "Trial of the silent archer",
     WEN,
     WEN,
     "An old scroll tells of an archer in the hills who greets only those that he cannot hit.",
     "Win against the silent archer.",
     "He has bowed to you? Nobody will believe it, so I write it twice.",
     {{Goal::STAGE, 1008, 1, "Silent Archer"}},
     4'000,
     12'000,
     DemoItemKind::equipment(1, 4)},
};

const DemoFeature::Listed<QuestFeature> questFeature(DemoFeature::LAST); // the bags are full by then

constexpr int VETERANS_LEAD = 10; // whoever begins so many levels above a quest has done it before

const DemoQuest& questOf(int id) {
    const auto found = std::ranges::find(QUESTS, id, &DemoQuest::id);
    if (found == QUESTS.end())
        throw DataError("there is no quest " + std::to_string(id));
    return *found;
}

bool isForLevel(const DemoQuest& quest) {
    return !quest.goals.empty() && quest.goals[0].what == Goal::LEVEL;
}

int cityOf(const Goal& stage) {
    return stage.which / 1000;
}

// How the client finds a place: SceneTypeIds::FIND_PATH_NPC and FIND_PATH_MISSION.
void writeWay(ByteWriter& body, int person) {
    const DemoPlace place = DemoPlace::ofPerson(person);
    body.writeShort(1).writeInt(person).writeInt(place.city).writeInt(place.building).writeInt(0);
}

// What can be said to somebody for the sake of a quest; mostly nothing.
std::string wordsFor(const DemoQuest& quest, int person) {
    if (quest.goals.empty())
        return "";
    const Goal& goal = quest.goals.front();
    return goal.what == Goal::VISIT && goal.which == person   ? goal.name
           : goal.what == Goal::ITEM && quest.taker == person ? goal.find
                                                              : "";
}

// What the player gets besides experience and coins.
std::string itemOf(const DemoQuest& quest, const std::string& before = "") {
    const std::string name = quest.item == 0 ? "" : DemoItemKind::all().at(quest.item).name;
    return name.empty() ? "" : "<br>" + before + "<font color=\"#FF8400\">" + name + "</font>";
}

// All of it, as the client writes it under the offer of a quest.
std::string rewardOf(const DemoQuest& quest) {
    return itemOf(quest) + "<br><font color=\"#32CD32\">" + std::to_string(quest.experience) +
           " experience</font><br><font color=\"#FFD200\">" + std::to_string(quest.coins) + " coins</font>";
}

std::string whereIs(int person) {
    return SceneFeature::nameOf(person) + ", " + DemoPlace::ofPerson(person).name;
}

} // namespace

QuestFeature::QuestFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_ACCEPT_QUEST, &QuestFeature::CG_ACCEPT_QUEST);
    on(OpcodeTable::CG_FINISH_QUEST, &QuestFeature::CG_FINISH_QUEST);
    on(OpcodeTable::CG_GIVE_UP_QUEST, &QuestFeature::CG_GIVE_UP_QUEST);
}

void QuestFeature::enter() {
    sendList(TAKEN);
    sendList(UNTOUCHED);
}

// ---- How the quests stand

int& QuestFeature::state(const DemoQuest& quest) const {
    const PlayerFeature& role = player.feature<PlayerFeature>();
    const bool isOld = !role.isBeginner() && quest.level + VETERANS_LEAD <= role.firstLevel() && quest.kind != TRIAL;
    return player.number("quest " + std::to_string(quest.id), isOld ? HANDED_IN : UNTOUCHED);
}

int& QuestFeature::done(const DemoQuest& quest, size_t goal) const {
    return player.number("quest " + std::to_string(quest.id) + " goal " + std::to_string(goal));
}

int QuestFeature::count(const DemoQuest& quest, size_t number) const {
    const Goal& goal = quest.goals[number];
    int count = done(quest, number);
    if (goal.what == Goal::LEVEL)
        count = player.feature<PlayerFeature>().has(Keys::LEVEL);
    if (goal.what == Goal::ITEM)
        count = player.feature<ItemsFeature>().owned(goal.which);
    return std::min(count, goal.needed);
}

bool QuestFeature::isAccomplished(const DemoQuest& quest) const {
    for (size_t i = 0; i < quest.goals.size(); ++i)
        if (count(quest, i) < quest.goals[i].needed)
            return false;
    return state(quest) == TAKEN;
}

std::vector<const DemoQuest*> QuestFeature::all(State wanted) const {
    std::vector<const DemoQuest*> found;
    for (const DemoQuest& quest : QUESTS)
        if (state(quest) == wanted &&
            (wanted != UNTOUCHED || quest.before == 0 || state(questOf(quest.before)) == HANDED_IN))
            found.push_back(&quest);
    return found;
}

void QuestFeature::check() {
    for (const DemoQuest* quest : all(TAKEN))
        for (size_t i = 0; i < quest->goals.size(); ++i)
            if (const int now = count(*quest, i); now != std::exchange(told_[{quest->id, i}], now))
                player.send(OpcodeTable::GC_QUEST_PROGRESS, ByteWriter()
                                                                .writeInt(quest->id)
                                                                .writeBoolean(isAccomplished(*quest))
                                                                .writeShort(int(i))
                                                                .writeShort(now));
}

void QuestFeature::won(int stage) {
    player.feature<KitsFeature>().check();
    for (const DemoQuest* quest : all(TAKEN))
        for (size_t i = 0; i < quest->goals.size(); ++i)
            if (quest->goals[i].what == Goal::STAGE && quest->goals[i].which == stage)
                ++done(*quest, i);
    check();
}

// ---- Talks. How a choice stands: 0 something to say, 1 a new quest, 2 a reward, 3 a quest that is still to be done.

// The main quest comes first, since the guides point there, and then rewards.
void QuestFeature::writeChoices(ByteWriter& talk, int person, int others, const ByteWriter& otherChoices) const {
    std::multimap<std::pair<bool, bool>, ByteWriter> choices;
    const auto add = [&](const DemoQuest& quest, const std::string& title, int stands) {
        ByteWriter choice;
        choice.writeUTF(title).writeShort(1).writeInt(quest.id).writeShort(stands).writeByte(quest.kind).writeInt(0);
        choices.emplace(std::pair(quest.kind != MAIN, stands != 2), choice);
    };
    for (const DemoQuest* quest : all(TAKEN)) {
        const std::string words = isAccomplished(*quest) ? "" : wordsFor(*quest, person);
        if (!words.empty())
            add(*quest, words, 0);
        else if (quest->taker == person)
            add(*quest, quest->title, isAccomplished(*quest) ? 2 : 3);
    }
    const int level = player.feature<PlayerFeature>().has(Keys::LEVEL);
    for (const DemoQuest* quest : all(UNTOUCHED))
        if (quest->giver == person && quest->level <= level)
            add(*quest, quest->title, 1);
    talk.writeShort(int(choices.size()) + others);
    for (const auto& [order, choice] : choices)
        talk.writeBytes(choice);
    talk.writeBytes(otherChoices);
}

void QuestFeature::choose(int person, int id) {
    const DemoQuest& quest = questOf(id);
    if (state(quest) == UNTOUCHED) {
        ByteWriter offer;
        offer.writeUTF(quest.story + itemOf(quest)).writeInt(quest.experience).writeInt(quest.coins).writeInt(quest.id);
        return player.send(OpcodeTable::GC_QUEST_ACCEPT_DIALOG, offer);
    }
    if (isAccomplished(quest) && quest.taker == person)
        return player.send(OpcodeTable::GC_QUEST_FINISH_DIALOG,
                           ByteWriter().writeUTF(quest.thanks + rewardOf(quest)).writeInt(quest.id));
    if (isAccomplished(quest)) // he has said so already
        return player.feature<SceneFeature>().talk(person);
    if (wordsFor(quest, person).empty())
        return player.server.complain("quest " + std::to_string(id) + " has nothing to choose here");
    if (quest.goals[0].what == Goal::ITEM)
        player.feature<ItemsFeature>().present({{quest.goals[0].which, quest.goals[0].needed - count(quest, 0)}});
    done(quest, 0) = 1;
    check();
    player.feature<SceneFeature>().talk(person);
    if (quest.taker != person)
        tell("Done. " + SceneFeature::nameOf(quest.taker) + " waits for you.");
}

void QuestFeature::CG_ACCEPT_QUEST(ByteReader& body) {
    const DemoQuest& quest = questOf(body.readInt());
    if (state(quest) != UNTOUCHED)
        return player.server.complain("quest " + std::to_string(quest.id) + " cannot be taken");
    state(quest) = TAKEN;
    for (size_t i = 0; i < quest.goals.size(); ++i)
        told_[{quest.id, i}] = count(quest, i);
    tellTaken(quest);
    player.send(OpcodeTable::GC_QUEST_ACCEPTED, ByteWriter().writeInt(quest.id));
    leadOn();
}

void QuestFeature::CG_FINISH_QUEST(ByteReader& body) {
    const DemoQuest& quest = questOf(body.readInt());
    if (!isAccomplished(quest))
        return player.server.complain("quest " + std::to_string(quest.id) + " is not done");
    const std::vector<const DemoQuest*> before = all(UNTOUCHED);
    state(quest) = HANDED_IN;
    player.send(OpcodeTable::GC_QUEST_REMOVED, ByteWriter().writeInt(quest.id).writeByte(1));
    reward(quest);
    ByteWriter opened;
    int count = 0;
    for (const DemoQuest* next : all(UNTOUCHED))
        if (std::ranges::find(before, next) == before.end()) {
            write(opened, *next);
            ++count;
        }
    if (count > 0)
        player.send(OpcodeTable::GC_ACCEPTABLE_QUEST_UPDATE, ByteWriter().writeShort(count).writeBytes(opened));
    if (quest.opens)
        player.feature<RightsFeature>().earn(quest.opens);
    leadOn();
    player.feature<StoryFeature>().finished(quest.id);
    player.feature<KitsFeature>().check();
}

void QuestFeature::CG_GIVE_UP_QUEST(ByteReader& body) {
    const DemoQuest& quest = questOf(body.readInt());
    if (state(quest) != TAKEN)
        return player.server.complain("quest " + std::to_string(quest.id) + " has not been taken");
    state(quest) = UNTOUCHED;
    for (size_t i = 0; i < quest.goals.size(); ++i)
        done(quest, i) = 0;
    player.send(OpcodeTable::GC_QUEST_REMOVED, ByteWriter().writeInt(quest.id).writeByte(0));
    sendList(UNTOUCHED);
    leadOn();
}

void QuestFeature::reward(const DemoQuest& quest) {
    ItemsFeature& items = player.feature<ItemsFeature>();
    for (const Goal& goal : quest.goals)
        if (goal.what == Goal::ITEM)
            items.spend(goal.which, goal.needed);
    player.feature<PlayerFeature>().change(Keys::COIN, quest.coins);
    if (quest.item != 0)
        items.give(BagPackIds::PRIM, quest.item);
    player.feature<RightsFeature>().learn(quest.experience);
}

// ---- What the client hears

void QuestFeature::tell(const std::string& text) {
    constexpr int IN_PASSING = 4;
    player.send(OpcodeTable::GC_SYSTEM_TIP, ByteWriter().writeUTF(text).writeShort(IN_PASSING));
}

void QuestFeature::tellTaken(const DemoQuest& quest) {
    ByteWriter body;
    write(body, quest);
    player.send(OpcodeTable::GC_DOING_QUEST_UPDATE, body);
}

// Whoever shall grow stronger has another way now.
void QuestFeature::leadOn() {
    for (const DemoQuest* quest : all(TAKEN))
        if (isForLevel(*quest))
            tellTaken(*quest);
}

void QuestFeature::sendList(State wanted) {
    const std::vector<const DemoQuest*> quests = all(wanted);
    ByteWriter body;
    body.writeShort(int(quests.size()));
    for (const DemoQuest* quest : quests)
        write(body, *quest);
    player.send(wanted == TAKEN ? OpcodeTable::GC_DOING_QUEST_LIST : OpcodeTable::GC_ACCEPTABLE_QUEST_LIST, body);
}

// Where the player goes on: to the last of his battles, or to whom he has to talk. He grows stronger by helping others,
// and when nobody needs him, in the battles that he has fought before. There he also finds what nobody else gives him.
void QuestFeature::writeTask(ByteWriter& body, const DemoQuest& quest) const {
    const Goal* goal = quest.goals.empty() ? nullptr : &quest.goals.back();
    if (isForLevel(quest))
        for (const State state : {TAKEN, UNTOUCHED})
            for (const DemoQuest* other : all(state))
                if (other->kind == SIDE)
                    return state == TAKEN ? writeTask(body, *other) : writeWay(body, other->giver);
    if (isForLevel(quest) || (goal && goal->what == Goal::ITEM && goal->find.empty()))
        return writeTask(body, questOf(quest.before));
    if (goal && goal->what == Goal::STAGE) {
        const DemoPlace place = DemoPlace::ofMissions(cityOf(*goal));
        body.writeShort(2).writeInt(goal->which).writeInt(place.city).writeInt(place.building).writeInt(place.city);
        return;
    }
    writeWay(body, goal && goal->what == Goal::VISIT ? goal->which : quest.taker);
}

void QuestFeature::write(ByteWriter& body, const DemoQuest& quest) const {
    body.writeInt(quest.id).writeUTF(quest.title).writeShort(quest.level).writeInt(quest.kind);
    body.writeUTF(quest.story + itemOf(quest, "Among the rewards: ")); // the client lists only what it can count
    writeWay(body, quest.giver);
    body.writeUTF(whereIs(quest.giver));
    writeWay(body, quest.taker);
    body.writeUTF(whereIs(quest.taker)).writeInt(quest.experience).writeInt(quest.coins).writeUTF(quest.task);
    const bool isCounted = !quest.goals.empty() && quest.goals[0].what != Goal::VISIT;
    body.writeByte(isCounted ? 2 : 1).writeBoolean(isAccomplished(quest));
    writeTask(body, quest);
    body.writeShort(isCounted ? int(quest.goals.size()) : 0);
    for (size_t i = 0; isCounted && i < quest.goals.size(); ++i)
        body.writeShort(int(i))
            .writeUTF(quest.goals[i].name + " ")
            .writeInt(count(quest, i))
            .writeInt(quest.goals[i].needed);
    body.writeShort(0);
}
