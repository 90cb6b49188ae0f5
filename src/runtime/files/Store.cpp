#include "runtime/files/Store.h"

#include "runtime/app/Device.h"
#include "runtime/base/Log.h"
#include "runtime/files/Files.h"
#include "runtime/time/Timer.h"

#include <algorithm>
#include <filesystem>
#include <nlohmann/json.hpp>
#include <set>
#include <sqlite3.h>

using nlohmann::json;

namespace {

struct StoredObject {
    Value::Map entries;
    std::set<std::string> changed; // keys whose entry the database does not have yet
    bool isRead = false;
    int users = 0;
    bool isForgotten() const { return users == 0 && changed.empty(); }
};

// By database and name: what a Store knows now, and what still waits to be written.
std::map<std::pair<std::string, std::string>, StoredObject>& objects() {
    static std::map<std::pair<std::string, std::string>, StoredObject> all;
    return all;
}

std::string databaseFile() {
    return Files::folders().storage + "/objects.db";
}

struct DatabaseError {
    int code;
    std::string message;

    // All commands are fixed, so one that is not understood met tables that are not ours.
    bool isDamage() const { return code == SQLITE_CORRUPT || code == SQLITE_NOTADB || code == SQLITE_ERROR; }
};

// The database is opened for each piece of work. It keeps SQLite's rollback journal: that survives a crash as well as a
// write-ahead log does, and what is stored can still be read when the disk is full.
class Database {
public:
    Database(const std::string& path, int patience) {
        std::error_code error; // a full device had no room for the folder either
        std::filesystem::create_directories(std::filesystem::path(path).parent_path(), error);
        sqlite3* opened = nullptr;
        const int code = sqlite3_open(path.c_str(), &opened);
        handle_.reset(opened);
        check(code);
        sqlite3_busy_timeout(opened, patience); // another client may be writing
        // What is removed can't be read in the file any more. The answer says so, too.
        run("PRAGMA secure_delete = ON", {}, [](const std::string&, std::string_view) {});
        run("CREATE TABLE IF NOT EXISTS entries"
            " (object TEXT, key TEXT, value TEXT, PRIMARY KEY (object, key)) WITHOUT ROWID");
    }

    // Runs a command with texts for its question marks and hands over the first two columns of each row.
    void run(const char* command, std::initializer_list<std::string_view> texts = {},
             const std::function<void(std::string, std::string_view)>& row = {}) {
        sqlite3_stmt* prepared = nullptr;
        check(sqlite3_prepare_v2(handle_.get(), command, -1, &prepared, nullptr));
        const std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> statement(prepared, sqlite3_finalize);
        int number = 0;
        for (const std::string_view text : texts)
            check(sqlite3_bind_text(prepared, ++number, text.data(), static_cast<int>(text.size()), SQLITE_STATIC));
        const auto column = [&](int index) {
            const void* text = sqlite3_column_text(prepared, index);
            return std::string_view(static_cast<const char*>(text),
                                    static_cast<size_t>(sqlite3_column_bytes(prepared, index)));
        };
        int code;
        while ((code = sqlite3_step(prepared)) == SQLITE_ROW)
            row(std::string(column(0)), column(1));
        check(code == SQLITE_DONE ? SQLITE_OK : code);
    }

private:
    void check(int code) const {
        if (code != SQLITE_OK)
            throw DatabaseError{code, sqlite3_errmsg(handle_.get())};
    }

