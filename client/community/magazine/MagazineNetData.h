#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Board.h"

// The magazine of the day, and the words of its pages.
struct MagazineNetData {
    DateTime MagazineDate;
    std::vector<Messages::MagazineInfo> MagazineInfoList; // its pages, without those of a kind that we don't know

    void SetData(const Messages::MagazineEnterRes& netMagazineInfo);
    void Clear() { *this = {}; }
    const Messages::MagazineInfo* GetMagazineInfo(MagazineType magazine) const; // the first page of that type, or none

    static std::string GetLanguage_TabName(MagazineType magazine);
    static std::string GetLanguage_Title(MagazineType magazine);
    static std::string GetLanguage_TabHead(MagazineType magazine);
    std::string GetLanguage_Comment(MagazineType magazine) const; // the interview that the servers have chosen
};
