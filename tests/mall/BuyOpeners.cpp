/*
 * Ties the name of each popup around buying and grades to a function that opens it, so that a
 * script can bring it up without playing the way there. The work is done by constructing the
 * static objects, before main begins; nothing here uses the variables afterwards. A function takes
 * either the player and the words of the command, or nothing if its popup opens with fixed values.
 */
#include "client/avatar/CostumeUtility.h"
#include "client/mall/buy/PopCostumeBuy.h"
#include "client/mall/buy/PopCostumeBuyCart.h"
#include "client/mall/buy/PopShoppingMallSelectCostumeTicket.h"
#include "client/mall/buy/PopShoppingMallSelectCoupon.h"
#include "client/mall/grade/PopBlackMembership.h"
#include "client/mall/grade/PopMyShoppingMallGrade.h"
#include "client/mall/grade/PopShoppingMallGradeChange.h"
#include "client/mall/grade/PopShoppingMallGradeDetailGuide.h"
#include "client/mall/grade/PopShoppingMallNextGrade.h"
#include "client/mall/store/PopCostumeBuyResult.h"
#include "client/mall/store/PopCostumeChangeConfirm.h"
#include "client/mall/tutorial/PopTutorialCostumeBuy.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "tests/playing/Opener.h"

// Needs a word with the number of a costume, which is looked up in the costume table.
static const Opener buy("PopCostumeBuy", [](Player&, Words& words) {
    PopCostumeBuy::CreatePopup()->Open(CostumeUtility::GetCostumeTableData(words.TakeNumber()));
});

// With an outfit of these costumes.
static const Opener cart("PopCostumeBuyCart", [](Player&, Words& words) {
    // Made for the gender in the player's data, so that has to be set before the popup is asked
    // for. Each number taken shortens the words, which ends the loop; without any, nothing is
    // added to the outfit.
    EquipAvatarInfo outfit(NetDataManager::PlayerData().Gender);
    while (!words.IsEmpty()) outfit.EquipCostume(words.TakeNumber());
    PopCostumeBuyCart::CreatePopup()->Open(outfit, PopCostumeBuyCart::SubTabType::EquipCostumeTab);
});
// The amounts are fixed, so the result can be seen without a purchase.
static const Opener bought("PopCostumeBuyResult", [] { PopCostumeBuyResult::CreatePopup()->Open(120, 35); });
static const Opener leaving("PopCostumeChangeConfirm",
                            [] { PopCostumeChangeConfirm::CreatePopup()->Open(/*isShoppingMall=*/true, {}, {}); });
static const Opener firstCostume("PopTutorialCostumeBuy", [] { PopTutorialCostumeBuy::CreatePopup()->Open(); });
static const Opener membership("PopBlackMembership", [] { PopBlackMembership::CreatePopup()->Open(); });
static const Opener grade("PopMyShoppingMallGrade", [] { PopMyShoppingMallGrade::CreatePopup()->Open(); });
static const Opener newGrade("PopShoppingMallGradeChange", [] { PopShoppingMallGradeChange::CreatePopup()->Open(); });
// Shows Silver, whatever grade the player has.
static const Opener grades("PopShoppingMallGradeDetailGuide",
                           [] { PopShoppingMallGradeDetailGuide::CreatePopup()->Open(ShoppingMallGrade::Silver); });
static const Opener nextGrade("PopShoppingMallNextGrade", [] { PopShoppingMallNextGrade::CreatePopup()->Open(); });
