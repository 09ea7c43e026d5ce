#pragma once

#include "engine/net/Http.h"

#include <optional>

// The part of an HTTP message before its body.
struct HttpHead {
    std::string firstLine;
    std::vector<HttpHeader> headers;

    // Takes a whole head off the front of what has arrived; none while its end is missing.
    static std::optional<HttpHead> Take(std::string& arrived);
};

// Without regard to case; empty when it is missing.
std::string FindHeader(const std::vector<HttpHeader>& headers, std::string_view name);
