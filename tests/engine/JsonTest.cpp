/*
 * Writes described records as JSON, reads them back and checks which texts are accepted, refused
 * or passed over. The records at the top cover the supported kinds of field: numbers, enums,
 * texts, lists, arrays, maps, nested records and a base. Records are mostly compared by writing
 * both and comparing the texts, which covers all stored fields without needing an operator for
 * equality.
 */
#include "engine/core/Json.h"

#include "engine/core/Describe.h"
#include "engine/core/Vector.h"

#include <gtest/gtest.h>

namespace {

// A mood is stored as its number, so Happy is written as 7. Any number that fits the byte is kept,
// even one without a name such as 99 or 200.
enum class Mood : uint8_t { Calm, Happy = 7 };
DESCRIBED_ENUM(Mood)
DESCRIBE_ENUM(Mood, Calm, Happy)

struct Creature {
    RECORD(Creature)
    int64_t Id = 0;
    std::string Name;
};
DESCRIBE(Creature, Id, Name)

struct Pet : Creature {
    RECORD(Pet, Creature)
    uint8_t Age = 3;
    Mood mood = Mood::Calm;
    float Weight = 1.5;
    bool IsAwake = true;
    std::vector<Creature> Fleas;
    Creature Owner;
    int Secret = 42;
    Vector2 Place;
};
// This order is the order in the text, after the fields of the base. The field mood goes by "Mood"
// there, and Secret is neither written nor read.
DESCRIBE(Pet, Age, (mood, Key("Mood")), Weight, IsAwake, Fleas, Owner, (Secret, NotStored), Place)

struct Limits {
    RECORD(Limits)
    int64_t Low = 0;
    uint64_t High = 0;
    double Exact = 0;
    std::array<int, 3> Three = {1, 2, 3};
    std::map<int, std::string> Names;
};
DESCRIBE(Limits, Low, High, Exact, Three, Names)

struct Wide {
    // One of these takes 8192 * 8 = 65536 bytes, though two characters of text, {}, are enough to
    // ask for it.
    RECORD(Wide)
    std::array<int64_t, 8192> Values{};
};
DESCRIBE(Wide, Values)

TEST(Json, WritesEverythingInOrder) {
    EXPECT_EQ(Json::Write(Pet()), R"({"Id":0,"Name":"","Age":3,"Mood":0,"Weight":1.5,"IsAwake":true,"Fleas":[],)"
                                  R"("Owner":{"Id":0,"Name":""},"Place":"0 0"})");
    Limits limits{INT64_MIN, UINT64_MAX, 0.1, {4, 5, 6}, {{-1, "a"}, {2, "b"}}};
    EXPECT_EQ(Json::Write(limits), R"({"Low":-9223372036854775808,"High":18446744073709551615,"Exact":0.1,)"
                                   R"("Three":[4,5,6],"Names":{"-1":"a","2":"b"}})");
    // NaN has no form in JSON and is written as 0, so it doesn't survive a round trip.
    limits.Exact = NAN;
    EXPECT_NE(Json::Write(limits).find(R"("Exact":0,)"), std::string::npos) << "JSON has no such number";
}

TEST(Json, ReadsWhatItWrites) {
    Pet pet;
    pet.Id = INT64_MAX;
    pet.Name = "a\"b\\c\nd\te\x01 ไทย 😀";
    pet.mood = static_cast<Mood>(99); // a newer server's
    pet.Weight = 0.1f;
    pet.Fleas = {{1, "x"}, {2, "y"}};
    pet.Place = {1.25f, -3};
    std::string text = Json::Write(pet);
    EXPECT_EQ(Json::Write(Json::Read<Pet>(text)), text);
    EXPECT_EQ(Json::Read<Pet>(text).Name, pet.Name);
    // The two largest whole numbers don't fit a double exactly, so they come back right only if
    // they are never read through one.
    Limits limits{INT64_MIN, UINT64_MAX, 1.0 / 3, {4, 5, 6}, {{-1, "a"}, {2, "b"}}};
    EXPECT_EQ(Json::Write(Json::Read<Limits>(Json::Write(limits))), Json::Write(limits));
}

TEST(Json, IndentsAllButTexts) {
    // The escaped quote doesn't end the text, so the comma, brace and colon behind it must be left
    // alone. An empty object stays on one line.
    EXPECT_EQ(Json::Indented(R"({"a":[1,{}],"b":"\",{:\\"})"), R"({
    "a": [
        1,
        {}
    ],
    "b": "\",{:\\"
}
)");
}

// What a text makes of a new Pet, as the values that it changes.
struct Reading {
    const char* text;
    std::function<void(Pet&)> change;
};

TEST(Json, PassesOverWhatIsMissingOrUnknown) {
    // A null leaves the default, names are case-sensitive, and an unknown or unstored field is
    // skipped whatever its kind, even 1e999, which Weight would refuse. A name that comes twice
    // replaces the earlier list instead of adding to it. Half of a surrogate pair becomes U+FFFD.
    const Reading readings[] = {
        {R"({})", [](Pet&) {}},
        {" {\r\n\t\"Age\" : 5 , \"Id\" : -6 } ",
         [](Pet& pet) {
             pet.Age = 5;
             pet.Id = -6;
         }},
        {R"({"Age":null,"Name":null,"Fleas":null,"Owner":null})", [](Pet&) {}},
        {R"({"age":5,"Other":{"a":[1,{"b":"}"}]},"Secret":1,"Id":2})", [](Pet& pet) { pet.Id = 2; }},
        {R"({"Secret":"of any kind","Other":1e999})", [](Pet&) {}},
        {R"({"Weight":2})", [](Pet& pet) { pet.Weight = 2; }},
        {R"({"Mood":200})", [](Pet& pet) { pet.mood = static_cast<Mood>(200); }},
        {"{\"Name\":\"a\n\x01\"}", [](Pet& pet) { pet.Name = "a\n\x01"; }},
        {R"({"Mood":7,"IsAwake":false,"Place":"1 2"})",
         [](Pet& pet) {
             pet.mood = Mood::Happy;
             pet.IsAwake = false;
             pet.Place = {1, 2};
         }},
        {R"({"Fleas":[{"Id":1},null,{"Id":4}]})", [](Pet& pet) { pet.Fleas = {{1}, {}, {4}}; }},
        {R"({"Fleas":[{"Id":1}],"Fleas":[{"Id":2}]})", [](Pet& pet) { pet.Fleas = {{2}}; }},
        {R"({"Name":"\u0e44\ud83d\ude00\ud83d.\/\b"})", [](Pet& pet) { pet.Name = "ไ😀\uFFFD./\b"; }},
    };
    for (const Reading& reading : readings) {
        Pet expected;
        reading.change(expected);
        EXPECT_EQ(Json::Write(Json::Read<Pet>(reading.text)), Json::Write(expected)) << reading.text;
    }
    // An array has a fixed size, so the fourth number is dropped without an error.
    EXPECT_EQ(Json::Read<Limits>(R"({"Three":[7,8,9,10]})").Three, (std::array{7, 8, 9}));
    EXPECT_EQ(Json::Read<Limits>(R"({"Names":{"5":"b"}})").Names, (std::map<int, std::string>{{5, "b"}}));
}

