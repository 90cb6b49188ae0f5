/*
 * Builds the resource pack from the folders of the features, or shows chosen pictures on one
 * sheet, or lists names in program texts that nothing answers to. Each of the three ways starts by
 * loading a `Features`; the first two then let a `Workshop` draw what its shelf lacks and fetch
 * the results from there. For a pack, the recipes are grouped by the file they end up in, and
 * `Pack` writes those files and finally removes what this run did not produce. Errors travel as
 * exceptions up to `main`.
 */
#include "core/ani/AnimationData.h"
#include "core/res/PackedImages.h"
#include "demo/artist/Joining.h"
#include "demo/artist/Paint.h"
#include "demo/artist/Sheet.h"
#include "demo/artist/Workshop.h"
#include "demo/artist/sound/Score.h"
#include "demo/tools/ClipMaker.h"
#include "demo/tools/HashedMaker.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/files/Files.h"
#include "runtime/files/Packing.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <regex>
#include <set>

// Makes the client's resource pack out of the folders of all features: see demo/resources/README.md.

namespace {

namespace fs = std::filesystem;

constexpr char LANGUAGE[] = "en_US";
// Compared with the whole `into` of a recipe. Such pictures are drawn like the others, but get no
// file in the pack; `makePack` looks them up by name when a clip asks for one.
constexpr char CLIPS[] = "clips/*.png"; // pictures that only clips show

std::string read(const fs::path& path) {
    const std::optional<Bytes> bytes = Files::read(fs::absolute(path).string());
    if (!bytes)
        throw DataError(path.string() + " cannot be read");
    return textOf(*bytes);
}

// The file system lists entries in no fixed order. Sorting keeps the hashes of `stampsOf` the same
// from run to run, and settles which feature is read first. The deep list holds regular files
// only, the flat one folders, too.
std::vector<fs::path> sorted(const fs::path& folder, bool deep) {
    std::vector<fs::path> found;
    if (deep) {
        for (const auto& entry : fs::recursive_directory_iterator(folder))
            if (entry.is_regular_file())
                found.push_back(entry.path());
    } else {
        for (const auto& entry : fs::directory_iterator(folder))
            found.push_back(entry.path());
    }
    std::sort(found.begin(), found.end());
    return found;
}

// The names of a source file's functions that other files can call, each after its namespace: "Effects::ring".
std::set<std::string> functionsOf(const std::string& source) {
    // Matches only lines that begin with a letter in the first column, so indented members and
    // statements drop out. From "void Effects::ring(Artwork& art, const Words& words) {" it
    // captures "Effects::ring".
    static const std::regex head(R"(^[A-Za-z][\w:<>&*, ]*?[ &*]((?:\w+::)?\w+)\()");
    std::set<std::string> found;
    bool isInside = false; // of an unnamed namespace
    for (const std::string& line : split(source, "\n")) {
        // Relies on the layout of the sources: "namespace {" must be the whole line, and the
        // closing line must begin with "} // namespace". Otherwise the helpers in between would
        // count as functions for other files.
        isInside = (isInside || line == "namespace {") && !line.starts_with("} // namespace");
        if (std::smatch match; !isInside && std::regex_search(line, match, head))
            found.insert(match[1]);
    }
    return found;
}

// Without the lists of all kinds, and blanks: a new kind changes no picture.
std::string essenceOf(const std::string& source) {
    // Takes out entries such as {"ring", Effects::ring}, declarations such as void ring(Artwork&,
    // const Words&); and all white space. Adding a kind or indenting anew therefore leaves the
    // hash alone, while a changed number or name does not.
    static const std::regex listing(R"(\{"\w+", \w+::\w+\},?|\w+ \w+\((Artwork&, )?const Words&\);|\s)");
    return std::regex_replace(source, listing, "");
}

// Pictures and sounds are made again when the program that makes them has changed. A file that holds nothing but kinds
// of layers, and so has no header of its own, counts only for the pictures that have these.
Workshop::Stamps stampsOf(const fs::path& sources) {
    Workshop::Stamps stamps;
    std::string all;
    for (const fs::path& file : sorted(sources, false)) {
        // These three only arrange finished pictures and texts or run the program, so a change in
        // them redraws nothing.
        const std::string name = file.stem().string();
        if (!fs::is_regular_file(file) || name == "main" || name == "Joining" || name == "Sheet")
            continue;
        const std::string source = read(file);
        const std::set<std::string> functions = functionsOf(source);
        const auto isKind = [&](const std::string& function) { return function.starts_with(name + "::"); };
        // A file has a share in all pictures if it has a header, or if one of its functions lies
        // outside the namespace named like the file. A header itself lands here as well, since its
        // own name with ".h" exists.
        if (fs::exists(sources / (name + ".h")) || !std::ranges::all_of(functions, isKind)) {
            all += essenceOf(source);
            continue;
        }
        // "Effects::ring" loses 7 + 2 characters and becomes "ring", the first word of a layer by
        // which the workshop looks up stamps. The hash covers the whole file, so changing one kind
        // redraws the pictures of its neighbours in that file, too.
        for (const std::string& function : functions)
            stamps[function.substr(name.size() + 2)] += Packing::md5(bytesOf(source));
    }
    // Set even when no file counted for all, because the workshop reads this entry without asking
    // whether it exists.
    stamps[""] = Packing::md5(bytesOf(all));
    return stamps;
}

std::string shelf() {
    // With XDG_CACHE_HOME set, the folder lies directly below it; otherwise below .cache in HOME,
    // and without HOME in /tmp/.cache/client-pictures.
    const char *caches = std::getenv("XDG_CACHE_HOME"), *home = std::getenv("HOME");
    const fs::path folder = caches ? fs::path(caches) : fs::path(home ? home : "/tmp") / ".cache";
    return (folder / "client-pictures").string();
}

// Everything that the folders of the features say.
struct Features {
    Recipes recipes;
    std::vector<Recipe> sounds;
    Joining joining;
    std::map<std::string, Bytes> files;       // that are taken as they are, by their path below assets/
    std::map<std::string, std::string> clips; // descriptions, by the path of the clip below assets/resource/

