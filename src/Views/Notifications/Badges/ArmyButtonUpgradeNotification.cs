using Game.Campaign;
using Game.Heroes.Book;
using Game.Screens;
using Game.Workshops.TrainingGrounds;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Notifications.Badges;

/// The army's tower calls: the book has a page to turn, or somebody at the training grounds can rise.
public sealed class ArmyButtonUpgradeNotification(
    ITrainingGroundsManager trainingGroundsManager, IGameProgressManager gameProgressManager,
    ISagaProgressManager sagaProgressManager, IBookOfHeroesKnownDataHelper book) : IMainTabBadge
{
    public event Action? Changed
    {
        add
        {
            trainingGroundsManager.OnTrainingStateChanged += value;
            book.OnUncollectedHeroesChanged += value;
        }
        remove
        {
            trainingGroundsManager.OnTrainingStateChanged -= value;
            book.OnUncollectedHeroesChanged -= value;
        }
    }

    public MainTabBarButtonType Tab => MainTabBarButtonType.Heroes;

    /// Only once the player has come so far that the book is worth a call.
    bool HasPageToTurn => gameProgressManager.BookNotificationUnlockStageId is { Length: > 0 } stage
        && sagaProgressManager.DidCompleteStage(stage, SagaDifficulty.Normal) && (book.HasUncollectedHeroes() || book.HasUncollectedBosses);

    /// The book wears the same sign as the tower that leads to it.
    public (bool isActive, int count, NotificationType type) ShouldShowNotification() =>
        HasPageToTurn ? (true, -1, NotificationType.Reward) : (trainingGroundsManager.IsAnyCharacterReadyForLevelUp, -1, NotificationType.Exclamation);
}
