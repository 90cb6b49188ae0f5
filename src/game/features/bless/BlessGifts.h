#pragma once
#include "game/data/ItemInstanceRecord.h"

#include <array>
#include <vector>

// What there is to win at the shrine: for players below VIP level 4, for those below level 6, and for all above.
using BlessGifts = std::array<std::vector<Ref<ItemInstanceRecord>>, 3>;
