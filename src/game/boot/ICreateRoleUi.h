#pragma once
#include "runtime/base/Callback.h"

#include <string>

class Sprite;

// The screen where a new player chooses his role and its name.
class ICreateRoleUi {
public:
    virtual ~ICreateRoleUi() = default;

    virtual void onStart(const Callback<void(const std::string& name, int templateId)>& start) = 0;
    virtual void onRandomName(const Callback<void()>& draw) = 0; // the player wants another one
    virtual void setRoleName(const std::string& name) = 0;
    virtual std::string roleName() const = 0; // as it stands there
    virtual void clear() = 0;                 // for good
    virtual Sprite& content() = 0;
    virtual int selectedRoleId() const = 0; // a figure's id, odd for men; -1 when none is chosen
};
