/*
 * Lets the settings of a Shot be found by name and filled from text, and throws when the name is
 * unknown or the value cannot be read.
 */
#include "tools/art/preview/Shot.h"

#include "engine/core/TypeOf.h"

DESCRIBE(Shot, size, columns, samples, look, eye, sees, fov, ownCamera, background, behind, quality, at, turn, scale,
         skin, mood, clip, state, frames, time, step, turns)

void Shot::Set(std::string_view name, std::string value) {
    const Member* member = StaticType().Find(name);
    if (!member) throw std::runtime_error("there is no setting \"" + std::string(name) + "\"");
    // "300,600" is parsed as "300 600".
    std::ranges::replace(value, ',', ' ');
    if (!ParseText(member->type(), value, member->In(this)))
        throw std::runtime_error("\"" + value + "\" is no " + member->type().name);
}
