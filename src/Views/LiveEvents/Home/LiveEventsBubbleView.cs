/*
 * Puts a button with timer, badge and offline icon on the home screen, once for events and once
 * for tournaments. Part builds the hidden button and adds the component beside it. When the view
 * model reports that live events are unlocked, Appear shows the button and passes Refresh to the
 * view model, which calls it after each recount. When the timer runs out, LookForNext starts
 * another recount, so control returns to Refresh.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Art;
using Game.Home;
using Game.Kit;
using Game.LiveEvents.List;
using Game.Missions;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.LiveEvents.Home;

/// The button that opens the events or the tournaments, with the time until the first of them ends.
public sealed class LiveEventsBubbleView : Component
{
    const float OfflineBubbleAlpha = .5f;

    [Inject] readonly LiveEventsBubbleViewModel.Factory factory = null!;
    [Inject] readonly MapScreensManager router = null!;
    LiveEventsBubbleViewModel viewModel = null!;

    public required SideQuestType liveEventType { get; init; }
    public required Button button { get; init; }
    public required Group bubbleCanvasGroup { get; init; }
    public required SceneObject offlineIconContainer { get; init; }
    public required SceneObject timerContainer { get; init; }
    public required TextTimerVisuals textTimerVisuals { get; init; }
    public required PanelNotificationController notificationController { get; init; }

    /// Prepares the kingdom's button for live events, which is hidden until these are unlocked. This component is on the button's parent, since it must also
    /// work while the button is inactive.
    protected override void OnCreate()
    {
        viewModel = factory.Create(liveEventType);
        button.Clicked += () => router.Open(new LiveEventScreenPayload(liveEventType));
        // Subscribes before the check below, so that an unlock during its await isn't missed.
        Listen(() => viewModel.OnBecameUnlocked += Appear, () => viewModel.OnBecameUnlocked -= Appear);
        _ = Run(async token =>
        {
            // The component may be gone by the time the answer arrives, hence the look at the
            // token after the await.
            if (await viewModel.IsUnlocked && !token.IsCancellationRequested) Appear();
        });
    }

    /// <summary>
    /// Drops the view model's subscriptions to long-lived services, which would otherwise go on
    /// calling Refresh on a destroyed view.
    /// </summary>
    protected override void OnDestroy() => viewModel.HandleDestroy();

    void Appear()
    {
        // Both the event and the check in OnCreate can lead here. The second call must not
        // initialise the view model again.
        if (button.Object.ActiveSelf) return;
        button.Object.SetActive(true);
        // Init counts at once, so Refresh already runs before this call returns.
        viewModel.Init(Refresh);
    }

    void Refresh()
    {
        // The view model returns at least 1 while an event is running and 0 if there is none, so
        // this tells whether there is anything to count down.
        var isCounting = viewModel.GetClosestTimeRemainingSeconds() >= 1;
        if (timerContainer.SetActiveState(isCounting))
            textTimerVisuals.SetRefreshMethod(viewModel.GetClosestTimeRemainingSeconds, isStrict: true, onTimerFinished: LookForNext);
        // Rewards take precedence over news: with 2 rewards and a new event, the badge shows the
        // number 2, not the exclamation mark.
        if (viewModel.UnclaimedRewardCount > 0) notificationController.SetNumberedNotification(viewModel.UnclaimedRewardCount);
        else notificationController.SetExclamationNotification(viewModel.HasNewLiveEvents);
        offlineIconContainer.SetActive(viewModel.IsOffline);
        bubbleCanvasGroup.Alpha = viewModel.IsOffline ? OfflineBubbleAlpha : 1;
    }

    void LookForNext()
    {
        // Must come before the call below, whose recount runs Refresh and shows the timer again if
        // another event is running. In the reverse order, that timer would be hidden.
        timerContainer.SetActive(false);
        viewModel.LookForNext();
    }

    internal abstract class Part(SideQuestType type, string name, string icon, RgbColor rgbColor) : IHomeHudPart
    {
        public HomeHudSlot Place => HomeHudSlot.Right;
        public int Order => type == SideQuestType.Tournament ? -2 : -1;

        public void Build(SceneObject place)
        {
            var medal = place.HudIconPlate(name, rgbColor).Hidden();
            medal.Icon(icon, 58);
            var timer = medal.PlateTimer();
            place.Add(new LiveEventsBubbleView
            {
                liveEventType = type,
                button = medal.Clickable().Named(() => GameConsts.LiveEvents.EventsDialogTitle(type)),
                bubbleCanvasGroup = medal.Object.Add(new Group()),
                offlineIconContainer = medal.Icon("cloud", 40).BottomLeft(x: -6, y: 10).Hidden().Object,
                timerContainer = timer.Object,
                textTimerVisuals = timer,
                notificationController = medal.Badges(),
            });
        }
    }

    internal sealed class EventsPart() : Part(SideQuestType.Event, "LiveEvents", "star", Palette.Purple);
    internal sealed class TournamentsPart() : Part(SideQuestType.Tournament, "Tournaments", "trophy", Palette.Blue);
}
