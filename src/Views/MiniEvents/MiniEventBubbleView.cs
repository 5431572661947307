using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens;
using Game.Widgets.Badges;
using Game.Widgets.Timers;
using Infrastructure.Wiring;

namespace Game.MiniEvents;

/// A medal at home for a running mini event: how long it lasts, what waits there, and at first what it is.
public sealed class MiniEventBubbleView : Component, ILayout
{
    /// In an upright window it fits beside the middle, where the map shows the building to which a quest leads.
    public const float SpeechWidth = 216, SpeechHeight = 112;
    const float BeyondIcons = 8, LeastTailPlace = .15f;
    const int QuietFrames = 5;

    [Inject] readonly IScreensStackManager screensStackManager = null!;
    IMiniEventViewModel? viewModel;
    bool isTooltipComing;
    float? tailPlace;

    bool IsQuiet => screensStackManager is { IsEmpty: true, IsScreenAboutToShow: false } && !IsAnySpeaking;

    /// Among all medals. Who waits asks in every frame, so it leaves no garbage.
    bool IsAnySpeaking
    {
        get
        {
            var medals = Object.Parent!.Children;
            for (var i = 0; i < medals.Count; i++)
                if (medals[i].Get<MiniEventBubbleView>() is { tooltip.Object.IsActive: true }) return true;
            return false;
        }
    }

    public required SpriteGraphic icon { get; init; }
    public required Label title { get; init; }
    public required TextTimerVisuals timer { get; init; }
    public required Button button { get; init; }
    public required PanelNotificationController notificationController { get; init; }
    public required SpriteGraphic speech { get; init; }
    public required Button tooltip { get; init; }
    public required Label toolTipText { get; init; }

    public static MiniEventBubbleView Build(SceneObject root)
    {
        var medal = root.Center(88, 88).Paint(new MedalDisc(Palette.Green)).Fill();
        var speech = root.Speech("", Side.Up).Hidden();
        return root.Add(new MiniEventBubbleView
        {
            icon = medal.Icon("star", 38).Move(y: 23),
            title = medal.Text("", TextStyles.Bright(17)).Wrapped().AutoSize(11).Center(108, 32, y: -12),
            timer = medal.PlateTimer(),
            button = medal.Clickable(),
            notificationController = medal.Badges(),
            speech = speech,
            tooltip = speech.Clickable(),
            toolTipText = speech.Object.Children[0].Get<Label>()!,
        });
    }

    public void Init(IMiniEventViewModel shown)
    {
        Leave();
        viewModel = shown;
        button.Object.Name = $"{shown.Type}";
        shown.OnRefreshNeeded += RefreshUI;
        shown.OnHideTooltipNeeded += RefreshTooltipState;
        icon.Show(new IconPicture(shown.BubbleIcon));
        title.Text = shown.LocalizedTitle;
        timer.SetRefreshMethod(shown.GetTimeRemainingSeconds);
        tooltip.Object.SetActive(false);
        RefreshUI();
    }

    protected override void OnCreate()
    {
        button.Clicked += () => viewModel?.OnBubbleClicked();
        tooltip.Clicked += () => viewModel?.OnTooltipClicked();
    }

    /// Whoever waits to speak has given up, and may be shown again in the same frame.
    protected override void OnDisable() => isTooltipComing = false;

    protected override void OnDestroy() => Leave();

    void RefreshUI()
    {
        notificationController.Show(viewModel!.BubbleNotificationType);
        if (viewModel.ShouldShowTooltip && !tooltip.Object.ActiveSelf && !isTooltipComing) _ = Run(ShowTooltipAfterDelay);
    }

    void RefreshTooltipState()
    {
        toolTipText.Text = viewModel!.TooltipText;
        tooltip.Object.SetActive(viewModel.ShouldShowTooltip);
    }

    /// The speech ends at the window's edge, in whichever column its icon stands. It stays while the window changes.
    void ILayout.LayOut()
    {
        var from = Math.Max(LeastTailPlace, 1 - (BeyondIcons - Object.Position.X) / SpeechWidth);
        if (from == tailPlace || !tooltip.Object.ActiveSelf) return;
        tailPlace = from;
        speech.Top(SpeechWidth, SpeechHeight, x: (.5f - from) * SpeechWidth, y: 136).Show(new SpeechBubbleBackground(Palette.Ivory, Side.Up, from));
    }

    /// Never over a screen, nor between two that come one after the other, nor over the words of another medal.
    async Task ShowTooltipAfterDelay(CancellationToken token)
    {
        isTooltipComing = true;
        var quiet = 0;
        do await Loop.Until(() => (quiet = IsQuiet ? quiet + 1 : 0) >= QuietFrames, token);       // one wait for all frames: another medal may speak for hours
        while (!IsQuiet);                                         // of those that waited together, the first speaks
        isTooltipComing = false;
        if (viewModel is not null) RefreshTooltipState();
    }

    void Leave()
    {
        if (viewModel is null) return;
        viewModel.OnRefreshNeeded -= RefreshUI;
        viewModel.OnHideTooltipNeeded -= RefreshTooltipState;
        viewModel = null;
    }
}

static class MiniEventBadgeExtensions
{
    public static void Show(this PanelNotificationController badges, MiniEventBadge? badge)
    {
        if (badge == MiniEventBadge.Reward) badges.ShowRewardNotification(true);
        else badges.SetExclamationNotification(badge is not null);
    }
}
