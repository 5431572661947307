using Game.Characters.Definitions;
using Game.Guilds;
using Game.Identity;
using static Game.Profiles.Others.ArenaPlayerProfileViewModel;

namespace Game.Profiles.Others;

/// From where a profile is opened. It decides which of the guild's actions are offered.
public enum ProfileInteractionMode { None, GuildJoinRequest, GuildMemberHandling }

/// A row of somebody's figures. Without a value there is nothing to tell, unless it is still awaited.
public readonly record struct ArenaPlayerProfileListItemData(string? label, string? value, string? icon, bool isLoading);

/// Somebody else, as lists, chats and the profile show them, with what the player may do about them.
public interface IArenaPlayerProfileViewModel
{
    event Action? OnGuildJoinRequestProcessed;
    event Action? OnGuildRemovePlayerProcessed;
    event Action? OnGuildMemberRoleProcessed;
    event Action? OnGuildInviteSent;
    /// The server has sent something new.
    event Action? OnArenaPlayerDetailsUpdated;

    CharacterBaseData CharacterData { get; }
    int Prestige { get; }
    string PlayerName { get; }
    bool IsSimulated { get; }
    string? GuildName { get; }
    string? GuildTag { get; }
    GuildBannerData? GuildBanner { get; }
    string GuildRoleText { get; }
    bool ShouldDisplayGuildRole { get; }
    bool IsPlayerReady { get; }
    long LastSeenTime { get; }
    TimeSpan LastSeenDelta { get; }
    ArenaPlayer.OnlineStatusType OnlineStatus { get; }
    ProfileInteractionMode ProfileInteractionMode { get; set; }

    bool CanReport { get; }
    bool CanRemovePlayer { get; }
    bool CanPromotePlayer { get; }
    bool CanDemotePlayer { get; }
    bool CanMakeLeader { get; }
    bool CanInviteToGuild { get; }
    bool CanMute { get; }
    bool IsPlayerMuted { get; }

    ArenaPlayerProfileListItemData GetStatData(StatType statType, IReadOnlyList<string> icons);
    void ToggleMute();
    void ReportPlayer(string? source, string? bottomData);
    void EnsureFullDetailsLoaded();

    Task AcceptGuildJoinRequest(CancellationToken token);
    Task DeclineGuildJoinRequest(CancellationToken token);
    Task RemovePlayer(CancellationToken token);
    /// An officer becomes the leader.
    Task PromotePlayer(CancellationToken token);
    Task DemotePlayer(CancellationToken token);
    Task InviteToGuild(CancellationToken token);

    /// What the opener shows already stands before the record's own.
    void SetupWithExistingData(int avatarId, string? playerDisplayName);
}
