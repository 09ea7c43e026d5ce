/*
 * Lets a script open the magazine at the page whose type it names.
 */
#include "client/community/magazine/PopMagazine.h"
#include "tests/playing/Opener.h"

// open PopMagazine UseRuby
static const Opener magazine("PopMagazine", [](Player&, Words& words) {
    PopMagazine::CreatePopup()->Open(ParseEnum<MagazineType>(words.Take()).value(), PopMagazine::OpenType::Button);
});
