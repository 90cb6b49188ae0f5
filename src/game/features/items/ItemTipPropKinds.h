#pragma once

// What the properties of an item's template tell.
struct ItemTipPropKinds {
    static constexpr int PERLEVEL = 1; // what each level adds
};
