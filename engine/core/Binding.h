#pragma once

#include "engine/core/Action.h"
#include "engine/core/TypeInfo.h"

// A handler named in a template: a component, one of its methods and perhaps constant arguments. It is data: a copy of
// the tree points into the copy.
struct MethodBinding {
    Ref<Object> target;
    const Member* method = nullptr;
    std::vector<AnyValue> arguments; // when empty, the method gets the arguments of the event

    bool IsValid() const { return target && method; }
    void Call(const void* const* eventArguments) const;
    // Constant arguments may refer to objects, so a copy that will be retargeted needs its own.
    MethodBinding Copy() const;
};

// An event that templates can bind, too: described components declare their events with this type.
class BindableEventBase {
public:
    const std::vector<MethodBinding>& Bindings() const { return _bindings; }
    std::vector<MethodBinding>& EditBindings() { return _bindings; }
    void AddBinding(MethodBinding binding) { _bindings.push_back(std::move(binding)); }
    void SetBindings(std::vector<MethodBinding> bindings) { _bindings = std::move(bindings); }

protected:
    void CallBindings(const void* const* arguments) const;

private:
    std::vector<MethodBinding> _bindings;
};

// Handlers of the template come first, then those added by code. A copy of the component keeps the former only.
template <class... A> class BindableEvent : public BindableEventBase, public Event<A...> {
public:
    BindableEvent() = default;
    BindableEvent(const BindableEvent& other) { *this = other; }
    BindableEvent& operator=(const BindableEvent& other) {
        std::vector<MethodBinding> copies;
        for (const MethodBinding& binding : other.Bindings()) copies.push_back(binding.Copy());
        SetBindings(std::move(copies));
        return *this;
    }
    bool IsEmpty() const { return Bindings().empty() && Event<A...>::IsEmpty(); }
    void operator()(A... arguments) const {
        const void* values[] = {&arguments..., nullptr};
        CallBindings(values);
        Event<A...>::operator()(arguments...);
    }
};
