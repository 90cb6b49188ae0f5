/*
 * Plays the part of the player: finds things on the stage by their words or picture names, touches
 * them as a finger would, and lets the client's time pass in between. Nearly all of it rests on
 * `find`, which accepts only what a finger could reach, and on `until`, which drives the loop
 * while a condition is tested. What does not come true in time ends the walk with an exception.
 * `start` has to come first, for it makes the stage. At the end `finish` looks for errors,
 * readable passwords and missing files, and keeps the keyring for a later walker on the same
 * device.
 */
#include "demo/walk/Walker.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/interactive/cursor/PointerRoles.h"
#include "core/load/ResourceLoader.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "demo/server/DemoWork.h"
#include "game/boot/ClientMain.h"
#include "game/boot/LoginMemory.h"
#include "game/features/notices/NewsBox.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/DigitNumber.h"
#include "game/widgets/ItemCell.h"
#include "runtime/app/Device.h"
#include "runtime/app/Loop.h"
#include "runtime/app/PieceworkWatch.h"
#include "runtime/base/Text.h"
#include "runtime/display/Bitmap.h"
#include "runtime/files/Files.h"
#include "runtime/files/Store.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <nlohmann/json.hpp>

namespace fs = std::filesystem;

namespace {

constexpr double PATIENCE = 60'000; // milliseconds

// Of the `Piecework` since the last frame only the longest piece counts: a frame that is due waits for one.
double beforePiece = 0;
double longestPiece = 0;

using Objects = std::vector<Ref<DisplayObject>>;

// From the top down.
void collect(const Sprite& container, Objects& found) {
    // Children are drawn in order, so the last one lies on top. An invisible container is left out
    // with all that is in it.
    for (auto child = container.children().rbegin(); child != container.children().rend(); ++child) {
        if (!(*child)->visible())
            continue;
        // What is inside comes before its container. `find` relies on this order to meet the
        // topmost match first.
        if (const Sprite* inner = dynamic_cast<Sprite*>(child->get()))
            collect(*inner, found);
        found.push_back(*child);
    }
}

// Whether `object` keeps a finger from what lies below. A container never blocks its own contents,
// and a null object, such as a missing parent, blocks nothing.
bool blocks(DisplayObject* object, const DisplayObject& below) {
    const Sprite* container = dynamic_cast<Sprite*>(object);
    if (!container || container->contains(&below))
        return false;
    // Asked before the other kind of blocker, because this one decides for itself and may change
    // its mind.
    if (IPassThroughBlocker* passing = dynamic_cast<IPassThroughBlocker*>(object))
        return !passing->passThrough();
    return dynamic_cast<IMouseBlocker*>(object) != nullptr;
}

// Where a finger goes for it: a text may be much shorter than its box, and only some of its words may be meant.
Point middleOf(const DisplayObject& object, const std::string& words = "") {
    // For "shells" in "Buy 10 shells", `found` is 7 and half of the six letters is 3, so the
    // finger goes to letter 10. If the words are not in the text, the middle of the whole text is
    // taken.
    if (const TextField* field = dynamic_cast<const TextField*>(&object)) {
        const std::string text = field->text();
        const size_t found = std::min(text.find(words), text.size());
        const std::string meant = words.empty() || found == text.size() ? text : words;
        // `found` counts bytes, so the text before it is measured with `textLength` to get an
        // index of letters.
        const int before = meant == words ? textLength(text.substr(0, found)) : 0;
        if (const Rect letter = field->charBounds(before + textLength(meant) / 2); letter.width > 0)
            return field->toStage({letter.x + letter.width / 2, letter.y + letter.height / 2});
    }
    // Also for a text whose middle letter has no width, as when it is empty.
    const Rect bounds = object.bounds();
    return {bounds.x + bounds.width / 2, bounds.y + bounds.height / 2};
}

// A masked field yields nothing, so what is typed there cannot be found by its words.
std::string textOf(const Ref<DisplayObject>& object) {
    const TextField* field = dynamic_cast<TextField*>(object.get());
    return field && !field->masked() ? field->text() : "";
}

// The interface picture of that name, if there is one. What the client has not read yet, it does not show either.
Ref<Picture> skinNamed(const std::string& name) {
    return ResourceStore::imgDataList.contains(name) ? ResourceStore::getImgData(name) : nullptr;
}

// What closes windows and scenes. It has several pictures.
constexpr char CLOSE[] = "×";

bool isClose(const Ref<DisplayObject>& object) {
    const Bitmap* bitmap = dynamic_cast<Bitmap*>(object.get());
    // A bitmap without a picture is ruled out first: it would equal a skin that has not been read
    // yet, since both are null.
    return bitmap && bitmap->picture() &&
           std::ranges::any_of(std::array{"light", "down", "up"}, [&](const std::string& look) {
               return bitmap->picture() == skinNamed("component_close_btn_" + look).get();
           });
}

// Slots are named by pack and index: "slot 1:4" is the cell with `packId` 1 and `slotIndex` 4.
bool isSlot(const Ref<DisplayObject>& object, const std::string& name) {
    const ItemCell* cell = dynamic_cast<ItemCell*>(object.get());
    return cell && name == "slot " + std::to_string(cell->packId) + ":" + std::to_string(cell->slotIndex);
}

} // namespace

