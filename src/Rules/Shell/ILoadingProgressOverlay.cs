namespace Game.Shell;

/// The loading screen of the game.
public interface ILoadingProgressOverlay : ILoadingOverlay
{
    string LoadingDescription { set; }

    /// From 0 to 1.
    float CurrentProgress { get; }

    void UpdateProgress(float progress);
    bool IsDisplaying();

    /// A scene that hides the screen by itself appears only when these tasks have ended; false is a failure.
    void PushTaskToWaitFor(Task<bool> task);
    Task<bool> WaitForTasks();
    bool HasPendingTasks();

    /// With what a player may need before the game runs, until the screen is hidden.
    void ShowSplashBackground();

    /// The next time it comes without its picture, after a story that has ended in the dark.
    void KeepDarkBackground();

    /// Shows the progress of something that only tells when it is done. Where it is cancelled, the flag is set to false.
    void LoadUntilTrue(string description, CancellationToken token, Func<bool> getFlag, Action<bool> setFlag);
    void SetTip(string text);

    /// An instant battle runs behind the screen and counts up on it.
    void AcquireQuickBattleHold(bool showEnemiesDefeatedInsteadOfDamage);
    void ReleaseQuickBattleHold();
    void SetQuickBattleDamage(int damage);
    void SetQuickBattleEnemiesDefeated(int enemiesDefeated);
}
