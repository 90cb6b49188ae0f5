#pragma once
#include "core/res/PackedImages.h"
#include "core/res/StyleRecord.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Value.h"
#include "runtime/display/Bitmap.h"
#include "runtime/files/Xml.h"

#include <functional>
#include <map>
#include <set>
#include <string>
#include <unordered_map>
#include <variant>
#include <vector>

// Where all texts, layouts, interface pictures and start-up settings come from. The preloader fills it; from then on
// everything is answered at once.
class ResourceStore {
public:
    // ---- Texts

    // The text of a key with "{0}", "{1}" ... filled in. A key without a text is its own text.
    static std::string getLang(const std::string& key, const Value::List& args = {});
    static std::string getHtmlLang(const std::string& key, const Value::List& args = {}); // as rich text
    static bool hasLang(const std::string& key);

    // ---- Layout

    // The style of a name. Unknown names have the layout's default style, an empty name an empty record.
    static StyleRecord getStyle(const std::string& name);

    // ---- Interface pictures

    // The one picture of that name, shared by all that show it; nothing when no pack has it.
    static Ref<Picture> getImgData(const std::string& name);
    static Ref<Bitmap> getImg(const std::string& name);
    static void readResData(ByteView pack); // adds a skin pack; throws DataError for a damaged one
    // The pictures of all packs, by name. Each is unpacked when somebody first asks for it.
    using Pictures = std::unordered_map<std::string, std::variant<PackedImageRecord, Ref<Picture>>>;
    static Pictures imgDataList;

    // What was asked for in vain since the start: "text bag_tidy", "style bag_tidy", "picture bag_tidy". Whoever only
    // wants to know whether there is a text asks `hasLang`.
    static std::set<std::string> missing;

    // ---- Files that the preloader hands over

    static void setConfig(const Xml& config);
    static void setModifiedList(const Xml& list);
    static Xml layoutRes, langRes, tutorRes, operation;

    static std::string getValue(const std::string& text, const std::string& fallback); // as a folder, with its "/"
    static std::string getFValue();

    // ---- Start-up settings

    static constexpr const char* OMBRIX = "ombrix";
    static std::string LANGUAGE, VERSION, SERVER_IP, SERVER_PORTS, OPERATION_COM, DOMAIN_URL, GAMEID, ACCOUNT_COMPANY,
        CHANNEL_ID, F;
    static std::string MOBILETYPE, MOBILERES, REGION; // of the mobile edition, see MobileConfig
    static int DEBUG_STATE;
    static inline int MOBILE_DEBUG_STATE = 0; // set by hand: shows the traces of MobilePlatformUtils
    static bool IS_AUTOLOGIN, COVER_OBRX, USE_REGIONLIST_VERION, HIDE_LOGO;
};
