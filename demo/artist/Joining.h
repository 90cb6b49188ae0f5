#pragma once
#include <map>
#include <string>

// Puts the texts and layouts of all features together. What two features say of one name must be the same.
class Joining {
public:
    void readTexts(const std::string& text, const std::string& place);    // lines "key = text"
    void readLayout(const std::string& markup, const std::string& place); // elements, one a style
    void readTutorial(const std::string& markup, const std::string& place);

    std::string texts() const;    // lang.xml
    std::string layout() const;   // style.xml
    std::string tutorial() const; // tutor.xml

    // Whether there is one of that name. A name that ends in "_" stands for all that begin so.
    bool hasText(const std::string& name) const;
    bool hasStyle(const std::string& name) const;

private:
    struct Entry {
        std::string content;
        std::string place;
    };
    static void add(std::map<std::string, Entry>& entries, const std::string& name, Entry entry);

    std::map<std::string, Entry> texts_;
    std::map<std::string, Entry> styles_;
    std::string tutorial_;
};
