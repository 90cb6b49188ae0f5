/*
 * Turns recipes into finished files and keeps them on a shelf, a folder of files named by a hash
 * of what they are made from. `draw` finds the recipes whose file is absent, forks worker
 * processes that make and store them, and then clears out what is old. `result` reads from the
 * shelf alone, so a recipe has to be drawn before it is asked for.
 */
#include "demo/artist/Workshop.h"

#include "core/res/PackedImages.h"
#include "demo/artist/Animations.h"
#include "demo/artist/Artwork.h"
#include "demo/artist/Film.h"
#include "demo/artist/Jpeg.h"
#include "demo/artist/Kinds.h"
#include "demo/artist/sound/Orchestra.h"
#include "runtime/base/Numbers.h"
#include "runtime/files/Files.h"
#include "runtime/files/Packing.h"

#include <atomic>
#include <cstdio>
#include <filesystem>
#include <new>
#include <sys/mman.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace {

Point pairOf(const std::string& text, char between) {
    const size_t middle = text.find(between);
    if (middle == std::string::npos)
        throw DataError("a layer needs both: box=200x150 and at=600,400");
    return {toNumber(text.substr(0, middle)), toNumber(text.substr(middle + 1))};
}

Ref<Picture> drawPicture(const Recipe& recipe) {
    if (recipe.width < 1 || recipe.height < 1)
        throw DataError("\"" + recipe.name + "\" has no size");
    // Large pictures have fewer dots to a px: their details are larger, too.
    const int area = recipe.width * recipe.height;
    // 200x150 is 30000 and gets 3 dots to a px, 500x300 is 150000 and gets 2, 1000x800 is 800000
    // and gets 1.
    const int dots = area > 1000 * 700 ? 1 : area > 400 * 300 ? 2 : 3;
    Artwork art(recipe.width, recipe.height, dots);
    for (const std::string& layer : recipe.layers) {
        const Words words(layer);
        const auto kind = kinds().find(words.kind());
        if (kind == kinds().end())
            throw DataError("nobody can draw \"" + words.kind() + "\"");
        // A layer with a box is drawn as a part of its own and then put into the whole at the
        // place given by `at`. Without `at` the empty text makes `pairOf` throw.
        if (const std::string box = words.text("box"); !box.empty()) {
            const Point size = pairOf(box, 'x');
            Artwork part(size.x, size.y, dots == 2 ? 2 : 3); // so that its dots fit into those of the whole
            kind->second(part, words);
            art.stand(part, pairOf(words.text("at"), ','), words.has("mirrored"));
        } else {
            kind->second(art, words);
        }
        // Has to follow the drawing, because the kinds mark their words by asking for them.
        words.finish();
    }
    return art.picture();
}

Animation drawAnimation(const Recipe& recipe) {
    const Words words(recipe.layers.front());
    const auto motion = motions().find(words.kind());
    if (motion == motions().end() || recipe.layers.size() > 1)
        throw DataError("\"" + recipe.name + "\" is no animation");
    const Animation animation = motion->second(words);
    words.finish();
    return animation;
}

// Forgets what has not been used for a week.
void tidy(const std::string& shelf) {
    namespace fs = std::filesystem;
    std::error_code ignored; // another program may do the same
    const fs::file_time_type old = fs::file_time_type::clock::now() - std::chrono::hours(24 * 7);
    for (const auto& entry : fs::directory_iterator(shelf, ignored))
        if (entry.last_write_time(ignored) < old)
            fs::remove(entry.path(), ignored);
}

} // namespace

Workshop::Workshop(const Recipes& recipes, Stamps stamps, std::string shelf)
    : recipes_(recipes), stamps_(std::move(stamps)), shelf_(std::move(shelf)) {
    setSymbols(recipes.symbols);
}

