/*
 * MeasureMode writes a small scene into a temporary folder, puts the measured class in the place
 * of the mode's element, and runs the engine until the song is over. The scene creates the
 * MeasuredGame, whose Start sets up dancers, stage and intro and whose LateUpdate gathers numbers
 * once bars are being played. Both sides meet in the static fields of Measured: the component
 * fills them, and MeasureMode prints them after Run has returned. GameMusicEnd is the way back,
 * since it quits the engine.
 */
#pragma once

// Six dancers in a room, from the flight over the richest stage to the end of the song. There are no servers: the game
// answers itself. Each mode derives its own measured game, whose name takes the place of the mode's in its template:
//
//     class MeasuredBattle : public MeasuredGame<RidUvevA_DanceBattle> { … };
//     MeasureMode("DanceBattle/RidUvevA_DanceBattle", "RidUvevA_DanceBattle", "MeasuredBattle", "a battle of six");
#include "bench/OwnTime.h"
#include "bench/Values.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/screen/CameraManager.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/GameType.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/StageLoader.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rhythm/touch/TouchGameSystem.h"
#include "client/rooms/GameRoomNetData.h"
#include "engine/app/Engine.h"
#include "engine/audio/AudioSource.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/scene/Scenes.h"

#include <filesystem>

// Stands outside the template so that there is one set of values whichever game is derived, and
// MeasureMode, which knows the game only by name, can print them.
struct Measured {
    inline static Values frames, ownTime, distance;
    inline static int longestMadi = 0; // the bar with the frame that took the most time
};

template <class Game> class MeasuredGame : public Game {
    COMPONENT_TEMPLATE(MeasuredGame, Game)
public:
    static constexpr int Stage = 5, DancerCount = 6; // the festival has the most on it

protected:
    virtual void Prepare() = 0; // initializes the song
    virtual void Play() {}      // in each of its frames

    void Start() override {
        Game::Start();
        Prepare();
        Ref<::GameModeAvatarController> dancers = Scenes::FindAny<::GameModeAvatarController>();
        dancers->Initialize();
        dancers->SetAvatarInfo(Dancers(), GameType::RidUvev, this->Category(), TeamSetting::Private,
                               TeamFormationType::NONE);
        this->SetController(Scenes::FindAny<StageLoader>()->LoadStageData(Stage),
                            Scenes::FindAny<::StageCameraController>(), dancers);
        CameraManager::Instance()->SetActiveCameraBrain(/*isActive=*/true);
        FadeInOut::Instance()->FadeIn();
        // The length of the flight in seconds. GameStartProcess and Begin both get it, so that
        // they count from the same figure.
        float intro = this->StageCameraController()->PlayWithType(CameraSetType::Intro, /*isChangeFixed=*/false);
        this->StageBase()->SetStageObjectDirection(StageDirectionPlayType::Intro);
        this->GameStartProcess(intro, 0);
        this->StartTask(Begin(intro));
    }

    // A frame's own time runs from one reading of OwnTime to the next: what followed LateUpdate in
    // the last frame, and what came before this reading in the present one.
    void LateUpdate() override {
        Game::LateUpdate();
        const double own = OwnTime();
        if (this->GetMusicState() == BGMState::State_Play && this->CurrentMadi() > 0) {
            Measured::frames.all.push_back(Clock::UnscaledDeltaTime());
            // Compared before the new value is added, so Worst speaks of earlier frames, and it
            // isn't asked while there are none. After frames of 4 and 6 ms, one of 9 ms in bar 12
            // sets the bar to 12; another of 9 ms later leaves it.
            if (Measured::ownTime.all.empty() || own - _ownTime > Measured::ownTime.Worst())
                Measured::longestMadi = this->CurrentMadi();
            Measured::ownTime.all.push_back(own - _ownTime);
            if (this->BGM()->IsPlaying())
                Measured::distance.all.push_back(this->CurrentTime() - this->BGM()->PlaybackTime());
            // The time was read before this call, so what Play takes counts towards the next
            // frame.
            Play();
        }
        // Also kept up to date while nothing is recorded; otherwise the first recorded frame would
        // be charged with the whole intro.
        _ownTime = own;
    }

    void GameMusicEnd() override { Engine::Quit(); }
    // Returns the new total, not the points added. A slot's first call starts from 0, because the
    // map creates the missing entry.
    int64_t AddScore(int slot, int score) { return _scores[slot] += score; }
    // Of notes that are touched: everybody reports the same, for other points.
    void AnswerForAll(const TouchMadi& madi) {
        // The points differ by bar and slot: in bar 7, slot 1 gets 8 % 5 = 3, so 300, and slot 3
        // gets 0. Over five bars in a row everybody gains 1000.
        for (int slot = 1; slot <= DancerCount; ++slot)
            this->RecvJudgementPacketData({.SlotIndex = slot,
                                           .UserSeq = slot,
                                           .Madi = madi.JudgementMadi,
                                           .MotionIndex = madi.MotionIndex,
                                           .Judgement = Judgement::Perfect,
                                           .TotalScore = AddScore(slot, 100 * ((madi.JudgementMadi + slot) % 5)),
                                           .HasFinishNote = madi.HasFinishNote});
    }

private:
    static std::vector<GameLobbyAvatarDataInfo> Dancers() {
        // One row for each slot, so a higher DancerCount needs more rows. The first number of a
        // row also decides the gender, 107 giving F and 206 giving M, so no row may be empty.
        const std::vector<int64_t> outfits[] = {{107, 113, 118, 115, 304}, {206, 208, 210, 322, 305},
                                                {201, 202, 203, 204, 311}, {106, 109, 103, 112, 301},
                                                {101, 102, 111, 104},      {207, 213, 212, 216}};
        std::vector<GameLobbyAvatarDataInfo> dancers;
        NetDataManager::PlayerData().UserSeq = 1;
        NetDataManager::GameRoomNetData().RoomSimpleOptions.TeamSetting = TeamSetting::Private;
        for (int slot = 1; slot <= DancerCount; ++slot) {
            GenderType gender = outfits[slot - 1][0] < 200 ? GenderType::F : GenderType::M;
            GameLobbyAvatarDataInfo dancer{.slotIndex = slot, .isRoomMaster = slot == 1};
            dancer.userData.UserSeq = slot;
            dancer.userData.NickName = "Dancer " + std::to_string(slot);
            dancer.userData.Gender = gender;
            dancer.userData.EquipAvatar = EquipAvatarInfo(gender);
            for (int64_t costume : outfits[slot - 1]) dancer.userData.EquipAvatar.EquipCostume(costume);

            // The dancer is entered in the room's play slots as well as in the returned list. This
            // has to follow the filling of userData, and the move has to stay last, since it
            // empties dancer.
            Messages::RoomUserDancer inRoom;
            inRoom.SlotIndex = static_cast<uint8_t>(slot);
            inRoom.UserInfo = dancer.userData.UserSimpleNetData();
            inRoom.HasUserValue = true;
            NetDataManager::GameRoomNetData().AddPlaySlotData(inRoom);
            dancers.push_back(std::move(dancer));
        }
        return dancers;
    }

    Task<> Begin(float intro) {
        co_await Wait::Seconds(intro);
        this->StageBase()->SetStageObjectDirection(StageDirectionPlayType::Normal);
        co_await Wait::Seconds(this->GetStartEnableUIDelayTime());
        this->SetStartEnableUI();
    }

    std::map<int, int64_t> _scores;
    double _ownTime = 0;
};

