/*
 * Lists the columns of the spare rows, with Key giving the column's name where it differs from the
 * field's.
 */
#include "client/data/tables/SpareTables.h"

DESCRIBE(KeyValueInfoCSVData, Key, Value)
DESCRIBE(BundleDownloadInfoCSVData, (Index, Key("index")), (DownloadBundleName, Key("assetBundleName")))
DESCRIBE(PublisherAccountCSVData, ID, Password, ProviderKey, Valid)
DESCRIBE(Material_CombineCSVDaata, Index, Piece_ObtainType, (Piece_ObtainId, Key("Piece_ObTainId")),
         Piece_Composite_Num, PriceType, Price, Finish_ObtainType, Finish_ObtainId)
