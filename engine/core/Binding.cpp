/*
 * Calls the handlers that templates bind to an event, with the event's arguments or with constants
 * of their own.
 */
#include "engine/core/Binding.h"

void MethodBinding::Call(const void* const* eventArguments) const {
    if (!IsValid()) return;
    // Holds only pointers into the binding's arguments, which therefore must outlive the call.
    std::vector<const void*> constants;
    for (const AnyValue& argument : arguments) constants.push_back(argument.Data());
    method->call(target.GetObject(), method->method, constants.empty() ? eventArguments : constants.data());
}

MethodBinding MethodBinding::Copy() const {
    MethodBinding copy = *this;
    for (AnyValue& argument : copy.arguments) argument = argument.Copy();
    return copy;
}

void BindableEventBase::CallBindings(const void* const* arguments) const {
    if (_bindings.empty()) return;
    std::vector<MethodBinding> walked = _bindings; // a handler may change the list
    // Each binding has its own guard, so the calls are guarded one by one and not as a whole.
    for (const MethodBinding& binding : walked) Errors::Guard("an event handler", [&] { binding.Call(arguments); });
}