double Phone::density() const {
    // A screen of 4 to 3 counts as a tablet: 1024 × 768 gives 3072 on both sides, and so 132,
    // while 2048 × 1536 gets 264. Whole numbers keep the comparison exact.
    const bool isTablet = width * 3 == height * 4;
    return !isTablet ? 326 : width > 1024 ? 264 : 132;
}

// Everything that the device keeps lies in one folder.
DemoServer::Options Walker::prepare(const std::string& device) {
    // This runs while `server` is initialised, so the folders are set before the server is made
    // and before the constructor reads the keyring.
    Files::setFolders({.package = device + "/package",
                       .storage = device + "/storage",
                       .documents = device + "/documents",
                       .caches = device + "/caches",
                       .temporary = device + "/temporary"});
    return {.accounts = device + "/accounts.json"};
}

Walker::Walker(std::string walk, const Place& place)
    : server(prepare(place.device)), phone(place.phone), walk_(std::move(walk)), device_(place.device),
      pictures_(place.pictures + "/" + walk_) {
    Loop::hearsOthers = false;
    server.deliver(package());
    // Left there by `finish` of an earlier part. On an empty device there is none, and the keyring
    // stays as it is.
    if (const std::optional<Bytes> kept = Files::read(keyringFile()))
        nlohmann::json::parse(*kept).get_to(keyring_);
    // Only a pointer is handed over, so the destructor has to take it back before `keyring_` is
    // gone.
    Secrets::useKeyring(&keyring_);
}

Walker::~Walker() {
    Secrets::useKeyring(nullptr);
}

// The first call makes the stage and starts the client. Later calls return to the start screen
// within the same client, so the listeners below are added once.
void Walker::start() {
    if (stage_)
        return startAnew();
    Device& device = Device::instance();
    device.screenWidth = phone.width;
    device.screenHeight = phone.height;
    device.density = phone.density();
    stage_ = make<Stage>(phone.width, phone.height);
    // Time is measured only if `onFrame` is set before the first start.
    if (onFrame) {
        Loop::painting().add({this, &Walker::paintFrame});
        pieceworkWatch = {this, [this](bool begins) {
                              // Closes the count up to this moment, so that `sum` is exact both
                              // where a piece begins and where it ends.
                              busy_.stop();
                              if (begins) {
                                  beforePiece = busy_.sum;
                                  return;
                              }
                              // Takes the piece out of the sum again: with 4 at its beginning and
                              // 7 at its end it took 3, and `sum` goes back to 4.
                              const double took = std::exchange(busy_.sum, beforePiece) - beforePiece;
                              longestPiece = std::max(longestPiece, took);
                          }};
    }
    ClientMain::start(*stage_);
}

void Walker::startAnew() {
    // A finger still down from before would otherwise keep `isReachable` from moving the pointer.
    isHolding_ = false;
    LoginMemory::clear();
    views().show();
}

