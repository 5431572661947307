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

/// The button of an active mini event, with its remaining time and a badge. At first, a speech bubble explains it.
public sealed class MiniEventBubbleView : Component, ILayout
{
    /// The size of the speech bubble with which the map announces a mini event. It is narrow enough to keep the middle of an upright window free, where the
    /// buildings are to which quests lead.
    public const float SpeechWidth = 216, SpeechHeight = 112;
    const float BeyondIcons = 8, MinTailPlace = .15f, Below = 136, Aside = 64;

    /// The height of the Battle button and the bars below it.
    const float BattleButtonHeight = 240;
    const int QuietFrames = 5;

    [Inject] readonly IScreensStackManager screensStackManager = null!;
    IMiniEventViewModel? viewModel;
    bool isTooltipComing;
    (float Place, bool IsAside)? tail;

    bool IsQuiet => screensStackManager is { IsEmpty: true, IsScreenAboutToShow: false } && !IsAnySpeaking;

    /// True if the button of any mini event shows a speech bubble. Called in each frame, so it must not allocate memory.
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
        var speech = root.Speech("", Side.Up, out var toolTip).Hidden();
        return root.Add(new MiniEventBubbleView
        {
            icon = medal.Icon("star", 38).Move(y: 23),
            title = medal.Text("", TextStyles.Bright(17)).Wrapped().AutoSize(11).Center(108, 32, y: -12),
            timer = medal.PlateTimer(),
            button = medal.Clickable(),
            notificationController = medal.Badges(),
            speech = speech,
            tooltip = speech.Clickable(),
            toolTipText = toolTip,
        });
    }

    public void Init(IMiniEventViewModel shown)
    {
        viewModel = shown;
        button.Object.Name = $"{shown.Type}";
        ListenUntilNext(
            () => { shown.OnRefreshNeeded += RefreshUI; shown.OnHideTooltipNeeded += RefreshTooltipState; },
            () => { shown.OnRefreshNeeded -= RefreshUI; shown.OnHideTooltipNeeded -= RefreshTooltipState; });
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

    /// Allows the speech bubble that explains the mini event to be scheduled again. A pending one is cancelled when the event's button is disabled.
    protected override void OnDisable() => isTooltipComing = false;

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

    /// Aligns the speech bubble of the event's button with the edge of the window, regardless of the column in which the button is. The bubble's tail still
    /// points at the button. If the Battle button would cover the bubble there, it is beside the event's button.
    void ILayout.LayOut()
    {
        var from = Math.Max(MinTailPlace, 1 - (BeyondIcons - Object.Position.X) / SpeechWidth);
        var isAside = Object.PointBounds.Min.Y + Below + SpeechHeight > Object.WindowSize.Y - BattleButtonHeight;
        if ((from, isAside) == tail || !tooltip.Object.ActiveSelf) return;
        tail = (from, isAside);
        if (isAside) speech.Center(SpeechWidth, SpeechHeight, x: -SpeechWidth / 2 - Aside).Show(new SpeechBubbleBackground(Palette.Ivory, Side.Right, .5f));
        else speech.Top(SpeechWidth, SpeechHeight, x: (.5f - from) * SpeechWidth, y: Below).Show(new SpeechBubbleBackground(Palette.Ivory, Side.Up, from));
    }

    /// Shows the speech bubble at the mini event's icon in the kingdom as soon as no screen has been open for some frames and no other icon shows one.
    async Task ShowTooltipAfterDelay(CancellationToken token)
    {
        isTooltipComing = true;
        var quiet = 0;
        // a single wait for all frames, since another bubble can stay for hours
        do await Loop.Until(() => (quiet = IsQuiet ? quiet + 1 : 0) >= QuietFrames, token);
        while (!IsQuiet);                                         // another button may have shown its bubble in the same frame
        isTooltipComing = false;
        if (viewModel is not null) RefreshTooltipState();
    }
}

static class MiniEventBadgeExtensions
{
    public static void Show(this PanelNotificationController badges, MiniEventBadgeKind? badge)
    {
        if (badge == MiniEventBadgeKind.Reward) badges.ShowRewardNotification(true);
        else badges.SetExclamationNotification(badge is not null);
    }
}
