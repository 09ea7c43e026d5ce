/*
 * Registers, under the name of a popup, how it is created and opened. The static objects are
 * constructed as the program starts, so a script can use them without any call from here. An
 * opener with arguments takes them from Words in the order in which they are written.
 */
#include "client/items/InventoryUtility.h"
#include "client/items/bag/PopChangeNickName.h"
#include "client/items/bag/PopMyBag.h"
#include "client/items/buff/PopBuffList.h"
#include "client/items/condition/PopCondition.h"
#include "client/items/vip/PopVip.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/PopGradeUp.h"
#include "client/player/grade/PopStarGrade.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "tests/playing/Opener.h"

// Perhaps at one of his items: open PopMyBag Item_ShoppingMall_Functional 4
static const Opener myBag("PopMyBag", [](Player&, Words& words) {
    // Stays empty when the script names no item; the bag is then opened without a selection.
    PopMyBag::Item item;
    if (!words.IsEmpty()) {
        // The example above gives Item_ShoppingMall_Functional as the type and then 4 as the
        // number of the item. A type that ParseEnum doesn't know throws at value().
        const ObtainType type = ParseEnum<ObtainType>(words.Take()).value();
        item = InventoryUtility::MyInventory().GetItem(type, static_cast<int64_t>(words.TakeNumber()));
        if (!item) throw std::runtime_error("he has none");
    }
    const Ref<PopMyBag> bag = PopMyBag::CreatePopup();
    bag->Open(ItemInventoryType::MyBag);
    if (item) bag->SelectItem(item);
});
static const Opener nickName("PopChangeNickName", [] { PopChangeNickName::CreatePop()->OpenPop(); });
static const Opener buffList("PopBuffList", [] { PopBuffList::CreatePop()->OpenPop(); });
static const Opener condition("PopCondition", [] { PopCondition::CreatePopup()->OpenPopup(); });
static const Opener vip("PopVip", [] { PopVip::CreatePopup()->OpenPop(); });
static const Opener starGrade("PopStarGrade", [] { PopStarGrade::CreatePop()->OpenPop(); });
static const Opener gradeUp("PopGradeUp", [](Player&, Words& words) { // from the grade before
    const int grade = words.TakeNumber();
    // For 5 the popup gets 4 and 5.
    PopGradeUp::CreatePopup()->OpenPop(grade - 1, grade);
});
static const Opener characterInfo("PopCharacterInfo", [](Player&, Words& words) { // of a user; 0: the player's own
    const int user = words.TakeNumber();
    // A negative number counts as 0 does.
    PopCharacterInfo::CreatePopup()->OpenPopup(user > 0 ? user : NetDataManager::PlayerData().UserSeq);
});
