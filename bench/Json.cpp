#include "engine/core/Json.h"

#include "bench/Bench.h"
#include "protocol/Player.h"

#include <rapidjson/memorystream.h>
#include <rapidjson/reader.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

// Reads the largest record of the game, everything that a player owns, and writes it again. A JSON library that only
// copies the same text from its parser to its printer is the measure.

static Messages::GetPlayerDataRes OwnedByAnOldPlayer() {
    Messages::GetPlayerDataRes player;
    player.userInfo.Nick = "ผู้เล่น";
    player.skinColor = "#E0B090";
    for (int i = 0; i < 2000; ++i) {
        player.OwnedCostumes.push_back({{.CostumeId = 1'000'000 + i}, i % 3 == 0, 638'000'000'000'000'000 + i});
        player.OwnedItems.push_back({.ItemType = ObtainType::Item_Global_Functional,
                                     .ItemId = i,
                                     .UniqueKey = "k" + std::to_string(i * 7919),
                                     .ItemQty = i});
        player.CostumeCarts.push_back(i);
    }
    return player;
}

int main() {
    const std::string text = Json::Write(OwnedByAnOldPlayer());
    auto ours = [&] { return Json::Write(Json::Read<Messages::GetPlayerDataRes>(text)); };
    auto library = [&] {
        rapidjson::MemoryStream in(text.data(), text.size());
        rapidjson::StringBuffer out;
        rapidjson::Writer<rapidjson::StringBuffer> writer(out);
        rapidjson::Reader().Parse(in, writer);
        return std::string(out.GetString(), out.GetSize());
    };
    if (ours() != text || library() != text) {
        std::puts("JSON: the texts differ");
        return 1;
    }
    Bench::PrintRatio("Reading and writing a large record as JSON", Bench::MeasureRatio(ours, library), 1, 1.5);
}
