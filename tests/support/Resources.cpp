/*
 * Puts the test's own layout and language trees into ResourceStore, with copies of the former ones
 * kept in the object for its destructor. Pictures are packed and go in through readResData.
 */
#include "tests/support/Resources.h"

#include "core/res/PackedImages.h"
#include "core/res/ResourceStore.h"

Resources::Resources(const std::string& styles, const std::string& texts)
    : layout_(ResourceStore::layoutRes), language_(ResourceStore::langRes) {
    // The root element lets a test pass several siblings or none: an empty string still gives one
    // well-formed document.
    ResourceStore::layoutRes = Xml::parse("<layout><defaultSkin>" + styles + "</defaultSkin></layout>");
    ResourceStore::langRes = Xml::parse("<lang>" + texts + "</lang>");
}

Resources::~Resources() {
    ResourceStore::layoutRes = layout_;
    ResourceStore::langRes = language_;
}

void Resources::addPicture(const std::string& name, int width, int height, uint32_t colour) {
    const Ref<Picture> picture = make<Picture>(width, height);
    picture->fill(picture->area(), colour);
    addPictures({{name, picture}});
}

void Resources::addPictures(const std::map<std::string, Ref<Picture>>& pictures) {
    ResourceStore::readResData(PackedImages::write(pictures));
}
