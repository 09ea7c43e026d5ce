#pragma once

#include <memory>
#include <string>
#include <string_view>

struct evp_md_ctx_st;

// By which one version of a file is told from all others: the first half of the SHA-256 of its bytes, as 32 hexadecimal
// digits.
class ContentHash {
public:
    ContentHash();
    void Add(std::string_view bytes);
    std::string Finish(); // once

private:
    std::unique_ptr<evp_md_ctx_st, void (*)(evp_md_ctx_st*)> _state;
};
