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

    Value();
    Value(std::nullptr_t) : Value() {}
    Value(bool value);
    Value(double value);
    template <class Number>
    requires std::is_arithmetic_v<Number> Value(Number value) : Value(static_cast<double>(value)) {}
    template <class Enum>
    requires std::is_enum_v<Enum> Value(Enum value) : Value(static_cast<double>(value)) {}
    Value(const char* text);
    Value(std::string_view text);
    Value(std::string text);
    Value(List list);
    Value(Map map);
    Value(Object* object);
    template <class T>
    requires(std::is_convertible_v<T*, const Object*> || std::is_polymorphic_v<T>) Value(const Ref<T>& object)
        : Value(object.get()) {}
    template <class T>
    requires std::is_polymorphic_v<T> Value(T* object)
        : Value(dynamic_cast<Object*>(const_cast<std::remove_const_t<T>*>(object))) {}

    Value(const Value& other);
    Value(Value&& other) noexcept;
    Value& operator=(const Value& other);
    Value& operator=(Value&& other) noexcept;
    ~Value();

    // A plain value of any other type.
    template <class T> static Value of(T value) {
        Value made;
        made.held_ = std::any(std::move(value));
        return made;
    }

    bool isNone() const;
    bool isBool() const;
    bool isNumber() const;
    bool isText() const;
    bool isList() const;
    bool isMap() const;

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
