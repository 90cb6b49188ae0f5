#pragma once
#include "demo/server/DemoFeature.h"

#include <list>
#include <string>

// What the player has to wait for, by CdQueueTypes. Gold ends a wait, and buys another queue for the forge. Other
// features begin a wait here:
//
//   player.feature<QueuesFeature>().begin(CdQueueTypes::ARENA, 300);
class QueuesFeature : public DemoFeature {
public:
    explicit QueuesFeature(DemoPlayer& owner);

    // In the first queue that is free; false when all are busy. Somebody who has a queue of his own is named by his id.
    bool begin(int type, int seconds, const std::string& whose = "");
    bool isBusy(int type, const std::string& whose = "") const;
    void end(int type, int seconds = 0); // whoever of this type waits does so no longer than that
    void enter() override;

private:
    struct Queue {
        int type;
        int index;
        const char* name;
        bool isOpen = true;
        int end = 0;
        std::string whose{};
    };

    void forge(int minutes);
    void CG_QUICK_CD(ByteReader& body);
    void CG_OPEN_CD(ByteReader& body);

    void add(int type, const std::string& whose);
    int& kept(const Queue& queue, const char* what, int first = 0) const;
    Queue* find(int type, int index);
    void tell(const Queue& queue);

    std::list<Queue> queues_; // a question may wait for its answer meanwhile
};
