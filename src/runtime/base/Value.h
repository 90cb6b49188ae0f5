#pragma once
#include "runtime/base/Ref.h"

#include <any>
#include <map>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

// One value of any kind: a player's property, the body of a notification, an entry of a stored object.
//
//   Value level = 12;                        level.toInt()
//   Value name = "Zhao Yun";                 name.toText()
//   Value chosen = pet;                      chosen.object<PetRecord>()      // any shared object
//   Value id = Value::of(Long64{1, 2});      id.as<Long64>()                 // any other plain value
//
// "None" is a kind of its own: it equals only none, never 0, false or the empty text.
class Value {
public:
    using List = std::vector<Value>;
    using Map = std::map<std::string, Value, std::less<>>;

    Value() = default;
    Value(std::nullptr_t) {}
    Value(bool value) : held_(value) {}
    template <class Number>
    requires(std::is_arithmetic_v<Number> && !std::is_same_v<Number, bool>) Value(Number value)
        : held_(static_cast<double>(value)) {}
    template <class Enum>
    requires std::is_enum_v<Enum> Value(Enum value) : held_(static_cast<double>(value)) {}
    Value(const char* text) : held_(std::string(text)) {}
    Value(std::string_view text) : held_(std::string(text)) {}
    Value(std::string text) : held_(std::move(text)) {}
    Value(List list) : held_(std::move(list)) {}
    Value(Map map) : held_(std::move(map)) {}
    template <class T>
    requires(std::is_convertible_v<T*, const Object*> || std::is_polymorphic_v<T>) Value(const Ref<T>& object)
        : Value(object.get()) {}
    template <class T>
    requires std::is_polymorphic_v<T> Value(T* object)
        : held_(object ? Held(Ref<Object>(dynamic_cast<Object*>(const_cast<std::remove_const_t<T>*>(object))))
                       : Held()) {}

    // A plain value of any other type.
    template <class T> static Value of(T value) {
        Value made;
        made.held_ = std::any(std::move(value));
        return made;
    }

    bool isNone() const { return std::holds_alternative<std::monostate>(held_); }
    bool isBool() const { return std::holds_alternative<bool>(held_); }
    bool isNumber() const { return std::holds_alternative<double>(held_); }
    bool isText() const { return std::holds_alternative<std::string>(held_); }
    bool isList() const { return std::holds_alternative<List>(held_); }
    bool isMap() const { return std::holds_alternative<Map>(held_); }

    // Conversions never fail: a text is read as a number and the other way round, true is 1, and what has no
    // counterpart is 0, false or the empty text.
    int toInt() const;
    double toNumber() const;
    std::string toText() const;
    bool toBool() const; // present, not 0, not empty

    // The shared object, or nothing when the value is none or of another class.
    template <class T> Ref<T> object() const {
        const Ref<Object>* held = std::get_if<Ref<Object>>(&held_);
        return held ? held->as<T>() : nullptr;
    }
    // The plain value of another type, or nothing.
    template <class T> const T* as() const {
        const std::any* held = std::get_if<std::any>(&held_);
        return held ? std::any_cast<T>(held) : nullptr;
    }
    // The entries, empty when the value is no list or map.
    const List& list() const;
    const Map& map() const;

    // A number and a text are compared as numbers. Objects are equal when they are the same one; values made with `of`
    // equal nothing.
    bool operator==(const Value& other) const;

private:
    using Held = std::variant<std::monostate, bool, double, std::string, List, Map, Ref<Object>, std::any>;
    Held held_;
};
