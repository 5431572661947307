using Game.Battles.Map;
using Game.Campaign;
using Game.Currencies;
using Game.Players;
using Game.PlayModes;
using Game.Widgets.Backgrounds;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.MiniEvents;

/// The season's boss in the list of game modes, while his mini event is active.
sealed class SeasonalBossPlayModesListItemViewModel(IMiniEventsManager miniEvents,
    IUnlockConditionsManager unlocks, IPlayModesManager playModes, IProjectContextSignalBus signals)
    : PlayModesListItemViewModelBase(PlayModeType.SeasonalBoss, unlocks, playModes), IInitializable, IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();

    IMiniEventViewModel? Running => miniEvents.ActiveEventsViewModels.FirstOrDefault(one => one is { SeasonalBossType: not null, WasFinalized: false });

    public override string Title => Running is { } one ? "GetMore.MiniEvent.SeasonalBossTitle".Translate(("miniEventTitle", one.LocalizedTitle)) : "";
    public override (string Landscape, string Figure) Picture
        => (PanelBackgroundsData.All.backgrounds[Running?.Scenery ?? BattleScenery.Overworld], Running?.Host ?? "");
    public override bool ShouldPlayModeAppear => Running is not null;
    public override IReadOnlyList<TopPanelCurrency> PanelCurrencies => [TopPanelCurrency.SeasonalBossBattleCurrency];
    public override Func<long>? TimerRefreshMethod => Running is { } one ? one.GetTimeRemainingSeconds : null;
    public override bool IsNew => Running?.DidVisitSeasonalBoss == false;

    /// Updates the season's boss in the list of game modes when a mini event starts or ends, since the boss is only listed during his mini event.
    public void Initialize()
    {
        subscriptionSet.To<MiniEventsViewModelCreatedSignal>(signals, _ => NotifyChanged());
        subscriptionSet.To<MiniEventFinalizedSignal>(signals, _ => NotifyChanged());
    }

    public void Dispose() => subscriptionSet.Dispose();

    protected override void InternalHandleClick()
    {
        if (Running is { } one) signals.TryFire(new ShowMiniEventScreenSignal(one, MiniEventTabType.SeasonalBoss));
    }

    /// Does nothing, since the mini event's screen marks each new boss as seen.
    protected override void MarkAsVisited() { }

    void NotifyChanged() => signals.TryFire(new PlayModeUpdatedSignal(ItemType));
}
