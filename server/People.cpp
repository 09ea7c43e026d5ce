/*
 * Fills the world up with the people of a fixed table. The number of people that the world already
 * has says at which row to go on, so a new world gets all twenty rows and a world with eighteen
 * gets the last two. The accounts are made first and announced afterwards.
 */
#include "server/People.h"

#include "server/Accounts.h"
#include "server/Listeners.h"

namespace {

struct Portrait {
    const char* nick;
    GenderType gender;
    int level;
    const char* skinColor;
    const char* comment;
};

using enum GenderType;
// A row's index is the person's place, and MakeMissing only goes by how many there are. So new
// rows belong at the end: with one put in the middle, an old world would get the last row a second
// time and never the new one.
constexpr Portrait Portraits[] = {
    {"Mina", F, 18, "F5CFB3", "One more song, then bed. Promise."},
    {"Jun", M, 21, "E8B893", "Here for the finish moves."},
    {"Ploy", F, 12, "F2C6A4", "มาเต้นด้วยกันนะ"},
    {"Theo", M, 9, "FFDCC4", "Two left feet, both of them fast."},
    {"Zuri", F, 27, "8D5A3B", "160 BPM is a warm-up."},
    {"Kai", M, 30, "C98F66", "Beat my combo and the crown is yours."},
    {"Luna", F, 5, "FFDCC4", "New here. Be nice!"},
    {"Arm", M, 15, "D9A27A", "หาเพื่อนเข้าแฟม ทักมาได้เลย"},
    {"Sora", F, 23, "F5CFB3", "I came for the dancing and stayed for the shoes."},
    {"Diego", M, 13, "B97A52", "Slow songs only, please."},
    {"น้ำหวาน", F, 8, "F2C6A4", "ชอบเพลงช้า ชอบชุดสวย"},
    {"ต้นกล้า", M, 19, "E8B893", "เจอกันทุกคืนสองทุ่ม"},
    {"Ivy", F, 16, "D9A27A", "Collecting every hat there is."},
    {"Malik", M, 25, "7A4A30", "Perfect or nothing."},
    {"Coco", F, 2, "C98F66", "Which one is the judge key?"},
    {"Bo", M, 1, "F5CFB3", ""},
    {"Starlight9", F, 29, "FFDCC4", "See you at the top of the chart."},
    {"Remy", M, 7, "F2C6A4", "Looking for a dance partner."},
    {"Hana", F, 11, "E8B893", "Weekends and rainy days."},
    {"Moonwalker", M, 17, "A86B45", "Backwards is a direction, too."},
};

int64_t Make(Caller& caller, const Portrait& portrait, int place) {
    constexpr int BuiltInPictures = 6;
    Caller person = Accounts::Make(caller, {.gender = portrait.gender});
    Messages::GetPlayerDataRes& player = person.Account().Player;
    player.userInfo.Nick = portrait.nick;
    player.userInfo.Comment = portrait.comment;
    // Neighbours share a picture, and the pictures repeat after twelve places: 0 and 1 get picture
    // 0, 10 and 11 get 5, 12 and 13 get 0 again.
    player.userInfo.ProfileInfo.ImageIndex = place / 2 % BuiltInPictures;
    player.skinColor = portrait.skinColor;
    player.Option.ChatInvite = SharedDefine_Option::GameReceiveOptionType::All;
    player.Option.Mail = player.Option.ChatInvite;
    Accounts::SetLevel(person, portrait.level);
    Accounts::Dress(person, place);
    return person.UserSeq;
}

} // namespace

// The order is that of the accounts. RoomCompany::HomeOf takes a position in this list for the
// person's place.
std::vector<int64_t> People::All(const World& world) {
    std::vector<int64_t> people;
    for (const auto& [userSeq, account] : world.Accounts())
        if (account.IsPerson()) people.push_back(userSeq);
    return people;
}

void People::MakeMissing(Caller& caller) {
    std::map<int, int64_t> made; // by their places
    for (size_t place = All(caller.World).size(); place < std::size(Portraits); ++place)
        made[place] = Make(caller, Portraits[place], static_cast<int>(place));
    // Only now, so that whoever hears of one new person finds the others of this round in the
    // world, too. For makes the new person the caller of his own news.
    for (auto [place, userSeq] : made) caller.For(userSeq).Announce(PersonMade{place});
}
