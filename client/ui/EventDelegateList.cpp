/*
 * Keeps calls in order and runs them in turn, at once or after a delay. Bindings from a template
 * wait in the base class until List() turns them into delegates, so methods such as Add and
 * Execute go through List() first. Copying takes along bound methods but not callbacks. Execute
 * holds a shared pointer to the running call, since a handler may remove it from the list.
 */
#include "client/ui/EventDelegateList.h"

#include "client/base/CommonUtility.h"
#include "engine/scene/Component.h"
#include "engine/task/TaskRunner.h"

// Delay and oneShot don't count: delegates are equal when they make the same call.
bool operator==(const EventDelegate& a, const EventDelegate& b) {
    if (a._callback || b._callback) return a._callback == b._callback;
    return a._binding.target == b._binding.target && a._binding.method == b._binding.method;
}

void EventDelegate::Execute() {
    if (delay <= 0) {
        _callback();
        _binding.Call(nullptr);
        return;
    }
    // The copy gets no delay, or it would start another wait instead of calling. It doesn't need
    // the delegate to stay in the list.
    EventDelegate call = *this;
    call.delay = 0;
    auto later = Action<void()>::WithoutOwner([call]() mutable { call.Execute(); });
    auto* owner = dynamic_cast<Component*>(_callback ? _callback.Owner() : _binding.target.Get());
    _delayRoutine = TaskRunner::Instance().Start(CommonUtility::CallAfter(Wait::Seconds(delay), later), owner);
}

void EventDelegate::Cancel() {
    _delayRoutine.Stop();
    _delayRoutine = nullptr;
}

const TypeInfo& EventDelegateList::StaticType() {
    static const TypeInfo type = [] {
        TypeInfo type;
        type.name = "event";
        type.kind = TypeKind::Event;
        Describing::SetValueOperations<EventDelegateList>(type);
        return type;
    }();
    return type;
}

EventDelegateList& EventDelegateList::operator=(const EventDelegateList& other) {
    // Collected before the list is cleared, so a list assigned to itself keeps its bindings.
    // Delays and one-shot marks aren't carried over.
    std::vector<MethodBinding> bindings;
    for (const auto& call : other._list)
        if (call->_binding.IsValid()) bindings.push_back(call->_binding.Copy());
    for (const MethodBinding& binding : other.Bindings()) bindings.push_back(binding.Copy());
    _list.clear();
    SetBindings(std::move(bindings));
    return *this;
}

// Templates bind before anybody uses the list.
std::vector<std::shared_ptr<EventDelegate>>& EventDelegateList::List() {
    for (const MethodBinding& binding : Bindings()) _list.push_back(std::make_shared<EventDelegate>(binding));
    // Emptied so that the next List() doesn't add the same calls again.
    SetBindings({});
    return _list;
}

void EventDelegateList::Execute() {
    auto& list = List();
    for (size_t i = 0; i < list.size();) {
        std::shared_ptr<EventDelegate> call = list[i];
        Errors::Guard("an event handler", [&] { call->Execute(); });
        if (i >= list.size() || list[i] != call) continue; // it changed the list: whoever stands here now is next
        // A one-shot with a delay leaves as its wait starts, not when the call is made.
        if (call->oneShot)
            list.erase(list.begin() + i);
        else
            ++i;
    }
}

void EventDelegateList::Cancel() {
    for (const auto& call : List()) call->Cancel();
}

bool EventDelegateList::IsValid() {
    return std::any_of(List().begin(), List().end(), [](const auto& call) { return call->IsValid(); });
}

EventDelegate& EventDelegateList::Add(Action<void()> callback, bool oneShot) {
    auto added = std::make_shared<EventDelegate>(std::move(callback), oneShot);
    // An equal call that is there already keeps its own oneShot; the new value is dropped.
    for (const auto& call : List())
        if (*call == *added) return *call;
    return *_list.emplace_back(std::move(added));
}

EventDelegate& EventDelegateList::Set(Action<void()> callback) {
    Clear();
    return Add(std::move(callback));
}

bool EventDelegateList::Remove(const Action<void()>& callback) {
    auto found =
        std::find_if(List().begin(), _list.end(), [&](const auto& call) { return call->_callback == callback; });
    if (found == _list.end()) return false;
    _list.erase(found);
    return true;
}

void EventDelegateList::RemoveAt(int index) {
    // Throws for an index out of range, a negative one too, before erase could use it.
    List().at(index);
    _list.erase(_list.begin() + index);
}

void EventDelegateList::Clear() {
    // Otherwise List() would bring the template's calls back.
    SetBindings({});
    _list.clear();
}
