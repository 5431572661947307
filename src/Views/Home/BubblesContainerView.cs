using Engine;
using Engine.Animation;
using Engine.Drawing;
using Game.Empire.Raids;
using Game.Screens;
using Infrastructure.Wiring;

namespace Game.Home;

/// A group of HUD elements above the kingdom, such as the bubbles of buildings or the buttons at the edges. Hidden below other screens.
public sealed class BubblesContainerView : Component
{
    readonly RenderOcclusionState renderOcclusion = new();
    [Inject] readonly TowerAttackOrchestrator attackOrchestrator = null!;
    [Inject] readonly IScreensStackManager screensStackManager = null!;
    CancellationTokenSource? fadeCancellation;

    public required Group canvasGroup { get; init; }

    /// The button for defending one of the towers in the player's kingdom. Only visible while the tower is under attack. Null if this group of HUD elements
    /// has no such button.
    public ISceneElement? towerAttackView { get; init; }

    protected override void OnEnable()
    {
        ListenWhileOn<FadeOutHudElementSignal>(OnFadeOut);
        ListenWhileOn<FadeInHudElementSignal>(OnFadeIn);
        ListenWhileOn<TowerAttackStateChangedSignal>(RefreshTowerAttackVisibility);
        ListenWhileOn<ScreenStackChangedSignal>(HideUnderScreens);
        HideUnderScreens(default);
        RefreshTowerAttackVisibility(default);
    }

    protected override void OnDisable() => renderOcclusion.SetOccluded(Object, false);

    // Not in OnDisable, since an interrupted fade would leave the elements half transparent.
    protected override void OnDestroy() => fadeCancellation?.Cancel();

    void OnFadeOut(FadeOutHudElementSignal signal) => AnimationUtils.StartFade(canvasGroup, 0, signal.durationSeconds, ref fadeCancellation);
    void OnFadeIn(FadeInHudElementSignal signal) => AnimationUtils.StartFade(canvasGroup, 1, signal.durationSeconds, ref fadeCancellation);
    void RefreshTowerAttackVisibility(TowerAttackStateChangedSignal signal) => towerAttackView?.Object.SetActive(attackOrchestrator.IsAttackWindowActive);
    void HideUnderScreens(ScreenStackChangedSignal signal) => renderOcclusion.SetOccluded(Object, screensStackManager.HasNonTransientFullScreenInStack);
}
