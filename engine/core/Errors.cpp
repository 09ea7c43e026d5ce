#include "engine/core/Errors.h"

#include "engine/core/Console.h"

#include <cstdio>

namespace Errors {

static std::function<void(const std::string&)> listener;

std::string Message(std::exception_ptr error) {
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& e) {
        return e.what();
    } catch (...) {
        return "an exception of an unknown type";
    }
}

void Report(std::exception_ptr error, const char* where) {
    std::string message = std::string(where) + ": " + Message(error);
    if (listener) return listener(message);
    thread_local std::string last; // the same one again says nothing new
    if (std::exchange(last, message) != message) std::fprintf(stderr, "error in %s\n", Console::Plain(message).c_str());
}

void SetListener(std::function<void(const std::string&)> newListener) { listener = std::move(newListener); }

} // namespace Errors
