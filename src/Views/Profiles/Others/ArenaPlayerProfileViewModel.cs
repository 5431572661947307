/*
 * Presents one player of ArenaManager as a profile: nearly all properties read arenaPlayer or the
 * local player at the moment of the call, so nothing has to be copied when data arrive.
 * Factory.Create fetches the player and subscribes to his updates, which are passed on as
 * OnArenaPlayerDetailsUpdated so that a view can read everything again; Dispose ends this.
 * SetupWithExistingData and the setter of ProfileInteractionMode raise no event, so they belong
 * before the profile is shown. GetStatData builds the rows from StatLabel, IsKnown and StatValue.
 */
using Game.Arena;
using Game.Characters.Definitions;
using Game.Cloud;
using Game.Guilds;
using Game.Identity;
using Game.Players;
using Game.Shell;
using Game.StaticData;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Profiles.Others;

/// The profile of a player. Must be disposed by whoever created it.
public sealed partial record ArenaPlayerProfileViewModel : IArenaPlayerProfileViewModel, IDisposable
{
    readonly Factory factory;
    readonly ArenaExtendedPlayer arenaPlayer;
    readonly string? arenaPlayerId;
    int existingAvatarId;
    string? existingPlayerDisplayName;

    ArenaPlayerProfileViewModel(Factory from, string? arenaPlayerId)
    {
        (this.factory, this.arenaPlayerId) = (from, arenaPlayerId);
        arenaPlayer = from.Online.GetPlayer(arenaPlayerId);
        // Makes arenaPlayer hold a reference to this object until Dispose removes the same
        // handler.
        arenaPlayer.onPlayerDetailsUpdated += OnPlayerDetailsUpdated;
    }

    /// <summary>
    /// The numeric values are indexes into the view's rows and icons, from PlayerLevel at 0 to
    /// ArenaTrophies at 6. Inserting or reordering a value shifts them unless those lists change
    /// too.
    /// </summary>
    public enum StatType { PlayerLevel, LastActive, Heroes, Dragons, ArmyPower, ArenaTier, ArenaTrophies }

    public sealed record Factory(IGameStaticDataContainer Content, ArenaManager Online, ILocalPlayerProvider Players, IGuildBackendServices Guilds,
        IInternetConnectionManager Connection, ISupportMailSender Mail, IRuzOriTierConfigProvider? Tiers = null)
    {
        internal IPlayer? LocalPlayer => Players.LocalPlayer;

        public ArenaPlayerProfileViewModel Create(string? arenaPlayerId) => new(this, arenaPlayerId);
    }

    public event Action? OnArenaPlayerDetailsUpdated;

    public ProfileInteractionMode ProfileInteractionMode { get; set; }

    public CharacterBaseData CharacterData => factory.Content.CharactersBaseData.GetCharacterBaseById(CharacterId);
    public int Prestige => arenaPlayer.Prestige;
    public string PlayerName => existingPlayerDisplayName ?? arenaPlayer.displayName;
    public bool IsSimulated => arenaPlayer.isSimulated;
    public string? GuildName => arenaPlayer.guildItemData?.displayName;
    /// <summary>
    /// An empty tag in guildItemData counts as missing and falls back to arenaPlayer.guildTag, just
    /// as null does.
    /// </summary>
    public string? GuildTag => arenaPlayer.guildItemData?.tag is { Length: > 0 } tag ? tag : arenaPlayer.guildTag;
    public GuildBannerData? GuildBanner => arenaPlayer.guildItemData?.banner;
    public string GuildRoleText => arenaPlayer.HasGuild ? arenaPlayer.GuildRank.ToDisplayString() : "";
    public bool ShouldDisplayGuildRole => arenaPlayer.HasGuild && arenaPlayer.GuildRank.ShouldDisplayLabel();
    public bool IsPlayerReady => arenaPlayer.IsReady;
    public long LastSeenTime => arenaPlayer.lastSeenTime;
    public TimeSpan LastSeenDelta => arenaPlayer.LastSeenDelta;
    public ArenaPlayer.OnlineStatusType OnlineStatus => arenaPlayer.OnlineStatus;

    public bool CanReport => IsAnother;
    public bool IsPlayerMuted => arenaPlayerId is { } id && factory.LocalPlayer?.WasOnlinePlayerMuted(id) == true;

