/*
 * Changes a user's profile picture or frame and serves the uploaded pictures to clients.
 * SetProfileImage picks the helper for the kind of change, then copies the resulting ProfileInfo
 * into the answer and announces it. An upload is kept as Base64 text in the user's Photo record,
 * while ProfileInfo holds only its address; HandOut turns a request for that address back into
 * bytes.
 */
#include "engine/core/Base64.h"
#include "engine/render/Image.h"
#include "protocol/Player.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/GameServers.h"
#include "server/Listeners.h"
#include "server/Profile.h"

using namespace Messages;
using SharedDefine_Store::ProfileChangeType;

struct Photo {
    RECORD(Photo)
    std::string Base64Png;
};
DESCRIBE(Photo, Base64Png)

constexpr int PhotoSize = 128; // pixels, each way
// UploadedPhoto lies outside the range 0 to 5 that SetDefaultPicture accepts, so an ImageIndex of
// -1 marks an upload, and RenewAddresses goes by it.
constexpr int DefaultPictures = 6, UploadedPhoto = -1;

// Has no leading slash: it is put right behind ContentAddress, while HandOut adds the slash before
// comparing. User 42 gives photos/42.png.
static std::string PathOf(int64_t userSeq) { return "photos/" + std::to_string(userSeq) + ".png"; }

static void CheckPhoto(const std::string& base64) {
    std::optional<std::string> bytes = Base64::Decode(base64);
    Require(bytes && bytes->starts_with("\x89PNG"), SetProfileImageResult::WrongFormat);
    ImageData image;
    try {
        image = ImageData::Decode(*bytes);
    } catch (const std::runtime_error&) {
        throw Refusal(SetProfileImageResult::WrongFormat);
    }
    Require(image.width == PhotoSize && image.height == PhotoSize, SetProfileImageResult::WrongSize);
}

static void SetPhoto(Caller& caller, const std::string& base64, ContentPayment payment, SetProfileImageRes& answer) {
    // The check comes before the payment, so a refused picture costs nothing, and the payment
    // before the storing, so a user short of money keeps the old picture.
    CheckPhoto(base64);
    answer.MonetaryInfo = Bag(caller).PayFor(payment, SetProfileImageResult::TooLittleMoney);
    caller.Own<Photo>().Base64Png = base64;
    ProfileInfo& profile = caller.Account().Player.userInfo.ProfileInfo;
    profile.ImageIndex = UploadedPhoto;
    profile.ProfileUrl = caller.Servers.ContentAddress() + PathOf(caller.UserSeq);
    // The key must grow even when the clock stands still or goes back: with a last key of 500 and
    // a clock at 400 it becomes 501. An empty key counts as 0.
    const int64_t last = std::strtoll(profile.HashKey.c_str(), nullptr, 10);
    profile.HashKey = std::to_string(std::max(last + 1, caller.Now().ticks)); // clients take the greatest for the last
}

static void SetFrame(Caller& caller, int64_t frame) {
    Require(frame <= 0 || Bag(caller).Count(ObtainType::Item_UserProfileFrame, frame) > 0, ResultCode::NotFound);
    caller.Account().Player.userInfo.ProfileInfo.FrameIndex = frame;
}

static void SetDefaultPicture(Caller& caller, int index) {
    Require(index >= 0 && index < DefaultPictures, ResultCode::InvalidParameter);
    ProfileInfo& profile = caller.Account().Player.userInfo.ProfileInfo;
    // The right side is built before the assignment, so the frame survives while the fields not
    // named here, such as the address, go back to their defaults.
    profile = {.ImageIndex = index, .FrameIndex = profile.FrameIndex};
    caller.Own<Photo>() = {};
}

static void SetProfileImage(Caller& caller, const SetProfileImageReq& request, SetProfileImageRes& answer) {
    answer.ChangeType = request.ChangeType;
    switch (request.ChangeType) {
    case ProfileChangeType::DefaultImage: SetDefaultPicture(caller, request.ImageIndex); break;
    case ProfileChangeType::CustomImage:
        SetPhoto(caller, request.Base64ImageBytes, ContentPayment::Profile_Change_Custom, answer);
        break;
    case ProfileChangeType::CaptureImage:
        SetPhoto(caller, request.Base64ImageBytes, ContentPayment::Profile_Change_Capture, answer);
        break;
    case ProfileChangeType::ProfileFrame: SetFrame(caller, request.FrameIndex); break;
    default: throw Refusal(ResultCode::InvalidParameter);
    }
    answer.ProfileInfo = caller.Account().Player.userInfo.ProfileInfo;
    caller.Announce(FaceChanged());
}

// The address is another one at every start.
static void RenewAddresses(Caller& caller, const ServersStarted&) {
    for (const auto& [userSeq, account] : caller.World.Accounts())
        if (account.Player.userInfo.ProfileInfo.ImageIndex == UploadedPhoto)
            caller.World.Account(userSeq).Player.userInfo.ProfileInfo.ProfileUrl =
                caller.Servers.ContentAddress() + PathOf(userSeq);
}

static void HandOut(Caller& caller, const FileAsked& asked) {
    for (const auto& [userSeq, account] : caller.World.Accounts()) {
        if (asked.Path != "/" + PathOf(userSeq)) continue;
        const std::string& photo = std::as_const(caller.World).Of<Photo>(userSeq).Base64Png;
        // Bytes stays untouched for a user without an upload.
        if (!photo.empty()) asked.Bytes = Base64::Decode(photo);
    }
}

static void AddFrames(Caller& caller) {
    constexpr int64_t Frames[] = {2, 3, 6}, BorrowedFrame = 5;
    for (int64_t frame : Frames) Bag(caller).Grant(ObtainType::Item_UserProfileFrame, frame, 1);
    // Unlike the frames above, this one is granted for 60 minutes.
    Bag(caller).Grant(ObtainType::Item_UserProfileFrame, BorrowedFrame, 1, 60);
}

static const Answers answers(&SetProfileImage);
static const Listeners listeners(&RenewAddresses, &HandOut);
static const Given veteran("Veteran", &AddFrames);
