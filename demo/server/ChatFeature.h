#pragma once
#include "demo/server/DemoFeature.h"
#include "runtime/time/Timer.h"

#include <deque>

struct DemoNeighbour;

// Lets neighbours talk with each other in the city, and answer when the player speaks to them.
class ChatFeature : public DemoFeature {
public:
    explicit ChatFeature(DemoPlayer& owner);

    enum Channel { WORLD = 1, GUILD = 2 };
    void say(const DemoNeighbour& who, const std::string& text, Channel channel = WORLD);
    void whisper(const DemoNeighbour& who, const std::string& text);
    void tell(const std::string& text); // a line of the server in the chat

    void enter() override;

private:
    void CG_CHAT_MSG(ByteReader& body);
    void CG_PRIVATECHAT_PANEL(ByteReader& body);
    void CG_PRIVATECHAT_MSG(ByteReader& body);
    void CG_REPORT_PLAYER(ByteReader& body);
    void CG_GET_ITEMINFO(ByteReader& body);

    void talk(); // says the next line of the city's talk
    void talkOn(int lines);
    void callPrivately(int neighbour);
    std::string nextAnswer(const DemoNeighbour& who);
    const DemoNeighbour* guildMate(size_t number) const; // nobody when he is alone
    void soon(const std::function<void()>& action);
    void act();

    size_t line_ = 0;
    size_t guildAnswers_ = 0;
    std::map<int, size_t> answered_; // how many answers each neighbour has given, by his number
    std::deque<std::function<void()>> coming_;
    Timer talking_{25'000, 0, {this, &ChatFeature::talk}};
    Timer acting_{1'500, 0, {this, &ChatFeature::act}};
};