    /// <summary>
    /// 0 means that no avatar was given beforehand. Then the id in the player's avatarData is used,
    /// and Avatar only if a link of that chain is null.
    /// </summary>
    int CharacterId => existingAvatarId != 0 ? existingAvatarId : arenaPlayer.player?.data.avatarData?.characterId ?? arenaPlayer.Avatar.CharacterId;
    string PlayerLevelValue => PlayerPrestigeBadgeView.FormatLevel(arenaPlayer.DisplayLevel, Prestige);
    ArenaPlayer? LocalArenaPlayer => factory.Online.LocalArenaPlayer;
    /// <summary>
    /// While LocalArenaPlayer is null, anyone with a userId counts as another player.
    /// </summary>
    bool IsAnother => arenaPlayer.userId != LocalArenaPlayer?.userId;

    public static string StatLabel(StatType statType) => statType switch
    {
        StatType.PlayerLevel => "PlayerProfile.PlayerLevel".Translate(),
        StatType.LastActive => "PlayerProfile.LastActive".Translate(),
        StatType.Heroes => "PlayerProfile.Heroes".Translate(),
        StatType.Dragons => "PlayerProfile.Dragons".Translate(),
        StatType.ArmyPower => "PlayerProfile.Power".Translate(),
        StatType.ArenaTier => "PlayerProfile.ArenaTier".Translate(),
        StatType.ArenaTrophies => "PlayerProfile.ArenaTrophies".Translate(),
        _ => "",
    };

    /// <summary>
    /// A value that isn't known yet gives null with isLoading true, which keeps the row; a known
    /// value that is null hides it. With lastSeenTime 0, another player who is ready has his level
    /// but still loads Heroes, whereas the local player's own rows are known. A list with too few
    /// icons gives a null icon.
    /// </summary>
    public ArenaPlayerProfileListItemData GetStatData(StatType statType, IReadOnlyList<string> icons)
        => new(StatLabel(statType), IsKnown(statType) ? StatValue(statType) : null, icons.ElementAtOrDefault((int)statType), !IsKnown(statType));

    /// Sets the name and avatar of the displayed player, if the caller already knows them before the profile is loaded. Ignored if the name isn't known.
    public void SetupWithExistingData(int avatarId, string? playerDisplayName)
    {
        // Name and avatar are taken together or not at all: with UNKNOWN_NAME, even a valid
        // avatarId is dropped.
        if (playerDisplayName != ArenaPlayer.UNKNOWN_NAME) (existingAvatarId, existingPlayerDisplayName) = (avatarId, playerDisplayName);
    }

    public void ToggleMute()
    {
        if (arenaPlayerId is { } id) factory.LocalPlayer?.MuteOnlinePlayer(id, !IsPlayerMuted);
        // The mute state is kept by the local player, not by arenaPlayer, so the view is told here
        // to redraw its button.
        OnArenaPlayerDetailsUpdated?.Invoke();
    }

    public void ReportPlayer(string? source, string? bottomData) => Report(factory.Mail, arenaPlayer.userId, arenaPlayer.name, source, bottomData);

    public void EnsureFullDetailsLoaded() => factory.Online.RefreshPlayerFullDetails(arenaPlayerId);

    public void Dispose() => arenaPlayer.onPlayerDetailsUpdated -= OnPlayerDetailsUpdated;

    internal static void Report(ISupportMailSender mail, string? userId, string? name, string? source, string? bottomData)
        => mail.SendSupportEmailRequested(source ?? "", "Report Player", shouldUploadSaveFile: true, bottomData,
            topData: $"Reported player id - {userId} - {name}. Source: {source}");

    void OnPlayerDetailsUpdated() => OnArenaPlayerDetailsUpdated?.Invoke();

    /// True if this value of the player's profile is loaded. The level is available first, everything else with the complete data.
    bool IsKnown(StatType statType) => IsPlayerReady && (statType == StatType.PlayerLevel || arenaPlayer.lastSeenTime != 0 || !IsAnother);

    /// <summary>
    /// Without a tier configuration, ArenaTier is null through the conditional access and
    /// ArenaTrophies falls through its `when` to the last arm, so both rows are hidden.
    /// </summary>
    string? StatValue(StatType statType) => statType switch
    {
        StatType.PlayerLevel => PlayerLevelValue,
        StatType.LastActive => TimeFormatter.FormatTimeAgo(LastSeenDelta),
        StatType.Heroes => $"{arenaPlayer.charactersAmount}",
        StatType.Dragons => $"{arenaPlayer.dragonsAmount}",
        StatType.ArmyPower => arenaPlayer.totalArmyPower.ToGameString(),
        StatType.ArenaTier => factory.Tiers?.GetCurrentTierForScore(arenaPlayer.ruzOriScore)?.Type.ToRomanNumeralRepresentation(),
        StatType.ArenaTrophies when factory.Tiers != null => arenaPlayer.ruzOriScore.ToGameString(),
        _ => null,
    };
}
