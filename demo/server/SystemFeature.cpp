#include "demo/server/DemoFeature.h"
#include "game/config/OpcodeTable.h"
#include "runtime/time/Timer.h"

namespace {

// Greets the player, tells him now and then what others do, hears the answers to questions, and offers the options of
// the settings' assistant.
class SystemFeature : public DemoFeature {
public:
    explicit SystemFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_CONFIRM_DIALOG, &SystemFeature::CG_CONFIRM_DIALOG);
        on(OpcodeTable::CG_ASSISTANT_PANEL, &SystemFeature::CG_ASSISTANT_PANEL);
        on(OpcodeTable::CG_CHECK_FEATURE, &SystemFeature::CG_CHECK_FEATURE);
        on(OpcodeTable::CG_CHECK_ALL, &SystemFeature::CG_CHECK_ALL);
        event("question", &SystemFeature::ask);
    }
    void enter() override {
        tell("Welcome, " + player.account->role + "!", IN_CHAT);
        news_.start();
    }

private:
    enum Kind { IN_CHAT = 0, IN_THE_BANNER = 3, IN_PASSING = 4 };

    void tellNews() {
        static constexpr const char* NEWS[] = {
            "Liu Bei has founded the guild Peach Garden.",
            "Zhang Fei has drawn a golden spear at the tavern!",
            "Guan Yu has passed the fifth gate and beaten its sixth general.",
            "A storm is coming up at Willow Ford. The ferryman stays at home.",
        };
        if (player.ended())
            news_.stop();
        else
            tell(NEWS[size_t(news_.ticks() - 1) % std::size(NEWS)], IN_THE_BANNER);
    }

    void tell(const std::string& text, Kind kind) {
        player.send(OpcodeTable::GC_SYSTEM_TIP, ByteWriter().writeUTF(text).writeShort(kind));
    }

    void ask(int question) {
        player.send(
            OpcodeTable::GC_CONFIRM_DIALOG,
            ByteWriter().writeInt(question).writeUTF("Will you defend the city?").writeUTF("To arms!").writeUTF(""));
    }

    void CG_CONFIRM_DIALOG(ByteReader& body) {
        const int question = body.readInt();
        const bool agrees = body.readByte() == 0;
        tell((agrees ? "You agree to question " : "You say no to question ") + std::to_string(question), IN_PASSING);
    }

    Timer news_{90'000, 0, {this, &SystemFeature::tellNews}};

    // ---- The assistant

    static constexpr const char* OPTIONS[] = {"Levy taxes", "Burn incense", "Send out convoys", "Answer friends"};

    int& option(int id) { return player.number("assistant " + std::to_string(id), 0); }

    void CG_ASSISTANT_PANEL(ByteReader&) {
        ByteWriter body;
        body.writeShort(int(std::size(OPTIONS)));
        for (int id = 1; const char* text : OPTIONS) {
            body.writeInt(id).writeUTF(text).writeInt(option(id));
            ++id;
        }
        player.send(OpcodeTable::GC_ASSISTANT_PANEL, body);
    }
    void CG_CHECK_FEATURE(ByteReader& body) {
        const int id = body.readInt();
        option(id) = !option(id);
        player.send(OpcodeTable::GC_ASSISTANT_CHECK_STATE, ByteWriter().writeInt(id).writeInt(option(id)));
    }
    void CG_CHECK_ALL(ByteReader& body) {
        bool isAllOn = true;
        for (int id = 1; id <= int(std::size(OPTIONS)); ++id)
            isAllOn = isAllOn && option(id);
        for (int id = 1; id <= int(std::size(OPTIONS)); ++id)
            option(id) = !isAllOn;
        CG_ASSISTANT_PANEL(body);
    }
};
const DemoFeature::Listed<SystemFeature> listed;

} // namespace
