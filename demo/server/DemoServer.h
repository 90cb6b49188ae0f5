#pragma once
#include "demo/server/DemoAccounts.h"
#include "demo/server/DemoPort.h"
#include "runtime/base/Bytes.h"
#include "runtime/time/Timer.h"

#include <list>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

class DemoPlayer;
class DemoVisit;

// How the server behaves at one step.
enum class DemoManner {
    GOOD,
    SLOW,    // answers after 5 seconds
    REFUSES, // says that it does not want to
    CLOSES,  // ends the connection in place of an answer
    SILENT,
    GARBLES, // answers, but nobody can read it
};

// Stands in for the real server: it serves the client's files and speaks its part of the game, so far that every window
// opens, shows something and does its main action. It has no game rules. It runs in the loop of whoever makes it: in a
// program of its own, or together with the client in a walk or test, where it lives by the same clock.
//
// What it says of a feature stands in a file of its own, see DemoFeature and DemoPage.
class DemoServer : public Object {
public:
    struct Options {
        std::string resources = "out/resources"; // the pack that it serves
        std::string accounts{};                  // a file; without one they end with the server
        int port = 0;                            // of the files; 0 for any free one
    };
    explicit DemoServer(const Options& options);
    ~DemoServer() override;

    std::string url(const std::string& path = "") const;
    int gamePort() const { return game_.number(); }
    // Puts what an application is delivered with into a folder: the pack, and settings by which it finds this server.
    void deliver(const std::string& folder) const;
    // The same for a small application of load mode 1. It brings what the start screen shows, and gets the rest here.
    void deliverSmall(const std::string& folder);

    // A step is a file ("regionlist.xml"), a page ("register"), a request of the game by its number ("1004"), or the
    // "link" to the game. It counts for everything that has it in its name.
    void behave(const std::string& step, DemoManner manner);
    DemoManner mannerAt(const std::string& step) const;
    void hangUp(); // on all who play
    void forget(); // everybody who has played, what they have said, and how it was to behave
    // Calls back after the 5 seconds of a slow step.
    void later(const Callback<void()>& action);

    DemoPlayer& player() const { return *players_.back(); } // who has come last, to let something happen to him
    void happen(const std::string& event);                  // to him; throws when there is no such event, or nobody
    static constexpr int FIRST_LEVEL = 45;
    int firstLevel = FIRST_LEVEL; // of new players

    // What a client has said that the server does not understand. A walk fails when something stands here.
    std::vector<std::string> complaints;
    void complain(const std::string& about);
    bool talksNonsense = false; // then no answer of the client can be wrong
    std::set<int> unanswered;   // requests that no feature knows yet
    struct Said {
        int opcode;
        double at;    // milliseconds of the clock
        Bytes body{}; // of what the server has said
    };
    std::vector<Said> talk; // all messages so far, of both sides

    // What the players have been charged, and for which request: when the server got it, not when it was answered.
    struct Taken {
        int opcode;
        double asked; // milliseconds of the clock
        int property; // GamePropertyKeys::COIN, for one
        int amount;
    };
    std::vector<Taken> taken;

    std::set<std::string> served; // pages and files that clients have asked for and got

    std::optional<Bytes> file(const std::string& path) const; // of the pack, masked under its hashed name
    DemoAccounts accounts;

private:
    void writeSettings(const std::string& folder, const std::string& edition) const;
    void onVisit(const Ref<DemoConnection>& connection);
    void onPlayer(const Ref<DemoConnection>& connection);

    const std::string resources_;
    std::map<std::string, std::string> hashed_; // the own path of each file by its hashed one
    DemoPort web_;
    DemoPort game_;
    std::vector<Ref<DemoVisit>> visits_;
    std::vector<Ref<DemoPlayer>> players_;
    std::map<std::string, DemoManner> manners_;
    std::list<Timer> delays_;
};
