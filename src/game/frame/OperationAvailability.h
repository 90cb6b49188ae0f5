#pragma once

class BuildingFunctionHandler;

// What a tap on a building or on a choice of an NPC opens without the server.
class OperationAvailability {
public:
    static constexpr int UNKNOWN = 0;  // nobody here knows this function
    static constexpr int OPENED = 1;   // done
    static constexpr int DECLINED = 2; // the server has to be asked

    static int canOper(int functionId, int param);                 // opens it if it can
    static void registerHandler(BuildingFunctionHandler& handler); // in the place of an earlier one for its function
};
