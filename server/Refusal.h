#pragma once

#include "protocol/Enums.h"

// Thrown, it ends a request with a result other than success, and undoes all that the request has done so far.
//
//     Require(request.Comment.size() <= LongestComment, Refusal(CommentTooLong));
struct Refusal {
    int result;
    Refusal(ResultCode code) : result(static_cast<int>(code)) {}
    explicit Refusal(int result) : result(result) {} // some answers have results of their own
};

template <class Condition> void Require(const Condition& condition, Refusal otherwise) {
    if (!condition) throw otherwise;
}
