/*
 * Looks up, stores and removes small secrets by name, in the system's keyring through libsecret or
 * in a map handed in by useKeyring. While such a map is set, get and set work on it directly.
 * Otherwise both wrap their keyring calls in a lambda for ask, which runs it on a thread of its
 * own and gives up after PATIENCE. An answer that comes too late counts as an empty secret or as
 * false.
 */
#include "runtime/files/Store.h"

#include <future>
#include <libsecret/secret.h>
#include <thread>

namespace {

// A keyring may wait for a password that nobody types, or never answer at all.
constexpr std::chrono::milliseconds PATIENCE(1000);

const SecretSchema* schema() {
    static const SecretSchema* const schema =
        secret_schema_new("client.Secret", SECRET_SCHEMA_NONE, "name", SECRET_SCHEMA_ATTRIBUTE_STRING, nullptr);
    return schema;
}

std::map<std::string, std::string>* ownKeyring = nullptr;

template <class Question> auto ask(const Question& question) -> decltype(question(nullptr)) {
    const std::shared_ptr<GCancellable> stop(g_cancellable_new(), g_object_unref);
    // The task holds copies of the question and of the cancellable's pointer, since the thread may
    // outlive this call. Questions must therefore capture by value.
    std::packaged_task task([=] { return question(stop.get()); });
    auto answer = task.get_future();
    // Unlike a future from std::async, this one does not wait in its destructor, so a thread that
    // hangs cannot hold up the caller.
    std::thread(std::move(task)).detach();
    if (answer.wait_for(PATIENCE) == std::future_status::ready)
        return answer.get();
    g_cancellable_cancel(stop.get());
    return {};
}

} // namespace

void Secrets::useKeyring(std::map<std::string, std::string>* keyring) {
    ownKeyring = keyring;
}

std::string Secrets::get(const std::string& name) {
    if (ownKeyring) {
        const auto secret = ownKeyring->find(name);
        return secret == ownKeyring->end() ? "" : secret->second;
    }
    return ask([name](GCancellable* stop) {
        // Unlike a plain look-up, a search does not ask the user to unlock the keyring.
        GList* found = secret_password_search_sync(schema(), SECRET_SEARCH_LOAD_SECRETS, stop, nullptr, "name",
                                                   name.c_str(), nullptr);
        std::string secret;
        if (found) {
            SecretValue* value =
                secret_retrievable_retrieve_secret_sync(SECRET_RETRIEVABLE(found->data), stop, nullptr);
            // Without a value, or with one that is no text, the secret stays empty.
            if (const char* text = value ? secret_value_get_text(value) : nullptr)
                secret = text;
            if (value)
                secret_value_unref(value);
        }
        g_list_free_full(found, g_object_unref);
        return secret;
    });
}

bool Secrets::set(const std::string& name, const std::string& secret) {
    if (ownKeyring) {
        // Erased first, because emplace leaves an existing entry as it is.
        ownKeyring->erase(name);
        if (!secret.empty())
            ownKeyring->emplace(name, secret);
        return true;
    }
    return ask([name, secret](GCancellable* stop) -> bool {
        GError* error = nullptr;
        if (secret.empty())
            secret_password_clear_sync(schema(), stop, &error, "name", name.c_str(), nullptr);
        else
            secret_password_store_sync(schema(), SECRET_COLLECTION_DEFAULT, name.c_str(), secret.c_str(), stop, &error,
                                       "name", name.c_str(), nullptr);
        // Judged by the error alone: clearing a name that is not there returns false without one,
        // and counts as done.
        const bool done = !error;
        g_clear_error(&error);
        return done;
    });
}
