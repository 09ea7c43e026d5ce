/*
 * Starts a game in a room. Begin checks a couple's party, draws what the options leave open,
 * checks the tickets and only then marks the room and its dancers as playing. After that the room
 * hears of it, then the channel, then the listeners of GameStarted. Tickets are only counted at
 * this point: TakeTicket removes them in a separate call, so between the two a dancer still has
 * his.
 */
#include "server/GameStart.h"

#include "client/data/ItemDefine.h"
#include "client/data/tables/MusicTables.h"
#include "client/data/tables/NpcTables.h"
#include "protocol/RoomStart.h"
#include "server/Bag.h"

using namespace Messages;
using enum GameCategory;
using enum PreStartGameRoomResult;

namespace {

// The column is handed in as a member pointer because the tables name the song's number
// differently: Index in one, MusicIndex in the other. A set keeps a song once even if several rows
// name it.
template <class Song> std::set<int> VisibleSongs(CSVList<Song> table, int Song::* index) {
    std::set<int> songs;
    for (TableRow<Song> song : table)
        if (song->IsView) songs.insert((*song).*index);
    return songs;
}

// For MaxBeat and Popstar a song must be visible twice, in the music table and in the category's
// own chart table. With songs 1, 2, 3 and charts for 2, 3, 9 this leaves 2 and 3: a chart can't
// bring in a song that the music table hides.
std::set<int> SongsOf(ServerTables& tables, GameCategory category) {
    std::set<int> songs = VisibleSongs(tables.Rows<MusicCSVData>(), &MusicCSVData::Index);
    if (category != MaxBeat && category != Popstar) return songs;
    const char* charts = category == MaxBeat ? "MaxbeatMusic.csv" : "PopstarMusic.csv";
    const std::set<int> charted = VisibleSongs(tables.Rows<ChartMusicCSVData>(charts), &ChartMusicCSVData::MusicIndex);
    std::erase_if(songs, [&](int song) { return !charted.contains(song); });
    return songs;
}

// A limit belongs to the range above it: 99.9 is UNDER_100, 100 is already _100_TO_120, and 160 is
// OVER_160.
BpmType BpmTypeOf(float bpm) {
    using enum BpmType;
    return bpm < 100   ? UNDER_100
           : bpm < 120 ? _100_TO_120
           : bpm < 140 ? _120_TO_140
           : bpm < 160 ? _140_TO_160
                       : OVER_160;
}

int DrawSong(Caller& caller, const RoomSimpleOptions& options) {
    std::set<int> songs = SongsOf(caller.Tables, options.Category);
    // Without a tempo the room has picked a song by its number. It is still looked up among the
    // category's songs, since the options may name one that is hidden or has no chart there.
    if (options.BpmType == BpmType::None) {
        Require(songs.contains(options.MusicIndex), NoSuchMusic);
        return options.MusicIndex;
    }
    // The row is used without a check because SongsOf takes its numbers from this same table.
    std::erase_if(songs,
                  [&](int song) { return BpmTypeOf(caller.Tables.Find<MusicCSVData>(song)->BPM) != options.BpmType; });
    // Has to come before the draw: an empty set has no element to pick.
    Require(!songs.empty(), NoMusicOfTempo);
    // A set has no index, so the draw is a number of steps from its beginning: with three songs 0,
    // 1 or 2.
    return *std::next(songs.begin(), caller.Random(static_cast<int>(songs.size())));
}

// Stage 0 in the options means that none is chosen. Any other number is passed on as it is,
// without a look at the table, and 0 also comes back when no stage is visible.
int DrawStage(Caller& caller, const RoomSimpleOptions& options) {
    if (options.StageIndex != 0) return options.StageIndex;
    std::vector<int> stages;
    for (TableRow<StageCSVData> stage : caller.Tables.Rows<StageCSVData>())
        if (stage->IsView == 1) stages.push_back(stage->StageIndex);
    return stages.empty() ? 0 : stages[caller.Random(static_cast<int>(stages.size()))];
}

PreStartGameRoomNtf Draw(Caller& caller, const GameRoom& room) {
    const auto formation = RoomStart::FormationOf(room.Options, room.Dancers);
    // Only chooses the reason that the refusal gives. Whether the dancers fit is decided by the
    // formation alone, which is empty when they don't.
    const bool isUnequal = room.IsTeamGame() && !RoomStart::HasEqualTeams(room.Dancers);
    Require(formation, isUnequal ? UnequalTeams : WrongNumberOfDancers);
    // Initializers in braces run from left to right, so the random numbers are used in the order
    // seed, song, stage. The room itself isn't touched here: a refusal by DrawSong leaves its last
    // game as it was.
    return {.RandomSeed = caller.Random(std::numeric_limits<int>::max()),
            .MusicIndex = DrawSong(caller, room.Options),
            .StageIndex = DrawStage(caller, room.Options),
            .TeamFormation = *formation};
}

// What each player brings to face the room's crew. The other people always have it.
struct Entry {
    ItemDefine::Item Ticket;
    // For each dancer, not for the room together: with 2, three players need two tickets each.
    int Count;
};
// The crew's row decides which ticket it is, not the category in the room's options. When the
// room's index has no such row there is no entry, and both HaveTickets and TakeTicket let
// everybody dance for nothing.
std::optional<Entry> EntryOf(Caller& caller, const GameRoom& room) {
    TableRow<LegendCrewCSVData> crew = caller.Tables.Find<LegendCrewCSVData>(room.LegendCrewIndex);
    if (!crew) return {};
    return Entry{crew->GameCategory == DanceBattle_LegendCrew ? ItemDefine::LEGENDCREW_DANCEBATTLE_TICKET
                                                              : ItemDefine::LEGENDCREW_ONESIDE_TICKET,
                 crew->TicketCount};
}

// Only the couple itself dances at its party, and its master brings the ticket.
void CheckParty(Caller& caller, const GameRoom& room) {
    const bool isWedding = room.Options.Category == WeddingParty;
    if (!isWedding && room.Options.Category != LoveParty) return;
    const CoupleInfo& couple = caller.Account().Player.CoupleInfo;
    const std::vector<int64_t> dancers = room.DancingUsers();
    // Two dancers aren't enough: MayDance has to accept both of them for this room.
    const bool isCouple = dancers.size() == 2 && std::ranges::all_of(dancers, [&](int64_t user) {
                              return GameRooms::MayDance(caller.World, room, user);
                          });
    Require(isCouple, isWedding ? WeddingWithoutCouple : LovePartyWithoutCouple);
    Require(!isWedding || !couple.IsWedding, IsWeddingOver);
    Require(!room.IsPartyClear, IsLovePartyOver);
    const ItemDefine::Item& ticket = isWedding ? ItemDefine::WEDDING_TICKET : ItemDefine::LOVEPARTY_TICKET;
    // Looks only into the caller's bag, and takes nothing out of it.
    Require(Bag(caller).Count(ticket.ObtainType, ticket.Index) > 0, isWedding ? NoWeddingTicket : NoLovePartyTicket);
}

} // namespace

