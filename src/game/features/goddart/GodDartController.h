#pragma once
#include "core/mvc/IController.h"
#include "game/features/goddart/GodDartStateRecord.h"
#include "game/frame/PendingRequest.h"

// The player throws a dart at a turning wheel. The server decides about the prize, and the wheel comes to rest with
// that prize below the dart.
class GodDartController : public IController {
public:
    enum State {
        READY = 1,    // the player can start a throw
        SPINNING = 2, // the wheel turns until the server says what the dart has hit
        HIT = 3,      // the dart sticks, and there may be another throw
        FINISHED = 4, // the dart sticks, and there is no other throw
    };
    int state = -1;
    GodDartStateRecord data;
    int answeredStarts = 0; // how often the server has allowed or refused a throw

    void throwDart();         // sends one throw for each start; another one only when that has no answer
    bool holdsPlayer() const; // whether the player has to stay, since the wheel turns

    // ---- What the server says

    void dartInfoReceived(const GodDartStateRecord& info);
    void throwStarted(int result); // 1 when the wheel may turn, anything else is a refusal
    void throwResultReceived(int prize, int finished);
    void dartEnded();

    void clear() override { isFirst_ = true; }

private:
    bool hasThrown_ = false; // since the wheel turns
    PendingRequest throw_;
    bool isFirst_ = true; // the HUD has no button for the wheel yet
};
