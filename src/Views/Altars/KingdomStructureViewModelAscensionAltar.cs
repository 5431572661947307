using Game.Campaign;
using Game.Empire;
using Game.Empire.Houses;
using Infrastructure.Signals;

namespace Game.Altars;

/// The altar's building on the map.
public sealed class KingdomStructureViewModelAscensionAltar(IUnlockConditionsManager unlocks, IProjectContextSignalBus signals)
    : KingdomStructureViewModelBase(KingdomStructureType.Altar, unlocks)
{
    protected override UnlockItemType? UnlockItemType => Campaign.UnlockItemType.RankUpAltar;

    public override void HandleStructureClick() => signals.TryFire(new AltarOpenSignal());
}
