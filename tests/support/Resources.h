#pragma once
#include "runtime/display/Picture.h"
#include "runtime/files/Xml.h"

#include <map>
#include <string>

// Styles, texts and interface pictures as a test needs them. The layout and language files that were there before are
// back at its end; pictures stay, so every test brings its own.
//
//   Resources resources("<ok x='10' y='20'/>", "<hello text='Hello {0}'/>");
//   Resources::addPicture("component_btn_up1", 80, 30, 0xFF00FF00);
class Resources {
public:
    explicit Resources(const std::string& styles = "", const std::string& texts = "");
    ~Resources();
    Resources(const Resources&) = delete;

    static void addPicture(const std::string& name, int width, int height, uint32_t colour = 0xFFFFFFFF);
    static void addPictures(const std::map<std::string, Ref<Picture>>& pictures);

private:
    Xml layout_;
    Xml language_;
};
