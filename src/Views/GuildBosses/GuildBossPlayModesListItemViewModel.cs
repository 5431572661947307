/*
 * Describes the guild boss entry through overrides that the base class reads, and sends the signal
 * for the guild screen's boss tab on a click.
 */
using Game.Campaign;
using Game.Currencies;
using Game.Identity;
using Game.Players;
using Game.PlayModes;
using Game.QuickGo;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.GuildBosses;

/// The entry for guild bosses in the list of game modes. A click leads to the guild screen, where they can be fought.
sealed class GuildBossPlayModesListItemViewModel(IUnlockConditionsManager unlocks,
    IPlayModesManager playModes, ILocalArenaPlayerProvider arenaPlayers, IProjectContextSignalBus signals)
    : PlayModesListItemViewModelBase(PlayModeType.GuildBoss, unlocks, playModes)
{
    readonly IUnlockConditionsManager unlocks = unlocks;

    public override string Title => "Playmode.GuildBosses".Translate();
    /// <summary>
    /// Also asks to join a guild while LocalArenaPlayer is null, since the pattern needs a player
    /// who has one.
    /// </summary>
    public override string Hint => arenaPlayers.LocalArenaPlayer is { HasGuild: true } ? "" : "Playmode.GuildBosses.JoinFirst".Translate();
    public override (string Landscape, string Figure) Picture => ("battle-violet-roots", "guild-spider");
    /// <summary>
    /// Evaluated at each read, so the weekly energy joins the list as soon as the weekly boss is
    /// unlocked.
    /// </summary>
    public override IReadOnlyList<TopPanelCurrency> PanelCurrencies =>
        unlocks.IsUnlocked(UnlockItemType.WeeklyGuildBoss)
            ? [TopPanelCurrency.GuildEnergy, TopPanelCurrency.GuildWeeklyRaidEnergy] : [TopPanelCurrency.GuildEnergy];

    protected override void InternalHandleClick() => signals.TryFire(new ShowGuildTabSignal(GuildScreenTab.Bosses));
}
