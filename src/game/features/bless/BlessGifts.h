#pragma once
#include "game/data/ItemInstanceRecord.h"

#include <array>
#include <vector>

// What there is to win: for everybody, and more of it from VIP level 4 and from 6 on.
using BlessGifts = std::array<std::vector<Ref<ItemInstanceRecord>>, 3>;
