using Game.Analytics;
using Game.Characters;
using Game.Cloud;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;

namespace Game.Arena;

/// Provides the opponents that the player can attack. Refreshing them is free every 15 minutes, and costs diamonds before that.
public sealed class ArenaOpponentsService(ArenaRules rules, ILocalPlayerProvider players, ISaveGameService saves, ITimeProvider clock,
    IAnalyticsManager analytics)
{
    public const int DIAMONDS_COST = 5;
    const long FREE_REFRESH_COOLDOWN_SECONDS = 900;

    readonly SemaphoreSlim searchLock = new(1);
    (int CycleId, CharacterClasses? Class) shownDay;

    public event Action? OnChanged;

    /// The player's opponents in the arena, weakest first. Those who have won against him can be attacked again.
    public IReadOnlyList<BattleCardModel> Cards { get; private set; } = [];
    public bool IsLooking => searchLock.CurrentCount == 0;

    /// Seconds until the player can get new arena opponents for free. Never more than a full interval, even if the clock was changed.
    public long GetSecondsUntilNextFreeRefresh()
    {
        if (Save is not { } save) return 0;
        var now = clock.Now.toTimestamp();
        save.lastManualRefreshTimestamp = Math.Min(save.lastManualRefreshTimestamp, now);
        return Math.Max(0, FREE_REFRESH_COOLDOWN_SECONDS - (now - save.lastManualRefreshTimestamp) / 1000);
    }

    IArenaSaveData? Save => players.LocalPlayer is { } player ? rules.SaveOf(player.data) : null;

    public void ClearPotentialBattles()
    {
        Cards = [];
        OnChanged?.Invoke();
    }

    /// Loads the player's opponents in the arena. With areNew, the server selects new ones. Null on success, otherwise the server's error code, which may be
    /// 0; then today's old list is kept.
    public async Task<int?> Load(bool areNew = false, CancellationToken cancellationToken = default)
    {
        await searchLock.WaitAsync(cancellationToken);
        Result<IReadOnlyList<BattleCardModel>> answer;
        try
        {
            var today = (rules.Manager.CurrentCycleId, rules.Stats.ActiveClass);
            if (today != shownDay) Cards = [];                    // the day has changed while another page was open
            shownDay = today;
            var known = FindKnown();
            if (known is not null) Cards = InOrder(known);
            OnChanged?.Invoke();

            // Opponents stay until all have been fought, even if only those remain who have won against the player.
            answer = areNew ? await rules.Manager.GeneratePotentialBattles(cancellationToken)
                : known?.Exists(card => card.battleResult != BattleResult.Win) == true ? new(known)
                : await rules.Manager.GetPotentialBattles(cancellationToken);
            if (answer.IsOk) Cards = InOrder(answer.Value);
        }
        finally { searchLock.Release(); }
        OnChanged?.Invoke();
        return answer.IsOk ? null : answer.Error.code;
    }

    /// Replaces the player's opponents in the arena. Null on success, otherwise the server's error code. Diamonds are taken only after new opponents have
    /// arrived.
    public async Task<int?> ManuallyRefresh(bool isPaid, CancellationToken cancellationToken = default)
    {
        analytics.ReportRuzoriRefresh(isPaid ? "Diamonds" : "Free", (int)Math.Ceiling(GetSecondsUntilNextFreeRefresh() / 60f),
            Cards.Count(card => card.battleResult != BattleResult.Win), rules.Stats.GetCurrentEventModel() is { } cycle ? $"{cycle.Id}"
                : ArenaAnalytics.NO_CYCLE);
        if (await Load(areNew: true, cancellationToken) is { } code)
        {
            if (code != 0) analytics.ReportArenaError(rules.ErrorEvents.Refresh, code);
            return code;
        }
        using var _ = saves.BeginTransaction();
        if (isPaid) players.LocalPlayer!.SpendDiamonds(DIAMONDS_COST, rules.DiamondSink);
        Save!.lastManualRefreshTimestamp = clock.Now.toTimestamp();
        return null;
    }

    static IReadOnlyList<BattleCardModel> InOrder(IReadOnlyList<BattleCardModel> cards) =>
        [.. cards.OrderBy(card => card.playerArenaPoints)
            .Select(card => card.battleResult == BattleResult.Lose ? card with { battleResult = BattleResult.None } : card)];

    /// The opponents that the arena offers now, with the results of the battles against them. Null if one of these battles is no longer saved, so that the
    /// list must be loaded again.
    List<BattleCardModel>? FindKnown()
    {
        List<BattleCardModel> known = [];
        foreach (var card in Cards)
        {
            if (rules.Manager.GetBattleSdo(card.id, shownDay.CycleId) is not { } record) return null;
            known.Add(card with { battleResult = record.battleResult, endTime = ArenaBattleCardCompleter.TimeOf(record.endTime) });
        }
        return known;
    }
}
