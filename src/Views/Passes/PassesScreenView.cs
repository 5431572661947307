/*
 * Builds the screen that lists the passes and keeps its panels up to date. PassesScene creates one
 * PassPanelView per pass type and hands the list to PassesScreenView. A panel holds no copy of the
 * pass state: it asks the manager of its pass type whenever it redraws or is clicked. Signals,
 * completed quests and its own timer trigger the redraw.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Kit;
using Game.Missions;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Tutorials;
using Game.Widgets.Badges;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Lists;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Passes;

/// The screen that lists the Battle Pass and all other passes. Inactive ones show when they return.
public sealed class PassesScreenView : PresentableScreen, IUIControllerViewVoidPayload
{
    [Inject] readonly IIntroTutorialManager introductions = null!;

    public required IReadOnlyList<PassPanelView> passPanels { get; init; }

    protected override void OnCloseClicked() => StackManager.HandleBackPressed();

    protected override void OnEnable() => introductions.TryPlayTutorial(IntroTutorialType.PassesFeature);
}

public static class PassesScene
{
    public const string Name = "PassesScene";

    [SceneBuilder(Name)]
    public static PassesScreenView Build(SceneObject root)
    {
        root.Landscape("star-burst").BlockTouches();
        root.SceneTitle("Pass.Hub.Title");
        var list = root.Viewport().ResponsiveWidth(720, top: 216, wide: PanelColumnsLayout.WideFrom).Child("Passes")
            .Add(new PanelColumnsLayout { PanelWidth = PassPanelView.Width, Gap = 22, Padding = new(Top: 14, Bottom: 14) }).Scrolls();
        // The pass type is set as the panel is created, because the panel needs it to find its
        // manager on the first refresh.
        return root.Add(new PassesScreenView
        {
            closeButton = root.BackButton(),
            passPanels = [.. PassTypeExtensions.AllTypes
                .Select(pass => list.Child($"{pass}").Top(PassPanelView.Width, PassPanelView.Height).Add(new PassPanelView { passType = pass }))],
        });
    }
}

/// A pass, such as the Battle Pass, on the screen that lists all passes.
public sealed class PassPanelView : Component
{
    public const float Width = 672, Height = 300;

    [Inject] readonly IPassManagerProvider passes = null!;
    [Inject] readonly PassConfigurationsHolder configurations = null!;
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required PassType passType { get; init; }

    IBattlePassManager Pass => passes.GetManager(passType);

    /// <summary>
    /// Changes that happen while the panel is off aren't heard, so the last step redraws it from
    /// the current state.
    /// </summary>
    protected override void OnEnable()
    {
        ListenWhileOn<BattlePassDataChangedSignal>(changed => RefreshIfShown(changed.PassType));
        ListenWhileOn<BattlePassMissionsChangedSignal>(changed => RefreshIfShown(changed.passType));
        ListenWhileOn<BattlePassCurrentCycleReadySignal>(ready => RefreshIfShown(ready.PassType));
        // wait until the next season's data exist
        ListenWhileOn<BattlePassCycleEndedSignal>(ended => Loop.Later(0, () => RefreshIfShown(ended.PassType)));
        ListenWhileOn(() => quests.OnSideQuestComplete += OnQuestCompleted, () => quests.OnSideQuestComplete -= OnQuestCompleted);
        Refresh();
    }

    /// <summary>
    /// Quests of types that this pass doesn't use can't change its panel, so they cause no redraw.
    /// </summary>
    void OnQuestCompleted(SideQuest quest, string? subdivisionId, int increasedBy)
    {
        if (Pass.QuestTypes.Contains(quest.type)) Refresh();
    }

    void RefreshIfShown(PassType changed)
    {
        if (changed == passType) Refresh();
    }

    /// <summary>
    /// Throws away the old content and builds the panel anew, so no click handler or badge of an
    /// earlier state remains. There are three results: a locked pass shows a lock and how to unlock
    /// it, one between seasons shows a timer to its start, and a running one also gets the points
    /// slider and news.
    /// </summary>
    void Refresh()
    {
        var config = configurations.GetPassConfiguration(passType);
        var (isOpen, isRunning) = (Pass.IsFeatureAvailable, Pass.IsCurrentCycleAvailable);
        var panel = Object.Clear().PlacePanel(config.Landscape, passType.Translate(),
            isOpen ? "Pass.Subtitle".Translate(("season", Pass.GetCycleNumber().ToGameString())) : "",
            config.Hosts.FirstOrDefault() ?? "", height: 150, isClosed: !isRunning).Fill();
        panel.Object.Name = $"{passType}";
        panel.Clickable().Clicked += Enter;
        if (!isOpen)
        {
            panel.Icon("lock", 60).BottomLeft(x: 24, y: 24);
            panel.Text("", TextStyles.Bright(25)).Rich().Wrapped().AutoSize(18).Aligned(Engine.Typography.Align.Start)
                .BottomLeft(330, 80, x: 96, y: 14).RichText = Pass.UnlockFeatureText ?? "";
            return;
        }
        var timer = panel.TextTimer(isRunning ? "General.EndsIn" : "LiveEventsScreen.StartsIn".Translate().With(':')).TopLeft(x: 24, y: 101);
        // Both the label and the time source depend on isRunning. When the time runs out, Refresh
        // reads the state again and can switch the panel from waiting to running or back.
        timer.TextTimerVisuals.SetRefreshMethod(isRunning ? Pass.GetSecondsToCurrentCycleEnd : Pass.GetSecondsToNextCycleStart, onTimerFinished: Refresh);
        if (!isRunning) timer.Color = Palette.Lilac;
        panel.Child("Badge").TopLeft(170, 40, x: 52, y: 147).PassBadge(configurations, passType, Pass.SubscriptionState);
        if (!isRunning) return;
        PassPointsSliderView.Build(panel, 470).BottomLeft(470, 100, x: 10, y: 10).Init(Pass);
        ShowNews(panel.Badges());
    }

    /// <summary>
    /// Shows one badge at most, the most urgent first. With an unseen season and 3 rewards to
    /// collect, the player sees the badge for new things; once the season is seen and no mission is
    /// unclaimed, the number 3 appears. A count of 0 sets no badge.
    /// </summary>
    void ShowNews(PanelNotificationController badges)
    {
        if (!Pass.DidSeeCurrentCycle()) badges.SetNewNotification("");
        else if (Pass.HasUnclaimedMissions) badges.SetExclamationNotification();
        else if (Pass.CountRewardsReadyToCollect() is > 0 and var count) badges.SetNumberedNotification(count);
    }

    /// <summary>
    /// The panel can be clicked in each of its states, so the state is checked at the click. A pass
    /// that can't be entered answers with a label that tells a locked pass from one whose season
    /// hasn't started.
    /// </summary>
    void Enter()
    {
        if (Pass.IsCurrentCycleAvailable) signals.TryFire(new ShowBattlePassScreenSignal(passType));
        else labels.PopQuickLabel(this, (Pass.IsFeatureAvailable ? "LiveEventsScreen.NotStartedYet" : "General.Locked").Translate(), playSound: false);
    }
}
