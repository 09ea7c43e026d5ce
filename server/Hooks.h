#pragma once

#include <typeindex>

// Functions that files hand in before the program starts, each for the kind of news that it takes. Listeners.h and
// Person.h show their use.
template <class Hearer> class Hooks {
public:
    template <class... News> explicit Hooks(void (*... hook)(Hearer&, const News&)) { (Add(hook), ...); }

    static void Tell(Hearer& hearer, const std::type_info& type, const void* news) {
        auto [first, end] = All().equal_range(type);
        for (; first != end; ++first) first->second(hearer, news);
    }

private:
    template <class News> static void Add(void (*hook)(Hearer&, const News&)) {
        All().emplace(typeid(News),
                      [hook](Hearer& hearer, const void* news) { hook(hearer, *static_cast<const News*>(news)); });
    }
    static auto& All() {
        static std::multimap<std::type_index, std::function<void(Hearer&, const void*)>> hooks;
        return hooks;
    }
};
