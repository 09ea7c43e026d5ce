/*
 * Fills one row with the text of a buff and a countdown to its end, which then makes the popup
 * build its list anew.
 */
#include "client/items/buff/PopBuffList_BuffInfoItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/buff/BuffInfoData.h"
#include "client/items/buff/PopBuffList.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/ui/TextLabel.h"

using LanguageUtility::GetDescriptionFormat;

DESCRIBE(PopBuffList_BuffInfoItem, _buffNameText, _buffRemainTimeText)

static std::string GetRemainTime(TimeSpan left) {
    // Fractions are dropped but 1 is the least: 30 seconds give 1 minute, and 135 minutes give 2
    // hours and 15 minutes.
    int64_t minutes = std::max<int64_t>(1, static_cast<int64_t>(left.TotalMinutes()));
    return minutes < 60 ? GetDescriptionFormat("buff_left_minutes", minutes)
                        : GetDescriptionFormat("buff_left_hours", minutes / 60, minutes % 60);
}

void PopBuffList_BuffInfoItem::SetData(const BuffInfoData& buff) {
    _buffNameText->SetText(GetDescriptionFormat(buff.TableData->LanguageKeyDes, buff.Value));
    // The row has to sit below a PopBuffList, whose ShowBuffs is bound here.
    Ref<PopBuffList> list = GetComponentInParent<PopBuffList>();
    Countdown::Show(*_buffRemainTimeText,
                    {.end = buff.ExpirationTime, .format = GetRemainTime, .onEnd = {&*list, &PopBuffList::ShowBuffs}});
}
