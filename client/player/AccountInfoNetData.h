#pragma once

#include <cstdint>
#include <string>

// The account that is signed in.
struct AccountInfoNetData {
    int64_t UserSeq = 0;
    bool HaveAvatar = false;          // on the server that was chosen
    std::string HTTPEncryptKey;       // the token that web servers want to see
    std::string TCPDefaultEncryptKey; // with which every other connection begins

    void Clear() { *this = {}; }
};
