/*
 * Initialize has an empty body, so a call changes nothing and needs no particular order.
 */
#include "client/login/KvAtlasUtility.h"

void KvAtlasUtility::Initialize() {}
