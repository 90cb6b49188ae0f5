#pragma once

// The role of a controller that can open what a building or a talk with an NPC offers without asking the server.
class BuildingFunctionHandler {
public:
    virtual ~BuildingFunctionHandler() = default;

    virtual bool openFunction(int param) = 0; // false when the function cannot be opened
    virtual int functionId() const = 0;       // SceneTypeIds::FUNC_...
};
