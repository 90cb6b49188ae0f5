#pragma once
#include "runtime/base/Ref.h"

#include <functional>
#include <type_traits>
#include <typeinfo>
#include <utility>

// A function value that knows whom it calls.
//
//   bus.subscribe(id, {this, &CityView::onLevel});      // an operation of an object
//   loader.loadFile(url, {this, [this](LoadItem& item) { ... }});  // a one-off answer, with its owner
//
// Two callbacks are equal when they name the same operation of the same object, or the same free function, so lists can
// hold each once and remove it again by naming it a second time. A lambda equals only copies of itself.
// The object is held weakly: once it is gone, a call does nothing and gives back an empty result. While a call runs,
// the callback keeps the object alive, so a receiver may let go of itself. The receiver may take no arguments at all,
// whatever the signature says. (Name an inherited virtual operation through the same class each time: &Base::tick and
// &Derived::tick differ.)
template <class Signature> class Callback;

template <class R, class... Args> class Callback<R(Args...)> {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    template <class T, class Method>
    requires std::is_member_function_pointer_v<Method> Callback(T* object, Method method)
        : action_(object ? make<Operation<T, Method>>(object, method) : nullptr) {}

    template <class T, class Method>
    requires std::is_member_function_pointer_v<Method> Callback(const Ref<T>& object, Method method)
        : Callback(object.get(), method) {}

    template <class Owner, class Function>
    requires(!std::is_member_function_pointer_v<Function> && std::is_convertible_v<Owner*, const Object*>)
        Callback(Owner* owner, Function function)
        : action_(owner ? make<Owned<Function>>(static_cast<const Object*>(owner), std::move(function)) : nullptr) {}

    // A free function, or a lambda that captures nothing which can die before it.
    template <class Function>
    requires(!std::is_same_v<std::remove_cvref_t<Function>, Callback> &&
             !std::is_null_pointer_v<std::remove_cvref_t<Function>> &&
             (std::is_invocable_v<Function&, Args...> || std::is_invocable_v<Function&>)) Callback(Function&& function)
        : action_(make<Free<std::decay_t<Function>>>(std::forward<Function>(function))) {}

    R operator()(Args... args) const {
        if (!*this)
            return R();
        const Ref<Action> action = action_; // the list that holds this callback may drop it during the call
        return action->call(std::forward<Args>(args)...);
    }

    // Whether a call would reach somebody.
    explicit operator bool() const { return action_ && action_->alive(); }

    bool operator==(const Callback& other) const {
        if (action_.get() == other.action_.get())
            return true;
        return action_ && other.action_ && typeid(*action_.get()) == typeid(*other.action_.get()) &&
               action_->same(*other.action_);
    }

private:
    struct Action : Object {
        virtual bool alive() const { return true; }
        virtual bool same(const Action&) const { return false; }
        virtual R call(Args... args) = 0;
    };

    template <class Function> static R invoke(Function&& function, Args... args) {
        if constexpr (std::is_invocable_v<Function, Args...>)
            return static_cast<R>(std::forward<Function>(function)(std::forward<Args>(args)...));
        else
            return static_cast<R>(std::forward<Function>(function)());
    }

    template <class T, class Method> struct Operation final : Action {
        Operation(T* object, Method method) : object(object), identity(object), method(method) {}
        bool alive() const override { return bool(object); }
        bool same(const Action& other) const override {
            const auto& twin = static_cast<const Operation&>(other);
            return identity == twin.identity && method == twin.method && alive() == twin.alive();
        }
        R call(Args... args) override {
            const Ref<T> target = object.get();
            if constexpr (std::is_invocable_v<Method, T*, Args...>)
                return static_cast<R>(std::invoke(method, target.get(), std::forward<Args>(args)...));
            else
                return static_cast<R>(std::invoke(method, target.get()));
        }
        Weak<T> object;
        const void* identity;
        Method method;
    };

    template <class Function> struct Owned final : Action {
        Owned(const Object* owner, Function function) : owner(owner), function(std::move(function)) {}
        bool alive() const override { return bool(owner); }
        R call(Args... args) override {
            const Ref<const Object> keep = owner.get();
            return invoke(function, std::forward<Args>(args)...);
        }
        Weak<const Object> owner;
        Function function;
    };

    template <class Function> struct Free final : Action {
        template <class F> explicit Free(F&& function) : function(std::forward<F>(function)) {}
        bool same(const Action& other) const override {
            if constexpr (std::is_pointer_v<Function>)
                return function == static_cast<const Free&>(other).function;
            else
                return false;
        }
        R call(Args... args) override { return invoke(function, std::forward<Args>(args)...); }
        Function function;
    };

    Ref<Action> action_;
};
