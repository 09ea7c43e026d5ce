#include "client/shop/StoreProductUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"

using LanguageUtility::GetDescription;

bool StoreProductUtility::CheckBuyPrice(MonetaryType monetaryType, int buyPrice, bool usePopStore,
                                        Action<void()> onConfirm, Action<void()> onCancel) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    bool isRuby = monetaryType == MonetaryType::Ruby;
    if ((isRuby ? player.Ruby() : player.Den()) >= buyPrice) return true;
    if (usePopStore)
        MessageBoxUtility::MessageBoxConfirmCancel(isRuby ? GetDescription("error_msg_need_ruby")
                                                          : GetDescription("error_msg_need_den"),
                                                   std::move(onConfirm), std::move(onCancel));
    return false;
}
