#pragma once
#include "demo/server/DemoServer.h"
#include "runtime/display/Stage.h"

#include <functional>
#include <string>

// The phone that a walk is played on.
struct Phone {
    int width = 960; // in pixels
    int height = 640;
    double density() const; // as such a device has it
};

// The player. Whatever he looks for is named by its text, whole or in part, or by its interface picture. He waits for
// it up to a minute of the game's time; when it does not come, the walk has failed, and says what was there instead.
class Walker : public Object {
public:
    struct Place {
        std::string device;   // the folder of all that the device and the server keep
        std::string pictures; // where they go
        Phone phone;
    };
    Walker(std::string walk, const Place& place);
    ~Walker() override;

    void start();     // the application, with a tap on its icon
    void enterGame(); // the same, and on into the city as a new player
    void signUp();    // on the start screen: a friend, Lin, gets an account and a role, and comes into the city
    void seeCity();
    void tap(const std::string& what);
    void tapAt(Point point); // in stage units
    void swipe(Point from, Point to);
    void holdAt(Point point); // until he lets go
    void letGo();
    void fill(int field, const std::string& text); // types into an input; they are counted from 1, from the top down
    void see(const std::string& what);             // waits for it
    void seeNoMore(const std::string& what);       // waits until it has gone
    bool sees(const std::string& what) const;      // right now
    void wait(const std::string& what, const std::function<bool()>& condition); // `what` says what did not come true
    void pass(double seconds);
    void picture(const std::string& name); // to out/pictures/WALK/NN-NAME.png

    void finish();                              // looks for what went wrong unseen
    void reportFailure(const std::string& why); // with a picture and all that can be read

    std::string package() const { return device_ + "/package"; } // what the application was delivered with
    DemoServer server;
    Phone phone;

private:
    Ref<DisplayObject> find(const std::string& what) const;
    Ref<DisplayObject> await(const std::string& what);
    bool isReachable(const DisplayObject& object) const;

    static DemoServer::Options prepare(const std::string& device);
    bool until(const std::function<bool()>& condition, double mostMilliseconds);
    void findSecrets() const;
    std::string keyringFile() const { return device_ + ".keyring"; }

    const std::string walk_;
    const std::string device_;
    const std::string pictures_;
    Ref<Stage> stage_;
    std::map<std::string, std::string> keyring_; // the device's, where no program can read it
    std::vector<std::string> secrets_;           // what has been typed into masked inputs
};
