#include "client/shop/PopStore.h"
#include "tests/playing/Opener.h"

static const Opener shop("PopStore", [] { PopStore::CreatePopupAndOpenStore(PopStore::StoreCategory::Package); });
