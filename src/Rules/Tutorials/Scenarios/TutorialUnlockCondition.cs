using Game.Artifacts;
using Game.Campaign;
using Game.Missions;
using Infrastructure.Wiring;

namespace Game.Tutorials.Scenarios;

public abstract class TutorialUnlockCondition
{
    public abstract bool IsUnlocked(Container services);
}

/// Requires that another tutorial was played, or that it wasn't.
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

/// Allows the tutorial about claiming quests if a daily quest is completed and none was claimed yet. Players who have claimed one don't need it.
public sealed class TutorialUnlockConditionFirstPayWaits : TutorialUnlockCondition
{
    public override bool IsUnlocked(Container services)
    {
        var quests = services.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.DailyTemplate, []);
        return quests.Exists(quest => quest.status == QuestStatus.Completed) && !quests.Exists(quest => quest.status == QuestStatus.Claimed);
    }
}

/// Allows the tutorials about equipping artifacts if the player has a weapon, but no hero has worn anything yet.
public sealed class TutorialUnlockConditionFirstWeaponWaits : TutorialUnlockCondition
{
    public override bool IsUnlocked(Container services)
    {
        var artifacts = services.Get<IPlayerArtifactsManager>().Artifacts.Values;
        return artifacts.Any(artifact => artifact.artifactType == ArtifactType.Weapon) && !artifacts.Any(artifact => artifact.IsEquipped);
    }
}

/// Requires that a stage was won at normal difficulty or, if isCompleted is false, that it wasn't.
public sealed class TutorialUnlockConditionStageCompleted : TutorialUnlockCondition
{
    public required string stageId { get; init; }
    public bool isCompleted { get; init; }

    public override bool IsUnlocked(Container services) => services.Get<ISagaProgressManager>().DidCompleteStage(stageId, SagaDifficulty.Normal) == isCompleted;
}