    explicit Features(const fs::path& resources) {
        constexpr const char* SYMBOLS = "symbols.pictures.txt"; // come first, so that all features can borrow from them
        // Goes through all features once for the symbols alone. The second pass then leaves these
        // files out, or they would be read twice.
        for (const fs::path& file : sorted(resources, true))
            if (file.string().ends_with(SYMBOLS))
                recipes.read(read(file), fs::relative(file, resources).string());
        for (const fs::path& feature : sorted(resources, false)) {
            if (!fs::is_directory(feature))
                continue;
            for (const fs::path& file : sorted(feature, true)) {
                const std::string place = fs::relative(file, resources).string();
                const std::string inside = fs::relative(file, feature).string();
                // The first test that fits decides, so a pictures.txt below files/ is copied and
                // not read as recipes. "files/ui/a.png" is kept as "ui/a.png", and
                // "clips/ui/star.txt" becomes "ui/star.swf". If two features bring the same path,
                // the later one in sorted order wins. Files that fit no test are passed over.
                if (inside.starts_with("files/"))
                    files[inside.substr(6)] = *Files::read(fs::absolute(file).string());
                else if (inside.starts_with("clips/"))
                    clips[inside.substr(6, inside.rfind('.') - 6) + ".swf"] = read(file);
                else if (inside.ends_with("pictures.txt") && !inside.ends_with(SYMBOLS))
                    recipes.read(read(file), place);
                else if (inside.ends_with("sounds.txt"))
                    for (const Recipe& sound : soundsOf(read(file), place))
                        sounds.push_back(sound);
                else if (inside.ends_with("texts.txt"))
                    joining.readTexts(read(file), place);
                else if (inside.ends_with("layout.xml"))
                    joining.readLayout(read(file), place);
                else if (inside == "tutor.xml")
                    joining.readTutorial(read(file), place);
            }
        }
    }
};

// The packed image file of a pack, or the file of a single picture, below assets/.
std::string targetOf(const Recipe& recipe) {
    if (recipe.into == "common")
        return "update/common/common.res";
    if (!hasPart(recipe.into, "/"))
        return std::string("update/") + LANGUAGE + "/" + recipe.into + ".res";
    const std::string path = replaceAll(recipe.into, "*", recipe.name);
    return path.starts_with("update/") ? path : "resource/" + path;
}

// Writes files below one folder and remembers each path, so that `removeOthers` can tell this
// run's files from older ones. That makes the order matter: `removeOthers` comes after the last
// write.
class Pack {
public:
    // With a version the files lie under hashed names and masked, as clients of that version ask for them.
    Pack(const fs::path& out, std::string version) : out_(fs::absolute(out)), version_(std::move(version)) {}

