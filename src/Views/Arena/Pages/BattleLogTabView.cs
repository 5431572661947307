/*
 * Keeps the last loaded list of arena battles and draws the defenses or the attacks from it,
 * depending on the chosen toggle. Refresh starts a Fetch unless one is running, and Fetch calls
 * Show before and after its request. Show alone sets the list, the spinner and both messages from
 * the current fields, so handlers change the fields first and then call it. OnCreate has to run
 * before the first Show because it creates the list.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Arena.Attack;
using Game.Kit;
using Game.Widgets.Lists;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Arena.Pages;

/// The log of attacks on the player and by the player.
public sealed class BattleLogTabView : AbstractArenaPage
{
    [Inject] readonly ArenaRules mode = null!;
    [Inject] readonly ArenaUnavailableViewModel emptyState = null!;
    /// <summary>
    /// Holds battles of both directions, which Show filters. A failed request leaves it untouched.
    /// </summary>
    IReadOnlyList<BattleLogModel> lastOnlineLogs = [];
    BattleListView list = null!;
    bool isRefreshing, isServerPartMissing;

    public required SmartScroll smartScroll { get; init; }
    public required Tabs toggles { get; init; }
    public required SceneObject spinner { get; init; }
    public required SceneObject nothing { get; init; }

    /// The message that is shown if the arena's battle log couldn't be loaded completely.
    public required SceneObject unavailable { get; init; }
    public required Label unavailableText { get; init; }

    public static BattleLogTabView Build(SceneObject page)
    {
        AddHeader(page, "ArenaScreen.Tab.Log");
        var container = page.Child("Room").ResponsiveWidth(720, top: HeaderHeight + 76);
        var scroll = container.SmartScroll(spacing: 13, BattleCardView.Template).Fill();
        scroll.TopPadding = 8;
        scroll.bottomPadding = ArenaScene.TabBarHeight + 12;
        var toggles = page.Child("Toggles").Top(480, 61, y: HeaderHeight + 6).Tabs(236, "ArenaScreen.Log.Defenses", "ArenaScreen.Log.Attacks");
        var errorState = container.EmptyState("scroll", "General.Leaderboard.GenericError", out var errorText, isOnDark: true);
        return page.Add(new BattleLogTabView
        {
            smartScroll = scroll,
            toggles = toggles,
            spinner = container.Spinner(90).Object,
            nothing = container.EmptyState("scroll", "ArenaScreen.Log.Empty", isOnDark: true),
            unavailable = errorState,
            unavailableText = errorText.AutoSize(17),
        });
    }

    protected override void OnCreate()
    {
        list = new(smartScroll, isLog: true, _ => { });
        // the log is also cleared while another page is shown
        Listen(() => mode.Stats.OnCycleEnded += ClearLog, () => mode.Stats.OnCycleEnded -= ClearLog);
        // Both toggles filter the same loaded log, so switching redraws at once. Only the defenses
        // (0) are also requested again.
        toggles.Changed += filter =>
        {
            Show();
            if (filter == 0) Refresh();
        };
    }

    protected override void OnEnable()
    {
        ListenWhileOn<ArenaBattleSettledSignal>(Refresh);
        ListenWhileOn(() => mode.Stats.OnCycleInProgress += HandleCycle, () => mode.Stats.OnCycleInProgress -= HandleCycle);
        ListenWhileOn(() => mode.Stats.OnServerError += HandleUnavailable, () => mode.Stats.OnServerError -= HandleUnavailable);
        Refresh();
    }

    void HandleCycle(bool isNewSinceLastSession, DateTime endDate)
    {
        // Fetch sends no request outside a cycle, so a log that is still empty is loaded once a
        // cycle is reported.
        if (lastOnlineLogs.Count == 0) Refresh();
    }

    void HandleUnavailable(IArenaStatsService.UpdateStatsError error, int code) => Show();

    void ClearLog()
    {
        lastOnlineLogs = [];
        // While the page is off only the data is cleared; the Refresh in OnEnable redraws it
        // later.
        if (IsOn) Show();
    }

    void Refresh()
    {
        if (!isRefreshing) Fetch().Forget();
    }

    /// Loads the log of the player's arena battles. If the server doesn't respond, the previous entries are kept.
    async Task Fetch()
    {
        isRefreshing = true;
        Show();
        try
        {
            // A failed answer doesn't match the pattern, so the log and isServerPartMissing keep
            // their values.
            if (mode.Stats.IsCycleInProgress && await mode.Manager.GetBattleLogs(DestroyToken) is { IsOk: true, Value: var answer })
            {
                isServerPartMissing = answer.IsServerPartMissing;
                // A complete answer replaces the log, a partial one is merged into it. DistinctBy
                // keeps the first entry of each key, so new entries must come first: the answer
                // [A2] and the old log [A1, B], where A1 and A2 share a key, give A2 and B.
                lastOnlineLogs = !isServerPartMissing ? answer.Logs
                    : [.. answer.Logs.Concat(lastOnlineLogs).DistinctBy(log => (log.id, log.originBattle.id, log.originBattle.endTime))
                        .OrderByDescending(log => log.originBattle.endTime)];
            }
        }
        finally { isRefreshing = false; }
        // The page can be destroyed during the request. The flag is already reset here, otherwise
        // Show would keep the spinner.
        if (IsAlive) Show();
    }

    void Show()
    {
        var isAttack = toggles.Chosen == 1;
        BattleCardModel[] cards = [.. lastOnlineLogs.Select(log => log.originBattle)
            .Where(card => card.isAttack == isAttack && card.battleResult != BattleResult.None)];
        list.Show(cards);
        // The arena's own message comes before the general error. Without cards, exactly one of
        // the three objects below is shown: the spinner while waiting, "nothing" if there is no
        // reason, and "unavailable" otherwise. With cards, all three are hidden.
        var reason = emptyState.IsEmptyState ? emptyState.EmptyStateText : isServerPartMissing ? "General.Leaderboard.GenericError".Translate() : null;
        var isWaiting = isRefreshing || reason == "";             // an empty text means that the server hasn't responded yet
        spinner.SetActive(isWaiting && cards.Length == 0);
        nothing.SetActive(!isWaiting && cards.Length == 0 && reason is null);
        if (unavailable.SetActiveState(!isWaiting && cards.Length == 0 && reason is not null)) unavailableText.Text = reason!;
    }
}
