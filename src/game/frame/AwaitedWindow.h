#pragma once
#include "game/frame/Single.h"

#include <initializer_list>

class IView;

// What opens with the server's answer. The answer may be late: when the player has closed the window in which he asked,
// opened another one or asked for it, gone to another scene or begun to type meanwhile, he does not wait any more.
//
//   void MailController::onLetters(const Letters& letters) {
//       if (AwaitedWindow<OpcodeTable::CG_LETTERS>::takeFor(views().mail))
//           views().mail().showLetters(letters); // opens it, or fills the open one
//   }
//
// The numbers are those of the requests that the message answers; CG_CLICK_BUILDING is also for what a talk leads to.
// The link tells of all requests that are sent, so whoever opens the window in a new way has nothing to do but to ask
// the server. Whatever else it finds, each message uses up its answer once, with one of these. They differ in what they
// say when nobody has asked the server:
//
//   takeFor     yes, but only where no window is open, and not for the one that the player has just closed
//   takeWanted  no
//   takeLate    no: what the server says by itself shows at once, whatever is open
template <int... REQUESTS> class AwaitedWindow;

class Awaited {
public:
    // The link tells of each request, and when it is a new one, from which nobody waits for anything yet.
    static void onRequest(int request);
    static void onConnect();

    static bool isDue(int request); // whether an answer to it is still to come

protected:
    using Requests = std::initializer_list<int>;
    enum State { UNASKED, WAITS, LEFT };

    static State take(Requests requests, const IView* view = nullptr);
    static bool addWindows(Requests requests);
    static bool isFree(const IView* view);
    template <class View> static bool isOpen(const Single<View>& view) {
        const View* made = view.ifMade();
        return made && made->isOpen();
    }
};

template <int... REQUESTS> class AwaitedWindow : Awaited {
public:
    template <class View> static bool takeFor(const Single<View>& view) {
        const State state = takeWindow(view.ifMade());
        return isOpen(view) || state == WAITS || (state == UNASKED && isFree(view.ifMade()));
    }
    static bool takeWanted() { return takeWindow() == WAITS; }
    // For requests that mostly open nothing, or that the client also makes by itself.
    static bool takeLate() { return take({REQUESTS...}) == LEFT; }
    // For those that are always for a window. An open one is never too late for an answer.
    template <class View> static bool takeLate(const Single<View>& view) {
        return takeWindow(view.ifMade()) == LEFT && !isOpen(view);
    }

private:
    // These requests are for a window: whoever sends one waits for no other. That is known from the program's start.
    static inline const bool isKnown = addWindows({REQUESTS...});
    static State takeWindow(const IView* view = nullptr) { return isKnown ? take({REQUESTS...}, view) : UNASKED; }
};
