#pragma once

#include "engine/core/Errors.h"
#include "engine/core/Object.h"

#include <algorithm>
#include <memory>
#include <vector>

template <class Signature> class Action;

// A call kept for later. It belongs to the object that it touches and is dropped with it: afterwards the action is
// empty and calling it does nothing. Only closures that capture nothing may do without an owner.
//
//     Action<void()> onClose(this, &MailBox::OnClose);
//     Action<void(int)> onPick(this, [this](int index) { Select(index); });
template <class R, class... A> class Action<R(A...)> {
public:
    Action() = default;
    Action(std::nullptr_t) {}

    template <class Owner, class F>
        requires std::invocable<F&, A...>
    Action(Owner* owner, F call) : _owner(AnyRef(owner)), _call(std::make_shared<Closure<F>>(std::move(call))) {}

    template <class Owner, class C, class Result, class... P>
        requires std::derived_from<Owner, C>
    Action(Owner* owner, Result (C::*method)(P...))
        : _owner(AnyRef(owner)), _call(std::make_shared<Method<C, Result (C::*)(P...)>>(owner, method)) {}

    template <class F>
        requires(std::invocable<F&, A...> && (std::is_empty_v<F> || std::is_pointer_v<F>))
    Action(F call) : _call(std::make_shared<Closure<F>>(std::move(call))), _isFree(true) {}

    // For closures that only hold values or other actions, and so are safe without an owner.
    template <class F> static Action WithoutOwner(F call) {
        Action action;
        action._call = std::make_shared<Closure<F>>(std::move(call));
        action._isFree = true;
        return action;
    }

    // Whether there is something to call.
    explicit operator bool() const { return _call && (_isFree || _owner.IsAlive()); }

    R operator()(A... arguments) const {
        if (!*this) return R();
        std::shared_ptr<Callable> call = _call; // the call may replace or drop this very action
        return call->Call(std::forward<A>(arguments)...);
    }

    Object* Owner() const { return _owner.GetObject(); }

    // The same method of the same object, or copies of one closure.
    friend bool operator==(const Action& a, const Action& b) {
        return a._call == b._call || (a._call && b._call && a._call->Equals(*b._call));
    }
    friend bool operator==(const Action& a, std::nullptr_t) { return !a; }

private:
    struct Callable {
        virtual ~Callable() = default;
        virtual R Call(A... arguments) = 0;
        virtual bool Equals(const Callable&) const { return false; }
    };
    template <class F> struct Closure final : Callable {
        explicit Closure(F call) : call(std::move(call)) {}
        R Call(A... arguments) override { return static_cast<R>(call(std::forward<A>(arguments)...)); }
        F call;
    };
    template <class C, class M> struct Method final : Callable {
        Method(C* object, M method) : object(object), method(method) {}
        R Call(A... arguments) override {
            // A handler without parameters may listen to an event that has some.
            if constexpr (std::invocable<M, C*, A...>)
                return static_cast<R>((object->*method)(std::forward<A>(arguments)...));
            else
                return static_cast<R>((object->*method)());
        }
        bool Equals(const Callable& other) const override {
            auto* same = dynamic_cast<const Method*>(&other);
            return same && same->object == object && same->method == method;
        }
        C* object;
        M method;
    };

    template <class Owner> static RefBase AnyRef(Owner* owner) {
        if constexpr (std::derived_from<Owner, Object>)
            return RefBase(owner, owner);
        else
            return Ref<Owner>(owner);
    }

    RefBase _owner;
    std::shared_ptr<Callable> _call;
    bool _isFree = false;
};

// A list of listeners, called in the order in which they were added. Raising it walks the list as it was at that moment
// and skips those removed meanwhile; a listener that throws doesn't keep the others from being called.
template <class... A> class Event {
public:
    using Listener = Action<void(A...)>;

    void Add(Listener listener) {
        if (listener) Change([&](List& list) { list.push_back(std::move(listener)); });
    }
    template <class Owner, class F> void Add(Owner* owner, F call) { Add(Listener(owner, std::move(call))); }

    void Remove(const Listener& listener) {
        Change([&](List& list) {
            auto found = std::find(list.begin(), list.end(), listener);
            if (found != list.end()) list.erase(found);
        });
    }
    template <class Owner, class F> void Remove(Owner* owner, F method) { Remove(Listener(owner, method)); }
    // Every listener that belongs to the object.
    void RemoveAll(const Object* owner) {
        Change([&](List& list) { std::erase_if(list, [&](const Listener& l) { return l.Owner() == owner; }); });
    }
    void Clear() { _list.reset(); }
    bool IsEmpty() const {
        return !_list || std::none_of(_list->begin(), _list->end(), [](const Listener& l) { return bool(l); });
    }

    void operator()(A... arguments) const {
        std::shared_ptr<const List> walked = _list;
        if (!walked) return;
        for (const Listener& listener : *walked) {
            if (_list != walked && !Contains(listener)) continue;
            Errors::Guard("an event handler", [&] { listener(arguments...); });
        }
    }

private:
    using List = std::vector<Listener>;
    bool Contains(const Listener& listener) const {
        return _list && std::find(_list->begin(), _list->end(), listener) != _list->end();
    }
    // Whoever walks the old list keeps it.
    template <class F> void Change(F change) {
        auto next = _list ? std::make_shared<List>(*_list) : std::make_shared<List>();
        std::erase_if(*next, [](const Listener& listener) { return !listener; });
        change(*next);
        _list = std::move(next);
    }

    std::shared_ptr<const List> _list;
};
