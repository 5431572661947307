using Game.Campaign;
using Game.Players;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Wiring;

namespace Game.Notifications.Badges;

/// The book has a page to turn, or somebody at the training grounds can rise.
public sealed class ArmyButtonUpgradeNotification : BaseUpgradeNotification
{
    [Inject] readonly ITrainingGroundsManager trainingGroundsManager = null!;
    [Inject] readonly IGameProgressManager gameProgressManager = null!;
    [Inject] readonly ISagaProgressManager sagaProgressManager = null!;

    bool IsBookOpen => gameProgressManager.BookNotificationUnlockStageId is { Length: > 0 } stage && sagaProgressManager.DidCompleteStage(stage, SagaDifficulty.Normal);

    public override void UpdateNotification() => Show(
        LocalPlayer is { } player && (IsBookOpen && player.hasUnrevealedBookItems || trainingGroundsManager.IsAnyCharacterReadyForLevelUp)
            ? NotificationType.General
            : NotificationType.None);
}
