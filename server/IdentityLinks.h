#pragma once

#include "protocol/Enums.h"

// With what else somebody signs in to an account that he began as a guest. His old id opens it all the same: the client
// may never have heard that it has another one.
struct IdentityLink {
    RECORD(IdentityLink)
    ::Provider Provider{};
    std::string Id;
    int64_t UserSeq = 0;
};

struct IdentityLinks {
    RECORD(IdentityLinks)
    std::vector<IdentityLink> Links;
};
