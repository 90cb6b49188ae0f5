#pragma once
#include "core/ui/core/StyledSprite.h"

class SkinBitmap;

// What a job is good at, in stars.
class RoleStarRating : public StyledSprite {
public:
    RoleStarRating();
    void update(int life, int defence, int attack); // 1 to 5 each

private:
    Ref<SkinBitmap> addRow(const std::string& icon);

    const Ref<SkinBitmap> life_;
    const Ref<SkinBitmap> defence_;
    const Ref<SkinBitmap> attack_;
};
