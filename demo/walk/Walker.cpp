#include "demo/walk/Walker.h"

#include "core/config/SceneTypeIds.h"
#include "core/interactive/cursor/PointerRoles.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "game/boot/ClientMain.h"
#include "game/frame/ViewManager.h"
#include "runtime/app/Device.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Text.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/TextField.h"
#include "runtime/files/Files.h"
#include "runtime/files/Store.h"
#include "runtime/time/Clock.h"

#include <cstdio>
#include <filesystem>
#include <nlohmann/json.hpp>

namespace fs = std::filesystem;

namespace {

constexpr double PATIENCE = 60'000; // milliseconds

using Objects = std::vector<Ref<DisplayObject>>;

// From the top down.
void collect(const Sprite& container, Objects& found) {
    for (auto child = container.children().rbegin(); child != container.children().rend(); ++child) {
        if (!(*child)->visible())
            continue;
        if (const Sprite* inner = dynamic_cast<Sprite*>(child->get()))
            collect(*inner, found);
        found.push_back(*child);
    }
}

bool blocks(DisplayObject* object, const DisplayObject& below) {
    const Sprite* container = dynamic_cast<Sprite*>(object);
    if (!container || container->contains(&below))
        return false;
    if (IPassThroughBlocker* passing = dynamic_cast<IPassThroughBlocker*>(object))
        return !passing->passThrough();
    return dynamic_cast<IMouseBlocker*>(object) != nullptr;
}

// Where a finger goes for it: a text may be much shorter than its box.
Point middleOf(const DisplayObject& object) {
    if (const TextField* field = dynamic_cast<const TextField*>(&object))
        if (const Rect letter = field->charBounds(textLength(field->text()) / 2); letter.width > 0)
            return field->toStage({letter.x + letter.width / 2, letter.y + letter.height / 2});
    const Rect bounds = object.bounds();
    return {bounds.x + bounds.width / 2, bounds.y + bounds.height / 2};
}

} // namespace

double Phone::density() const {
    const bool isTablet = width * 3 == height * 4;
    return !isTablet ? 326 : width > 1024 ? 264 : 132;
}

// Everything that the device keeps lies in one folder.
DemoServer::Options Walker::prepare(const std::string& device) {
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
    server.deliver(package());
    if (const std::optional<Bytes> kept = Files::read(keyringFile()))
        nlohmann::json::parse(*kept).get_to(keyring_);
    Secrets::useKeyring(&keyring_);
}

Walker::~Walker() {
    Secrets::useKeyring(nullptr);
}

void Walker::start() {
    Device& device = Device::instance();
    device.screenWidth = phone.width;
    device.screenHeight = phone.height;
    device.density = phone.density();
    stage_ = make<Stage>(phone.width, phone.height);
    ClientMain::start(*stage_);
}

void Walker::enterGame() {
    start();
    tap("text_start");
    see("selectchar_create");
    fill(1, "Zhao Yun");
    tap("text_start_up");
    seeCity();
}

void Walker::signUp() {
    tap("text_login");
    tap("New account");
    fill(1, "lin@example.org");
    fill(2, "plum-tree");
    fill(3, "plum-tree");
    tap("text_start_up");
    see("selectchar_create");
    fill(1, "Lin");
    tap("text_start_up");
    seeCity();
}

void Walker::seeCity() {
    wait("the city is not there", [] {
        const SceneBackground* scene = ViewManager::instance().stageLayers->currentScene();
        return ViewManager::instance().isEnterGame() && scene && scene->id == SceneTypeIds::CITY && scene->stage();
    });
}

bool Walker::isReachable(const DisplayObject& object) const {
    const Objects hits = stage_->objectsAt(middleOf(object));
    for (auto hit = hits.rbegin(); hit != hits.rend(); ++hit) {
        if (hit->get() == &object)
            return true;
        if (blocks(*hit, object) || blocks((*hit)->parent(), object))
            return false;
    }
    return false;
}

Ref<DisplayObject> Walker::find(const std::string& what) const {
    if (!stage_)
        throw std::runtime_error("the client has not been started");
    Objects all;
    collect(*stage_, all);
    const auto first = [&](const auto& matches) -> Ref<DisplayObject> {
        for (const Ref<DisplayObject>& object : all)
            if (matches(object) && isReachable(*object))
                return object;
        return nullptr;
    };
    const auto textOf = [](const Ref<DisplayObject>& object) {
        const TextField* field = dynamic_cast<TextField*>(object.get());
        return field && !field->masked() ? field->text() : "";
    };
    if (const auto whole = first([&](const auto& object) { return textOf(object) == what; }))
        return whole;
    if (const auto part = first([&](const auto& object) { return hasPart(textOf(object), what); }))
        return part;
    const Ref<Picture> skin = ResourceStore::getImgData(what);
    return skin ? first([&](const auto& object) {
        const Bitmap* bitmap = dynamic_cast<Bitmap*>(object.get());
        return bitmap && bitmap->picture() == skin.get();
    })
                : nullptr;
}

