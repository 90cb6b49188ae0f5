/*
 * Builds the paths of resources and the lists of files for the stages of loading. The path helpers
 * end in `below`, which puts a root before a relative path or gives an empty string if the path
 * could lead elsewhere. `inLanguage` goes through `updated`, so files of a language lie below the
 * update root. The lists follow the current values in `ResourceStore`, so the language has to be
 * set before they are asked for.
 */
#include "core/config/ResourcePaths.h"

#include "core/load/LoadPaths.h"
#include "core/load/LocalFileCache.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"

#include <algorithm>
#include <array>
#include <string_view>

namespace {

// Animations with words in them. (Sorted.)
constexpr std::array<std::string_view, 52> NeedLangEffect_Dict = {
    "00001", "10006", "10012", "10013", "10014", "10021", "10025", "10026", "10027", "10028", "10046",
    "10051", "10060", "10061", "10062", "10063", "10064", "10067", "10070", "21053", "21077", "24001",
    "24002", "24003", "24004", "24005", "24006", "24013", "24014", "24015", "24016", "24019", "24022",
    "24036", "24038", "24039", "24040", "24041", "24042", "24043", "24065", "24066", "24075", "24079",
    "60001", "60058", "60082", "60103", "60105", "60107", "60109", "60111"};
// `getEffectPath` searches this table by halving, which needs sorted entries. An id put in the
// wrong place stops the build here instead of being missed at run time.
static_assert(std::ranges::is_sorted(NeedLangEffect_Dict));

// Refuses what could leave the root or change the meaning of an address: "a/../b", "a//b", a
// backslash, a colon, a query, a fragment, an escape or a control character. The bytes are
// compared as unsigned, since the bytes of UTF-8 letters could otherwise be negative and count as
// control characters.
bool staysInside(std::string_view path) {
    const auto isControl = [](unsigned char c) { return c < ' ' || c == 0x7F; };
    return path.find("..") == path.npos && path.find("//") == path.npos && path.find_first_of("\\:?#%") == path.npos &&
           std::ranges::none_of(path, isControl);
}

// Only the part after the root is tested, so the root itself may contain a colon or a double
// slash. Callers get an empty string for a refused path.
std::string below(const std::string& root, const std::string& path) {
    if (staysInside(path))
        return root + path;
    DebugLogConsole::error("no such file can be: ", path);
    return "";
}

// For files that may be absent: one that the cache does not report as part of the package is left
// out of the list without a message.
void addIfPacked(std::vector<std::string>& list, const std::string& path) {
    if (LocalFileCache::find(path) == LoadConstants::PACK)
        list.push_back(path);
}

} // namespace

std::vector<std::string> ResourcePaths::getConfigRes() {
    std::vector<std::string> list;
    const std::string logo = std::string("platformLogo/") + PLATFORM_LOGO;
    addIfPacked(list, logo + ".png");
    addIfPacked(list, logo + ".jpg");
    list.push_back(std::string(CONFIG) + ".xml");
    return list;
}

std::vector<std::string> ResourcePaths::getLoginRes() {
    std::vector<std::string> list = {
        inLanguage("login.res"), inLanguage("lang.xml"),       inLanguage("style.xml"),
        updated("modified.xml"), updated("common/common.res"), getMapPath(MOBILE_LOGIN_BG),
    };
    // With an empty name the path would begin with "/com.xml" after the language's slash, and
    // `below` would refuse the double slash and log an error.
    if (!ResourceStore::OPERATION_COM.empty())
        addIfPacked(list, inLanguage(ResourceStore::OPERATION_COM + "/com.xml"));
    return list;
}

std::vector<std::string> ResourcePaths::getGameRes() {
    return {inLanguage("text.res"), updated("common/tutor.xml")};
}

std::vector<std::string> ResourcePaths::getFRes() {
    return {std::string("assets/res/1b/") + F_NAME};
}

std::string ResourcePaths::getEffectPath(const std::string& id) {
    // For example "24002" is in the table and becomes "resource/effect/24002.img" below the
    // language's folder, while "24007" is not and becomes "effect/24007.img" below the shared
    // root.
    if (std::ranges::binary_search(NeedLangEffect_Dict, id))
        return getEffectLangPath(id);
    return shared("effect/" + id + ".img");
}

std::string ResourcePaths::getEffectLangPath(const std::string& id) {
    DebugLogConsole::ios(id, ".............resource/effect..................");
    return inLanguage("resource/effect/" + id + ".img");
}

std::string ResourcePaths::getBeautySWF(const std::string& name) {
    return shared("beauty/" + name + "." + LoadPaths::SWF);
}

std::string ResourcePaths::getBuildImgPath(const std::string& name) {
    return shared("lang/" + ResourceStore::LANGUAGE + "/build/" + name + ".png");
}

std::string ResourcePaths::shared(const std::string& path) {
    return below(LoadPaths::ADD_PATH, path);
}

std::string ResourcePaths::updated(const std::string& path) {
    return below(LoadPaths::UPDATE_PATH, path);
}

std::string ResourcePaths::inLanguage(const std::string& path) {
    return updated(ResourceStore::LANGUAGE + "/" + path);
}

std::string ResourcePaths::onServer(const std::string& path) {
    return below(LoadPaths::RES_ROOT_PATH, path);
}
