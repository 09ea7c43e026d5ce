#pragma once

#include <concepts>
#include <cstdint>
#include <functional>
#include <stdexcept>
#include <typeinfo>

// The base of everything that can be destroyed while others still know it: scene objects and components.
// Others hold it by Ref.
class Object {
public:
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;
    virtual ~Object();

protected:
    Object();
    // From now on every reference reads none; the memory may live on for a while.
    void ForgetReferences();

private:
    friend class RefBase;
    uint32_t _slot, _generation;
};

// Raised by a call through a reference that reads none.
class MissingObjectError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// What all references share: a slot with its generation, and where in the object the referenced part lies.
class RefBase {
public:
    bool IsAlive() const { return slots[_slot].generation == _generation; }
    explicit operator bool() const { return IsAlive(); }
    // The object itself; none for a plain object that isn't an Object.
    Object* GetObject() const {
        return IsAlive() && !slots[_slot].plain ? static_cast<Object*>(slots[_slot].address) : nullptr;
    }
    // Points the reference at another object of the same type, as copies of a tree need it.
    void Retarget(const Object& copy) {
        _slot = copy._slot;
        _generation = copy._generation;
    }
    size_t Hash() const { return static_cast<size_t>(_slot) << 24 | _generation; }

    friend bool operator==(const RefBase& a, const RefBase& b) {
        return a._slot == b._slot && a._generation == b._generation ? true : !a.IsAlive() && !b.IsAlive();
    }
    friend bool operator==(const RefBase& ref, std::nullptr_t) { return !ref.IsAlive(); }

    RefBase() = default;
    RefBase(const Object* object, const void* part);
    // For a plain object that lives for the whole run.
    explicit RefBase(const void* plain);

protected:
    void* Address() const {
        const Slot& slot = slots[_slot];
        return slot.generation == _generation ? static_cast<char*>(slot.address) + _offset * 8 : nullptr;
    }
    [[noreturn]] static void ThrowMissing(const char* type);

private:
    friend class Object;
    friend class ObjectSlots;
    struct Slot {
        void* address = nullptr;
        uint32_t generation = 1; // slot 0 stays free, so that an empty reference reads none without a test
        bool plain = false;
    };
    static Slot firstSlot;
    static Slot* slots;

    uint64_t _slot : 24 = 0;
    uint64_t _generation : 24 = 0;
    int64_t _offset : 16 = 0; // in steps of 8 bytes
};

// A reference to a scene object, a component or an interface that components implement. It reads none as soon as the
// object is destroyed. Reading through an empty one raises MissingObjectError.
template <class T> class Ref : public RefBase {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    template <class U>
        requires std::convertible_to<U*, T*>
    Ref(U* object) : RefBase(Make(object)) {}
    template <class U>
        requires std::convertible_to<U*, T*>
    Ref(U& object) : RefBase(Make(&object)) {}
    template <class U>
        requires(std::convertible_to<U*, T*> && !std::same_as<U, T>)
    Ref(const Ref<U>& other) : Ref(other.Get()) {}

    T* Get() const { return static_cast<T*>(Address()); }
    T* operator->() const { return &**this; }
    T& operator*() const {
        void* address = Address();
        if (!address) [[unlikely]]
            ThrowMissing(typeid(Ref).name());
        return *static_cast<T*>(address);
    }
    // The same object seen as another type; none when it isn't one.
    template <class U> Ref<U> As() const { return Ref<U>(dynamic_cast<U*>(Get())); }

private:
    template <class U> static RefBase Make(U* object) {
        if (!object) return RefBase();
        if constexpr (std::derived_from<U, Object>) {
            return RefBase(object, static_cast<T*>(object));
        } else {
            const Object* whole = dynamic_cast<const Object*>(object);
            return whole ? RefBase(whole, static_cast<T*>(object)) : RefBase(static_cast<T*>(object));
        }
    }
};

template <class T> struct std::hash<Ref<T>> {
    size_t operator()(const Ref<T>& ref) const { return ref.Hash(); }
};
