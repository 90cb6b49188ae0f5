/*
 * Wraps makeClip for the command line: it reads the description, writes the clip, and ends with 2
 * for a wrong call and 1 when reading, making or writing fails.
 */
#include "demo/tools/ClipMaker.h"
#include "runtime/files/Files.h"

#include <cstdio>
#include <filesystem>

// Makes a clip file from its description: see docs/formats.md.
int main(int count, char** arguments) {
    if (count != 3) {
        std::fprintf(stderr, "usage: %s DESCRIPTION CLIP\n", arguments[0]);
        return 2;
    }
    try {
        // Made absolute so that even a bare "hero.txt" has a parent folder; the pictures are
        // looked for there, beside the description.
        const std::filesystem::path source = std::filesystem::absolute(arguments[1]);
        const std::optional<Bytes> description = Files::read(source.string());
        if (!description)
            throw DataError("it cannot be read");
        const Bytes clip = makeClip(textOf(*description), source.parent_path().string());
        if (!Files::write(std::filesystem::absolute(arguments[2]).string(), clip))
            throw DataError(std::string(arguments[2]) + " cannot be written");
    } catch (const DataError& error) {
        std::fprintf(stderr, "%s: %s\n", arguments[1], error.what());
        return 1;
    }
}
