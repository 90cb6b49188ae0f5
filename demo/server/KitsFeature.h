#pragma once
#include "demo/server/DemoFeature.h"

// The strategist has left the player a few silk bags, and each asks for something. A new one comes when the last has
// been paid out.
class KitsFeature : public DemoFeature {
public:
    explicit KitsFeature(DemoPlayer& owner);

    void check(); // the player may have done what the newest asks
    void enter() override;

private:
    void CG_KITS_BONUS(ByteReader&);

    int& newest() const;
    int& status() const;
    bool isFulfilled() const;
    void fulfil();
    void setStatus(int reached);
    void write(ByteWriter& body, int kit) const;
};
