#include "runtime/base/Ref.h"

Object::~Object() {
    if (!link_)
        return;
    link_->object = nullptr;
    leave(link_);
}

void Object::release() const {
    if (--owners_ > 0)
        return;
    if (link_)
        link_->object = nullptr;
    owners_ = 1; // a destructor may take and drop references to its own object
    delete this;
}

Object::Link* Object::link() const {
    if (!link_)
        link_ = new Link{this, 1};
    return link_;
}

void Object::leave(Link* link) {
    if (link && --link->users == 0)
        delete link;
}
