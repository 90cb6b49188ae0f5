#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <string>

// A row with somebody who can be asked for an escort.
class ConvoyDropListItem : public Sprite, public IDragScrollSurface, public IDisposable, public IClickable {
public:
    ConvoyDropListItem(const std::string& html, const Callback<void()>& clicked);

    void onClick() override;
    void destroy() override { removeFromParent(); }

private:
    const Callback<void()> clicked_;
};
