#pragma once

#include <cstdint>
#include <string>

// Who sends a balloon up, and what it is worth.
struct BalloonUserInfo {
    int GradeIndex = 0;
    std::string NickName;
    int64_t Score = 0;
};
