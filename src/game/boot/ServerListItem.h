#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A row of the server view: a region or a server.
class ServerListItem : public Sprite, public IClickable, public IDisposable, public IDragScrollSurface {
public:
    using Tap = Callback<void(ServerListItem&)>;
    ServerListItem(const Tap& tap, const std::string& skin);

    const std::string& data() const { return data_; } // name of the region or server
    void setData(const std::string& name);
    void showBorder(Bitmap& border); // the border leaves the row that had it before

    void onClick() override;
    void destroy() override;

private:
    const Tap tap_;
    const Ref<BaseTextField> text_;
    std::string data_;
};
