/*
 * Fills a line of the benefit list with the text for its language key.
 */
#include "client/items/vip/VipRewardInfoScrollController.h"

#include "client/ui/widgets/CommonText.h"

DESCRIBE(VipRewardInfoScrollController)
DESCRIBE(VipRewardInfoItem, _text)

void VipRewardInfoItem::UpdateContent(const std::string& languageKey) { _text->SetLanguage(languageKey); }
