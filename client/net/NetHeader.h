#pragma once

#include "engine/net/Http.h"

// Headers that the servers know.
enum class ExtHeader : int { None, Auth, Session, Custom, Test1, Test2, Max };

// Each kind at most once, in the order in which they were added.
class ExtHeaderList {
public:
    bool AddHeader(ExtHeader kind, std::string text); // replaces an earlier value; false when the kind has no name
    void RemoveHeader(ExtHeader kind);
    const std::vector<HttpHeader>& HeaderList() const { return _headerList; }

private:
    std::vector<HttpHeader> _headerList;
};

namespace NetHeader {

// Goes with nearly every HTTP request. After the sign-in it has the account's token.
inline ExtHeaderList WebHttpDefaultHeader;

} // namespace NetHeader
