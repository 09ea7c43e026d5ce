#pragma once

#include "protocol/Enums.h"

// Rows of tables that no login loads.

struct KeyValueInfoCSVData {
    RECORD(KeyValueInfoCSVData)
    std::string Key, Value;
};

struct BundleDownloadInfoCSVData {
    RECORD(BundleDownloadInfoCSVData)
    int Index = 0;
    std::string DownloadBundleName;
};

// An account of the developers.
struct PublisherAccountCSVData {
    RECORD(PublisherAccountCSVData)
    std::string ID, Password, ProviderKey;
    bool Valid = false;
};

// A recipe like MaterialCombineCSVData, in other spellings.
struct Material_CombineCSVDaata {
    RECORD(Material_CombineCSVDaata)
    int64_t Index = 0;
    ObtainType Piece_ObtainType{};
    int64_t Piece_ObtainId = 0;
    int Piece_Composite_Num = 0;
    MonetaryType PriceType{};
    int Price = 0;
    ObtainType Finish_ObtainType{};
    int64_t Finish_ObtainId = 0;
};
