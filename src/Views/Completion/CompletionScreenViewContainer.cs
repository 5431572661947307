/*
 * Shows one result or reward view at a time, on a screen that can be stacked on itself. LoadState
 * stores the payload in the last entry of `open` and activates the view that Choose returns; when
 * that view reports closing, OnViewClosed moves on to the battle result or closes the screen.
 * OnScreenStart adds an entry and OnScreenClosing removes it, so the last entry belongs to the
 * topmost showing. Choose takes the first case that fits: injected sources come before the
 * built-in views, and a level-up comes before the battle result that caused it.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Battles;
using Game.Campaign;
using Game.Completion.Gifts;
using Game.Completion.Results;
using Game.Dungeons;
using Game.Rewards;
using Game.Rewards.Progressive;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell;
using Game.Stages;
using Game.Wording.Abilities;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Completion;

/// The screen that shows the results of battles, and rewards of any origin. Shows one of several views, and can be opened again on top of itself.
public sealed class CompletionScreenViewContainer : PresentableScreen, IUIControllerViewVoidPayload
{
    /// <summary>
    /// How long the device is kept awake after the screen is enabled, in unscaled seconds.
    /// </summary>
    const double AwakeSeconds = 60;

    [Inject] readonly IMultiBattleManager multiBattles = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IReadOnlyList<IResultScreenViewFactory> sources = [];

    /// <summary>
    /// Views from injected sources, built on first use by ViewOf and then kept, so that their
    /// OnClosed is subscribed once.
    /// </summary>
    readonly Dictionary<IResultScreenViewFactory, CompletionView> otherViews = [];

    /// The results and rewards that are still to be shown. This screen can be on the screen stack several times, and has one entry here for each.
    readonly List<ICompletionScreenMinimalPayload?> open = [];

    /// <summary>
    /// Null while no view is displayed, between HideView and the next LoadState.
    /// </summary>
    CompletionView? shown;

    public required CompletionScreenView stageCompletionView { get; init; }
    public required CollectRewardsView collectRewardsView { get; init; }
    public required CollectChestRewardView collectChestRewardView { get; init; }
    public required PlayerLevelUpView playerLevelUpView { get; init; }

    public override bool IsSingleInstance => true;
    public override bool ShowsPrize => true;

    /// True while the displayed results or rewards are being closed, and not only covered by others.
    public bool IsClosing { get; private set; }

    public override bool OnBackCloseAttempt() => false;

    /// <summary>
    /// Stores what the view still has to show, so that a return doesn't repeat finished content: of
    /// three chests with one collected, two remain. The earlier payload is kept if no view is shown
    /// or its Remainder is null.
    /// </summary>
    public override object? SaveState() => open[^1] = shown?.Remainder ?? open[^1];

    /// <summary>
    /// Needs the entry that OnScreenStart has added, since it overwrites the last one.
    /// </summary>
    public override void LoadState(object state)
    {
        var payload = open[^1] = (ICompletionScreenMinimalPayload)state;
        HideView();
        (shown, payload) = Choose(payload);
        // Loading comes before activation because a view can use the loaded values when it is
        // enabled, as CollectRewardsView does with its button delay.
        shown.LoadState(payload);
        shown.Object.SetActive(true);
        // The level-up view keeps its own top bar, because its payload can be that of the battle
        // result shown after it.
        TopPanelController?.SetState(shown == playerLevelUpView ? shown.TopPanelState : payload.TopPanelState ?? shown.TopPanelState);
    }

    protected override void OnCreate()
    {
        foreach (var view in (CompletionView[])[stageCompletionView, collectRewardsView, collectChestRewardView, playerLevelUpView])
            view.OnClosed += OnViewClosed;
        Listen<BattleStartingSignal>(CloseResults);
        Listen<RequestOpenStagePopupInfoSignal>(CloseResults);
        Listen<RequestMapFocusOnEpisode>(CloseResults);
        Listen<ShowDungeonStageSignal>(CloseResults);
    }

    protected override void OnEnable() => _ = Run(token => SleepTimeoutController.PreventSleepWhile(() => Loop.Delay(AwakeSeconds, unscaled: true, token)));

    /// <summary>
    /// The entry stays null until LoadState stores the payload in it.
    /// </summary>
    protected override void OnScreenStart() => open.Add(null);

    protected override void OnScreenClosing()
    {
        // Set just around HideView, so that code reacting to the deactivation can tell closing
        // from being covered. The entry is removed last, when nothing is shown any more.
        IsClosing = true;
        HideView();
        IsClosing = false;
        open.RemoveAt(open.Count - 1);
    }

    (CompletionView, ICompletionScreenMinimalPayload) Choose(ICompletionScreenMinimalPayload payload) => payload switch
    {
        _ when sources.FirstOrDefault(source => source.Shows(payload)) is { } source => (ViewOf(source), payload),
        ContainerRewardCompletionScreenPayload => (collectChestRewardView, payload),
        CompletionScreenPayload { ViewState: CompletionScreenViewState.StageCompletion, DidPlayerLevelUp: true } when !multiBattles.IsMultiBattleRunning =>
            (playerLevelUpView, payload),
        CompletionScreenPayload { IsBattleResult: true } => (stageCompletionView, payload),
        CompletionScreenPayload { ViewState: CompletionScreenViewState.PlayerLevelUp } => (playerLevelUpView, payload),
        CompletionScreenPayload { ViewState: CompletionScreenViewState.CollectReward } list
            when list.AllRewards.All(reward => reward.IsContainerResolvedReward) =>
            (collectChestRewardView, new ContainerRewardCompletionScreenPayload(
                ResolvedContainerReward.Group(list.AllRewards.Cast<ContainerResolvedPlayerReward>()))),
        CompletionScreenPayload { ViewState: CompletionScreenViewState.CollectReward or CompletionScreenViewState.CollectMultiSummon } =>
            (collectRewardsView, payload),
        _ => throw new ArgumentOutOfRangeException(nameof(payload), payload.ViewState, "No view shows this."),
    };

    CompletionView ViewOf(IResultScreenViewFactory source)
    {
        if (otherViews.TryGetValue(source, out var view)) return view;

        var root = new SceneObject(source.GetType().Name).Fill().Hidden();
        view = otherViews[source] = source.Build(root);
        // The built-in views are subscribed in OnCreate; views built later need it here, or they
        // could never close the screen.
        view.OnClosed += OnViewClosed;
        Object.Add(root);
        return view;
    }

    void HideView()
    {
        shown?.Object.SetActive(false);
        shown = null;
    }

    void OnViewClosed()
    {
        // A view that reports closing after HideView is ignored, so that one showing isn't closed
        // twice.
        if (shown is null) return;

        if (shown == playerLevelUpView && open[^1] is CompletionScreenPayload { IsBattleResult: true } result)
        {
            // Without the cleared flag, Choose would pick the level-up view again. With it, the
            // same payload reaches the battle result case, and the stored entry no longer asks for
            // the level-up either.
            LoadState(result with { DidPlayerLevelUp = false });
            return;
        }

        // Taken before Close, because OnScreenClosing hides the view and clears `shown`. The
        // signal follows after closing, and is left out if there are no cells.
        RewardSnapshot[] snapshots = [.. shown.CellsToCollect.Select(RewardSnapshot.Of)];
        Close();
        if (snapshots.Length > 0) signals.TryFire(new CompletionRewardsProxySnapshotSignal(snapshots));
    }

    /// Closes all battle results when the player starts another battle or opens another stage from there.
    void CloseResults()
    {
        // Works from the top down and stops at the first entry that isn't a battle result: with a
        // chest below two results, both results close and the chest stays. The loop advances
        // because closing removes the last entry in OnScreenClosing.
        while (open is [.., CompletionScreenPayload { IsBattleResult: true }]
            && StackManager.HasEntriesInStack(this) && !StackManager.IsApplicationQuitting) Close();
    }
}
