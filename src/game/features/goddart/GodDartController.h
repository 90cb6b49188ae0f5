#pragma once
#include "core/mvc/IController.h"
#include "game/features/goddart/GodDartStateRecord.h"

// The player throws a dart at a turning wheel. What he wins is decided by the server; the wheel comes to rest with that
// prize below his dart.
class GodDartController : public IController {
public:
    enum State {
        READY = 1,    // to start a throw
        SPINNING = 2, // until the server says what the dart has hit
        HIT = 3,
        FINISHED = 4, // that was the last one
    };
    int state = -1;
    GodDartStateRecord data;

    void throwDart();         // once for each start
    bool holdsPlayer() const; // the wheel turns, so the scene should not be left

    // ---- What the server says

    void dartInfoReceived(const GodDartStateRecord& info);
    void throwStarted(int result); // 1: it has
    void throwResultReceived(int prize, int finished);
    void dartEnded();

    void clear() override { isFirst_ = true; }

private:
    bool canThrow_ = false;
    int thrownAt_ = 0;    // in server seconds
    bool isFirst_ = true; // the button of the HUD is still to come
};
