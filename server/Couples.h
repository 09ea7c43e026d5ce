#pragma once

#include "server/Caller.h"

// What both members of a couple share.
namespace Couples {

bool CanBe(const World& world, int64_t one, int64_t other);                     // a man and a woman
void Join(Caller& caller, int64_t partner, const Messages::CoupleInfo& couple); // fills in its id and its members
// Changes the record of both; nothing for who has no couple.
void Change(Caller& caller, const std::function<void(Messages::CoupleInfo&)>& change);
Messages::UserCoupleInfo MemberOf(const World& world, int64_t user); // as couples show him
void AddPoints(Caller& caller, int points);

} // namespace Couples

// News: the caller has danced as one half of a pair.
struct CoupleDanced {
    int64_t Partner;
    int SyncPerfectCount;
};
