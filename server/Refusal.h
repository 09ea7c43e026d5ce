#pragma once

#include "protocol/Enums.h"
#include "protocol/Result.h"

// Thrown, it ends a request with a result other than success, and undoes all that the request has done so far.
//
//     Require(request.Comment.size() <= LongestComment, ResultCode::InvalidParameter);
struct Refusal {
    int result;
    Refusal(ResultName auto name) : result(ResultNumber(name)) {} // a ResultCode, or one of the answer's own
};

template <class Condition> void Require(const Condition& condition, Refusal otherwise) {
    if (!condition) throw otherwise;
}