// Looks into the bag of each dancer, not into the caller's. One player with 1 ticket where 2 are
// needed holds up the whole room.
bool GameStart::HaveTickets(Caller& caller, const GameRoom& room) {
    const std::optional<Entry> entry = EntryOf(caller, room);
    return !entry || std::ranges::all_of(room.DancingUsers(), [&](int64_t user) {
        return caller.World.Account(user).IsPerson() ||
               Bag(caller.For(user)).Count(entry->Ticket.ObtainType, entry->Ticket.Index) >= entry->Count;
    });
}

void GameStart::TakeTicket(Caller dancer, const GameRoom& room) {
    const std::optional<Entry> entry = EntryOf(dancer, room);
    if (!entry || dancer.Account().IsPerson()) return;
    const auto& [ticket, count] = *entry;
    Bag bag(dancer);
    // He may have fewer by now than when HaveTickets counted them. Then what is left goes and
    // nothing is refused: of 3 needed and 2 there, 2 are taken.
    bag.Take(ticket.ObtainType, ticket.Index, std::min(count, bag.Count(ticket.ObtainType, ticket.Index)));
}

void GameStart::Begin(Caller& caller, GameRoom& room) {
    CheckParty(caller, room);
    room.Game = Draw(caller, room);
    Require(HaveTickets(caller, room), NoLegendCrewTicket);
    // Comes after the last Require, so a room that is refused never counts as playing.
    room.IsPlaying = true;
    room.SongStart = {};
    // The dancers get the drawn game before the notice that play has started.
    GameRooms::Notify(caller, room, room.Game);
    RoomChangeInfo changes = ChangesOf<RoomChangeInfo>(OnRoomStateChanged{.RoomState = RoomState::Playing});
    // Collects the new state of all dancers, so that one notice carries them together with the
    // state of the room. Empty slots have nobody to change.
    for (RoomUserDancer& slot : room.Dancers) {
        if (!slot.HasUser()) continue;
        slot.UserSlotData.UserState = UserState::Playing;
        AddChange(changes, GameRooms::DataChange(slot));
    }
    GameRooms::Notify(caller, room, PlayStartGameRoomNtf{.ChangeInfo = changes});
    GameRooms::NotifyChannel<ChannelGameRoomPlayStartNtf>(caller, room, GameRooms::StateChange(room));
    // Comes last, so that listeners find the room and its slots already in the playing state.
    caller.Announce(GameStarted{room.Id});
}
