#pragma once

// Whoever shows features that the server opens to the player one by one.
class IFunctionRightListener {
public:
    virtual ~IFunctionRightListener() = default;

    virtual void applyAllRights() = 0;        // the server has told which are open; others may have been closed
    virtual void applyRight(int rightId) = 0; // this one has just been opened
};
