/*
 * Shows one of two tabs, closing the other first, and closes itself when the server accepts the
 * change.
 */
#include "client/avatar/profile/PopProfileChange.h"

#include "client/avatar/profile/ProfileChange_Character.h"
#include "client/avatar/profile/ProfileChange_Frame.h"

DESCRIBE_ENUM(PopProfileChange::CategoryTabType, None, Character, Frame)
DESCRIBE(PopProfileChange, _characterTab, _frameTab, OnSelectCategoryTab)

void PopProfileChange::OpenPopup() {
    OpenPop();
    OnSelectCategoryTab(CategoryTabType::Character);
}

// Each begins with the player's profile as it is.
void PopProfileChange::OnSelectCategoryTab(CategoryTabType selectTab) {
    // Any value other than Character, None included, opens the frame tab.
    if (selectTab == CategoryTabType::Character) {
        _frameTab->CloseTab();
        _characterTab->OpenTab();
    } else {
        _characterTab->CloseTab();
        _frameTab->OpenTab();
    }
}

void PopProfileChange::PacketResultCallback(PacketHeader, int result) {
    // After a failure the popup stays open, so the player can try again.
    if (Succeeded(result)) ClosePop();
}
