#pragma once

#include "engine/core/Binding.h"
#include "engine/task/Task.h"

// One call of an EventDelegateList: made by code, or named by a template.
class EventDelegate {
public:
    explicit EventDelegate(Action<void()> callback, bool oneShot = false)
        : oneShot(oneShot), _callback(std::move(callback)) {}
    explicit EventDelegate(MethodBinding binding) : _binding(std::move(binding)) {}

    float delay = 0;      // seconds of game time between its turn and the call
    bool oneShot = false; // leaves the list after its first run

    bool IsValid() const { return _callback || _binding.IsValid(); }
    void Execute();
    void Cancel(); // a delayed call that is still to come
    friend bool operator==(const EventDelegate& a, const EventDelegate& b);

private:
    friend class EventDelegateList;
    Action<void()> _callback;
    MethodBinding _binding;
    TaskHandle _delayRoutine;
};

// Calls that belong together, run in their order; those of the template come first. The list may change while it runs.
class EventDelegateList : public BindableEventBase {
public:
    EventDelegateList() = default;
    EventDelegateList(const EventDelegateList& other) { *this = other; }
    EventDelegateList& operator=(const EventDelegateList& other); // what code added stays with the original
    static const TypeInfo& StaticType();

    void Execute();
    void Cancel();
    bool IsValid(); // whether there is anything to call

    // The same call is added once. References are good until the call is removed.
    EventDelegate& Add(Action<void()> callback, bool oneShot = false);
    EventDelegate& Set(Action<void()> callback); // instead of everything else
    bool Remove(const Action<void()>& callback);
    void RemoveAt(int index);
    void Clear();
    int Count() { return static_cast<int>(List().size()); }
    EventDelegate& operator[](int index) { return *List().at(index); }

private:
    std::vector<std::shared_ptr<EventDelegate>>& List();
    std::vector<std::shared_ptr<EventDelegate>> _list;
};
