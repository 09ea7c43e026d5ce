#pragma once

#include <exception>
#include <functional>
#include <string>

// Exceptions that leave a hook, an event handler or any other callback end that call alone. They are reported here, and
// the frame goes on.
namespace Errors {

// Writes the exception to the developer's console, with the place that it left.
void Report(std::exception_ptr error, const char* where);

// Runs the call and reports what it throws. False when it threw.
template <class F> bool Guard(const char* where, F&& call) {
    try {
        call();
        return true;
    } catch (...) {
        Report(std::current_exception(), where);
        return false;
    }
}

std::string Message(std::exception_ptr error);

// Tests listen here: an exception that nobody expected fails the test.
void SetListener(std::function<void(const std::string& message)> listener);

} // namespace Errors
