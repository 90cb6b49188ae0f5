#pragma once
#include <cassert>
#include <cstddef>
#include <type_traits>
#include <utility>

// Shared ownership for everything that callbacks, lists or several owners can outlive: display objects, controllers,
// records that are passed around.
//
//   Ref<Button> ok = make<Button>("confirm");   // owns: the button lives at least as long as `ok`
//   Weak<Button> seen = ok;                     // knows: turns empty when the last owner lets go
//
// References run downwards. A parent owns its children; what points up or sideways is a Weak.
// All of this belongs to the one thread that the client runs on.

template <class T> class Ref;
template <class T> class Weak;

// Base of all shared objects. The count starts at one while the constructor runs, so a constructor may hand out `this`.
// An object on the stack or inside another one works too: it dies with its place, and every Weak to it turns empty.
class Object {
public:
    Object() = default;
    Object(const Object&) {}
    Object& operator=(const Object&) { return *this; }
    virtual ~Object();

private:
    template <class T> friend class Ref;
    template <class T> friend class Weak;

    // What the Weaks of one object share; it outlives the object.
    struct Link {
        const Object* object;
        int users;
    };

    void retain() const { ++owners_; }
    void release() const;
    Link* link() const;
    static void leave(Link* link);

    mutable int owners_ = 1;
    mutable Link* link_ = nullptr;
};

// Owns an object. T may be any class or role interface of an Object, and may still be incomplete where a Ref is
// declared, copied or destroyed.
template <class T> class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* pointer) : pointer_(pointer), object_(counted(pointer)) {
        if (object_)
            object_->retain();
    }
    Ref(const Ref& other) : pointer_(other.pointer_), object_(other.object_) {
        if (object_)
            object_->retain();
    }
    Ref(Ref&& other) noexcept
        : pointer_(std::exchange(other.pointer_, nullptr)), object_(std::exchange(other.object_, nullptr)) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : pointer_(other.pointer_), object_(other.object_) {
        if (object_)
            object_->retain();
    }
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(Ref<U>&& other)
    noexcept : pointer_(std::exchange(other.pointer_, nullptr)), object_(std::exchange(other.object_, nullptr)) {}
    ~Ref() {
        if (object_)
            object_->release();
    }
    Ref& operator=(Ref other) noexcept {
        std::swap(pointer_, other.pointer_);
        std::swap(object_, other.object_);
        return *this;
    }

    T* get() const { return pointer_; }
    T* operator->() const {
        assert(pointer_);
        return pointer_;
    }
    T& operator*() const {
        assert(pointer_);
        return *pointer_;
    }
    operator T*() const { return pointer_; }
    explicit operator bool() const { return pointer_ != nullptr; }

    // The same object seen as another class or role; empty when it is none.
    template <class U> Ref<U> as() const { return Ref<U>(dynamic_cast<U*>(pointer_)); }

private:
    template <class U> friend class Ref;
    template <class U> friend class Weak;
    template <class U, class... Args> friend Ref<U> make(Args&&... args);

    static const Object* counted(T* pointer) {
        if constexpr (std::is_convertible_v<T*, const Object*>) {
            return pointer;
        } else {
            const Object* object = dynamic_cast<const Object*>(pointer);
            assert(object || !pointer); // a role whose bearer is no Object cannot be owned
            return object;
        }
    }

    T* pointer_ = nullptr;
    const Object* object_ = nullptr;
};

// Makes an object and gives it its first owner.
template <class T, class... Args> Ref<T> make(Args&&... args) {
    Ref<T> made;
    made.pointer_ = new T(std::forward<Args>(args)...);
    made.object_ = made.pointer_;
    return made;
}

// Knows an object without keeping it. Empty from the moment its last owner lets go, also while its destructor runs.
template <class T> class Weak {
public:
    Weak() = default;
    Weak(std::nullptr_t) {}
    Weak(T* pointer) : Weak(Ref<T>(pointer)) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Weak(const Ref<U>& owner)
        : pointer_(owner.pointer_), link_(owner.object_ ? owner.object_->link() : nullptr) {
        if (link_)
            ++link_->users;
    }
    Weak(const Weak& other) : pointer_(other.pointer_), link_(other.link_) {
        if (link_)
            ++link_->users;
    }
    Weak(Weak&& other) noexcept
        : pointer_(std::exchange(other.pointer_, nullptr)), link_(std::exchange(other.link_, nullptr)) {}
    ~Weak() { Object::leave(link_); }
    Weak& operator=(Weak other) noexcept {
        std::swap(pointer_, other.pointer_);
        std::swap(link_, other.link_);
        return *this;
    }

    // The object, or nothing. Keep it in a Ref while you call out: `if (Ref<Panel> panel = panel_.get())`.
    T* get() const { return link_ && link_->object ? pointer_ : nullptr; }
    T* operator->() const {
        assert(get());
        return pointer_;
    }
    T& operator*() const {
        assert(get());
        return *pointer_;
    }
    operator T*() const { return get(); }
    explicit operator bool() const { return get() != nullptr; }

private:
    T* pointer_ = nullptr;
    Object::Link* link_ = nullptr;
};