    std::unique_ptr<sqlite3, int (*)(sqlite3*)> handle_{nullptr, sqlite3_close};
};

// Does a piece of work on the database; false when that fails. A damaged database is put aside and the work done on a
// new one. Nobody waits for an attempt that nobody has asked for, and its failure is no news.
bool workOn(const std::string& path, const std::function<void(Database&)>& work, bool isAsked = true) {
    for (bool again = false;; again = true) {
        if (!Files::exists(path))
            for (auto& [id, object] : objects())
                if (id.first == path)
                    for (const auto& [key, value] : object.entries)
                        object.changed.insert(key);
        try {
            Database database(path, isAsked ? 1000 : 0);
            work(database);
            return true;
        } catch (const DatabaseError& error) {
            if (again || !error.isDamage() || !Files::move(path, path + ".damaged")) {
                if (isAsked)
                    Log::error("the stored objects cannot be reached: " + error.message);
                return false;
            }
            Files::remove(path + "-journal");
            Log::error("the stored objects are damaged and begin anew: " + error.message);
        }
    }
}

json packed(const Value& value) {
    if (value.isBool())
        return value.toBool();
    if (value.isNumber())
        return value.toNumber();
    if (value.isText())
        return value.toText();
    if (value.isList()) {
        json list = json::array();
        for (const Value& entry : value.list())
            list.push_back(packed(entry));
        return list;
    }
    if (value.isMap()) {
        json map = json::object();
        for (const auto& [key, entry] : value.map())
            map[key] = packed(entry);
        return map;
    }
    return nullptr;
}

Value unpacked(const json& value) {
    if (value.is_boolean())
        return value.get<bool>();
    if (value.is_number())
        return value.get<double>();
    if (value.is_string())
        return value.get<std::string>();
    if (value.is_array()) {
        Value::List list;
        for (const json& entry : value)
            list.push_back(unpacked(entry));
        return list;
    }
    if (value.is_object()) {
        Value::Map map;
        for (const auto& [key, entry] : value.items())
            map[key] = unpacked(entry);
        return map;
    }
    return {};
}

Value::Map readObject(Database& database, const std::string& name) {
    Value::Map entries;
    database.run("SELECT key, value FROM entries WHERE object = ?", {name},
                 [&](const std::string& key, std::string_view value) {
                     const json read = json::parse(value, nullptr, false); // null when damaged
                     if (!read.is_null() && !read.is_discarded())
                         entries[key] = unpacked(read);
                 });
    return entries;
}

void writeObject(Database& database, const std::string& name, StoredObject& object) {
    // Nobody could know what has been there all the time. It stays: it may be what the server knows the player by.
    if (!object.isRead)
        for (const auto& [key, value] : readObject(database, name)) {
            object.entries[key] = value;
            object.changed.erase(key);
        }
    object.isRead = true; // not before: the next attempt would replace what this one could not read
    for (const std::string& key : object.changed) {
        const auto entry = object.entries.find(key);
        if (entry == object.entries.end())
            database.run("DELETE FROM entries WHERE object = ? AND key = ?", {name, key});
        else
            database.run("REPLACE INTO entries VALUES (?, ?, ?)",
                         {name, key, packed(entry->second).dump(-1, ' ', false, json::error_handler_t::replace)});
    }
}

void tryAgain();

// Writes all that waits for this database. What cannot be written is tried again by itself, as long as it takes: the
// player may make room on a full device, and nobody else stores the same thing twice.
bool write(const std::string& path, bool isAsked = true) {
    const auto waits = [&](const auto& known) { return known.first.first == path && !known.second.changed.empty(); };
    if (std::ranges::none_of(objects(), waits))
        return true;
    const auto writeAll = [&](Database& database) {
        database.run("BEGIN IMMEDIATE");
        for (auto& [id, object] : objects())
            if (id.first == path)
                writeObject(database, id.second, object);
        database.run("COMMIT");
    };
    if (!workOn(path, writeAll, isAsked)) {
        static Timer& pause = *new Timer(Store::TRY_AGAIN_AFTER, 1, &tryAgain); // lasts until the process ends
        pause.start();
        Device::instance().deactivated.add(&tryAgain); // whoever leaves may not come back
        return false;
    }
    for (auto& [id, object] : objects())
        if (id.first == path)
            object.changed.clear();
    std::erase_if(objects(), [](const auto& known) { return known.second.isForgotten(); });
    return true;
}

void tryAgain() {
    write(databaseFile(), false);
}

} // namespace

struct Store::State {
    std::string database;
    std::string name;
    StoredObject& object;
};

Store::Store(const std::string& name) {
    const std::string database = databaseFile();
    const auto [place, isNew] = objects().try_emplace({database, name});
    StoredObject& object = place->second;
    ++object.users;
    state_.reset(new State{database, name, object});
    if (!isNew)
        return;
    object.isRead = workOn(database, [&](Database& opened) {
        // Reading alone would miss rows that damage has put out of their order.
        opened.run("PRAGMA integrity_check(1)", {}, [](const std::string& finding, std::string_view) {
            if (finding != "ok")
                throw DatabaseError{SQLITE_CORRUPT, finding};
        });
        object.entries = readObject(opened, name);
    });
}

Store::~Store() {
    --state_->object.users;
    if (state_->object.isForgotten())
        objects().erase({state_->database, state_->name});
}

Value Store::get(const std::string& key) const {
    const auto entry = state_->object.entries.find(key);
    return entry == state_->object.entries.end() ? Value() : entry->second;
}

void Store::set(const std::string& key, const Value& value) {
    if (value.isNone())
        state_->object.entries.erase(key);
    else
        state_->object.entries[key] = value;
    state_->object.changed.insert(key);
}

void Store::clear() {
    for (const auto& [key, value] : state_->object.entries)
        state_->object.changed.insert(key);
    state_->object.entries.clear();
}

Value::Map Store::all() const {
    return state_->object.entries;
}

bool Store::flush() {
    return state_->object.changed.empty() || write(state_->database);
}
