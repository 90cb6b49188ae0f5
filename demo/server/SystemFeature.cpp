/*
 * Sends the player greetings, news and questions, and keeps the switches of the assistant. A
 * question waits in a map under its number until the answer comes back with the same number; the
 * answer takes it out, and a yes runs its callback. The position in the news and the switches are
 * kept in the player's numbers instead of in this object.
 */
#include "demo/server/SystemFeature.h"

#include "core/utils/Html.h"
#include "game/config/OpcodeTable.h"

namespace {

const DemoFeature::Listed<SystemFeature> systemFeature;

// Each is told once.
constexpr const char* NEWS[] = {
    "Liu Bei has founded the guild Peach Garden.",
    "Zhang Fei has drawn a golden spear at the tavern!",
    "Guan Yu has passed the fifth gate and beaten its sixth general.",
    "A storm is coming up at Willow Ford. The ferryman stays at home.",
    "Lady Huang's wooden ox has walked through the market. It has paid for nothing.",
    "Mi Zhu's convoy has come home without a scratch.",
    "The storm at Willow Ford is over. The ferryman looks for his hat.",
    "Wang Yi has won ten battles in a row at the arena.",
    "Hua Tuo has healed the miller's donkey. The miller has still a cough.",
    "Sun Shangxiang has caught a white tiger and let it go again.",
    "Cai Yan plays at the tavern tonight.",
    "The first snow has fallen on Iron Pass.",
};

constexpr const char* OPTIONS[] = {"Levy taxes", "Burn incense", "Send out convoys", "Answer friends"};

} // namespace

SystemFeature::SystemFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_CONFIRM_DIALOG, &SystemFeature::CG_CONFIRM_DIALOG);
    on(OpcodeTable::CG_ASSISTANT_PANEL, &SystemFeature::CG_ASSISTANT_PANEL);
    on(OpcodeTable::CG_CHECK_FEATURE, &SystemFeature::CG_CHECK_FEATURE);
    on(OpcodeTable::CG_CHECK_ALL, &SystemFeature::CG_CHECK_ALL);
    event("question", &SystemFeature::question);
}

void SystemFeature::enter() {
    tell("Welcome, " + Html::plain(player.account->role) + "!", IN_CHAT);
    news_.start();
}

void SystemFeature::tellNews() {
    // This is a reference to the stored number, so the increment below moves the position itself
    // and the next call goes on with the following line.
    int& told = player.number("news told");
    if (player.ended() || told == int(std::size(NEWS)))
        return news_.stop();
    tell(NEWS[told++], IN_THE_BANNER);
}

void SystemFeature::tell(const std::string& text, Kind kind) {
    player.send(OpcodeTable::GC_SYSTEM_TIP, ByteWriter().writeUTF(text).writeShort(kind));
}

// ---- Questions

void SystemFeature::sendQuestion(int id, const std::string& text, const std::string& yes) {
    player.send(OpcodeTable::GC_CONFIRM_DIALOG, ByteWriter().writeInt(id).writeUTF(text).writeUTF(yes).writeUTF(""));
}

void SystemFeature::ask(const std::string& question, const std::string& yes, const Callback<void()>& agreed) {
    // The number is raised before it is used, so the first question asked here gets 1001.
    asked_[++lastQuestion_] = agreed;
    sendQuestion(lastQuestion_, question, yes);
}

void SystemFeature::question(int id) {
    // The caller chooses the number here. If a question with that number is still open, its
    // callback is replaced.
    asked_[id] = {this, [this, id] { tell("You agree to question " + std::to_string(id), IN_PASSING); }};
    sendQuestion(id, "Will you defend the city?", "To arms!");
}

void SystemFeature::CG_CONFIRM_DIALOG(ByteReader& body) {
    const int id = body.readInt();
    // The client sends 0 for yes; other values drop the question without a call.
    const bool agrees = body.readByte() == 0;
    // The entry leaves the map before its callback runs. So a second answer finds nothing, and the
    // callback can ask a new question while its own is still held here.
    const auto asked = asked_.extract(id);
    if (asked.empty())
        return player.server.complain("nobody has asked question " + std::to_string(id));
    if (agrees)
        asked.mapped()();
}

// ---- The assistant

void SystemFeature::CG_ASSISTANT_PANEL(ByteReader&) {
    ByteWriter body;
    body.writeShort(int(std::size(OPTIONS)));
    for (int id = 1; const char* text : OPTIONS) {
        // Options are numbered from 1 here and in the handlers below, though the array begins at
        // 0.
        body.writeInt(id).writeUTF(text).writeInt(option(id));
        ++id;
    }
    player.send(OpcodeTable::GC_ASSISTANT_PANEL, body);
}

void SystemFeature::CG_CHECK_FEATURE(ByteReader& body) {
    const int id = body.readInt();
    // option() returns a reference to the stored number, and the negation keeps it at 0 or 1.
    option(id) = !option(id);
    player.send(OpcodeTable::GC_ASSISTANT_CHECK_STATE, ByteWriter().writeInt(id).writeInt(option(id)));
}

void SystemFeature::CG_CHECK_ALL(ByteReader& body) {
    // One option that is off is enough to switch all on; they go off just when all were on. With
    // 1, 1, 0, 1 the first call gives four times 1, the next one four times 0.
    bool isAllOn = true;
    for (int id = 1; id <= int(std::size(OPTIONS)); ++id)
        isAllOn = isAllOn && option(id);
    for (int id = 1; id <= int(std::size(OPTIONS)); ++id)
        option(id) = !isAllOn;
    // The panel handler reads nothing from its request, so it can serve as the answer here too.
    CG_ASSISTANT_PANEL(body);
}
