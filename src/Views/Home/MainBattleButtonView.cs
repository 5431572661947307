/*
 * Builds the Battle button and keeps its badge and its pointing hand up to date. The view model
 * decides what to show and what a click opens, while this component decides when to ask it: on
 * enabling, on the helper's event, on three construction signals and when the last screen closes.
 * Update only combines the stored answer about the hand with the tutorial state.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Empire;
using Game.Kit;
using Game.Screens;
using Game.Tutorials;
using Game.Widgets.Badges;
using Infrastructure.Wiring;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Home;

public sealed class MainBattleButtonView : Component, IUpdate
{
    [Inject] readonly MainBattleButtonViewModel viewModel = null!;
    [Inject] readonly MainScreenNotificationHelper notifications = null!;
    [Inject] readonly ITutorialService tutorials = null!;
    /// <summary>
    /// The view model's answer at the last refresh. It is kept because Update runs each frame and
    /// needs only the tutorial state fresh.
    /// </summary>
    bool isPointing;

    public required Button button { get; init; }
    public required PanelNotificationController notificationController { get; init; }

    public required TutorialHandObject hand { get; init; }

    internal static Button Build(SceneObject hud)
    {
        var button = hud.ActionButton("General.Battle", Palette.Yellow, textSize: 49, "attack").AsDefault().Center(347, 117);
        button.Object.Add(new MainBattleButtonView
        {
            button = button,
            notificationController = button.Badges(),
            hand = button.PointingHand(HandPositions.TopLeft).Hidden()
        });
        return button;
    }

    /// Hides the hand during tutorials, which have their own.
    public void Update() => hand.Object.SetActive(isPointing && !tutorials.IsTutorialPlaying);

    protected override void OnCreate() => button.Clicked += viewModel.OnButtonPressed;

    protected override void OnEnable()
    {
        ListenWhileOn(() => notifications.OnCheckNotificationsNeeded += RefreshNotification,
            () => notifications.OnCheckNotificationsNeeded -= RefreshNotification);
        ListenWhileOn<EmpireStructureConstructionStartingSignal>(RefreshNotification);
        ListenWhileOn<EmpireStructureUpgradeCanceledSignal>(RefreshNotification);
        ListenWhileOn<EmpireStructureUpgradedSignal>(RefreshNotification);
        ListenWhileOn<ScreenStackChangedSignal>(RefreshBackHome);
        // Catches up on changes that happened while the component was disabled and not listening.
        RefreshNotification();
    }

    /// Updates the badge of the Battle button when all screens are closed, since not every game mode raises an event when the player has seen its news.
    void RefreshBackHome(ScreenStackChangedSignal change)
    {
        // Opening a screen, or closing one of several, also changes the stack but doesn't bring
        // the player back home.
        if (change.ScreenCount == 0) RefreshNotification();
    }

    void RefreshNotification()
    {
        // Null means no badge, so the exclamation mark is then switched off; a reward has its own
        // kind of badge.
        var badge = viewModel.ShouldShowNotification();
        if (badge == NotificationType.Reward) notificationController.ShowRewardNotification(true);
        else notificationController.SetExclamationNotification(badge != null);
        isPointing = viewModel.ShouldShowHand;
    }
}
