#pragma once

// Six dancers in a room's battle, from the flight over the richest stage to the end of the song: everybody has a grade
// for every row, the leader steps forward, and the finishes come with all that they have. There are no servers: the
// game answers itself.
#include "bench/Values.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/screen/CameraManager.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameType.h"
#include "client/rhythm/notes/A_DanceBattleNoteController.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/StageLoader.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/battle/RidUvevA_DanceBattle.h"
#include "engine/app/Engine.h"
#include "engine/audio/AudioSource.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/scene/Scenes.h"

#include <ctime>
#include <filesystem>

class MeasuredBattle : public RidUvevA_DanceBattle {
    COMPONENT(MeasuredBattle, RidUvevA_DanceBattle)
public:
    static constexpr int Stage = 5, Song = 4, DancerCount = 6; // the festival has the most on it

    Values frames, ownTime, distance;
    int longestMadi = 0; // the bar with the frame that took the most time

protected:
    void Start() override {
        Base::Start();
        Initialize(Song, GameCategory::DanceBattle, Gamemode::A_dancebattle_4key_hard, KeyNoteType::Key_4,
                   KeyNoteDifficulty::Hard, 1);
        Ref<::GameModeAvatarController> dancers = Scenes::FindAny<::GameModeAvatarController>();
        dancers->Initialize();
        dancers->SetAvatarInfo(Dancers(), GameType::RidUvev, Category(), TeamSetting::Private, TeamFormationType::NONE);
        SetController(Scenes::FindAny<StageLoader>()->LoadStageData(Stage), Scenes::FindAny<::StageCameraController>(),
                      dancers);
        CameraManager::Instance()->SetActiveCameraBrain(/*isActive=*/true);
        FadeInOut::Instance()->FadeIn();
        float intro = StageCameraController()->PlayWithType(CameraSetType::Intro, /*isChangeFixed=*/false);
        StageBase()->SetStageObjectDirection(StageDirectionPlayType::Intro);
        GameStartProcess(intro, 0);
        StartTask(Begin(intro));
    }

    void LateUpdate() override {
        Base::LateUpdate();
        timespec time;
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        double own = time.tv_sec + time.tv_nsec * 1e-9;
        if (GetMusicState() == BGMState::State_Play && CurrentMadi() > 0) {
            frames.all.push_back(Clock::UnscaledDeltaTime());
            if (ownTime.all.empty() || own - _ownTime > ownTime.Worst()) longestMadi = CurrentMadi();
            ownTime.all.push_back(own - _ownTime);
            if (BGM()->IsPlaying()) distance.all.push_back(CurrentTime() - BGM()->PlaybackTime());
            Play();
        }
        _ownTime = own;
    }

    void ReportSkill(const DancedSkill& danced) override {
        for (int slot = 1; slot <= DancerCount; ++slot) {
            auto grade = slot == 1 ? danced.Judgement : static_cast<Judgement>((danced.Skill->SkillIndex + slot) % 5);
            _scores[slot] += 100 * static_cast<int>(grade);
            RecvJudgementPacketData(slot, slot, danced.NoteViewMadi, danced.Skill->DanceIndex, danced.Skill->SkillIndex,
                                    grade, _scores[slot], grade == Judgement::Perfect ? 5 : 0);
        }
    }

    void GameMusicEnd() override { Engine::Quit(); }

private:
    static std::vector<GameLobbyAvatarDataInfo> Dancers() {
        const std::vector<int64_t> outfits[] = {{107, 113, 118, 115, 304}, {206, 208, 210, 322, 305},
                                                {201, 202, 203, 204, 311}, {106, 109, 103, 112, 301},
                                                {101, 102, 111, 104},      {207, 213, 212, 216}};
        std::vector<GameLobbyAvatarDataInfo> dancers;
        NetDataManager::PlayerData().UserSeq = 1;
        NetDataManager::GameRoomNetData().RoomSimpleOptions.TeamSetting = static_cast<uint8_t>(TeamSetting::Private);
        for (int slot = 1; slot <= DancerCount; ++slot) {
            GenderType gender = outfits[slot - 1][0] < 200 ? GenderType::F : GenderType::M;
            GameLobbyAvatarDataInfo dancer{.slotIndex = slot, .isRoomMaster = slot == 1};
            dancer.userData.UserSeq = slot;
            dancer.userData.NickName = "Dancer " + std::to_string(slot);
            dancer.userData.Gender = gender;
            dancer.userData.EquipAvatar = EquipAvatarInfo(gender);
            for (int64_t costume : outfits[slot - 1]) dancer.userData.EquipAvatar.EquipCostume(costume);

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
        StageBase()->SetStageObjectDirection(StageDirectionPlayType::Normal);
        co_await Wait::Seconds(GetStartEnableUIDelayTime());
        SetStartEnableUI();
    }

    void Play() {
        if (!NoteController()->IsIng()) return;
        ArrowSkill skill = Skills().Find(CurrentMadi());
        if (skill && _enteredMadi != CurrentMadi()) {
            _enteredMadi = CurrentMadi();
            for (const A_DanceBattleNoteInfo& note : skill->NoteInfoList) NoteController()->InputNote(note.Key);
        }
        if (CurrentMadi() + CurrentBeat() > _enteredMadi + 0.98f) NoteController()->InputJudgeMent();
    }

    std::map<int, int64_t> _scores;
    int _enteredMadi = -1;
    double _ownTime = 0;
};
DESCRIBE(MeasuredBattle)

inline void MeasureBattle() {
    const std::string folder = "/tmp/kivendo-bench-battle";
    Files::Delete(folder);
    Files::SetDataFolder(folder + "/data");
    std::string game = *Files::Read(Files::ContentFolder() + "/GameMode/DanceBattle/RidUvevA_DanceBattle.xml");
    game.replace(game.find("<RidUvevA_DanceBattle "), std::strlen("<RidUvevA_DanceBattle"), "<MeasuredBattle");
    Files::Write(folder + "/content/Scene/Battle.xml",
                 "<Scene><Include template=\"App/Boot\"/><Object name=\"Stage\"><StageLoader/></Object>"
                 "<Include template=\"InGame/StageCameras\"/><Include template=\"InGame/Dancers\"/>" +
                     game + "</Scene>");
    std::filesystem::create_directories(folder + "/data");
    std::filesystem::create_directory_symlink(
        std::filesystem::absolute(Files::ContentFolders().back() + "/../downloads/Android"), folder + "/data/Bundle");
    Content::Mount(ContentPackage::FromFolder(folder + "/content"));
    Engine::Start({.title = "Battle"});
    for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles())
        file.load(Content::ReadBytes("packages/" + file.Path()));
    NetDataManager::GameType() = GameType::RidUvev;
    Scenes::Load("Battle");
    Engine::Step(0);
    Ref<MeasuredBattle> battle = Scenes::FindAny<MeasuredBattle>();
    if (!battle) throw std::runtime_error("there is no battle");
    Values &frames = battle->frames, &own = battle->ownTime, &distance = battle->distance;
    Engine::Run();
    frames.Print("a battle of six: a frame lasts");
    own.Print("  processor time of a frame, main thread with the graphics driver");
    std::printf("  the longest one was in bar %d\n", battle->longestMadi);
    distance.Print("  the song's clock is ahead of what is heard by");
    Engine::Shutdown();
    Files::Delete(folder);
}
