/*
 * Builds the daily quests medal for the left side of the home HUD and keeps its badge and timer in
 * step with the player's quests. Part.Build lays out the medal and hands its button, badge and
 * clock to the component. From then on, two events lead to Refresh, which works out both displays
 * anew from the managers, so the component keeps no state of its own that could go stale.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Home;
using Game.Kit;
using Game.QuickGo;
using Game.Saves;
using Game.Screens.Tooltips;
using Game.Tutorials.Tags;
using Game.Widgets.Timers;
using Infrastructure.Wiring;

namespace Game.Missions.Bar;

/// The button that opens the daily quests. Shows a badge if there are rewards, and in the evening the time until they expire.
public sealed class QuestsBubbleView : Component
{
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    const int WarningSeconds = 4 * 60 * 60;

    [Inject] readonly IPlayerDailyDataManager day = null!;
    [Inject] readonly DestinationNavigator destinationNavigator = null!;
    [Inject] readonly MainScreenNotificationHelper notifications = null!;

    public required Button questButton { get; init; }
    public required SceneObject questNotification { get; init; }
    public required TextTimerVisuals dayEndTimer { get; init; }

    /// <summary>
    /// The destination is looked up at the moment of the click, so a click does nothing while the
    /// navigator offers no way to the quests.
    /// </summary>
    protected override void OnCreate() => questButton.Clicked += () => destinationNavigator.Quests(DestinationNavigator.QuestsTab.Daily)?.Invoke();

    protected override void OnEnable()
    {
        ListenWhileOn(() => notifications.OnCheckNotificationsNeeded += Refresh, () => notifications.OnCheckNotificationsNeeded -= Refresh);
        ListenWhileOn(() => quests.OnSideQuestListUpdated += Refresh, () => quests.OnSideQuestListUpdated -= Refresh);
        // Catches up with changes that were raised while the component was off and not listening.
        Refresh();
    }

    void Refresh()
    {
        questNotification.SetActive(
            quests.HasCompletedQuests() || quests.HasUnclaimedCompleteAllQuest() || quests.CanShowNextBatchButton(SideQuestType.ProgressionTemplate));
        // The clock needs both a completed daily quest and less than 14400 seconds left: 14399
        // shows it, 14400 doesn't.
        if (dayEndTimer.Object.SetActiveState(quests.HasCompletedQuests(SideQuestType.DailyTemplate) && day.secondsToRefresh < WarningSeconds))
            dayEndTimer.SetRefreshMethod(() => day.secondsToRefresh);
    }

    internal sealed class Part : IHomeHudPart
    {
        public HomeHudSlot Place => HomeHudSlot.Left;

        public void Build(SceneObject place)
        {
            var medal = new SceneObject("QuestsMedal").Center(88, 88);
            var disc = medal.HudIconPlate("DailyQuests", Palette.Yellow);
            disc.Icon("quests", 58);
            var plate = disc.Plate("00:00:00", out var time).Move(y: -44);
            plate.Object.Scale = new(.85f);
            medal.Add(new QuestsBubbleView
            {
                questButton = disc.Clickable().Named("GetMore.ItemTitle.DailyQuests").Tagged("quests"),
                questNotification = disc.Badge("!").Object,
                dayEndTimer = plate.Object.Add(new TextTimerVisuals { displayText = time, digitalClockFormat = true }),
            });
            place.Add(medal);
        }
    }
}
