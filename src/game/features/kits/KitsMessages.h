#pragma once

struct KitsMessages {
    static void CG_KITS_BONUS(); // claims the newest bonus bag
};