std::string Workshop::fileOf(const Recipe& recipe) const {
    // Without a point `find` gives npos, and npos + 1 is 0, so a recipe into "common" adds that
    // whole name, while one into "maps/town.jpg" adds just "jpg".
    std::string made = stamps_.at("") + "\n" + recipe.into.substr(recipe.into.find('.') + 1) + "\n" + recipe.written();
    for (const std::string& layer : recipe.layers) {
        if (const auto stamp = stamps_.find(layer.substr(0, layer.find(' '))); stamp != stamps_.end())
            made += "\n" + stamp->second;
        // The same step to 0 lets a plain sword and symbol=sword both find the symbol "sword". Its
        // parts go into the hash, so a changed outline gives new file names to the pictures that
        // mention it.
        for (const std::string& word : wordsOf(layer))
            if (const auto symbol = recipes_.symbols.find(word.substr(word.find('=') + 1));
                symbol != recipes_.symbols.end())
                for (const SymbolPart& part : symbol->second)
                    made += "\n" + part.words + " " + part.outline;
    }
    return shelf_ + "/" + Packing::md5(bytesOf(made));
}

Bytes Workshop::make(const Recipe& recipe) const {
    if (recipe.into.ends_with(".img"))
        return AnimationFile::write(drawAnimation(recipe));
    if (recipe.into.ends_with(".mp3"))
        return recordingOf(Score(recipe.layers));
    const Ref<Picture> picture = drawPicture(recipe);
    if (recipe.into.ends_with(".jpg"))
        return jpegOf(*picture, 92);
    if (recipe.into.ends_with(".png"))
        return picture->png();
    if (recipe.into.ends_with(".flv"))
        return filmOf(*picture);
    return PackedImages::write({PackedImageRecord::of("", *picture)});
}

bool Workshop::isDrawn(const Recipe& recipe) const {
    return Files::exists(fileOf(recipe));
}

Bytes Workshop::result(const Recipe& recipe) const {
    const std::optional<Bytes> bytes = Files::read(fileOf(recipe));
    if (!bytes)
        throw DataError(recipe.place + ": \"" + recipe.name + "\" was not drawn");
    // The new time tells `tidy` that the file is still in use. Failing to set it does not matter
    // for the bytes already read.
    std::error_code ignored;
    std::filesystem::last_write_time(fileOf(recipe), std::filesystem::file_time_type::clock::now(), ignored);
    return *bytes;
}

void Workshop::draw(const std::vector<Recipe>& wanted) {
    std::vector<const Recipe*> missing;
    for (const Recipe& recipe : wanted)
        if (!isDrawn(recipe))
            missing.push_back(&recipe);
    if (missing.empty())
        return;

    // Each core has a process of its own, since pictures are not made for several threads. The next recipe is counted
    // in memory that they share.
    struct Shared {
        std::atomic<size_t> next{0};
        std::atomic<int> failed{0};
    };
    // Has to be mapped before the fork: children get copies of ordinary memory, and a counter
    // there would start at 0 in each of them.
    void* memory = mmap(nullptr, sizeof(Shared), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED)
        throw DataError("there is no memory to share");
    Shared* shared = new (memory) Shared;
    // `hardware_concurrency` may return 0, hence at least 1. With 3 missing recipes on 8 cores
    // there are 3 workers.
    const size_t workers = std::min<size_t>(missing.size(), std::max(1u, std::thread::hardware_concurrency()));
    std::fflush(nullptr);
    for (size_t i = 0; i < workers; ++i) {
        if (fork() != 0)
            continue;
        // Each `next++` hands out an index once over all processes. With 5 recipes and 2 workers,
        // 0 to 4 are drawn, and 5 and 6 end the loops.
        for (size_t next = shared->next++; next < missing.size(); next = shared->next++) {
            const Recipe& recipe = *missing[next];
            try {
                Files::write(fileOf(recipe), make(recipe));
            } catch (const std::exception& error) {
                std::fprintf(stderr, "%s: %s\n", recipe.place.c_str(), error.what());
                ++shared->failed;
            }
        }
        // Ends the child here, without destructors or exit handlers, so that it never runs the
        // parent's code below.
        _exit(0);
    }
    bool died = false;
    for (size_t i = 0; i < workers; ++i) {
        int status = 0;
        wait(&status);
        // Shows a worker that crashed, which `failed` cannot count.
        died |= status != 0;
    }
    tidy(shelf_);
    // Read before `munmap` takes the memory away.
    const int failed = shared->failed;
    munmap(memory, sizeof(Shared));
    drawn_ += int(missing.size()) - failed;
    if (failed > 0 || died)
        throw DataError(std::to_string(failed) + " recipes could not be made");
}