    void write(const std::string& path, ByteView plain) {
        const std::string own = "assets/" + path;
        const std::string hashed = version_.empty() ? own : hashedPath(own, version_);
        // Masking follows the name: a path that `hashedPath` leaves as it was keeps its plain
        // bytes, also when there is a version.
        put(hashed, hashed == own ? Bytes(plain.begin(), plain.end()) : maskedFile(plain));
    }

    // Sounds and films lie beside the assets, always under their own names.
    void writeSound(const std::string& name, ByteView bytes) { put("sound/" + name, bytes); }

    void removeOthers() const { // what earlier recipes have left
        for (const fs::path& folder : {out_ / "assets", out_ / "sound"})
            if (fs::exists(folder))
                for (const fs::path& file : sorted(folder, true))
                    if (!paths_.contains(file.string()))
                        fs::remove(file);
    }

private:
    void put(const std::string& path, ByteView bytes) {
        const std::string file = (out_ / path).string();
        // Noted before the comparison below, because an unchanged file returns early and
        // `removeOthers` would delete it if its path were not here.
        paths_.insert(file);
        // Equal bytes are not written again, so the file keeps its time.
        const std::optional<Bytes> before = Files::read(file);
        if (before && std::equal(before->begin(), before->end(), bytes.begin(), bytes.end()))
            return;
        if (!Files::write(file, bytes))
            throw DataError(file + " cannot be written");
    }