// The work of the demo is taken off the time. If the clock goes from 100 to 130 while
// `DemoWork::milliseconds` goes from 5 to 15, `stop` adds 20.
void Walker::Stopwatch::go() {
    since = DemoWork::now() - DemoWork::milliseconds;
}

// Also begins the next stretch, so two stops in a row count the time between them, and none of it
// twice.
void Walker::Stopwatch::stop() {
    const double begin = since;
    go();
    sum += since - begin;
}

void Walker::paintFrame() {
    stage_->paintFrame();
    busy_.stop();
    onFrame(std::exchange(busy_.sum, 0) + std::exchange(longestPiece, 0));
    // Begins anew, so that the time spent in `onFrame` is not counted for the next frame.
    busy_.go();
}

void Walker::enterGame() {
    start();
    tap("text_start");
    see("selectchar_create");
    fill(1, "Zhao Yun");
    tap("text_start_up");
    seeCity();
    NewsBox::clear(); // it wants every guest to get an account
}

void Walker::signUp() {
    tap("text_login");
    tap("New account");
    fill(1, "lin@example.org");
    fill(2, "plum-tree");
    fill(3, "plum-tree");
    tap("text_start_up");
    // `fill` takes the first input in reach on whatever page is there. Without this wait, the name
    // could land in the form that was just sent.
    see("selectchar_create");
    fill(1, "Lin");
    tap("text_start_up");
    seeCity();
}

void Walker::seeCity() {
    // It is not enough that the realm has been entered: the scene must be the city and must
    // already be on the stage.
    wait("the city is there", [] {
        const SceneBackground* scene = views().stageLayers->currentScene();
        return views().isEnterGame() && scene && scene->id == SceneTypeIds::CITY && scene->stage();
    });
}

// Ends with the tap that goes back into the game. The caller still has to wait for what he expects
// there.
void Walker::loseLink() {
    server.hangUp();
    see("OK");
    pass(0.5);
    picture("lost");
    tap("OK");
    tap("text_goon");
}

void Walker::leaveBattle() {
    std::string wayOut;
    wait("the battle ends", [&] {
        // The first way that is seen wins, so "Leave" goes before a close button when both are
        // there.
        for (const char* way : {"Leave", "component_close_btn_light", "component_close_btn_up"})
            if (wayOut.empty() && sees(way))
                wayOut = way;
        return !wayOut.empty();
    });
    pass(0.5);
    tap(wayOut);
}

void Walker::close() {
    tap(CLOSE);
}

// `wait` calls this before each test and `picture` before each shot, so a guide that begins in the
// meantime is stopped too.
void Walker::skipGuides() const {
    if (!wantsGuides)
        NotificationBus::sendNotification(NotificationIds::TUTOR_STOP);
}

void Walker::openFeature(const std::string& button) {
    constexpr int PAGES = 3;
    const Point bar = at(-140, -45);
    see("main_toolbarbg");
    // Two swipes cross three pages. If the button is not found that way, two more lead back. None
    // is made when it is in sight already.
    for (const Point way : {Point{-200, 0}, Point{200, 0}})
        for (int page = 1; page < PAGES && !sees(button); ++page)
            swipe(bar, bar + way);
    // Waits as any tap does, so a button on none of the pages ends the walk here.
    tap(button);
}

void Walker::openActivity(const std::string& button) {
    constexpr int MOST = 3; // the first one may only pull the board down
    // First the finger pulls down, from 80 to 400, up to three times, then up, from 360 to 120. It
    // stops as soon as the button is in reach.
    for (const auto& [from, to] : {std::pair(80, 400), {360, 120}})
        for (int i = 0; i < MOST && !sees(button); ++i) {
            swipe(at(-146, from), at(-146, to));
            pass(0.5);
        }
    tap(button);
}

// ---- Looking

