using Game.Characters.Definitions;
using Game.Guilds;
using Game.Identity;
using static Game.Profiles.Others.ArenaPlayerProfileViewModel;

namespace Game.Profiles.Others;

/// The place from which a profile is opened. Determines the available guild actions.
public enum ProfileInteractionMode { None, GuildJoinRequest, GuildMemberHandling }

/// A row of the profile. Hidden if `value` is null, unless it is being loaded.
public readonly record struct ArenaPlayerProfileListItemData(string? label, string? value, string? icon, bool isLoading);

/// The data of another player and the actions for him. The default implementations are for simulated players.
public interface IArenaPlayerProfileViewModel
{
    event Action? OnGuildJoinRequestProcessed { add { } remove { } }
    event Action? OnGuildRemovePlayerProcessed { add { } remove { } }
    event Action? OnGuildMemberRoleProcessed { add { } remove { } }
    event Action? OnGuildInviteSent { add { } remove { } }
    /// Raised when the server has sent new data about the player whose profile is shown.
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
    /// Promotes the player whose profile is shown by one rank in his guild. Officers become leaders.
    Task PromotePlayer(CancellationToken token) => Task.CompletedTask;
    Task DemotePlayer(CancellationToken token) => Task.CompletedTask;
    Task InviteToGuild(CancellationToken token) => Task.CompletedTask;

    /// Sets the name and avatar of the player whose profile is shown, if they are already known. They take precedence over the loaded ones.
    void SetupWithExistingData(int avatarId, string? playerDisplayName);
}
