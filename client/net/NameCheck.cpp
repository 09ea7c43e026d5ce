#include "client/net/NameCheck.h"

#include "engine/scene/Component.h"

void NameCheck::Begin(Component& screen, const std::string& name, Question ask, Listener tell) {
    if (!screen.IsActiveAndEnabled()) return; // its field ends with it, and tells the name that stood there
    _name = name;
    if (!_running.IsRunning()) _running = screen.StartTask(Run(std::move(ask), std::move(tell)));
}

Task<> NameCheck::Run(Question ask, Listener tell) {
    while (!_name.empty()) {
        const std::string name = _name;
        const RequestResult result = co_await ask(name);
        if (name != _name) continue;
        _name.clear();
        tell(result);
    }
}
