using Game.Offers;

namespace Game.Passes;

public sealed class BattlePassCycleDefinition
{
    public OfferData? PremiumPassOfferTemplate { get; init; }
    public OfferData? ElitePassOfferTemplate { get; init; }
    public OfferData? ElitePassUpgradeOfferTemplate { get; init; }
}