bool Walker::isReachable(const DisplayObject& object, const std::string& words) const {
    // Goes through what lies under the finger from the top down. It is reached if the object, or
    // something in it, comes before a blocker. A point that misses the object counts as out of
    // reach.
    const Point middle = middleOf(object, words);
    const Objects hits = stage_->objectsAt(middle);
    const Sprite* container = dynamic_cast<const Sprite*>(&object);
    for (auto hit = hits.rbegin(); hit != hits.rend(); ++hit) {
        if (hit->get() == &object || (container && container->contains(*hit)))
            return true;
        // Some let a finger through or not by where it is.
        if (!isHolding_ && (hit->as<IPassThroughBlocker>() || dynamic_cast<IPassThroughBlocker*>((*hit)->parent())))
            stage_->move(middle);
        // The parent is asked too: a picture or text in a window blocks nothing by itself, but the
        // window around it may.
        if (blocks(*hit, object) || blocks((*hit)->parent(), object))
            return false;
    }
    return false;
}

// Looks for a text that is exactly this, then for one that contains it, and only then for a
// picture or a slot. So "Keep" finds the button of that name before a sentence with the word in
// it. Returns null if nothing in reach matches.
Ref<DisplayObject> Walker::find(const std::string& what) const {
    if (!stage_)
        throw std::runtime_error("the client has not been started");
    Objects all;
    collect(*stage_, all);
    const auto first = [&](const auto& matches) -> Ref<DisplayObject> {
        for (const Ref<DisplayObject>& object : all)
            if (matches(object) && isReachable(*object, what))
                return object;
        return nullptr;
    };
    if (what == CLOSE) {
        const auto top = std::ranges::find_if(all, &isClose);
        return top != all.end() && isReachable(**top) ? *top : nullptr; // else he waits, and closes nothing below it
    }
    if (const auto whole = first([&](const auto& object) { return textOf(object) == what; }))
        return whole;
    if (const auto part = first([&](const auto& object) { return hasPart(textOf(object), what); }))
        return part;
    // A name that belongs to an interface picture is not looked for among the loaded ones, even if
    // this finds nothing.
    if (const Ref<Picture> skin = skinNamed(what))
        return first([&](const auto& object) {
            const Bitmap* bitmap = dynamic_cast<Bitmap*>(object.get());
            const DigitNumber* number = dynamic_cast<DigitNumber*>(object.get());
            return (bitmap && bitmap->picture() == skin.get()) ||
                   (number && number->pictures() == std::vector<std::string>{what});
        });
    return first([&](const auto& object) {
        const LoadImage* loaded = dynamic_cast<LoadImage*>(object.get());
        // The slash and the dot bound the name: "item/chest_1" fits a path with
        // "/item/chest_1.png", but not one with "/item/chest_12.png".
        return isSlot(object, what) || (loaded && loaded->picture() && hasPart(loaded->path(), "/" + what + "."));
    });
}

bool Walker::sees(const std::string& what) const {
    return bool(find(what));
}

Ref<DisplayObject> Walker::await(const std::string& what) {
    Ref<DisplayObject> found;
    wait("\"" + what + "\" is there", [&] { return bool(found = find(what)); });
    return found;
}

// A tap on a list that still moves would only stop it.
Ref<DisplayObject> Walker::awaitRest(const std::string& what) {
    constexpr double LONGEST = 2'000;
    const Ref<DisplayObject> found = await(what);
    const DisplayObject* surface = found.get();
    // Climbs to the list that holds the object. What is in no such list is returned without
    // waiting.
    while (surface && !dynamic_cast<const IDragScrollSurface*>(surface))
        surface = surface->parent();
    if (!surface)
        return found;
    // Far away, so the first test cannot pass for rest: two tests in a row must find the same
    // place. After two seconds he goes on even if it still moves.
    Point before{-1e9, 0};
    until(
        [&] {
            const Point now = middleOf(*found);
            return distance(std::exchange(before, now), now) < 0.01;
        },
        LONGEST);
    return await(what); // its row may show something else by now
}

void Walker::see(const std::string& what) {
    await(what);
}

// Gone means out of reach: it may also be covered by a window or scrolled away.
void Walker::seeNoMore(const std::string& what) {
    wait("\"" + what + "\" has gone", [&] { return !sees(what); });
}

