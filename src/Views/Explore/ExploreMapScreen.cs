using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Game.Empire;
using Game.Explore.Hud;
using Game.Kit;
using Game.Missions.Bar;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell;
using Game.Stages;
using Game.Widgets.Badges;
using Game.Widgets.Stories;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Explore;

/// The screen of a land that the player explores. It appears when all characters are loaded.
public sealed class ExploreMapScreen : Component
{
    const float SpeechLowered = 285;

    [Inject] readonly ExploreEngine engine = null!;
    [Inject] readonly ExploreMapObject map = null!;
    [Inject] readonly IExploreOrchestrator explore = null!;
    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly ILoadingProgressOverlay overlay = null!;
    [Inject] readonly CharacterStoryDialogViewModel story = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required ExploreEventPresenter Show { get; init; }
    public required ExploreCameraController CameraController { get; init; }
    public required ActionButton LeaveButton { get; init; }
    public required ActionButton PartyButton { get; init; }
    public required SceneObject TaskPlace { get; init; }

    protected override void OnCreate()
    {
        NextMissionView.Build(TaskPlace, isInLand: true);
        // The dialog is shown behind all other screens.
        var speech = this.CharacterStoryDialog(story).OnCanvas(SortingLayer.UI, ScreensStackManager.STARTING_BASE_SORTING_INDEX - 1);
        Object.Add(new WideWindowObserver { Changed = isWide => LowerDialog(speech.room, by: isWide ? SpeechLowered : 0) });
        LeaveButton.Clicked += () => explore.EndExplore().Forget();
        PartyButton.Clicked += engine.OnEditPartyRequested;
        var waiting = PartyButton.Object.Add(new PanelNotificationController());
        engine.PartyChanged += () => waiting.SetNumberedNotification(
            engine.WaitingHeroes is > 0 and var count ? PanelNotificationController.FormatNumberedNotification(count) : "");
        Listen<ExploreQuestArrowSetVisibleSignal>(signal => Show.QuestArrow.SetVisible(signal.isVisible));
        Listen<FocusOnStructureInstanceSignal>(ReturnToKingdom);
    }

    /// Moves the dialog for conversations closer to the lower edge. In wide windows, which are low, it would otherwise cover the characters on the map.
    static void LowerDialog(SceneObject speech, float by) => (speech.SizeDelta, speech.Position) = (new(0, by), new(0, -by / 2));

    protected override void OnStart() => Begin().Forget();

    /// Leaves the explored land when a building in the kingdom is to be shown.
    void ReturnToKingdom()
    {
        stack.CloseAllScreens();
        explore.EndExplore().Forget();
    }

    /// Loads the land that the player explores and closes the loading screen, even after an error.
    async Task Begin()
    {
        try
        {
            var dialog = new PreloadScreenTwoWaySignal(BattleStageInfoScene.Name);
            signals.TryFire(dialog);
            await Task.WhenAll(dialog.Preloaded, engine.StartupSequence(DestroyToken), DrawLand());
            overlay.UpdateProgress(1);
        }
        finally { overlay.StopLoading(); }
        if (IsAlive) map.Begin();
    }

    /// Draws the land's graphics in advance while the loading screen is still visible. Waits for the end of the frame, when the camera is at the party.
    async Task DrawLand()
    {
        await Loop.EndOfFrame();
        await GraphicsPreloader.Draw(Object);
    }
}
