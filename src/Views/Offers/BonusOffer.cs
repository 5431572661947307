using Engine;
using Game.Players;
using Game.Shop;
using Infrastructure.Wiring;

namespace Game.Offers;

/// A "Bonus" label on an offer, for players who have never bought anything. Disappears after the first purchase.
public sealed class BonusOffer : Component
{
    [Inject] readonly ILocalPlayerProvider players = null!;

    public required SceneObject sign { get; init; }

    public bool AllowBonuses
    {
        get;
        set
        {
            field = value;
            DetermineActiveState();
        }
    }

    protected override void OnEnable()
    {
        ListenWhileOn<ShopPurchasedSuccessfullySignal>(DetermineActiveState);
        DetermineActiveState();
    }

    void DetermineActiveState() => sign.SetActive(AllowBonuses && players?.LocalPlayer is { } player && !player.HasPurchasedAnythingBefore());
}
