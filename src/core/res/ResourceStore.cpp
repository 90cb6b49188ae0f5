/*
 * Answers requests for texts, styles and pictures from static data. The language and layout files
 * are indexed by element name at the first question about them, and again once another file has
 * been set. Pictures lie in one map and stay packed until the first request, which replaces the
 * record by the unpacked picture; before the lookup, a late pack is read on as far as needed.
 * Names asked for in vain gather in a set, so each is noted once.
 */
#include "core/res/ResourceStore.h"

#include "core/load/MemoryStats.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/LanguageCode.h"
#include "core/res/LatePack.h"
#include "core/res/LayoutKeys.h"
#include "core/res/UnpackedImages.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/StringUtil.h"
#include "runtime/app/MemoryUse.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/time/Clock.h"

ResourceStore::Pictures ResourceStore::imgDataList;
std::set<std::string> ResourceStore::missing;
Xml ResourceStore::layoutRes, ResourceStore::langRes, ResourceStore::tutorRes, ResourceStore::operation;

std::string ResourceStore::LANGUAGE = LanguageCode::ZH_CN;
std::string ResourceStore::VERSION, ResourceStore::SERVER_IP, ResourceStore::SERVER_PORTS, ResourceStore::OPERATION_COM,
    ResourceStore::DOMAIN_URL, ResourceStore::GAMEID, ResourceStore::ACCOUNT_COMPANY, ResourceStore::CHANNEL_ID,
    ResourceStore::F, ResourceStore::MOBILETYPE, ResourceStore::MOBILERES, ResourceStore::REGION;
int ResourceStore::DEBUG_STATE = 0;
bool ResourceStore::IS_AUTOLOGIN = false, ResourceStore::COVER_OBRX = false,
     ResourceStore::USE_REGIONLIST_VERION = false, ResourceStore::HIDE_LOGO = false;

namespace {

// Elements by name; of several with one name the first counts. Windows ask for hundreds while they are built, and the
// files hold thousands.
using Elements = std::unordered_map<std::string, Xml>;

void addChildren(const Xml& parent, Elements& elements) {
    // try_emplace leaves an existing entry alone, which lets the first element of a name win.
    for (const Xml& child : parent.children())
        elements.try_emplace(child.name(), child);
}

struct Texts {
    Texts() = default;
    explicit Texts(const Xml& file) { addChildren(file, byKey); }
    Elements byKey;
};

struct Styles {
    Styles() = default;
    explicit Styles(const Xml& file) {
        // customSkin is added first, so its style hides one of the same name in defaultSkin,
        // whichever stands first in the file.
        for (const char* section : {"customSkin", "defaultSkin"})
            for (const Xml& skin : file.children(section))
                addChildren(skin, byName);
        // The style for unknown names comes from defaultSkin alone; one of that name in customSkin
        // serves only those who ask for it by name.
        for (const Xml& skin : file.children("defaultSkin"))
            if (!fallback)
                fallback = skin.child(LayoutKeys::DEFAULT);
    }
    Elements byName;
    Xml fallback;
};

// What a file holds. It is read once, with the first question about it.
template <class Content> const Content& contentOf(const Xml& file) {
    // Each Content type has its own pair, so texts and styles do not displace each other.
    static Xml read;
    static Content content;
    if (read != file) {
        // Built before the file is remembered: if this throws, the next question tries again. The
        // reference returned earlier shows the new content afterwards, so it should not be kept
        // across a change of file.
        content = Content(file);
        read = file;
    }
    return content;
}

Xml find(const Elements& elements, const std::string& name) {
    const auto found = elements.find(name);
    return found == elements.end() ? Xml() : found->second;
}

// An attribute of a style: a text, or "image:x,y,w,h".
Value readAttribute(const std::string& text) {
    if (!hasPart(text, ":"))
        return text;
    const std::vector<std::string> parts = split(text, ":");
    // "frame:4,4,10,10" gives the picture "frame" with its four numbers. "a:b:c" and "a:" fail
    // here, "a:4,4" fails below for having two numbers instead of four.
    if (parts.size() != 2 || parts[1].empty())
        throw DataError("prop Error:" + text);
    const std::vector<std::string> inner = split(parts[1], ",");
    if (inner.size() != 4)
        throw DataError("scale Error:" + text);
    return Value::of(
        ImageStyle{parts[0], {toNumber(inner[0]), toNumber(inner[1]), toNumber(inner[2]), toNumber(inner[3])}});
}

} // namespace