// ---- Touches

Point Walker::at(double x, double y) {
    // Negative values count from the right or the lower edge: with a width of 960, an x of -140
    // means 820.
    return StageLayers::rootLayout->toStage(
        {x < 0 ? StageLayers::WIN_WIDTH + x : x, y < 0 ? StageLayers::WIN_HEIGHT + y : y});
}

// Whoever reads before he taps does not tap twice within a moment on one spot.
void Walker::tap(const std::string& what) {
    constexpr double NEAR = 60, READING = 0.4;
    if (distance(middleOf(*awaitRest(what), what), stage_->pointerPosition()) < NEAR)
        pass(READING);
    // Looked for again, because the pause may have moved it or put something else in its place.
    tapAt(middleOf(*awaitRest(what), what));
}

void Walker::doubleTap(const std::string& what) {
    // The place is found once and there is no pause to read, so the second press follows about
    // 0.15 seconds after the first.
    const Point place = middleOf(*awaitRest(what), what);
    tapAt(place);
    tapAt(place);
}

void Walker::hold(const std::string& what) {
    holdAt(middleOf(*awaitRest(what), what));
}

void Walker::drag(const std::string& what, const std::string& where) {
    take(what, where);
    letGo();
}

void Walker::take(const std::string& what, const std::string& where) {
    // The goal is found before anything is picked up, so it has to be in reach already.
    take(what, middleOf(*await(where), where));
}

void Walker::take(const std::string& what, Point where) {
    const Point from = middleOf(*awaitRest(what), what);
    // While this is set, `isReachable` leaves the pointer alone; a move would carry the held thing
    // away. It stays set until `letGo`.
    isHolding_ = true;
    stage_->press(from);
    moveTo(where);
    pass(0.3);
}

void Walker::tapAt(Point point) {
    beforeTap(point);
    stage_->press(point);
    // Time passes with the finger down, so that the client has its turn between press and release.
    pass(0.05);
    act([&] { stage_->release(point); }); // at once calls whoever was tapped
    pass(0.1);
}

// For calls made outside the loop, whose time `until` would not count.
void Walker::act(const std::function<void()>& action) {
    busy_.go();
    action();
    busy_.stop();
}

void Walker::moveTo(Point to) {
    constexpr int FRAMES = 6;
    const Point from = stage_->pointerPosition();
    for (int i = 1; i <= FRAMES; ++i) {
        // One frame before each of the six steps, so the client sees a movement and not a leap:
        // from 0 to 120 it goes by 20, and the last step lands exactly on `to`.
        pass(Loop::FRAME / 1000);
        stage_->move(from + (to - from) * (double(i) / FRAMES));
    }
}

void Walker::swipe(Point from, Point to) {
    stage_->press(from);
    moveTo(to);
    stage_->release(to);
    // Time for a list to roll to its end.
    pass(1);
}

void Walker::holdAt(Point point) {
    isHolding_ = true;
    stage_->press(point);
    pass(0.5);
}

void Walker::letGo() {
    isHolding_ = false;
    // Wherever `take` or `holdAt` has left the pointer.
    stage_->release(stage_->pointerPosition());
    pass(0.5);
}

// ---- Typing

// From the top down.
std::vector<Ref<TextField>> Walker::inputs() const {
    Objects all;
    collect(*stage_, all);
    std::vector<Ref<TextField>> found;
    for (const Ref<DisplayObject>& object : all)
        if (const Ref<TextField> field = object.as<TextField>(); field && field->editable() && isReachable(*field))
            found.push_back(field);
    // `collect` goes by what lies on top, not by height, so the fields are sorted by where they
    // are. Those at the same height keep their order.
    std::ranges::stable_sort(found, {}, [](const Ref<TextField>& field) { return middleOf(*field).y; });
    return found;
}

// Inputs count from 1, the highest first, so `number` must be at least 1. They are gathered anew
// at each test, since the page may still be building up.
void Walker::fill(int number, const std::string& text) {
    std::vector<Ref<TextField>> found;
    wait("there is an input number " + std::to_string(number),
         [&] { return int((found = inputs()).size()) >= number; });
    fillInput(found[size_t(number - 1)], text);
}

