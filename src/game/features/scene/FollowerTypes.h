#pragma once

// Who walks with a hero.
struct FollowerTypes {
    static constexpr int BEAUTY_TYPE = 1;
    static constexpr int EUDEMON_TYPE = 2;
};
