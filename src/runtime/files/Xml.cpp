/*
 * Parses XML with pugixml and hands out light handles on its elements. Xml::parse builds one
 * document in a shared File, and each handle made from it or from its children holds a share of
 * that File beside a raw node pointer, which keeps the pointer valid. The reading methods turn the
 * pointer back into a pugixml node; a null one becomes the empty node, whose name, text and
 * children are empty.
 */
#include "runtime/files/Xml.h"

#include <pugixml.hpp>

namespace {

pugi::xml_node nodeOf(void* node) {
    return pugi::xml_node(static_cast<pugi::xml_node_struct*>(node));
}

[[noreturn]] void fail(const std::string& reason, std::string_view text, ptrdiff_t offset) {
    const std::string_view before = text.substr(0, static_cast<size_t>(std::max<ptrdiff_t>(offset, 0)));
    const auto line = std::count(before.begin(), before.end(), '\n') + 1;
    const auto column = before.size() - (before.rfind('\n') + 1) + 1;
    throw DataError("no well-formed XML: " + reason + " at line " + std::to_string(line) + ", column " +
                    std::to_string(column));
}

bool isBlank(std::string_view text) {
    return text.find_first_not_of(" \t\r\n") == std::string_view::npos;
}

} // namespace

struct Xml::File {
    pugi::xml_document document;
};

Xml Xml::parse(std::string_view text) {
    // The values in pugixml are C strings, so a zero inside one would cut it short unnoticed.
    if (const size_t zero = text.find('\0'); zero != std::string_view::npos)
        fail("a zero character", text, static_cast<ptrdiff_t>(zero));
    Xml root;
    root.file_ = std::make_shared<File>();
    pugi::xml_document& document = root.file_->document;
    // The library ignores text around the root unless it reads a fragment.
    const unsigned options = pugi::parse_default | pugi::parse_ws_pcdata | pugi::parse_fragment;
    // The library copies the text, so it may go after this call. Blank text is kept as nodes for
    // text() and markup() to deal with.
    const pugi::xml_parse_result result = document.load_buffer(text.data(), text.size(), options, pugi::encoding_utf8);
    if (!result)
        fail(result.description(), text, result.offset);
    for (const pugi::xml_node node : document) {
        if (node.type() == pugi::node_pcdata && isBlank(node.value()))
            continue;
        // Reading a fragment permits several elements and loose text at the top, so the rule of a
        // single root is kept here.
        if (node.type() != pugi::node_element || root)
            fail("something beside the root element", text, node.offset_debug());
        root.node_ = node.internal_object();
    }
    if (!root)
        fail("no element", text, 0);
    return root;
}

Xml::operator bool() const {
    return node_ != nullptr;
}

std::string Xml::name() const {
    return nodeOf(node_).name();
}

std::string Xml::text() const {
    const pugi::xml_node node = nodeOf(node_);
    // Also true without children. The blank in "<a> </a>" is the content and stays, while those in
    // "<a> <b/> </a>" only indent and are left out.
    const bool single = node.first_child() == node.last_child();
    std::string result;
    for (const pugi::xml_node part : node)
        if (part.type() == pugi::node_cdata || (part.type() == pugi::node_pcdata && (single || !isBlank(part.value()))))
            result += part.value();
    return result;
}

std::string Xml::attribute(std::string_view name) const {
    return nodeOf(node_).attribute(std::string(name).c_str()).value();
}

bool Xml::hasAttribute(std::string_view name) const {
    // Tells an attribute that is empty from one that is missing; attribute() gives an empty text
    // for both.
    return bool(nodeOf(node_).attribute(std::string(name).c_str()));
}

std::vector<std::pair<std::string, std::string>> Xml::attributes() const {
    std::vector<std::pair<std::string, std::string>> result;
    for (const pugi::xml_attribute attribute : nodeOf(node_).attributes())
        result.emplace_back(attribute.name(), attribute.value());
    return result;
}

Xml Xml::child(std::string_view name) const {
    Xml found;
    if (const pugi::xml_node node = nodeOf(node_).child(std::string(name).c_str())) {
        found.file_ = file_;
        found.node_ = node.internal_object();
    }
    return found;
}

std::vector<Xml> Xml::children() const {
    std::vector<Xml> result;
    for (const pugi::xml_node node : nodeOf(node_)) {
        if (node.type() != pugi::node_element)
            continue;
        Xml& child = result.emplace_back();
        child.file_ = file_;
        child.node_ = node.internal_object();
    }
    return result;
}

std::vector<Xml> Xml::children(std::string_view name) const {
    std::vector<Xml> result = children();
    std::erase_if(result, [&](const Xml& child) { return nodeOf(child.node_).name() != name; });
    return result;
}

std::string Xml::markup() const {
    struct Text : pugi::xml_writer {
        void write(const void* data, size_t size) override { text.append(static_cast<const char*>(data), size); }
        std::string text;
    } result;
    // Prints the children without the element's own tags. The raw format adds no indentation, so
    // blanks come out as they were read; comments were already dropped by the parser.
    for (const pugi::xml_node part : nodeOf(node_))
        part.print(result, "", pugi::format_raw, pugi::encoding_utf8);
    return result.text;
}
