#pragma once
#include "runtime/display/Bitmap.h"

#include <string>

// Shows an interface picture by name, where and as large as the layout file says.
class SkinBitmap : public Bitmap {
public:
    explicit SkinBitmap(const std::string& bg = "", const std::string& styleName = "");

    void setBg(const std::string& name);        // an empty name shows nothing
    void setStyleName(const std::string& name); // an empty name changes nothing
};
