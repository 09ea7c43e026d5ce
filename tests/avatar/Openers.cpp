/*
 * Give two popups a name and a lambda that creates and opens them.
 */
#include "client/avatar/wardrobe/PopChangeAvatarSkin.h"
#include "tests/examples/dressing/PopExampleDressing.h"
#include "tests/playing/Opener.h"

static const Opener dressing("PopExampleDressing", [] { PopExampleDressing::CreatePopup()->Open(); });
static const Opener skin("PopChangeAvatarSkin", [] { PopChangeAvatarSkin::CreatePop()->Open(); });
