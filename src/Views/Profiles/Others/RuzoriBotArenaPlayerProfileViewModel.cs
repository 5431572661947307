/*
 * Builds a profile from a bot's BotArenaDataSDO, which needs no loading: IsPlayerReady is true, no
 * row is marked as loading and no update event is raised. StatType, the labels and the report mail
 * come from ArenaPlayerProfileViewModel, so the same view can show both kinds of profile. Guild
 * actions and muting are left to the interface's default implementations, which offer nothing.
 */
using Game.Arena;
using Game.Characters.Definitions;
using Game.Identity;
using Game.Shell;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Profiles.Others.ArenaPlayerProfileViewModel;

namespace Game.Profiles.Others;

/// The profile of a simulated arena opponent. The only available action is to report him.
public sealed class RuzoriBotArenaPlayerProfileViewModel : IArenaPlayerProfileViewModel
{
    readonly Factory factory;
    readonly BotArenaDataSDO botData;

    /// <summary>
    /// Looks the character up once, while the name, the last activity and the statistics are read
    /// from botData on each access.
    /// </summary>
    RuzoriBotArenaPlayerProfileViewModel(Factory factory, BotArenaDataSDO botData)
        => (this.factory, this.botData, CharacterData) = (factory, botData, factory.Content.CharactersBaseData.GetCharacterBaseById(botData.avatarCharacterId));

    public sealed record Factory(IGameStaticDataContainer Content, ITimeProvider Clock, ISupportMailSender Mail, IRuzOriTierConfigProvider? Tiers = null)
    {
        public RuzoriBotArenaPlayerProfileViewModel Create(BotArenaDataSDO botData) => new(this, botData);
    }

    public CharacterBaseData CharacterData { get; }
    public string PlayerName => botData.name ?? "";
    public bool IsSimulated => true;
    public bool IsPlayerReady => true;
    public long LastSeenTime => botData.lastActive;
    /// <summary>
    /// Computed on each read, so it grows with the clock while the profile is open.
    /// </summary>
    public TimeSpan LastSeenDelta => factory.Clock.Now - botData.lastActive.localTimeFromTimestamp();
    public ArenaPlayer.OnlineStatusType OnlineStatus => ArenaPlayer.OnlineStatusType.RecentlyOnline;
    public ProfileInteractionMode ProfileInteractionMode { get; set; }
    public bool CanReport => true;

    public ArenaPlayerProfileListItemData GetStatData(StatType statType, IReadOnlyList<string> icons)
        => new(StatLabel(statType), StatValue(statType), icons.ElementAtOrDefault((int)statType), isLoading: false);

    public void ReportPlayer(string? source, string? bottomData) => Report(factory.Mail, botData.firebaseId, botData.name, source, bottomData);

    public void SetupWithExistingData(int avatarId, string? playerDisplayName) => throw new NotImplementedException();

    /// <summary>
    /// The fixed "0" keeps the Dragons row visible, since null would hide it. Without a tier
    /// configuration ArenaTier is hidden, but the trophies are still shown, unlike in
    /// ArenaPlayerProfileViewModel.
    /// </summary>
    string? StatValue(StatType statType) => statType switch
    {
        StatType.PlayerLevel => $"{botData.playerLevel}",
        StatType.LastActive => TimeFormatter.FormatTimeAgo(LastSeenDelta),
        StatType.Heroes => $"{botData.characterCount}",
        StatType.Dragons => "0",
        StatType.ArmyPower => botData.armyPower.ToGameString(),
        StatType.ArenaTier => factory.Tiers?.GetCurrentTierForScore(botData.ruzOriScore)?.Type.ToRomanNumeralRepresentation(),
        StatType.ArenaTrophies => botData.ruzOriScore.ToGameString(),
        _ => null,
    };
}
