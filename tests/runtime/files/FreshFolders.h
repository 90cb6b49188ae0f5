#pragma once
#include "runtime/files/Files.h"

#include <string>

// While it lives, the application's folders are new and empty ones (the package stays). All tests together run inside
// one set of them, which keeps them out of the user's home; a test that counts on empty folders makes its own.
class FreshFolders {
public:
    FreshFolders();
    ~FreshFolders(); // deletes them
    FreshFolders(const FreshFolders&) = delete;
    FreshFolders& operator=(const FreshFolders&) = delete;

    // The folder that holds them all.
    const std::string& path() const { return path_; }

private:
    const Files::Folders before_;
    const std::string path_;
};
