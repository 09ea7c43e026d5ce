/*
 * Holds what all kinds of dance share: how a judgement changes a dancer's tallies, when a song
 * counts as over, and which functions serve a category. Modes enter their rules by constructing a
 * RoomGameMode, and Of finds them again by the category of the room.
 */
#include "server/RoomGame.h"

#include "server/GameRooms.h"
#include "server/RoomRows.h"

using namespace Messages;

DESCRIBE(GameDancer)
DESCRIBE(RoomGame)

void GameDancer::Count(Judgement judgement, int64_t score) {
    // Compares with the judgement before, so LastJudgement may only be replaced afterwards. Three
    // Perfects make XPerfectCount 0, 1, 2 and LongestPerfectRun 1, 2, 3; a Great then resets the
    // first and leaves the second at 3.
    bool isRun = judgement == Judgement::Perfect && LastJudgement == Judgement::Perfect;
    XPerfectCount = isRun ? XPerfectCount + 1 : 0;
    if (judgement == Judgement::Perfect) LongestPerfectRun = std::max(LongestPerfectRun, XPerfectCount + 1);
    LastJudgement = judgement;
    Judgements += judgement;
    Judgements.XPerfectCount += isRun;
    TotalScore += score;
}

// The song begins some time after the start, and whoever pauses it dances even later.
void RoomGame::CheckSongIsOver(Caller& caller) const {
    auto song = caller.Tables.Find<MusicCSVData>(Start.MusicIndex);
    Require(song && SongTime(caller) >= song->EndMadi * RoomRows::BarTime(*song), ResultCode::Fail);
}

int RoomGame::RowsOf(int judgements) const {
    constexpr int NotesInRow = 8; // a song has as many more of them
    // Whole rows only: 20 touched notes are worth 2.
    return TraitsOf(Options.Category).IsTouched ? judgements / NotesInRow : judgements;
}

GameDancer* RoomGame::Find(int64_t userSeq) {
    auto found = std::ranges::find(Dancers, userSeq, [](const GameDancer& dancer) { return dancer.User.UserSeq; });
    return found == Dancers.end() ? nullptr : &*found;
}

void RoomGame::TellMadi(Caller& caller, std::string extData) const {
    if (const GameRoom* room = GameRooms::Find(caller.World, RoomId))
        GameRooms::Notify(caller, *room,
                          RidUvevIngamePerMadiNtf{.Category = Options.Category, .ExtData = std::move(extData)});
}

static auto& RulesByCategory() {
    // Made at first use, because modes register from static objects in other source files, whose
    // order of construction isn't fixed.
    static std::map<GameCategory, RoomGameMode::Rules> rules;
    return rules;
}

RoomGameMode::RoomGameMode(std::initializer_list<GameCategory> categories, Rules rules) {
    for (GameCategory category : categories) RulesByCategory()[category] = rules;
}

const RoomGameMode::Rules& RoomGameMode::Of(GameCategory category) {
    auto found = RulesByCategory().find(category);
    Require(found != RulesByCategory().end(), ResultCode::NotSupportedFeature);
    return found->second;
}

Judgement RoomGameMode::DrawJudgement(Person& me, int keyCount) {
    int skill = std::min(me.Account().Player.userInfo.Level, 30); // experience helps
    // With 4 keys, a draw below 24 misses at level 1, and below 14 from level 30 on.
    if (me.Random(200) < 12 + 3 * keyCount - skill / 3) return Judgement::Miss;
    // Skill shifts the whole scale: a Perfect takes a draw of 77 at level 1, but 48 at level 30.
    int luck = me.Random(100) + skill;
    if (luck < 12) return Judgement::Bad;
    if (luck < 36) return Judgement::Cool;
    return luck < 78 ? Judgement::Great : Judgement::Perfect;
}
