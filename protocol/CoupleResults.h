#pragma once

// The refusals of the answers in Couple.h, which too many files include.
namespace Messages {

enum class AcceptCoupleRequestResult : int { Success, HasCouple, IsTaken }; // the player, or who had asked him
enum class VerifyCoupleNickNameResult : int { Success, Equal, Invalid, Used };
enum class UpdateCoupleNickNameResult : int { Success, TooLate, Used, NoItem, Invalid };

} // namespace Messages
