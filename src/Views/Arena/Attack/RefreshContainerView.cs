/*
 * Draws the refresh and advertisement buttons from the seconds left until the next free
 * replacement, and runs the replacement they start. Update polls those seconds, while signals and
 * changes to the opponents call ShowState; both routes end in Show. Work passes through Begin,
 * which drops a request while `isBusy` is set, and then RunWhileBusy, which checks the connection
 * first. Failures end in OfferRetry, whose retry goes through Begin again.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Ads;
using Game.Cloud;
using Game.Kit;
using Game.Screens.Dialogs;
using Game.Shop;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Arena.Attack;

/// Lets the player replace the opponents that the arena offers him: free at certain intervals, otherwise for diamonds or for watching an advertisement.
public sealed class RefreshContainerView : Component, IUpdate
{
    const string AdPlacement = "arenarefresh";

    [Inject] readonly ArenaRules mode = null!;
    [Inject] readonly ArenaOpponentsService opponents = null!;
    [Inject] readonly IInternetConnectionManager connection = null!;
    [Inject] readonly IErrorDialogs errorDialogs = null!;
    [Inject] readonly IAdsManager ads = null!;
    bool isBusy;
    /// <summary>
    /// The seconds drawn last. Update compares the current value with this, so the texts are
    /// rebuilt when the countdown moves on and not on each frame.
    /// </summary>
    long shownSeconds = -1;

    public required Label timeLeft { get; init; }
    public required ActionButton refreshButton { get; init; }
    public required ActionButton watchAdButton { get; init; }

    public static RefreshContainerView Build(ISceneElement parent)
    {
        // The offset of -213 is the width of the refresh button, 205, plus a gap of 8. Change them
        // together, or the buttons overlap.
        var row = parent.Child("Refresh").Right(460, 61);
        return row.Add(new RefreshContainerView
        {
            refreshButton = row.ActionButton("", Palette.Green, textSize: 25).Right(205, 61),
            watchAdButton = row.ActionButton("General.Watch", Palette.Green, textSize: 25, icon: "puppets").Right(190, 61, x: -213).Hidden(),
            timeLeft = parent.Text("", TextStyles.Bright(20)).Aligned(Align.Start).AutoSize(13).BottomLeft(250, 26, x: 4),
        });
    }

    public void Update()
    {
        if (opponents.GetSecondsUntilNextFreeRefresh() is var seconds && seconds != shownSeconds) Show(seconds);
    }

    protected override void OnCreate()
    {
        refreshButton.Clicked += () => Begin(Refresh);
        watchAdButton.Clicked += () => Begin(WatchAd);
    }

    protected override void OnEnable()
    {
        ListenWhileOn<AdReadyChangedSignal>(signal =>
        {
            // The signal carries a placement, so readiness of other advertisements is ignored
            // here.
            if (signal.Placement == AdPlacement) ShowState();
        });
        ListenWhileOn(() => opponents.OnChanged += ShowState, () => opponents.OnChanged -= ShowState);
        ads.RequestLoadPlacement(AdPlacement);
        ShowState();
    }

    void ShowState() => Show(opponents.GetSecondsUntilNextFreeRefresh());

    void Show(long seconds)
    {
        // An advertisement is offered only while a free replacement isn't available. With 0
        // seconds, `isFree` hides the advertisement button even if one is ready; with 90 seconds
        // and one ready, both buttons show, and the refresh button has just its price to leave out
        // the text.
        var (isFree, hasAd) = (seconds == 0, seconds > 0 && ads.IsAdReady(AdPlacement));
        shownSeconds = seconds;
        timeLeft.Text = isFree
            ? "Arena.GetNewEnemies".Translate() : $"{(hasAd ? "Arena.FreeRefresh" : "Arena.Free").Translate()} {TimeFormatter.DigitalClockFormatter(seconds)}";
        watchAdButton.Object.SetActive(hasAd);
        refreshButton.Text = isFree ? GameConsts.GeneralStrings.FreeUpper : hasAd ? "" : "General.Refresh".Translate().InCapitals();
        refreshButton.Color = isFree ? Palette.Green : PurchaseCurrency.Diamonds.ButtonColor();
        refreshButton.ShowPrice(isFree ? "auto" : "diamond", isFree ? null : $"{ArenaOpponentsService.DIAMONDS_COST}");
        refreshButton.Interactable = watchAdButton.Interactable = !isBusy && !opponents.IsLooking && mode.Stats.IsCycleInProgress;
    }

    void Begin(Func<Task> work)
    {
        // A click during running work is dropped, not queued, so two replacements can't overlap.
        if (!isBusy) RunWhileBusy(work).Forget();
    }

    async Task RunWhileBusy(Func<Task> work)
    {
        isBusy = true;
        ShowState();
        try
        {
            var isConnected = await connection.RefreshConnectionStatusIfNeeded(force: true);
            if (!IsOn) return;                                    // the player has left the page meanwhile
            if (isConnected) await work();
            else OfferRetry(Refresh);
        }
        finally
        {
            // This also runs after the early return and after an exception, so the buttons don't
            // stay locked. The flag is cleared even if the page is off, but drawing needs a living
            // component.
            isBusy = false;
            if (IsAlive) ShowState();
        }
    }

    Task Refresh()
    {
        // Opening the dialog doesn't wait for the answer: the task is already complete, so
        // `isBusy` is cleared while the player decides. Otherwise, Begin would drop the purchase
        // that BuyOthers starts on acceptance.
        if (opponents.GetSecondsUntilNextFreeRefresh() == 0) return Replace(isPaid: false);
        LoadDiamondsSpendDialog(ArenaOpponentsService.DIAMONDS_COST, "Arena.RefreshAllEnemiesPrompt".Translate(), BuyOthers,
            "General.Refresh".Translate().InCapitals()).KeepOpenWhile(() => mode.Stats.IsCycleInProgress && opponents.GetSecondsUntilNextFreeRefresh() > 0);
        return Task.CompletedTask;
    }

    /// Replaces the opponents for diamonds. Doesn't charge anything if the free replacement has become available meanwhile.
    void BuyOthers() => Begin(() => Replace(isPaid: opponents.GetSecondsUntilNextFreeRefresh() > 0));

    async Task WatchAd()
    {
        // Turns the callback into a task, so `isBusy` stays set while the advertisement plays.
        // TrySetResult ignores a second callback, where SetResult would throw. If the video can't
        // be shown, the work ends without a message.
        var answer = new TaskCompletionSource<AdCompletedResultArgs>();
        if (!ads.ShowRewardedVideo(AdPlacement, result => answer.TrySetResult(result))) return;
        if (await answer.Task is { result: AdsResult.RewardPlayer } watched) await ReplaceForAd(watched);
    }

    async Task Replace(bool isPaid)
    {
        // ManuallyRefresh reports success as null; a value other than null leads to the retry.
        if (await opponents.ManuallyRefresh(isPaid, DestroyToken) is not null) OfferRetry(Refresh);
    }

    /// Replaces the opponents after the player has watched an advertisement. On failure, he can retry without watching another one.
    async Task ReplaceForAd(AdCompletedResultArgs watched)
    {
        // The reward is acknowledged only after the opponents have been replaced. Until then,
        // `watched` is carried along to the next attempt.
        if (await opponents.ManuallyRefresh(isPaid: false, DestroyToken) is null) ads.NotifyRewardAccepted(watched);
        else OfferRetry(() => ReplaceForAd(watched));
    }

    /// Offers to try again after new opponents couldn't be loaded. If the arena's weekly cycle has ended, that is reported instead. Shows nothing if the
    /// player has left the arena.
    void OfferRetry(Func<Task> retry)
    {
        if (Object.GetInParents<ArenaScreen>() is not { IsOn: true }) return;
        // The cycle is checked at the time of the failure, as it may have ended while the request
        // was running.
        if (mode.Stats.IsCycleInProgress) errorDialogs.DisplayConnectionError(() => Begin(retry));
        else errorDialogs.DisplayCycleEnded();
    }
}
