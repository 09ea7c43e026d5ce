#pragma once

#include "protocol/Player.h"

// News: somebody looks at a user's profile. A family adds what it knows of him.
struct ProfileAsked {
    int64_t UserSeq;
    Messages::GetTargetUserDataRes& Data;
};

// News: the caller has another name, picture or level.
struct FaceChanged {};

// News: the caller has deleted his account, and the time in which he could come back is over. Here a family lets him go
// as if he had left by himself; he still has his name.
struct AccountForgotten {};

// News: the caller has blocked somebody, who is no friend any more.
struct UserBlocked {
    int64_t UserSeq;
};
