/*
 * Runs the gallery, either as a window to leaf through or as a writer of PNG files. The words of
 * the command line become Options, and a folder in them decides which of the two happens. Both
 * ways do the same with a page: they put a new sheet on a stage and let the page fill it. The
 * writer takes a new stage for each page and moves the time on by itself, while the browser keeps
 * one stage and leaves the time to the loop. The program ends with 2 for words it can't read and
 * with 1 for pictures or a window it can't provide.
 */
#include "core/interactive/cursor/PointerRoles.h"
#include "demo/gallery/Gallery.h"
#include "runtime/app/Loop.h"
#include "runtime/app/Window.h"
#include "runtime/base/Numbers.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Clock.h"

#include <cstdio>
#include <filesystem>

namespace {

constexpr const char* HELP = R"(gallery [OPTION...] [PAGE...]
  Shows what can be drawn. The arrow keys and taps turn the pages, Escape ends.
  --pictures FOLDER   writes the pages as pictures, without a window
  --density NUMBER    pixels of the picture or window for each unit of the page (1)
)";

struct Options {
    std::string pictures;
    double density = 1;
    std::vector<GalleryPage> pages;
};

// Nothing when the words make no sense.
std::optional<Options> read(const std::vector<std::string>& words) {
    Options options;
    for (size_t i = 0; i < words.size(); ++i) {
        // An option that stands last has no value. It is then looked up as a page name, fails
        // there, and so leads to the help text.
        const bool hasValue = i + 1 < words.size();
        if (words[i] == "--pictures" && hasValue) {
            options.pictures = std::filesystem::absolute(words[++i]).string();
        } else if (words[i] == "--density" && hasValue) {
            options.density = toNumber(words[++i]);
        } else {
            // A word that adds no page is a mistake, which the unchanged size reveals.
            const size_t before = options.pages.size();
            for (const GalleryPage& page : GalleryPage::all())
                if (page.name == words[i])
                    options.pages.push_back(page);
            if (options.pages.size() == before)
                return {};
        }
    }
    // The browser divides by the number of pages, so the list must not stay empty.
    if (options.pages.empty())
        options.pages = GalleryPage::all();
    if (options.density < 0.25 || options.density > 8)
        return {};
    return options;
}

// The number of a page is its place in the whole gallery, so its file keeps its name.
std::string fileName(const GalleryPage& page) {
    int number = 1;
    for (const GalleryPage& other : GalleryPage::all()) {
        // Pages are told apart by their fill function, not by their name. The third page of the
        // gallery gets "03-" even when it is the only one asked for.
        if (other.fill == page.fill)
            break;
        ++number;
    }
    return (number < 10 ? "0" : "") + std::to_string(number) + "-" + page.name + ".png";
}

bool writePictures(const Options& options) {
    Clock::hold();
    bool written = true;
    for (const GalleryPage& page : options.pages) {
        const Ref<Stage> stage = make<Stage>(GalleryPage::WIDTH, GalleryPage::HEIGHT, options.density);
        const Ref<Sprite> sheet = make<Sprite>();
        stage->add(sheet);
        page.fill(*sheet);
        // The page tells its moment in seconds, the loop takes milliseconds: 1.5 becomes 1500.
        Loop::advance(page.seconds * 1000);
        const std::string path = options.pictures + "/" + fileName(page);
        // One failure does not keep the other pages from being written, but it is remembered for
        // the exit code.
        if (!stage->savePng(path)) {
            std::fprintf(stderr, "cannot write %s\n", path.c_str());
            written = false;
        }
    }
    return written;
}

class Browser : public Object {
public:
    explicit Browser(const Options& options)
        : pages_(options.pages), stage_(make<Stage>(GalleryPage::WIDTH, GalleryPage::HEIGHT, options.density)),
          window_(*stage_, "Gallery") {
        stage_->tapped.add({this, &Browser::onTap});
        stage_->keyPressed.add({this, &Browser::onKey});
        turn(0);
    }

private:
    void turn(int by) {
        const int count = int(pages_.size());
        // Adding the count keeps the remainder from going negative: with five pages, one step back
        // from 0 gives (0 - 1 + 5) % 5 = 4.
        shown_ = (shown_ + by + count) % count;
        stage_->removeAll();
        const Ref<Sprite> sheet = make<Sprite>();
        stage_->add(sheet);
        pages_[shown_].fill(*sheet);
    }

    // On whatever takes no taps itself.
    void onTap(const PointerEvent& event) {
        // A tap on something that answers taps belongs to that thing and must not turn the page
        // too.
        for (const Ref<DisplayObject>& object : stage_->objectsAt(event.position))
            if (object.as<IClickable>() || object.as<IPressable>())
                return;
        turn(1);
    }

    void onKey(const KeyEvent& event) {
        if (event.code == Key::RIGHT || event.code == Key::DOWN || event.code == Key::SPACE)
            turn(1);
        if (event.code == Key::LEFT || event.code == Key::UP)
            turn(-1);
        if (event.code == Key::ESCAPE)
            Loop::quit();
    }

    std::vector<GalleryPage> pages_;
    // Has to stand before the window, which is built from it: members are made in the order of
    // their declaration.
    Ref<Stage> stage_;
    Window window_;
    int shown_ = 0;
};

} // namespace

int main(int count, char** words) {
    const std::optional<Options> options = read({words + 1, words + count});
    if (!options) {
        std::fputs(HELP, stderr);
        return 2;
    }
    if (!options->pictures.empty())
        return writePictures(*options) ? 0 : 1;
    if (!Window::possible()) {
        std::fputs("There is no screen here. `--pictures FOLDER` writes the pages as pictures.\n", stderr);
        return 1;
    }
    // Held here until the loop ends, since the browser owns the stage and the window.
    const Ref<Browser> browser = make<Browser>(*options);
    Loop::run();
}