std::string ResourceStore::getLang(const std::string& key, const Value::List& args) {
    // Before the language file is there the answer is empty, not the key, and nothing is noted as
    // missing.
    if (!langRes)
        return "";
    const Xml element = find(contentOf<Texts>(langRes).byKey, key);
    if (!element && !key.empty())
        missing.insert("text " + key);
    const std::string text = element.attribute("text");
    // An element whose text is empty also falls back to its key, but does not count as missing.
    return StringUtil::format(text.empty() ? key : text, args);
}

std::string ResourceStore::getHtmlLang(const std::string& key, const Value::List& args) {
    if (!langRes)
        return "";
    const Xml element = find(contentOf<Texts>(langRes).byKey, key);
    // getLang finds nothing either, notes the key as missing and makes it the text.
    if (!element)
        return getLang(key, args);
    // The markup is mostly escaped or stands in CDATA, but it may also stand there as it is.
    return StringUtil::format(element.children().empty() ? element.text() : element.markup(), args);
}

bool ResourceStore::hasLang(const std::string& key) {
    return langRes && find(contentOf<Texts>(langRes).byKey, key);
}

StyleRecord ResourceStore::getStyle(const std::string& name) {
    StyleRecord style;
    if (name.empty())
        return style;
    const Styles& styles = contentOf<Styles>(layoutRes);
    Xml element = find(styles.byName, name);
    if (!element) {
        missing.insert("style " + name);
        element = styles.fallback;
    }
    // The layout has no default style either; the record then stays empty, without even its name.
    if (!element)
        return style;

    for (const auto& [attribute, text] : element.attributes()) {
        if (attribute == LayoutKeys::X)
            style.x = toInt(text);
        else if (attribute == LayoutKeys::Y)
            style.y = toInt(text);
        else if (attribute == LayoutKeys::WIDTH)
            style.w = toInt(text);
        else if (attribute == LayoutKeys::HEIGHT)
            style.h = toInt(text);
        else
            style.values[attribute] = attribute == LayoutKeys::COL ? toInt(text) : readAttribute(text);
    }
    // Applied after the loop, because "from" may stand before or after x and y in the element.
    const std::string from = style.text(LayoutKeys::FROM);
    // In a window 1200 wide with a least width of 1000, an x of 30 becomes 230.
    if (hasPart(from, LayoutKeys::RIGHT))
        style.x += StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN;
    if (hasPart(from, LayoutKeys::BOTTOM))
        style.y += StageLayers::WIN_HEIGHT - StageLayers::WIN_HEIGHT_MIN;
    // The name asked for, also when the default style was taken.
    style.styleName = name;
    return style;
}

void ResourceStore::readResData(ByteView pack) {
    const double begin = Clock::milliseconds();
    const int64_t memory = MemoryUse::now().total;
    int count = 0;
    PackedImages::read(pack, [&](PackedImageRecord&& record) {
        ++count;
        // The move happens in the assignment, after the key has served for the lookup. A pack read
        // later replaces a picture of the same name, even one already unpacked.
        imgDataList[record.key] = std::move(record);
    });
    DebugLogConsole::info("skin pack:", count, Clock::milliseconds() - begin,
                          double(MemoryUse::now().total - memory) / (1 << 20));
}

Ref<Picture> ResourceStore::getImgData(const std::string& name) {
    // Must come before the lookup, or a picture still unread would count as missing. An empty name
    // is kept out, as the search for it could read the pack to its end.
    if (!name.empty())
        LatePack::readTo(name);
    const auto found = imgDataList.find(name);
    if (found == imgDataList.end()) {
        if (!name.empty())
            missing.insert("picture " + name);
        return nullptr;
    }
    if (auto* const record = std::get_if<PackedImageRecord>(&found->second)) {
        // When this throws for a damaged picture, the record is still in the map, and the next
        // request throws again.
        const Ref<Picture> picture = record->unpack();
        // Moved out first, since the assignment to the entry destroys the record that the pointer
        // refers to.
        PackedImageRecord packed = std::move(*record);
        // Stored even when null, so a picture without pixels is not unpacked again; later requests
        // get null without an entry in missing.
        found->second = picture;
        if (picture) {
            MemoryStats::sumSize(MemoryStats::SKIN, name, *picture);
            UnpackedImages::add(std::move(packed), picture);
        }
    }
    // std::get throws for a packed record, so the entry must hold a reference by now.
    return std::get<Ref<Picture>>(found->second);
}

// Each call makes a new Bitmap, while the Picture in it is shared.
Ref<Bitmap> ResourceStore::getImg(const std::string& name) {
    const Ref<Picture> picture = getImgData(name);
    return picture ? make<Bitmap>(picture) : nullptr;
}
