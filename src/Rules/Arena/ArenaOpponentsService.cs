using Game.Analytics;
using Game.Characters;
using Game.Cloud;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;

namespace Game.Arena;

/// Whom the player can attack now. New ones are free every quarter of an hour, and cost diamonds in between.
public sealed class ArenaOpponentsService(ArenaMode mode, ILocalPlayerProvider players, ISaveGameService saves, ITimeProvider clock,
    IAnalyticsManager analytics)
{
    public const int DIAMONDS_COST = 5;
    const long FREE_REFRESH_COOLDOWN_SECONDS = 900;

    readonly SemaphoreSlim looking = new(1);
    (int CycleId, CharacterClasses? Class) shownDay;

    public event Action? OnChanged;

    /// The weakest first. Who has beaten the player can be attacked again.
    public IReadOnlyList<BattleCardModel> Cards { get; private set; } = [];
    public bool IsLooking => looking.CurrentCount == 0;

    /// Never more than a whole wait, whatever the clock says.
    public long GetSecondsUntilNextFreeRefresh()
    {
        if (Save is not { } save) return 0;
        var now = clock.Now.toTimestamp();
        save.lastManualRefreshTimestamp = Math.Min(save.lastManualRefreshTimestamp, now);
        return Math.Max(0, FREE_REFRESH_COOLDOWN_SECONDS - (now - save.lastManualRefreshTimestamp) / 1000);
    }

    IArenaSaveData? Save => players.LocalPlayer is { } player ? mode.SaveOf(player.data) : null;

    public void ClearPotentialBattles()
    {
        Cards = [];
        OnChanged?.Invoke();
    }

    /// Null when the list has come, else the server's error code, which may be 0. Then the old list stays, if it is of today.
    public async Task<int?> Load(bool areNew = false, CancellationToken cancellationToken = default)
    {
        await looking.WaitAsync(cancellationToken);
        Result<IReadOnlyList<BattleCardModel>> answer;
        try
        {
            var today = (mode.Manager.CurrentCycleId, mode.Stats.ActiveClass);
            if (today != shownDay) Cards = [];                    // midnight has come while another page was shown
            shownDay = today;
            var known = FindKnown();
            if (known is not null) Cards = InOrder(known);
            OnChanged?.Invoke();

            // The same opponents stay until all are beaten, also when only those are left who have won against the player.
            answer = areNew ? await mode.Manager.GeneratePotentialBattles(cancellationToken)
                : known?.Exists(card => card.battleResult != BattleResult.Win) == true ? new(known)
                : await mode.Manager.GetPotentialBattles(cancellationToken);
            if (answer.IsOk) Cards = InOrder(answer.Value);
        }
        finally { looking.Release(); }
        OnChanged?.Invoke();
        return answer.IsOk ? null : answer.Error.code;
    }

    /// Other opponents are paid for only when they have come.
    public async Task<int?> ManuallyRefresh(bool isPaid, CancellationToken cancellationToken = default)
    {
        analytics.ReportRuzoriRefresh(isPaid ? "Diamonds" : "Free", (int)Math.Ceiling(GetSecondsUntilNextFreeRefresh() / 60f),
            Cards.Count(card => card.battleResult != BattleResult.Win), mode.Stats.GetCurrentEventModel() is { } cycle ? $"{cycle.Id}"
                : ArenaAnalytics.NO_CYCLE);
        if (await Load(areNew: true, cancellationToken) is { } code)
        {
            if (code != 0) analytics.ReportArenaError(mode.ErrorEvents.Refresh, code);
            return code;
        }
        using var _ = saves.BeginTransaction();
        if (isPaid) players.LocalPlayer!.SpendDiamonds(DIAMONDS_COST, mode.DiamondSink);
        Save!.lastManualRefreshTimestamp = clock.Now.toTimestamp();
        return null;
    }

    static IReadOnlyList<BattleCardModel> InOrder(IReadOnlyList<BattleCardModel> cards) =>
        [.. cards.OrderBy(card => card.playerArenaPoints)
            .Select(card => card.battleResult == BattleResult.Lose ? card with { battleResult = BattleResult.None } : card)];

    /// The shown list, with the battles that were fought since. Null when a new list has taken its place.
    List<BattleCardModel>? FindKnown()
    {
        List<BattleCardModel> known = [];
        foreach (var card in Cards)
        {
            if (mode.Manager.GetBattleSdo(card.id, shownDay.CycleId) is not { } record) return null;
            known.Add(card with { battleResult = record.battleResult, endTime = ArenaBattleCardFactory.TimeOf(record.endTime) });
        }
        return known;
    }
}
