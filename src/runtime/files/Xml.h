#pragma once
#include "runtime/base/Bytes.h"

#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// One element of an XML file. What is missing is empty, at any depth, so reading never has to ask first:
//
//   Xml config = Xml::parse(text);
//   std::string host = config.child("server").attribute("ip");
//
// Elements are light to copy and keep their file alive.
class Xml {
public:
    Xml() = default;

    // The root element. Throws DataError for text that is no well-formed XML.
    static Xml parse(std::string_view text);

    explicit operator bool() const;              // whether there is such an element
    bool operator==(const Xml&) const = default; // whether it is the same one
    std::string name() const;                    // points and underscores belong to names
    std::string text() const; // all text directly inside, CDATA too, without the blanks that only indent
    std::string attribute(std::string_view name) const;
    bool hasAttribute(std::string_view name) const;
    std::vector<std::pair<std::string, std::string>> attributes() const; // in the order of the file

    Xml child(std::string_view name) const; // the first of that name
    std::vector<Xml> children() const;      // all elements, in the order of the file
    std::vector<Xml> children(std::string_view name) const;
    std::string markup() const; // the whole content, tags included

private:
    struct File;
    std::shared_ptr<File> file_;
    void* node_ = nullptr;
};
