using Engine;
using Engine.Input;
using Game.Home;
using Game.Kit;
using Game.Missions;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Widgets.Timers;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Passes;

/// The button for all passes. Shows the time until the first one ends, and a badge for rewards. Hidden if none is active.
public sealed class BattlePassBubbleView : Component
{
    [Inject] readonly IPassManagerProvider passes = null!;
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required Button button { get; init; }
    public required TextTimerVisuals timer { get; init; }
    public required PanelNotificationController notificationController { get; init; }

    IEnumerable<IBattlePassManager> Running => PassTypeExtensions.AllTypes.Select(passes.GetManager).Where(pass => pass.IsCurrentCycleAvailable);

    protected override void OnCreate()
    {
        button.Clicked += () => signals.TryFire(new ShowPassesScreenSignal());
        timer.SetRefreshMethod(SecondsToNextEnd);
    }

    protected override void OnEnable()
    {
        ListenWhileOn<BattlePassDataChangedSignal>(_ => Refresh());
        ListenWhileOn<BattlePassCycleEndedSignal>(_ => Refresh());
        ListenWhileOn<BattlePassMissionsChangedSignal>(_ => Refresh());
        ListenWhileOn<BattlePassCurrentCycleReadySignal>(_ => Refresh());
        ListenWhileOn(() => quests.OnSideQuestComplete += OnQuestCompleted, () => quests.OnSideQuestComplete -= OnQuestCompleted);
        Refresh();
    }

    /// The seconds until the first of the running passes, such as the battle pass, ends. 0 if none is running. Called in each frame, so it must not allocate
    /// memory.
    long SecondsToNextEnd()
    {
        var least = long.MaxValue;
        for (var i = 0; i < PassTypeExtensions.AllTypes.Count; i++)
            if (passes.GetManager(PassTypeExtensions.AllTypes[i]) is { IsCurrentCycleAvailable: true } pass)
                least = Math.Min(least, pass.GetSecondsToCurrentCycleEnd());
        return least == long.MaxValue ? 0 : least;
    }

    void OnQuestCompleted(SideQuest quest, string? subdivisionId, int increasedBy)
    {
        if (quest.type.IsPassType()) Refresh();
    }

    void Refresh()
    {
        if (!button.Object.SetActiveState(Running.Any())) return;
        if (Running.Any(pass => !pass.DidSeeCurrentCycle() || pass.HasUnclaimedMissions)) notificationController.SetExclamationNotification();
        else if (Running.Sum(pass => pass.CountRewardsReadyToCollect()) is > 0 and var count) notificationController.SetNumberedNotification(count);
        else notificationController.DisableAll();
    }

    internal sealed class Part : IHomeHudPart
    {
        public HomeHudSlot Place => HomeHudSlot.Left;
        public int Order => 1;

        /// Creates the kingdom's button for the Battle Pass and the other passes. The component that controls it is on its parent, since it must also work
        /// while the button is inactive.
        public void Build(SceneObject place)
        {
            var medal = place.HudIconPlate("Passes", Palette.Red);
            medal.Icon("pass-battle", 60);
            place.Add(new BattlePassBubbleView
            {
                button = medal.Clickable().Named("Pass.Hub.Title"),
                timer = medal.PlateTimer(),
                notificationController = medal.Badges(),
            });
        }
    }
}
