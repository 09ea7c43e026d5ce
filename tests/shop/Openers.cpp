#include "client/shop/PopStore.h"
#include "tests/playing/Opener.h"

// At its first tab, or at the one that follows: `open PopStore Goods 2`.
static const Opener shop("PopStore", [](Player&, Words& words) {
    auto category = PopStore::StoreCategory::Package;
    if (!words.IsEmpty()) category = ParseEnum<PopStore::StoreCategory>(words.Take()).value();
    PopStore::CreatePopupAndOpenStore(category, words.IsEmpty() ? 0 : static_cast<int>(words.TakeNumber()));
});
