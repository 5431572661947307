using Engine;
using Engine.Building;
using Engine.Input;
using Game.Home;
using Game.Kit;
using Game.QuickGo;
using Game.Tutorials.Tags;
using Infrastructure.Wiring;

namespace Game.Missions.Bar;

/// A medal at home that leads to the quests of the day. It wears a badge while something there waits.
public sealed class QuestsBubbleView : Component
{
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly Destinations destinations = null!;
    [Inject] readonly MainScreenNotificationHelper notifications = null!;

    public required Button questButton { get; init; }
    public required SceneObject questNotification { get; init; }

    protected override void OnCreate() => questButton.Clicked += () => destinations.Quests(Destinations.QuestsTab.Daily)?.Invoke();

    protected override void OnEnable()
    {
        ListenWhileOn(() => notifications.OnCheckNotificationsNeeded += Refresh, () => notifications.OnCheckNotificationsNeeded -= Refresh);
        ListenWhileOn(() => quests.OnSideQuestListUpdated += Refresh, () => quests.OnSideQuestListUpdated -= Refresh);
        Refresh();
    }

    void Refresh() => questNotification.SetActive(
        quests.HasCompletedQuests() || quests.HasUnclaimedCompleteAllQuest() || quests.CanShowNextBatchButton(SideQuestType.ProgressionTemplate));

    internal sealed class Part : IHomeHudPart
    {
        public HudPlace Place => HudPlace.Left;

        public void Build(SceneObject place)
        {
            var medal = new SceneObject("QuestsMedal").Center(88, 88);
            var disc = medal.HomeMedal("DailyQuests", Palette.Yellow);
            disc.Icon("quests", 58);
            medal.Add(new QuestsBubbleView { questButton = disc.Clickable().Tagged("quests"), questNotification = disc.Badge("!").Object });
            place.Add(medal);
        }
    }
}
