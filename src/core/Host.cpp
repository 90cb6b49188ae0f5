/*
 * Makes the one Host when it is first asked for.
 */
#include "core/Host.h"

Host& Host::instance() {
    static Host host;
    return host;
}