// Finds the input by what stands in it or on it. If several fit, the lowest one is taken, because
// later ones replace earlier ones.
void Walker::fill(const std::string& reads, const std::string& text) {
    Ref<TextField> found;
    wait("there is an input \"" + reads + "\"", [&] {
        const Ref<DisplayObject> words = find(reads); // itself, or a hint that lies on it
        for (const Ref<TextField>& field : inputs())
            if (words && (field == words || field->bounds().contains(middleOf(*words, reads))))
                found = field;
        return bool(found);
    });
    fillInput(found, text);
}

void Walker::fillInput(const Ref<TextField>& field, const std::string& text) {
    tapAt(middleOf(*field));
    // All of the old text is selected, so that the new one replaces it.
    field->setSelection(0, textLength(field->text()));
    stage_->type(text);
    pass(0.1);
    // `findSecrets` looks for these at the end.
    if (field->masked())
        secrets_.push_back(text);
}

// ---- Time

void Walker::wait(const std::string& what, const std::function<bool()>& condition) {
    const auto isTrue = [&] {
        skipGuides();
        return condition();
    };
    // The limit is in milliseconds of the client's clock. With a held clock it says little about
    // how long the walk really takes.
    if (!until(isTrue, PATIENCE))
        throw std::runtime_error("this has not come true: " + what);
}

// Returns whether the condition came true within the time. A held clock is advanced by the loop;
// otherwise the loop turns in real time.
bool Walker::until(const std::function<bool()>& condition, double mostMilliseconds) {
    if (Clock::isHeld()) {
        busy_.go();
        const bool isTrue = Loop::advanceUntil({this,
                                                [&] {
                                                    // The clock for the client's work stops while the
                                                    // condition is tested, so the search through the
                                                    // stage does not count as the client's time.
                                                    busy_.stop();
                                                    const bool holds = condition();
                                                    busy_.go();
                                                    return holds;
                                                }},
                                               mostMilliseconds);
        busy_.stop();
        return isTrue;
    }
    const double end = Clock::milliseconds() + mostMilliseconds;
    // Tested before the clock is read, so it is tried at least once, and what comes true at the
    // last moment still counts.
    while (!condition()) {
        if (Clock::reached(end))
            return false;
        Loop::turn(end - Clock::milliseconds());
    }
    return true;
}

void Walker::pass(double seconds) {
    // Never true, so the whole time runs out: 0.4 seconds are 400 milliseconds of the loop.
    until([] { return false; }, seconds * 1000);
}

// ---- Pictures, and what went wrong

std::string Walker::pictureFile(const std::string& name) const {
    std::error_code missing;
    // Counts what is in the folder, so three entries give "04-" and nine give "10-". A folder that
    // is not there yet counts as empty because of the error code, and the first picture is "01-".
    // A file written by `note` counts too.
    const auto taken = std::distance(fs::directory_iterator(pictures_, missing), fs::directory_iterator());
    const std::string number = std::to_string(taken + 1);
    return pictures_ + "/" + (number.size() < 2 ? "0" : "") + number + "-" + name + ".png";
}

void Walker::picture(const std::string& name) {
    // Done even if no picture is taken, so the walk runs the same way with and without pictures.
    skipGuides();
    if (takesPictures)
        stage_->savePng(pictureFile(name));
}

void Walker::note(const std::string& figure, double value) {
    fs::create_directories(pictures_);
    std::ofstream(pictures_ + "/figures", std::ios::app) << figure << " " << value << "\n";
}

