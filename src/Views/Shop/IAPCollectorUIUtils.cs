using Engine;
using Game.Screens;
using Game.Shell;
using Infrastructure.Waiting;

namespace Game.Shop;

/// Delivers purchases when the player can see the result.
public sealed class IAPCollectorUIUtils(FrameLoop loop, ILoadingProgressOverlay loading, IScreensStackManager stack, Scenes scenes) : IIAPCollectorUIUtils
{
    /// Raised when a purchase was delivered to the inbox, with a message for the player. Only while he is in the kingdom and no screen is open.
    public event Action<string>? OnPurchaseReadyInInbox;

    bool IsReady => !loading.IsDisplaying();

    public Task WaitUntilReady() => IsReady ? Task.CompletedTask : loop.Until(() => IsReady);

    public void PurchaseReadyInInbox(string tooltipText) => loop.Begin(async () =>
    {
        await loop.Until(() => IsReady && stack.IsEmpty && scenes.Find(IGameSceneManager.BATTLE_SCENE) is null);
        OnPurchaseReadyInInbox?.Invoke(tooltipText);
    }).Forget();
}
