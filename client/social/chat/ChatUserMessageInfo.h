/*
 * Holds what a player's message carries: who spoke, the face, and the data of its kind. The base
 * class keeps the speaker and the shared text; each subclass fills these in its constructor and
 * then has CheckProfile look up the face. After that the content is only read, while the face and
 * an emoticon's animation flag can still be set.
 */
#pragma once

#include "client/social/chat/ChatMessageInfo.h"

// What a player says, with the face that he had then.
class ChatUserMessageInfo : public ChatMessageInfo {
public:
    using ChatMessageInfo::ChatMessageInfo;

    int64_t UserSeq() const override { return _userSeq; }
    std::string NickName() const override { return _nickName; }
    std::string GetMiniChat() const override;
    // Text, motion and invitation messages use this as it is; the kinds that leave _message empty
    // override it.
    std::string TapMessage() const override { return _message; }

    virtual bool IsMe() const;
    virtual bool IsObserver() const; // of the dance in the present room

    const std::string& Message() const { return _message; }
    int Level() const { return _level; }
    const Messages::ProfileInfo& ProfileInfo() const { return _profileInfo; }
    GenderType Gender() const { return _gender; } // none while nobody knows his face
    // Copies only the profile, level and gender; the number and the nickname stay as the message
    // gave them.
    void SetChatUserData(const Messages::ChatUserData& user);

protected:
    // The face comes with the message, or from the room where it was said, or from these users.
    void CheckProfile(const Messages::ChatMessageData& message, const std::vector<Messages::ChatUser>* userList);

    // Must be set before CheckProfile runs, which compares it with the users.
    int64_t _userSeq = 0;
    std::string _nickName, _message;

private:
    Messages::ProfileInfo _profileInfo;
    int _level = 0;
    GenderType _gender{};
};

class ChatMessageInfo_Text : public ChatUserMessageInfo {
public:
    ChatMessageInfo_Text(int64_t chatRoomSeq, const Messages::ChatMessage& message,
                         const std::vector<Messages::ChatUser>* userList);
};

class ChatMessageInfo_Emoticon : public ChatUserMessageInfo {
public:
    ChatMessageInfo_Emoticon(int64_t chatRoomSeq, const Messages::ChatMessage& message,
                             const std::vector<Messages::ChatUser>* userList);
    std::string TapMessage() const override;
    int EmoticonId() const { return _emoticonId; }
    // The player's own one moves once, not each time it scrolls into sight.
    bool IsPlayAnim() const { return _isPlayAnim; }
    // The flag lives in this object alone, so a message that is converted again starts with false.
    void SetPlayAnim(bool isPlayed) { _isPlayAnim = isPlayed; }

private:
    int _emoticonId = 0;
    bool _isPlayAnim = false;
};

class ChatMessageInfo_Image : public ChatUserMessageInfo {
public:
    ChatMessageInfo_Image(int64_t chatRoomSeq, const Messages::ChatMessage& message,
                          const std::vector<Messages::ChatUser>* userList);
    // No text is read for a picture, so _message stays empty and this fixed word stands for it, in
    // the short chat too.
    std::string TapMessage() const override { return "(사진)"; }
    const std::string& HashKey() const { return _hashKey; }
    const std::string& Url() const { return _url; }

private:
    std::string _hashKey, _url;
};

class ChatMessageInfo_MotionText : public ChatUserMessageInfo {
public:
    ChatMessageInfo_MotionText(int64_t chatRoomSeq, const Messages::ChatMessage& message,
                               const std::vector<Messages::ChatUser>* userList);
    int64_t MotionIndex() const { return _motionIndex; }

private:
    int64_t _motionIndex = 0;
};

class ChatMessageInfo_GameRoomInvite : public ChatUserMessageInfo {
public:
    ChatMessageInfo_GameRoomInvite(int64_t chatRoomSeq, const Messages::ChatMessage& message,
                                   const std::vector<Messages::ChatUser>* userList);
    // An invitation is never marked as said by an observer, whoever sent it.
    bool IsObserver() const override { return false; }
    const Messages::ChatGameRoomInviteData& InviteData() const { return _inviteData; }

private:
    Messages::ChatGameRoomInviteData _inviteData;
};
