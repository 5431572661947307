using Game.Characters.Definitions;
using Game.Guilds;
using Game.Identity;
using static Game.Profiles.Others.ArenaPlayerProfileViewModel;

namespace Game.Profiles.Others;

/// From where a profile is opened. It decides which of the guild's actions are offered.
public enum ProfileInteractionMode { None, GuildJoinRequest, GuildMemberHandling }

/// A row of somebody's figures. Without a value there is nothing to tell, unless it is still awaited.
public readonly record struct ArenaPlayerProfileListItemData(string? label, string? value, string? icon, bool isLoading);

/// Somebody else, as lists, chats and the profile show them, with what the player may do about them. What has a default here only real players have.
public interface IArenaPlayerProfileViewModel
{
    event Action? OnGuildJoinRequestProcessed { add { } remove { } }
    event Action? OnGuildRemovePlayerProcessed { add { } remove { } }
    event Action? OnGuildMemberRoleProcessed { add { } remove { } }
    event Action? OnGuildInviteSent { add { } remove { } }
    /// The server has sent something new.
    event Action? OnArenaPlayerDetailsUpdated { add { } remove { } }

    CharacterBaseData CharacterData { get; }
    int Prestige => 0;
    string PlayerName { get; }
    bool IsSimulated { get; }
    string? GuildName => null;
    string? GuildTag => null;
    GuildBannerData? GuildBanner => null;
    string GuildRoleText => "";
    bool ShouldDisplayGuildRole => false;
    bool IsPlayerReady { get; }
    long LastSeenTime { get; }
    TimeSpan LastSeenDelta { get; }
    ArenaPlayer.OnlineStatusType OnlineStatus { get; }
    ProfileInteractionMode ProfileInteractionMode { get; set; }

    bool CanReport { get; }
    bool CanRemovePlayer => false;
    bool CanPromotePlayer => false;
    bool CanDemotePlayer => false;
    bool CanMakeLeader => false;
    bool CanInviteToGuild => false;
    bool CanMute => false;
    bool IsPlayerMuted => false;

    ArenaPlayerProfileListItemData GetStatData(StatType statType, IReadOnlyList<string> icons);
    void ToggleMute() { }
    void ReportPlayer(string? source, string? bottomData);
    void EnsureFullDetailsLoaded() { }

    Task AcceptGuildJoinRequest(CancellationToken token) => Task.CompletedTask;
    Task DeclineGuildJoinRequest(CancellationToken token) => Task.CompletedTask;
    Task RemovePlayer(CancellationToken token) => Task.CompletedTask;
    /// An officer becomes the leader.
    Task PromotePlayer(CancellationToken token) => Task.CompletedTask;
    Task DemotePlayer(CancellationToken token) => Task.CompletedTask;
    Task InviteToGuild(CancellationToken token) => Task.CompletedTask;

    /// What the opener shows already stands before the record's own.
    void SetupWithExistingData(int avatarId, string? playerDisplayName);
}
