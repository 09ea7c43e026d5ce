#pragma once

#include "protocol/Player.h"

// News: somebody looks at a user's profile. A family adds what it knows of him.
struct ProfileAsked {
    int64_t UserSeq;
    Messages::GetTargetUserDataRes& Data;
};
