#pragma once

#include "engine/core/Action.h"

// What a screen listens to while it is open, in one list. It ends with the screen at the latest.
//
//     void PopFamChat::OpenUI() {
//         _events.Add(ChatEvents::OnRemoveChatRoom, this, &PopFamChat::Event_RemoveChatRoom);
//         …
//     }
//     void PopFamChat::CloseUI() { _events.Clear(); }
//
// The events must live longer than the list.
class Subscriptions {
public:
    Subscriptions() = default;
    Subscriptions(const Subscriptions&) = delete;
    ~Subscriptions() { Clear(); }

    template <class... A, class Owner, class F> void Add(Event<A...>& event, Owner* owner, F call) {
        const Action<void(A...)> listener(owner, std::move(call));
        event.Add(listener);
        _ends.push_back([&event, listener] { event.Remove(listener); });
    }
    void Clear() {
        for (const std::function<void()>& end : std::exchange(_ends, {})) end();
    }

private:
    std::vector<std::function<void()>> _ends;
};
