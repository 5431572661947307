/*
 * Runs the global chat, which enters its one channel at start and keeps its read mark in the
 * player's data.
 */
using Game.Cloud;
using Game.Players;
using Infrastructure.Clocks;

namespace Game.Chat;

public sealed class GlobalChatViewModel(IChatBackendServices backend, IFirebaseManager firebase, ILocalPlayerProvider players, ITimeProvider clock)
    : ChatViewModel(backend, firebase, players, clock)
{
    public override bool ShouldShowGuildTags => true;
    public override string ReportSource => "Global Chat";

    protected override long ReadMark
    {
        get => Player?.data.globalChatMessageLastReadTimestamp ?? 0;
        set => Player?.UpdateGlobalChatMessageLastReadTime(value);
    }

    public override void Initialize()
    {
        // Subscribes to the backend's events before Enter starts listening, so the first messages
        // aren't missed.
        base.Initialize();
        Enter(ChatChannel.Global());
    }
}
