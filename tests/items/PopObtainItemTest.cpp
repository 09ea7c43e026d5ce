/*
 * Drives the popup that shows what was obtained, with several open at once and with lists too long
 * for one page. While one is open the scene's InputManager does not check touches, and the last
 * one to close lets it check again. A back turns the page first and closes the popup from its last
 * page.
 */
#include "client/items/obtain/PopObtainItem.h"

#include "client/items/slots/ObtainItemListUI.h"
#include "client/rhythm/notes/InputManager.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

TEST(PopObtainItem, KeepsTouchesFromTheSceneUntilTheLastOneCloses) {
    Player player;
    player.Do("signed in");
    Ref<InputManager> field = SceneObject::Create("Field").AddComponent<InputManager>();
    player.Frame();
    field->IsCheck = true;

    const std::vector<Messages::GiftItemInfo> gifts(21, {ObtainType::Monetary_Money, 1, 5});
    Ref<PopObtainItem> first = PopObtainItem::CreatePopup(), second = PopObtainItem::CreatePopup();
    first->Open(gifts, PopObtainInfoType::MailBox);
    second->Open(gifts, PopObtainInfoType::None);
    // An empty list must not leave a popup behind, or one of the backs below would go to it.
    PopObtainItem::CreatePopup()->Open(std::vector<Messages::GiftItemInfo>(), PopObtainInfoType::Default);
    player.Do("see $item_mail_obtain_des\nback\nback"); // two pages
    EXPECT_FALSE(second);
    EXPECT_FALSE(field->IsCheck);
    // This back merely turns the first popup to its second page, so it takes an unconditional
    // close to end it.
    player.Do("back");
    EXPECT_TRUE(first);
    first->ClosePopUp(/*isUnconditional=*/true);
    player.Frame();
    EXPECT_TRUE(field->IsCheck);
}

TEST(PopObtainItem, ShowsNothingForWhatTheTablesDontKnow) {
    Player player;
    player.Do("signed in");
    std::vector<Messages::GiftItemInfo> gifts(21, {ObtainType::Monetary_Money, 1, 5});
    // The 21st gift is alone on the second page and lands in the first slot.
    gifts.back().ItemId = 999;
    Ref<PopObtainItem> popup = PopObtainItem::CreatePopup();
    popup->Open(gifts, PopObtainInfoType::Default);
    const Ref<BaseItemSlotUI> slot = popup->GetComponentInChildren<ObtainItemListUI>()->Slots().front();
    EXPECT_TRUE(slot->CurItemTableData());
    player.Do("back\nwait 2"); // the second page uses the same slots
    EXPECT_TRUE(slot->GetObject().IsActive());
    EXPECT_FALSE(slot->CurItemTableData());
    EXPECT_FALSE(player.Sees("\"5\""));
}
