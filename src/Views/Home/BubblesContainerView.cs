using Engine;
using Engine.Animation;
using Engine.Drawing;
using Game.Empire.Raids;
using Game.Screens;
using Infrastructure.Wiring;

namespace Game.Home;

/// Holds what floats over the kingdom: the bubbles over its roofs, or the medals and buttons along the edges.
public sealed class BubblesContainerView : Component
{
    readonly RenderOcclusionState renderOcclusion = new();
    [Inject] readonly TowerAttackOrchestrator attackOrchestrator = null!;
    [Inject] readonly IScreensStackManager screensStackManager = null!;
    CancellationTokenSource? fadeCancellation;

    public required Group canvasGroup { get; init; }

    /// Seen as long as the towers are attacked.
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

    // Only now: a fade that ended when it was switched off would leave the bubbles half seen and untouchable.
    protected override void OnDestroy() => fadeCancellation?.Cancel();

    void OnFadeOut(FadeOutHudElementSignal signal) => AnimationUtils.StartFade(canvasGroup, 0, signal.durationSeconds, ref fadeCancellation);
    void OnFadeIn(FadeInHudElementSignal signal) => AnimationUtils.StartFade(canvasGroup, 1, signal.durationSeconds, ref fadeCancellation);
    void RefreshTowerAttackVisibility(TowerAttackStateChangedSignal signal) => towerAttackView?.Object.SetActive(attackOrchestrator.IsAttackWindowActive);
    void HideUnderScreens(ScreenStackChangedSignal signal) => renderOcclusion.SetOccluded(Object, screensStackManager.HasNonTransientFullScreenInStack);
}
