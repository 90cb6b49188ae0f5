#pragma once
#include "core/load/ResourceLoader.h"
#include "tests/runtime/files/FreshFolders.h"
#include "tests/support/HttpServer.h"

#include <gtest/gtest.h>

// A device without any files, a resource server, and a loader that remembers nothing. The clock is held.
class LoaderFixture : public testing::Test, public Object {
protected:
    using Answer = HttpServer::Answer;
    using Events = std::vector<std::string>;

    LoaderFixture();
    ~LoaderFixture() override;

    // Writes down how the request ended, as "name: done", "name: failed".
    Ref<LoadItem> load(const std::string& path, int priority = 0, bool isDecrypt = true);
    std::string result(const std::string& path); // loads it and waits for the end: "done" or "failed"
    Events takeEvents();                         // waits until as many requests have ended as were made
    size_t requestsFor(const std::string& part) const;

    // From now on files have hashed names and versions. The server masks what it is given here.
    void useHashedLayout();
    std::string hashedName(const std::string& path) const; // on the server and on the device
    void publish(const std::string& path, const std::string& content);
    std::string copyOnDevice(const std::string& path) const; // as it should be read; empty when there is none
    static void storeVersions();                             // waits until those that have arrived are stored
    void restart();                                          // the client's memory is gone, the device's files stay

    static std::string picture(int width = 2); // the bytes of a picture file

    const FreshFolders folders;
    HttpServer server;
    Ref<ResourceLoader> loader = make<ResourceLoader>();
    Events events;
    size_t expected = 0;
};
