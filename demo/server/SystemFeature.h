#pragma once
#include "demo/server/DemoFeature.h"
#include "runtime/time/Timer.h"

#include <map>

// Greets the player, tells him now and then what others do, asks him for other features, and offers the options of the
// settings' assistant.
class SystemFeature : public DemoFeature {
public:
    explicit SystemFeature(DemoPlayer& owner);

    // For what the client cannot ask by itself, since it does not know the price. Nothing happens without a yes.
    void ask(const std::string& question, const std::string& yes, const Callback<void()>& agreed);
    void enter() override;

private:
    enum Kind { IN_CHAT = 0, IN_THE_BANNER = 3, IN_PASSING = 4 };

    void tell(const std::string& text, Kind kind);
    void tellNews();
    void question(int id);
    void sendQuestion(int id, const std::string& text, const std::string& yes);
    int& option(int id) { return player.number("assistant " + std::to_string(id), 0); }

    void CG_CONFIRM_DIALOG(ByteReader& body);
    void CG_ASSISTANT_PANEL(ByteReader&);
    void CG_CHECK_FEATURE(ByteReader& body);
    void CG_CHECK_ALL(ByteReader& body);

    std::map<int, Callback<void()>> asked_; // what a yes does, by the number of the question
    int lastQuestion_ = 1'000;              // smaller ones belong to the event "question"
    Timer news_{150'000, 0, {this, &SystemFeature::tellNews}};
};