TEST(Json, RefusesWhatDoesNotFit) {
    // Numbers must fit their field exactly: Age holds 0 to 255, and the Id here is one more than
    // an int64_t can hold. Nothing is converted between kinds, so "5" is no number and 0 is no
    // bool.
    for (const char* text :
         {R"({"Age":256})", R"({"Age":-1})", R"({"Age":1.5})", R"({"Age":"5"})", R"({"Age":true})", R"({"Mood":-1})",
          R"({"Mood":"Happy"})", R"({"Id":9223372036854775808})", R"({"Weight":1e999})", R"({"Weight":"2"})",
          R"({"Name":5})", R"({"IsAwake":0})", R"({"Fleas":{}})", R"({"Fleas":"x"})", R"({"Fleas":[5]})",
          R"({"Owner":[1]})", R"({"Owner":{"Name":[]}})", R"({"Place":"here"})"})
        EXPECT_FALSE(Json::TryRead<Pet>(text)) << text;
    // The keys of this map are int, and x can't be read as one.
    EXPECT_FALSE(Json::TryRead<Limits>(R"({"Names":{"x":"a"}})"));
    EXPECT_TRUE(Json::TryRead<Pet>(R"({"Name":"{\"Age\":[no JSON"})")) << "a text in a field is only a text";
}

TEST(Json, SaysWhatIsWrongAndWhere) {
    // A value of the wrong kind is reported just behind it: the 7 in the Fleas is byte 13, so the
    // message says 14. In the last case the brackets begin at byte 9, and 99 of them are passed
    // before the error at 108.
    const std::pair<std::string, const char*> errors[] = {
        {"", "byte 0: a value is expected"},
        {"[]", "byte 2: another kind of value is expected"},
        {"null", "byte 4: another kind of value is expected"},
        {R"({"Fleas":[{},7]})", "byte 14: this doesn't fit Fleas"},
        {"{}}", "byte 2: the text should end here"},
        {R"({"Age" 5})", "byte 7: a colon is expected"},
        {R"({"Age":5 "Id":6})", "byte 9: a comma or } is expected"},
        {R"({"Age":5,})", "byte 9: a name is expected"},
        {R"({"Fleas":[{})", "byte 12: a comma or ] is expected"},
        {R"({"Age":nul})", "byte 7: a value is expected"},
        {R"({"Name":"Ann)", "byte 12: a text has no end"},
        {R"({"Name":"Ann\)", "byte 12: there is no such escape"},
        {R"({"Name":"\u12x4"})", "byte 9: four hexadecimal digits are expected"},
        {R"({"Other":)" + std::string(100'000, '['), "byte 108: nested too deeply"},
    };
    for (const auto& [text, message] : errors) {
        try {
            Json::Read<Pet>(text);
            // Reached only if no error was thrown, so a text that is read by mistake fails the
            // test too.
            ADD_FAILURE() << "read: " << text;
        } catch (const Json::Error& error) {
            EXPECT_EQ(error.what(), "JSON for Pet, " + std::string(message));
        }
    }
}

// About 6 KB of text asks for 2001 records of 64 KB each, some 131 MB, so the reader must give up
// with an error before it has made them all.
TEST(Json, EndsBeforeAShortTextFillsTheMemory) {
    std::string text = "[{}";
    for (int i = 0; i < 2000; ++i) text += ",{}";
    EXPECT_THROW(Json::Read<std::vector<Wide>>(text + "]"), Json::Error);
}

} // namespace