    // Absolute, since `removeOthers` compares paths as text: those found below this folder must be
    // spelled like those in `paths_`.
    fs::path out_;
    std::string version_;
    std::set<std::string> paths_;
};

void makePack(const fs::path& sources, const fs::path& resources, const fs::path& out, const std::string& version) {
    const auto begun = std::chrono::steady_clock::now();
    // Both workshops hold a reference to the recipes in here, so this has to live longer than they
    // do.
    const Features features(resources);
    Workshop workshop(features.recipes, stampsOf(sources), shelf());
    workshop.draw(features.recipes.all);
    // A workshop of its own, because its stamps come from the sound sources: changed drawing code
    // does not play the sounds again. Both draw before anything is written, so a recipe that fails
    // leaves the old pack as it was.
    Workshop band(features.recipes, stampsOf(sources / "sound"), shelf());
    band.draw(features.sounds);

    Pack pack(out, version);
    std::map<std::string, std::map<std::string, const Recipe*>> targets; // and the pictures in each
    // Opens an empty group for each, which is written as a pack without pictures if no recipe goes
    // there.
    for (const char* always : {"login", "common", "text"})               // the client does not start without them
        targets[targetOf({always, "", 0, 0, {}, ""})];
    for (const Recipe& recipe : features.recipes.all) {
        if (recipe.into == CLIPS)
            continue;
        // `emplace` keeps the first recipe of a name. Two features may ask for the same picture in
        // the same pack as long as their recipes read the same; a different one under that name
        // would be lost without a word, hence the error.
        const auto [there, isNew] = targets[targetOf(recipe)].emplace(recipe.name, &recipe);
        if (!isNew && there->second->written() != recipe.written())
            throw DataError(recipe.place + ": \"" + recipe.name + "\" is another picture in " + there->second->place);
    }
    // A clip asks for its pictures by name and gets null for a name that no recipe for clips has.
    for (const auto& [path, description] : features.clips)
        pack.write("resource/" + path, makeClip(description, [&](const std::string& name) -> Ref<Picture> {
                       for (const Recipe& recipe : features.recipes.all)
                           if (recipe.into == CLIPS && recipe.name == name)
                               return Picture::decode(workshop.result(recipe));
                       return nullptr;
                   }));
    std::string modified = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<files>\n";
    for (const auto& [path, pictures] : targets) {
        if (path.ends_with(".flv")) {
            // Has at least one entry: only the three groups opened in advance can be empty, and
            // their paths end in .res. Films go to the sound folder, so they are dealt with before
            // the files below assets/.
            const Recipe& film = *pictures.begin()->second;
            pack.writeSound(film.name + ".flv", workshop.result(film));
            continue;
        }
        if (!path.ends_with(".res")) {
            const Bytes file = workshop.result(*pictures.begin()->second);
            pack.write(path, file);
            // The url leaves out the 9 characters of "resource/". The version is made of the first
            // 7 hex digits of the hash, at most 0xFFFFFFF = 268435455, which fits into a signed
            // 32-bit number; "00000ff" would give 255. It thus follows from the contents and stays
            // the same while they do.
            if (path.starts_with("resource/"))
                modified += "<file url=\"" + path.substr(9) + "\" version=\"" +
                            std::to_string(std::stoul(Packing::md5(file).substr(0, 7), nullptr, 16)) + "\"/>\n";
            continue;
        }
        std::vector<PackedImageRecord> records;
        // The workshop stores each picture as a small pack with an empty key, so the name is put
        // in here. The map goes through the names in order, which keeps the records in the same
        // order on each run.
        for (const auto& [name, recipe] : pictures)
            PackedImages::read(workshop.result(*recipe), [&](PackedImageRecord&& record) {
                record.key = name;
                records.push_back(std::move(record));
            });
        pack.write(path, PackedImages::write(records));
    }
    // Written after the drawn files, so a file that is taken as it is replaces a drawn one at the
    // same path.
    for (const auto& [path, bytes] : features.files)
        pack.write(path, bytes);
    for (const Recipe& sound : features.sounds)
        pack.writeSound(sound.name + ".mp3", band.result(sound));
    const std::string language = std::string("update/") + LANGUAGE + "/";
    pack.write(language + "lang.xml", bytesOf(features.joining.texts()));
    pack.write(language + "style.xml", bytesOf(features.joining.layout()));
    pack.write("update/common/tutor.xml", bytesOf(features.joining.tutorial()));
    // The list is complete only after the loop over all targets, so it is closed and written here.
    pack.write("update/modified.xml", bytesOf(modified + "</files>\n"));
    // Stays last: whatever has not been written by now is deleted from assets and sound.
    pack.removeOthers();
    std::printf("resources: %d of %zu pictures drawn, %d of %zu sounds played, %.1f s\n", workshop.drawn(),
                features.recipes.all.size(), band.drawn(), features.sounds.size(),
                std::chrono::duration<double>(std::chrono::steady_clock::now() - begun).count());
}

// "--look PICTURE": only what has one of the words in its name, side by side. "@2" shows it twice as large, "@first" of
// animations only a picture from their middle, "#303030" sets the ground, "symbols" and "paints" show what recipes can
// use.
void makeSheet(const fs::path& sources, const fs::path& resources, const std::string& file,
               const std::vector<std::string>& words) {
    const Features features(resources);
    Workshop workshop(features.recipes, stampsOf(sources), shelf());
    double scale = 1;
    bool isOneEach = false;
    uint32_t ground = 0xFF4A443E;
    std::vector<Recipe> wanted;
    for (const std::string& word : words) {
        // Tested before the general "@", which would try to read "first" as a number.
        if (word == "@first")
            isOneEach = true;
        else if (word[0] == '@')
            scale = toNumber(word.substr(1));
        // The top byte makes the colour opaque: "#303030" becomes 0xFF303030.
        if (word[0] == '#')
            ground = 0xFF000000 | uint32_t(std::stoul(word.substr(1), nullptr, 16));
        // These recipes are made up on the spot. "look" has neither a slash nor an ending, so the
        // workshop stores them as small packs, and they are unpacked in the last branch below.
        if (word == "symbols")
            for (const auto& [name, symbol] : features.recipes.symbols)
                wanted.push_back({"look", name, 72, 72, {"cell", "symbol " + name + " size=60"}, ""});
        if (word == "paints")
            for (const std::string& name : Paint::names())
                wanted.push_back({"look", name, 72, 72, {"fill " + name + " radius=10 relief=8"}, ""});
        for (const Recipe& recipe : features.recipes.all)
            if (recipe.into.ends_with(".flv"))
                continue; // a sheet of paper shows no films
            else if (hasPart(recipe.name, word) || hasPart(recipe.into, word) || hasPart(recipe.place, word))
                wanted.push_back(recipe);
    }
    if (wanted.empty())
        throw DataError("no picture is called so");
    // `draw` throws only after trying all recipes, so the error is kept while the sheet is made
    // from those that succeeded.
    std::exception_ptr failure; // the others can be seen all the same
    try {
        workshop.draw(wanted);
    } catch (const DataError&) {
        failure = std::current_exception();
    }
    std::vector<SheetEntry> entries;
    for (const Recipe& recipe : wanted) {
        // Asking for the result of a recipe that failed would throw and end the sheet, too.
        if (failure && !workshop.isDrawn(recipe))
            continue;
        const Bytes bytes = workshop.result(recipe);
        SheetEntry entry{recipe.name, {}};
        if (recipe.into.ends_with(".img")) {
            AnimationData animation(recipe.name, bytes);
            // Takes the pictures of actions 0 to 2 in a row, or with "@first" of action 0 alone.
            for (int action = 0; action < (isOneEach ? 1 : 3); ++action)
                for (int i = 0; i < animation.frameCount(action); ++i)
                    entry.pictures.push_back(animation.getFrame(action, i)->data);
        } else if (hasPart(recipe.into, "/")) {
            entry.pictures = {Picture::decode(bytes)};
        } else {
            PackedImages::read(bytes, [&](PackedImageRecord&& record) { entry.pictures = {record.unpack()}; });
        }
        // Of 9 pictures this keeps number 4, counted from 0. A recipe with a single picture keeps
        // that one.
        if (isOneEach)
            entry.pictures = {entry.pictures[entry.pictures.size() / 2]};
        entries.push_back(entry);
    }
    if (!entries.empty())
        sheetOf(entries, 1500, scale, ground)->savePng(fs::absolute(file).string());
    // Comes after saving, so the sheet is there to look at although the program ends with an
    // error.
    if (failure)
        std::rethrow_exception(failure);
}

// "--missing FOLDER...": names in program texts that no picture, text or style has. Not all of them need one.
class Missing {
public:
    // Keeps a reference to the texts and styles but copies the picture names, so the features have
    // to outlive this object.
    explicit Missing(const Features& features) : joining_(features.joining) {
        for (const Recipe& recipe : features.recipes.all)
            pictures_.insert(recipe.name);
    }

