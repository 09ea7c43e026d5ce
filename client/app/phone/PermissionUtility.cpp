/*
 * Turns a permission type into the phone's own permission names, and asks the player for them.
 * RequestCompulsoryPermission runs in steps: a box with a guide, the phone's question through
 * PermissionRequest, and a box that leads to the settings if the phone won't ask again. It doesn't
 * look first whether the permission is there already, so a caller that wants no needless box uses
 * PermissionCheck before it.
 */
#include "client/app/phone/PermissionUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/phone/CommonNativeUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/device/Device.h"

DESCRIBE_ENUM(PermissionType, None, Read, Write, ReadWrite, Camera, MicroPhone, BlueTooth, Max)

using LanguageUtility::GetDescription;

namespace {

// One type can stand for several names, and None and Max for no name at all.
std::vector<std::string> PermissionNames(PermissionType type) {
    const std::string read = "android.permission.READ_EXTERNAL_STORAGE",
                      write = "android.permission.WRITE_EXTERNAL_STORAGE";
    // Version 30 gives BLUETOOTH and version 31 gives BLUETOOTH_CONNECT, a name that Android has
    // known only since API level 31.
    const int firstWithBluetoothConnect = 31;
    switch (type) {
    case PermissionType::Read: return {read};
    case PermissionType::Write: return {write};
    case PermissionType::ReadWrite: return {read, write};
    case PermissionType::Camera: return {"android.permission.CAMERA"};
    case PermissionType::MicroPhone: return {"android.permission.RECORD_AUDIO"};
    case PermissionType::BlueTooth:
        return {CommonNativeUtility::GetAndroidVersion() >= firstWithBluetoothConnect
                    ? "android.permission.BLUETOOTH_CONNECT"
                    : "android.permission.BLUETOOTH"};
    default: return {};
    }
}

struct PermissionTexts {
    std::string guide, settings;
};
PermissionTexts TextsOf(PermissionType type) {
    switch (type) {
    case PermissionType::Read:
    case PermissionType::Write:
    case PermissionType::ReadWrite:
        return {GetDescription("peermission_aos_storagespace_des"),
                GetDescription("peermission_aos_storagespace_set_move")};
    case PermissionType::Camera:
        return {GetDescription("peermission_aos_camera_des"), GetDescription("peermission_aos_camera_set_move")};
    case PermissionType::MicroPhone:
        return {GetDescription("peermission_aos_mike_des"), GetDescription("peermission_aos_mike_set_move")};
    case PermissionType::BlueTooth:
        return {GetDescription("peermission_aos_bluetooth_des"), GetDescription("peermission_aos_bluetooth_set_move")};
    default: return {};
    }
}

// The guide, and then the phone's own question.
Task<PermissionState> PermissionGuidePopup(PermissionType type) {
    const MessageBoxAnswer guide = co_await MessageBoxUtility::AskConfirmCancel(TextsOf(type).guide);
    // The phone isn't asked after a cancel. As this is plain Denied and not DeniedAndDontAsk, the
    // box about the settings doesn't follow either.
    if (guide != MessageBoxAnswer::Confirm) co_return PermissionState::Denied;
    // Shared with the callback, which has no owner and may still come when this task has been
    // stopped; a local variable would be gone by then.
    auto answer = std::make_shared<std::optional<PermissionState>>();
    PermissionUtility::PermissionRequest(
        type, Action<void(PermissionState)>::WithoutOwner([answer](PermissionState state) { *answer = state; }));
    co_await Wait::Until([answer] { return answer->has_value(); });
    co_return **answer;
}

Task<> ShowSettings(PermissionType type) {
    const MessageBoxAnswer answer = co_await MessageBoxUtility::AskConfirm(TextsOf(type).settings);
    if (answer == MessageBoxAnswer::Confirm) CommonNativeUtility::ApplicationDetailPop();
}

} // namespace

// Every name must be granted, so ReadWrite needs both of its names. For a type without names
// all_of is true, and the check passes.
bool PermissionUtility::PermissionCheck(PermissionType type) {
    return std::ranges::all_of(PermissionNames(type),
                               [](const std::string& name) { return Device::Permissions().IsGranted(name); });
}

void PermissionUtility::PermissionRequest(PermissionType type, Action<void(PermissionState)> callback) {
    Device::Permissions().Request(PermissionNames(type), std::move(callback));
}

// Calls onResult after the last box has been answered, with what the phone said before the
// settings were offered.
Task<> PermissionUtility::RequestCompulsoryPermission(PermissionType type, Action<void(bool isGranted)> onResult) {
    PermissionState state = co_await PermissionGuidePopup(type);
    if (state == PermissionState::DeniedAndDontAsk) co_await ShowSettings(type);
    onResult(state == PermissionState::Granted);
}
