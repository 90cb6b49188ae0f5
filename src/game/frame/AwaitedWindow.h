#pragma once
#include "game/frame/Single.h"
#include "runtime/base/Ref.h"

class BasePanel;
class IView;

// A window that opens with the server's answer. The answer may be late: when the player has opened another window or
// gone to another scene meanwhile, he does not wait for this one any more, and it stays closed.
//
//   void MailController::openMail() {
//       mail_.ask();
//       MailMessages::CG_LETTERS();
//   }
//   void MailController::onLetters(const Letters& letters) {
//       if (mail_.isFor(views().mail))
//           views().mail().showLetters(letters); // opens it, or fills the open one
//   }
class AwaitedWindow {
public:
    void ask(); // with the request that opens the window

    // With each answer: whether that window is to show it. It is open, or it may open now. The server may also open a
    // window unasked, as after a talk, but only where there is none, and not the one that the player has just closed.
    template <class View> bool isFor(const Single<View>& view) {
        const View* made = view.ifMade();
        const bool isOpen = made && made->isOpen();
        const bool mayOpen = isAsked_ ? isStillWanted() : isFree(made);
        return isOpen || mayOpen;
    }

    // For a window that only ever opens after a request, and takes the answer in another way when it is open.
    bool isStillWanted();

private:
    static bool isFree(const IView* view);

    bool isAsked_ = false;
    Weak<BasePanel> window_; // where the player was when he asked
    int scene_ = 0;          // its kind, of SceneTypeIds
};
