using Game.Campaign;
using Game.Missions;
using Infrastructure.Wiring;

namespace Game.Tutorials.Scenarios;

/// What has to hold before a lesson may begin.
public abstract class TutorialUnlockCondition
{
    public abstract bool IsUnlocked(Container services);
}

/// Another lesson has been played, or has not.
public sealed class TutorialUnlockConditionTutorialProgress : TutorialUnlockCondition
{
    public required TutorialType tutorialType { get; init; }
    public bool hasBeenPlayed { get; init; }

    public override bool IsUnlocked(Container services) => services.Get<TutorialService>().TutorialWasPlayed(tutorialType) == hasBeenPlayed;
}

public sealed class TutorialUnlockConditionFeature : TutorialUnlockCondition
{
    public required UnlockItemType unlockItemType { get; init; }

    public override bool IsUnlocked(Container services) => services.Get<IUnlockConditionsManager>().IsUnlocked(unlockItemType);
}

/// A quest of the day is done. Who has taken what one brings knows where they hang.
public sealed class TutorialUnlockConditionFirstPayWaits : TutorialUnlockCondition
{
    public override bool IsUnlocked(Container services)
    {
        var quests = services.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.DailyTemplate, []);
        return quests.Exists(quest => quest.status == QuestStatus.Completed) && !quests.Exists(quest => quest.status == QuestStatus.Claimed);
    }
}

/// A stage has been won on Normal, or has not.
public sealed class TutorialUnlockConditionStageCompleted : TutorialUnlockCondition
{
    public required string stageId { get; init; }
    public bool isCompleted { get; init; }

    public override bool IsUnlocked(Container services) => services.Get<ISagaProgressManager>().DidCompleteStage(stageId, SagaDifficulty.Normal) == isCompleted;
}
