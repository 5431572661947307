namespace Game.Shell;

/// The loading screen with a progress bar and tips.
public interface ILoadingProgressOverlay : ILoadingOverlay
{
    string LoadingDescription { set; }

    /// The progress that the loading screen shows, from 0 to 1.
    float CurrentProgress { get; }

    void UpdateProgress(float progress);
    bool IsDisplaying();

    /// Adds a task that must complete before the loading screen is hidden automatically. A result of false means that loading has failed.
    void PushTaskToWaitFor(Task<bool> task);
    Task<bool> WaitForTasks();
    bool HasPendingTasks();

    /// Shows additional information on the loading screen, such as the game's version, which helps customer support. It stays until the loading screen is
    /// hidden.
    void ShowSplashBackground();

    /// Shows the next loading screen without its image. Used after cutscenes that end with a black screen.
    void KeepDarkBackground();

    /// Fills the loading screen's progress bar until getFlag returns true, for tasks that only report their end. If the token is cancelled, the flag is set
    /// to false.
    void LoadUntilTrue(string description, CancellationToken token, Func<bool> getFlag, Action<bool> setFlag);
    void SetTip(string text);

    /// Keeps the loading screen open during a quick battle, and shows the damage or the number of defeated enemies.
    void AcquireQuickBattleHold(bool showEnemiesDefeatedInsteadOfDamage);
    void ReleaseQuickBattleHold();
    void SetQuickBattleDamage(int damage);
    void SetQuickBattleEnemiesDefeated(int enemiesDefeated);
}