    // Goes through the file twice. Calls come first, since there the function says what sort of
    // name is meant; then come other quoted words with an underscore or point, for which any sort
    // will do.
    void list(const fs::path& file) {
        // A call with names, from the first argument on; and whatever else has an underscore or point in it.
        static const std::regex calls(R"re((\w+)(>?)\(("[\w.]*"(?:, "[\w.]*")*))re");
        static const std::regex names(R"re("([A-Za-z]\w*[_.][\w.]*)")re");
        const std::string text = read(file);
        std::set<std::string> asked;
        for (std::sregex_iterator call(text.begin(), text.end(), calls), end; call != end; ++call) {
            const std::string kinds = kindsOf((*call)[1]);
            // A call of an unknown function is left to the second pass. With ">" before the
            // bracket, as in make<Panel>("a"), the names are checked even if the type is unknown.
            if (kinds.empty() && (*call)[2].length() == 0)
                continue;
            const std::vector<std::string> arguments = split(replaceAll((*call)[3].str(), "\"", ""), ", ");
            for (size_t i = 0; i < arguments.size(); ++i) {
                // The position picks the sort: for Button, "tpp" means a text and then two
                // pictures. Arguments beyond the end of that list count as ANY.
                check(file, arguments[i], i < kinds.size() ? kinds[i] : char(ANY));
                asked.insert(arguments[i]);
            }
        }
        // Names from the first pass are left out, or one that is missing there would be reported a
        // second time without its sort.
        for (std::sregex_iterator name(text.begin(), text.end(), names), end; name != end; ++name)
            if (!asked.contains((*name)[1]))
                check(file, (*name)[1], ANY);
    }

private:
    // The values are the letters that `kindsOf` returns, so a character of its answer can go
    // straight to `check`.
    enum Kind : char { TEXT = 't', STYLE = 's', PICTURE = 'p', ANY = '?' };

