using Engine;
using Game.Screens;
using Game.Shell;
using Infrastructure.Waiting;

namespace Game.Shop;

/// Lets what was bought arrive when the player is there to see it.
public sealed class IAPCollectorUIUtils(FrameLoop loop, ILoadingProgressOverlay loading, IScreensStackManager stack, Scenes scenes) : IIAPCollectorUIUtils
{
    /// With the words for the player, who is at home with nothing open.
    public event Action<string>? OnPurchaseReadyInInbox;

    bool IsReady => !loading.IsDisplaying();

    public Task WaitUntilReady() => IsReady ? Task.CompletedTask : loop.Until(() => IsReady);

    public void PurchaseReadyInInbox(string tooltipText) => loop.Begin(async () =>
    {
        await loop.Until(() => IsReady && stack.IsEmpty && scenes.Find(IGameSceneManager.BATTLE_SCENE) is null);
        OnPurchaseReadyInInbox?.Invoke(tooltipText);
    }).Forget();
}
