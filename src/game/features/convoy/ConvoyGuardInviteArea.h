#pragma once
#include "game/features/convoy/ConvoyRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <vector>

class BaseTextField;
class IconButton;
class ScrollList;
class SkinBitmap;

// Here the player asks somebody to guard his boat: friends are listed at the left, other players at the right. He asks
// one at a time, and waits for the answer.
class ConvoyGuardInviteArea : public Sprite {
public:
    ConvoyGuardInviteArea();
    ~ConvoyGuardInviteArea() override;

    void updateFriendList(const std::vector<ConvoyFriendRecord>& friends);
    void updateStrangerList(const std::vector<ConvoyStrangerRecord>& strangers);
    void startInviteWait(int endTime); // in server seconds
    void clear();                      // ends the wait and closes both lists
    void tick();                       // once a second

private:
    enum Kind { FRIEND = 1, STRANGER = 2 };
    struct Side {
        Ref<Sprite> layer; // all parts but the list
        Ref<IconButton> button;
        Ref<SkinBitmap> image, chosenGround, helpGround;
        Ref<BaseTextField> help;
        Ref<ScrollList> list;
    };
    Side makeSide(Kind kind);
    static void close(const Side& side, bool withHelp);
    void open(Kind kind);
    void addRow(Kind kind, const std::string& html, const Long64& id, const std::string& name);
    void ask(Kind kind, const Long64& id, const std::string& name);
    void showWaiting(bool waits);

    Side friends_, strangers_;
    Ref<BaseTextField> request_, cancel_;
    std::string askedName_;
    int endTime_ = 0; // of the wait for an answer; 0 when nobody has been asked
};
