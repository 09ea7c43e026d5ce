/*
 * Keeps one table from names to functions, which the constructors fill and Find reads. A second
 * opener of the same name throws and leaves the first in place.
 */
#include "tests/playing/Opener.h"

static std::map<std::string, Opener::Open>& Openers() {
    // Made at its first use, since static openers in other files may register before the statics
    // of this one exist.
    static std::map<std::string, Opener::Open> openers;
    return openers;
}

Opener::Opener(const std::string& name, Open open) {
    if (!Openers().emplace(name, std::move(open)).second) throw std::logic_error("there are two openers of " + name);
}

Opener::Opener(const std::string& name, void (*open)()) : Opener(name, [open](Player&, Words&) { open(); }) {}

const Opener::Open* Opener::Find(const std::string& name) {
    auto found = Openers().find(name);
    return found == Openers().end() ? nullptr : &found->second;
}