bool Walker::sees(const std::string& what) const {
    return bool(find(what));
}

Ref<DisplayObject> Walker::await(const std::string& what) {
    Ref<DisplayObject> found;
    wait("\"" + what + "\" is not there", [&] { return bool(found = find(what)); });
    return found;
}

void Walker::see(const std::string& what) {
    await(what);
}

void Walker::seeNoMore(const std::string& what) {
    wait("\"" + what + "\" is still there", [&] { return !sees(what); });
}

void Walker::tap(const std::string& what) {
    tapAt(middleOf(*await(what)));
}

void Walker::tapAt(Point point) {
    stage_->press(point);
    pass(0.05);
    stage_->release(point);
    pass(0.1);
}

void Walker::swipe(Point from, Point to) {
    constexpr int FRAMES = 6;
    stage_->press(from);
    for (int i = 1; i <= FRAMES; ++i) {
        pass(Loop::FRAME / 1000);
        stage_->move(from + (to - from) * (double(i) / FRAMES));
    }
    stage_->release(to);
    pass(1);
}

void Walker::holdAt(Point point) {
    stage_->press(point);
    pass(0.5);
}

void Walker::letGo() {
    stage_->release(stage_->pointerPosition());
    pass(0.5);
}

void Walker::fill(int number, const std::string& text) {
    std::vector<Ref<TextField>> inputs;
    const auto look = [&] {
        Objects all;
        collect(*stage_, all);
        inputs.clear();
        for (const Ref<DisplayObject>& object : all)
            if (const Ref<TextField> field = object.as<TextField>(); field && field->editable() && isReachable(*field))
                inputs.push_back(field);
        return int(inputs.size()) >= number;
    };
    wait("there is no input number " + std::to_string(number), look);
    std::stable_sort(inputs.begin(), inputs.end(),
                     [](const auto& a, const auto& b) { return middleOf(*a).y < middleOf(*b).y; });
    const Ref<TextField> field = inputs[size_t(number - 1)];
    tapAt(middleOf(*field));
    field->setSelection(0, textLength(field->text())); // what is typed replaces it
    stage_->type(text);
    pass(0.1);
    if (field->masked())
        secrets_.push_back(text);
}

void Walker::wait(const std::string& what, const std::function<bool()>& condition) {
    if (!until(condition, PATIENCE))
        throw std::runtime_error(what);
}

bool Walker::until(const std::function<bool()>& condition, double mostMilliseconds) {
    if (Clock::isHeld())
        return Loop::advanceUntil({this, condition}, mostMilliseconds);
    const double end = Clock::milliseconds() + mostMilliseconds;
    while (!condition()) {
        if (Clock::reached(end))
            return false;
        Loop::turn(end - Clock::milliseconds());
    }
    return true;
}

void Walker::pass(double seconds) {
    until([] { return false; }, seconds * 1000);
}

void Walker::picture(const std::string& name) {
    std::error_code missing;
    const auto taken = std::distance(fs::directory_iterator(pictures_, missing), fs::directory_iterator());
    const std::string number = std::to_string(taken + 1);
    stage_->savePng(pictures_ + "/" + (number.size() < 2 ? "0" : "") + number + "-" + name + ".png");
}

void Walker::finish() {
    const std::string log = DebugLogConsole::getLog();
    if (const size_t error = log.find("SysError:"); error != std::string::npos)
        throw std::runtime_error(log.substr(error, log.find('\n', error) - error));
    findSecrets();
    Files::write(keyringFile(), bytesOf(nlohmann::json(keyring_).dump()));
    if (!server.complaints.empty())
        throw std::runtime_error("the server does not understand the client: " + join(server.complaints, "; "));
}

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
    if (stage_) {
        picture("failed");
        Objects all;
        collect(*stage_, all);
        for (const Ref<DisplayObject>& object : all)
            if (const Ref<TextField> field = object.as<TextField>(); field && !trim(field->text()).empty())
                message += "    " + std::string(isReachable(*field) ? "there is" : "behind it") + " \"" +
                           (field->masked() ? "(a password)" : field->text()) + "\"\n";
    }
    const std::vector<DemoServer::Said>& talk = server.talk;
    if (!talk.empty())
        message += "    the last messages:";
    for (size_t i = talk.size() > 10 ? talk.size() - 10 : 0; i < talk.size(); ++i)
        message += " " + std::to_string(talk[i].opcode);
    if (!talk.empty())
        message += "\n";
    std::fputs(message.c_str(), stderr);
}
