#pragma once

class Accounts;
class Ads;
class Attribution;
class Gallery;
class IdentityProviders;
class Keyboard;
class Microphone;
class Notifications;
class OnlineServices;
class OperatingSystem;
class Permissions;
class PushMessages;
class Voice;

// The phone under the client. To the client every machine is an Android phone, and each service of it has one narrow
// interface in this folder. A request is answered once, on the main thread, in a later frame.
// On this machine the stand-ins in "local" answer; see LocalDevice.h for how to make them fail.
namespace Device {

::Accounts& Accounts();
::Ads& Ads();
::Attribution& Attribution();
::Gallery& Gallery();
::IdentityProviders& IdentityProviders();
::Keyboard& Keyboard();
::Microphone& Microphone();
::Notifications& Notifications();
::OnlineServices& OnlineServices();
::PushMessages& PushMessages();
::Permissions& Permissions();
::OperatingSystem& System();
::Voice& Voice();

} // namespace Device
