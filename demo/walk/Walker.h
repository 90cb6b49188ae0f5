#pragma once
#include "demo/server/DemoServer.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"

#include <functional>
#include <string>

// The phone that a walk is played on.
struct Phone {
    int width = 960; // in pixels
    int height = 640;
    double density() const; // as such a device has it
};

// The player. He waits up to a minute of the game's time for what he looks for; when it does not come, the walk has
// failed, and says what was there instead. Whatever he looks for has a name, and the first of these that fits counts:
//
//   "Buy", "Ma Chao"         what it reads, whole or in part; a tap goes to just these words, so also to a link
//   "component_btn_stamina"  its interface picture
//   "item/1014", "townhall"  its loaded picture by its file, with as much of the path as it needs
//   "slot 3:1"               a place for an item: the bag by BagPackIds, and the slot in it
class Walker : public Object {
public:
    struct Place {
        std::string device;   // the folder of all that the device and the server keep
        std::string pictures; // where they go
        Phone phone;
    };
    Walker(std::string walk, const Place& place);
    ~Walker() override;

    void start();     // the application, with a tap on its icon; from then on the start screen, as on a new device
    void enterGame(); // the same, and on into the city as a new player
    void signUp();    // on the start screen: a friend, Lin, gets an account and a role, and comes into the city
    void seeCity();
    void loseLink();                              // the server hangs up; he reads so, and logs in again
    void leaveBattle();                           // by the window that ends it, whichever it is
    void close();                                 // what lies on top, by its ×: a window or a scene
    void openFeature(const std::string& button);  // of the tool bar, on whichever page it is
    void openActivity(const std::string& button); // of the board at the top right, wherever it is there

    // ---- Touches

    void tap(const std::string& what);
    void doubleTap(const std::string& what);
    void hold(const std::string& what); // until he lets go
    void drag(const std::string& what, const std::string& where);
    void take(const std::string& what, const std::string& where); // the same, but he still holds it
    void take(const std::string& what, Point where);
    void letGo();
    void act(const std::function<void()>& action); // something that the client does, as if a tap had led to it
    // A point of the screen in units from its upper left corner; from its right and lower edges where they are
    // negative. For what has no name.
    static Point at(double x, double y);
    void tapAt(Point point);
    void holdAt(Point point);
    void swipe(Point from, Point to);

    // ---- Typing. What is typed replaces what was there.

    void fill(const std::string& reads, const std::string& text); // the input by what it reads
    void fill(int field, const std::string& text);                // they are counted from 1, from the top down

    // ---- Looking

    void see(const std::string& what);                                          // waits for it
    void seeNoMore(const std::string& what);                                    // waits until it has gone
    bool sees(const std::string& what) const;                                   // right now
    void wait(const std::string& what, const std::function<bool()>& condition); // `what` says what shall come true
    void pass(double seconds);
    void picture(const std::string& name); // to out/pictures/WALK/NN-NAME.png
    // For what moves: so many pictures of a part of the screen on one sheet, one `every` so many seconds.
    void film(const std::string& name, const Rect& part, int pictures = 20, double every = 0.1);

    void note(const std::string& figure, double value); // into out/pictures/WALK/figures, where ./bench finds it

    bool wantsGuides = false; // else he is rid of the tutorial at once
    bool takesPictures = true;
    // When somebody wants to know, every frame is painted, and this hears how many milliseconds it kept a core busy.
    Callback<void(double)> onFrame;

    Callback<void(Point)> beforeTap; // hears where

    void finish();                              // looks for what went wrong unseen
    void reportFailure(const std::string& why); // with a picture and all that can be read

    std::string package() const { return device_ + "/package"; } // what the application was delivered with
    DemoServer server;
    Phone phone;

private:
    Ref<DisplayObject> find(const std::string& what) const;
    Ref<DisplayObject> await(const std::string& what);
    Ref<DisplayObject> awaitRest(const std::string& what);
    bool isReachable(const DisplayObject& object, const std::string& words = "") const;
    void moveTo(Point to); // with the finger down
    void fillInput(const Ref<TextField>& field, const std::string& text);
    std::vector<Ref<TextField>> inputs() const;
    void skipGuides() const;
    std::string pictureFile(const std::string& name) const;

    static DemoServer::Options prepare(const std::string& device);
    void startAnew();
    void paintFrame();
    bool until(const std::function<bool()>& condition, double mostMilliseconds);
    void findSecrets() const;
    void findMissing() const;
    std::string keyringFile() const { return device_ + ".keyring"; }

    // How long the client has kept a core busy since its last frame: neither the walker's own looking counts, nor
    // the server's work.
    struct Stopwatch {
        double sum = 0, since = 0;
        void go();
        void stop();
    } busy_;

    const std::string walk_;
    const std::string device_;
    const std::string pictures_;
    Ref<Stage> stage_;
    bool isHolding_ = false;                     // a finger is down
    std::map<std::string, std::string> keyring_; // the device's, where no program can read it
    std::vector<std::string> secrets_;           // what has been typed into masked inputs
};
