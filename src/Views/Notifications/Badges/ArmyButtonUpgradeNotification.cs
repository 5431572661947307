using Game.Campaign;
using Game.Heroes.Book;
using Game.Screens;
using Game.Workshops.TrainingGrounds;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Notifications.Badges;

/// The badge of the heroes tab, for new entries in the book of heroes and for upgrades at the training grounds.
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

    /// True if the book of heroes has new entries to collect. Always false before the player has completed a certain stage.
    bool HasNewBookEntries => gameProgressManager.BookNotificationUnlockStageId is { Length: > 0 } stage
        && sagaProgressManager.DidCompleteStage(stage, SagaDifficulty.Normal) && (book.HasUncollectedHeroes() || book.HasUncollectedBosses);

    /// The badge of the button that opens the player's heroes: a reward badge for new entries in the book of heroes, otherwise an exclamation mark if a hero
    /// in the training grounds can gain a level.
    public (bool isActive, int count, NotificationType type) ShouldShowNotification() =>
        HasNewBookEntries ? (true, -1, NotificationType.Reward) : (trainingGroundsManager.IsAnyCharacterReadyForLevelUp, -1, NotificationType.Exclamation);
}