void Walker::film(const std::string& name, const Rect& part, int pictures, double every) {
    if (!takesPictures)
        return pass(pictures * every);
    constexpr double WIDEST = 1920;
    const double scale = stage_->pixelsPerUnit();
    const Point corner = (Point{part.x, part.y} + stage_->origin()) * scale;
    const Rect pixels{std::round(corner.x), std::round(corner.y), std::round(part.width * scale),
                      std::round(part.height * scale)};
    // With 600 pixels for each picture, three fit across, and eight pictures need (8 + 2) / 3 = 3
    // rows. A part wider than the limit still gets one column. `pictures` must be at least 1.
    const int across = std::clamp(int(WIDEST / pixels.width), 1, pictures);
    const int down = (pictures + across - 1) / across;
    const Ref<Picture> sheet = make<Picture>(int(pixels.width) * across, int(pixels.height) * down);
    for (int i = 0; i < pictures; ++i) {
        stage_->paintFrame();
        // Row by row: with three across, the fifth picture has `i` = 4 and goes to column 1 of row
        // 1, both counted from 0.
        sheet->copy(stage_->frame(), pixels, {i % across * pixels.width, i / across * pixels.height});
        pass(every);
    }
    fs::create_directories(pictures_);
    sheet->savePng(pictureFile(name));
}

void Walker::finish() {
    const std::string log = DebugLogConsole::getLog();
    // Only the first error is told, up to the end of its line, or of the log if no line follows.
    if (const size_t error = log.find("SysError:"); error != std::string::npos)
        throw std::runtime_error(log.substr(error, log.find('\n', error) - error));
    findSecrets();
    findMissing();
    // Reached only if the checks above have passed. The next walker on this device reads it in its
    // constructor.
    Files::write(keyringFile(), bytesOf(nlohmann::json(keyring_).dump()));
    if (!server.complaints.empty())
        throw std::runtime_error("the server does not understand the client: " + join(server.complaints, "; "));
}

void Walker::findMissing() const {
    if (server.talksNonsense)
        return;
    // A copy, so the loader's own list stays as it is. The set drops duplicates and sorts the
    // names for the message.
    std::set<std::string> missing = ResourceLoader::Instance().missingFiles;
    std::erase_if(missing, [this](const std::string& file) { return server.file(file); }); // it has only been rude
    missing.insert(ResourceStore::missing.begin(), ResourceStore::missing.end());
    for (const int opcode : server.unanswered)
        missing.insert("request " + std::to_string(opcode));
    if (!missing.empty())
        throw std::runtime_error("nobody has " + join({missing.begin(), missing.end()}, ", "));
}

// Goes through the log and every regular file on the device for what was typed into masked fields.
// The message names the place, not the password. A file that cannot be read counts as empty.
void Walker::findSecrets() const {
    const auto check = [&](const std::string& where, const std::string& text) {
        for (const std::string& secret : secrets_)
            if (hasPart(text, secret))
                throw std::runtime_error("a password can be read in " + where);
    };
    check("the log", DebugLogConsole::getLog());
    for (const auto& entry : fs::recursive_directory_iterator(device_))
        if (entry.is_regular_file())
            check(entry.path().lexically_relative(device_), textOf(Files::read(entry.path()).value_or(Bytes())));
}

void Walker::reportFailure(const std::string& why) {
    std::string message = walk_ + ": " + why + "\n";
    // If the client was never started, there are only the reason and the messages to tell.
    if (stage_) {
        picture("failed");
        Objects all;
        collect(*stage_, all);
        // Each text that is not blank is listed, from the top down, with whether a finger could
        // reach it. Masked ones are not spelled out.
        for (const Ref<DisplayObject>& object : all)
            if (const Ref<TextField> field = object.as<TextField>(); field && !trim(field->text()).empty())
                message += "    " + std::string(isReachable(*field) ? "there is" : "behind it") + " \"" +
                           (field->masked() ? "(a password)" : field->text()) + "\"\n";
    }
    const std::vector<DemoServer::Said>& talk = server.talk;
    if (!talk.empty())
        message += "    the last messages:";
    // The last ten: of 13 messages, those from index 3 on. The size is compared first because it
    // is unsigned, and a difference below zero would become a huge number.
    for (size_t i = talk.size() > 10 ? talk.size() - 10 : 0; i < talk.size(); ++i)
        message += " " + std::to_string(talk[i].opcode);
    if (!talk.empty())
        message += "\n";
    std::fputs(message.c_str(), stderr);
}