inline void MeasureMode(const std::string& path, const std::string& game, const std::string& measured,
                        const std::string& title) {
    const std::string folder = "/tmp/kivendo-bench-" + measured;
    // A run that ended with an exception leaves its folder behind, and the symbolic link below
    // can't be created where one already exists.
    Files::Delete(folder);
    Files::SetDataFolder(folder + "/data");
    std::string mode = *Files::Read(Files::ContentFolder() + "/GameMode/" + path + ".xml");
    // The " _" in the search keeps longer names that begin alike from matching, and it stays in
    // the text: for PopStar_DanceBattle, 19 letters long, the 20 characters from "<" on are
    // replaced. If nothing is found, replace throws std::out_of_range.
    mode.replace(mode.find("<" + game + " _"), game.size() + 1, "<" + measured);
    // An element that closes itself has no end tag, so finding none is no error here.
    if (size_t end = mode.find("</" + game + ">"); end != mode.npos)
        mode.replace(end, game.size() + 2, "</" + measured);
    Files::Write(folder + "/content/Scene/Measured.xml",
                 "<Scene><Include template=\"App/Boot\"/><Object name=\"Stage\"><StageLoader/></Object>"
                 "<Include template=\"InGame/StageCameras\"/><Include template=\"InGame/Dancers\"/>" +
                     mode + "</Scene>");
    std::filesystem::create_directories(folder + "/data");
    // The target is made absolute because a relative one would be looked up from the folder of the
    // link, not from the working directory.
    std::filesystem::create_directory_symlink(
        std::filesystem::absolute(Files::ContentFolders().back() + "/../downloads/Android"), folder + "/data/Bundle");
    Content::Mount(ContentPackage::FromFolder(folder + "/content"));
    Engine::Start({.title = title});
    for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles())
        file.load(Content::ReadBytes("packages/" + file.Path()));
    NetDataManager::GameType() = GameType::RidUvev;
    Scenes::Load("Measured");
    Engine::Step(0);
    // Without a game there is no song whose end would quit Run, so this gives up before it.
    if (!Scenes::FindAny<GameSystemBase>()) throw std::runtime_error("there is no game");
    Engine::Run();
    Measured::frames.Print((title + ": a frame lasts").c_str());
    Measured::ownTime.Print("  processor time of a frame, main thread with the graphics driver");
    std::printf("  the longest one was in bar %d\n", Measured::longestMadi);
    Measured::distance.Print("  the song's clock is ahead of what is heard by");
    Engine::Shutdown();
    Files::Delete(folder);
}
