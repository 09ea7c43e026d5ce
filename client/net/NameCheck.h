#pragma once

#include "client/net/PendingRequest.h"

#include <functional>

class Component;

// Asks the servers whether a name can be had, while the player may go on typing. Answers come without the name that was
// asked for: so there is one question at a time, and only the answer for the last name is told.
class NameCheck {
public:
    using Question = std::function<PendingRequest(const std::string& name)>;
    using Listener = std::function<void(const RequestResult& result)>;

    void Begin(Component& screen, const std::string& name, Question ask, Listener tell);
    void Drop() { _name.clear(); } // another name stands there, which needs no answer

private:
    Task<> Run(Question ask, Listener tell);

    std::string _name; // that still waits for its answer
    TaskHandle _running;
};