    // What the arguments of a function or constructor name.
    static std::string kindsOf(const std::string& called) {
        static const std::map<std::string, std::string> widgets = {
            {"SkinBitmap", "ps"}, {"StyledLabel", "ts"}, {"Button", "tpp"}, {"getImg", "p"}, {"getImgData", "p"}};
        if (const auto widget = widgets.find(called); widget != widgets.end())
            return widget->second;
        // Other functions are judged by their ending. An empty answer means that nothing is known
        // about the arguments.
        return called.ends_with("Lang") ? "t" : called.ends_with("Style") || called.ends_with("StyleName") ? "s" : "";
    }

    void check(const fs::path& file, const std::string& name, char kind) {
        const bool isFile = name.ends_with(".xml") || name.ends_with(".res") || name.ends_with(".txt");
        if (name.empty() || isFile || name.ends_with("."))
            return;
        // Names that begin with "job_" sort directly from "job_" onwards. So if there is one at
        // all, the first name not less than "job_" is such a name, and a single lookup is enough.
        const auto similar = pictures_.lower_bound(name); // of "job_" any "job_1" is enough
        const bool isPicture =
            similar != pictures_.end() && (*similar == name || (name.ends_with("_") && similar->starts_with(name)));
        // ANY is content with a picture, a text or a style. A definite sort is not: a button text
        // that exists only as a picture is still reported.
        const bool isThere = (isPicture && (kind == PICTURE || kind == ANY)) ||
                             (joining_.hasText(name) && (kind == TEXT || kind == ANY)) ||
                             (joining_.hasStyle(name) && (kind == STYLE || kind == ANY));
        const std::string what = kind == TEXT ? "text " : kind == STYLE ? "style " : kind == PICTURE ? "picture " : "";
        // The set is filled only for missing names and is kept over all files, so each complaint
        // appears once, with the first file that has it.
        if (!isThere && told_.insert(what + name).second)
            std::printf("%s: %s%s\n", file.string().c_str(), what.c_str(), name.c_str());
    }

    const Joining& joining_;
    std::set<std::string> pictures_;
    std::set<std::string> told_;
};

void listMissing(const fs::path& resources, const std::vector<std::string>& folders) {
    const Features features(resources);
    // One object for all folders, so that its memory of what was told reaches across them.
    Missing missing(features);
    for (const std::string& folder : folders)
        for (const fs::path& file : sorted(folder, true))
            missing.list(file);
}

} // namespace

int main(int count, char** arguments) {
    const std::vector<std::string> words(arguments + 1, arguments + count);
    try {
        // A "--look" or "--missing" with too few words must not pass for an output folder, so the
        // branch that makes a pack refuses a third word that starts with "--" and the usage is
        // shown.
        if (words.size() > 4 && words[2] == "--look")
            makeSheet(words[0], words[1], words[3], {words.begin() + 4, words.end()});
        else if (words.size() > 3 && words[2] == "--missing")
            listMissing(words[1], {words.begin() + 3, words.end()});
        else if ((words.size() == 3 || words.size() == 4) && !words[2].starts_with("--"))
            makePack(words[0], words[1], words[2], words.size() == 4 ? words[3] : "");
        else
            throw DataError("usage: artist SOURCES RESOURCES OUT [VERSION]\n"
                            "       artist SOURCES RESOURCES --look PICTURE WORD...\n"
                            "       artist SOURCES RESOURCES --missing FOLDER...");
    } catch (const std::exception& error) {
        // Whatever was thrown ends up here as one message and the exit code 1, by which a build
        // can notice it.
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
