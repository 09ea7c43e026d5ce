#include "client/mall/gacha/machine/PopCostumeGachaPointStore.h"
#include "tests/playing/Opener.h"

static const Opener pointStore("PopCostumeGachaPointStore", [](Player&, Words& words) {
    PopCostumeGachaPointStore::CreatePopup()->Open(static_cast<int64_t>(words.TakeNumber()));
});
