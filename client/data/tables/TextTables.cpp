/*
 * Lists the text columns; the channel's id, name and description have shorter column names.
 */
#include "client/data/tables/TextTables.h"

DESCRIBE(LanguageCSVData, Key, Korean, English, Thai)
DESCRIBE(LocalNotificationCSVData, Index, (Channel_ID, Key("ID")), (Channel_Name, Key("Name")),
         (Channel_Description, Key("Description")), LocalNotificationChannelType, Title, Body)
