#pragma once

// The role of a part of the HUD that shows only the features which the server has opened to the player.
class IFunctionRightListener {
public:
    virtual ~IFunctionRightListener() = default;

    virtual void applyAllRights() = 0;        // the server has told of all rights; some may be gone
    virtual void applyRight(int rightId) = 0; // the server has opened one more
};
