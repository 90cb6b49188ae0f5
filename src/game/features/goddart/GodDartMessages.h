/*
 * Declares the GodDart requests as static functions, usable as plain callbacks.
 */
#pragma once

struct GodDartMessages {
    static void CG_THROW_DART_START();
    static void CG_THROW_DART();
    static void CG_DART_CONTINUE();
};
