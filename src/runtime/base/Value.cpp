/*
 * Keeps one value in a variant and converts it on demand. Each conversion asks for the kinds it
 * can use and ends in a neutral result for the rest, so none of them changes what is held.
 * Equality builds on these conversions when a number meets a text, and otherwise wants the same
 * kind on both sides.
 */
#include "runtime/base/Value.h"

#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

Value::Value() = default;
Value::Value(bool value) : held_(value) {}
Value::Value(double value) : held_(value) {}
// Without this one a literal would turn into a bool, as a pointer converts to that first. The
// pointer must not be null.
Value::Value(const char* text) : held_(std::string(text)) {}
Value::Value(std::string_view text) : held_(std::string(text)) {}
Value::Value(std::string text) : held_(std::move(text)) {}
Value::Value(List list) : held_(std::move(list)) {}
Value::Value(Map map) : held_(std::move(map)) {}
// A null pointer becomes none rather than an empty Ref, so isNone and toBool see it as absent.
Value::Value(Object* object) : held_(object ? Held(Ref<Object>(object)) : Held()) {}

Value::Value(const Value& other) = default;
Value::Value(Value&& other) noexcept = default;
Value& Value::operator=(const Value& other) = default;
Value& Value::operator=(Value&& other) noexcept = default;
Value::~Value() = default;

bool Value::isNone() const {
    return std::holds_alternative<std::monostate>(held_);
}

bool Value::isBool() const {
    return std::holds_alternative<bool>(held_);
}

bool Value::isNumber() const {
    return std::holds_alternative<double>(held_);
}

bool Value::isText() const {
    return std::holds_alternative<std::string>(held_);
}

bool Value::isList() const {
    return std::holds_alternative<List>(held_);
}

bool Value::isMap() const {
    return std::holds_alternative<Map>(held_);
}

int Value::toInt() const {
    return ::toInt(toNumber());
}

double Value::toNumber() const {
    if (const double* number = std::get_if<double>(&held_))
        return *number;
    if (const std::string* text = std::get_if<std::string>(&held_))
        return ::toNumber(*text);
    const bool* truth = std::get_if<bool>(&held_);
    return truth && *truth ? 1 : 0;
}

std::string Value::toText() const {
    if (const std::string* text = std::get_if<std::string>(&held_))
        return *text;
    if (const double* number = std::get_if<double>(&held_))
        return numberText(*number);
    if (const bool* truth = std::get_if<bool>(&held_))
        return *truth ? "true" : "false";
    return {};
}

// Any text with characters is true, even "0" or "false". Lists, maps and objects come to the last
// `true`, an empty list included.
bool Value::toBool() const {
    if (const std::string* text = std::get_if<std::string>(&held_))
        return !text->empty();
    if (isNone())
        return false;
    return isNumber() || isBool() ? toNumber() != 0 : true;
}

const Value::List& Value::list() const {
    // Gives the returned reference something to point to that outlives the call.
    static const List none;
    const List* held = std::get_if<List>(&held_);
    return held ? *held : none;
}

const Value::Map& Value::map() const {
    static const Map none;
    const Map* held = std::get_if<Map>(&held_);
    return held ? *held : none;
}

bool Value::operator==(const Value& other) const {
    if (isNumber() && other.isText())
        return other == *this;
    if (isText() && other.isNumber()) { // what is no number equals none, not 0
        const std::string& text = std::get<std::string>(held_);
        // A blank text counts as 0 here, and "12.0" equals 12.
        return (::isNumber(text) || trim(text).empty()) && toNumber() == other.toNumber();
    }
    // From here on both sides hold the same kind, so std::get cannot throw. The bool true and the
    // number 1 are different kinds and not equal.
    if (held_.index() != other.held_.index())
        return false;
    if (const Ref<Object>* object = std::get_if<Ref<Object>>(&held_))
        return object->get() == std::get<Ref<Object>>(other.held_).get();
    if (isText())
        return std::get<std::string>(held_) == std::get<std::string>(other.held_);
    if (isNumber() || isBool())
        return toNumber() == other.toNumber();
    // Entries are compared by this same operator, so a list of 1 equals a list of "1".
    if (std::holds_alternative<List>(held_))
        return list() == other.list();
    if (std::holds_alternative<Map>(held_))
        return map() == other.map();
    // None and the values made with `of` are left; the latter do not even equal themselves.
    return isNone();
}
