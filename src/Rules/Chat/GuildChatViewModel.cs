using Game.Campaign;
using Game.Cloud;
using Game.Identity;
using Game.Missions;
using Game.Players;
using Infrastructure.Clocks;

namespace Game.Chat;

/// The chat of the player's guild. Switches when the player changes guilds.
public sealed class GuildChatViewModel(
    IChatBackendServices backend, IFirebaseManager firebase, ILocalPlayerProvider players, ITimeProvider clock, ILocalArenaPlayerProvider arenaPlayers,
    Lazy<IUnlockConditionsManager> unlocks, Lazy<IPlayerSideQuestManager> quests) : ChatViewModel(backend, firebase, players, clock)
{
    string? followedGuildId;

    public override bool ShouldShowGuildTags => false;
    public override string ReportSource => "Guild Chat";

    protected override long ReadMark
    {
        get => Player?.data.guildChatMessageLastReadTimestamp ?? 0;
        set => Player?.UpdateGuildMessageLastReadTime(value);
    }

    public override void Initialize()
    {
        base.Initialize();
        arenaPlayers.RunWhenLocalPlayerReady(local =>
        {
            Listening.To(() => arenaPlayers.OnArenaPlayerGuildChanged += SwitchGuild, () => arenaPlayers.OnArenaPlayerGuildChanged -= SwitchGuild);
            SwitchGuild(local.GuildId);
        });
    }

    /// Sets whether the chat is open. Without a connection, uses the guild from the saved game; messages written meanwhile are sent later.
    public override void SetChatScreenVisible(bool isVisible)
    {
        if (isVisible) SwitchGuild(arenaPlayers.LocalArenaPlayer?.GuildId);
        base.SetChatScreenVisible(isVisible);
    }

    /// Called before the player begins to write. False the first time in each guild, so that the player reads the chat's rules first.
    public override bool OnStartingToSendMessage()
    {
        var guildId = arenaPlayers.LocalArenaPlayer?.GuildId;
        if (Player is not { } player || player.DidShowWelcomeMessageForGuild(guildId)) return true;
        player.SetWelcomeMessageShownForGuild(guildId);
        return false;
    }

    protected override bool IsShown(ChatMessage message) =>
        base.IsShown(message) && (message.type != ChatMessage.Types.GuildRecruiting || unlocks.Value.IsUnlocked(UnlockItemType.Guilds));

    protected override void OnSent() => quests.Value.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountSendMessageToYourGuild, 1));

    void SwitchGuild(string? guildId)
    {
        if (guildId == followedGuildId) return;
        followedGuildId = guildId;
        Enter(guildId == null ? null : ChatChannel.OfGuild(guildId));
    }
}
