using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Shell.Loading;

/// The loading screen. It is created once and exists as long as the game.
public sealed class LoadingOverlayVisuals : Component, ILoadingProgressOverlay
{
    const float SecondsToFill = 1;
    readonly List<Task<bool>> tasksToWaitFor = [];
    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    IDisposable? inputLock;
    int loadingRefCount;
    bool quickBattleHoldActive, isNextInTheDark;

    public required LoadingFadeOverlay fadeOverlay { get; init; }
    public required SeasonalSplashView splash { get; init; }
    public required ProgressBar slider { get; init; }

    /// The marker that moves along the loading screen's progress bar.
    public required SceneObject marker { get; init; }
    public required Label sliderText { get; init; }
    public required GameTipsVisuals tips { get; init; }
    public required Label loadingDescription { get; init; }

    /// The version and a support button. Only visible while the game is starting.
    public required LoadingTopInfo loadingTopInfo { get; init; }

    /// The dark background that can cover the loading screen's image.
    public required SceneObject darkBackground { get; init; }
    public required SceneObject quickBattleProgressGroup { get; init; }
    public required Label quickBattleDamageText { get; init; }

    public string LoadingDescription { set => loadingDescription.Text = value; }
    public float CurrentProgress => slider.Part;
    public bool IsLoading => IsDisplaying();

    public bool IsDisplaying() => IsAlive && fadeOverlay.IsClosed;

    public void StartLoading()
    {
        if (!IsAlive || loadingRefCount++ > 0) return;
        if (!loadingTopInfo.Object.IsActive) inputLock = touchDispatcher.Lock();      // while the game is starting, the support button must be clickable
        darkBackground.SetActive(isNextInTheDark);
        isNextInTheDark = false;
        splash.ApplySeason();                                           // the season can change while the game is running
        fadeOverlay.IsClosed = true;
        tips.RandomTip();
        UpdateProgress(0);
    }

    public void StopLoading()
    {
        if (!IsAlive) return;
        if (loadingRefCount == 0)
            VududuzLogger.LogReportedErrorOnce("StopLoading called more times than StartLoading", nameof(LoadingOverlayVisuals));
        else if (--loadingRefCount > 0) return;
        inputLock?.Dispose();
        fadeOverlay.IsClosed = false;
        loadingTopInfo.Object.SetActive(false);
    }

    public void UpdateProgress(float progress)
    {
        if (!IsDisplaying()) return;
        progress = Math.Min(progress, 1);                         // several sources add their progress, so the sum could be above 1
        slider.Part = progress;
        marker.AnchorMin = marker.AnchorMax = new(progress, .5f);
        sliderText.Text = $"{100 * progress:0}".InPercent();
    }

    public void ShowSplashBackground() => loadingTopInfo.Object.SetActive(true);

    public void KeepDarkBackground() => isNextInTheDark = true;

    public void SetTip(string text) => tips.Tip = text;

    public void PushTaskToWaitFor(Task<bool> task) => tasksToWaitFor.Add(task);
    public bool HasPendingTasks() => tasksToWaitFor.Count > 0;

    /// Waits for the tasks that were added to the loading screen. False if one of them has failed. Each task is only considered once, even if it throws.
    public async Task<bool> WaitForTasks()
    {
        Task<bool>[] tasks = [.. tasksToWaitFor];
        tasksToWaitFor.Clear();
        try
        {
            foreach (var task in tasks)
                if (!await task) return false;
            return true;
        }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(LoadingOverlayVisuals));
            return false;
        }
    }

    public void LoadUntilTrue(string description, CancellationToken token, Func<bool> getFlag, Action<bool> setFlag)
        => Loop.Begin(() => FillUntil(description, token, getFlag, setFlag));

    public void AcquireQuickBattleHold(bool showEnemiesDefeatedInsteadOfDamage)
    {
        if (!IsAlive || quickBattleHoldActive) return;
        quickBattleHoldActive = true;
        StartLoading();
        if (showEnemiesDefeatedInsteadOfDamage) SetQuickBattleEnemiesDefeated(0);
        else SetQuickBattleDamage(0);
        quickBattleProgressGroup.SetActive(true);
    }

    public void ReleaseQuickBattleHold()
    {
        if (!quickBattleHoldActive) return;
        quickBattleHoldActive = false;
        quickBattleProgressGroup.SetActive(false);
        StopLoading();
    }

    public void SetQuickBattleDamage(int damage)
        => quickBattleDamageText.Text = GameConsts.GuildBoss.CompletionScreen.DamageDealt(damage);

    public void SetQuickBattleEnemiesDefeated(int enemiesDefeated)
        => quickBattleDamageText.Text = GameConsts.QuickBattle.EnemiesDefeated(enemiesDefeated);

    async Task FillUntil(string description, CancellationToken token, Func<bool> getFlag, Action<bool> setFlag)
    {
        LoadingDescription = description;
        StartLoading();
        try
        {
            for (var start = Loop.UnscaledTime; !getFlag(); await Loop.Next(token))
                UpdateProgress(Math.Min(1, (float)(Loop.UnscaledTime - start) / SecondsToFill));
            UpdateProgress(1);
            await Loop.Next(token);                               // shows the full progress bar for one frame
        }
        catch (OperationCanceledException) { setFlag(false); }
        finally { StopLoading(); }
    }
}
