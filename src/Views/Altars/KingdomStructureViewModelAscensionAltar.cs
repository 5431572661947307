/*
 * Ties the altar building to the unlock condition of the rank-up altar, and answers a click by
 * firing an AltarOpenSignal without arguments.
 */
using Game.Campaign;
using Game.Empire;
using Game.Empire.Houses;
using Infrastructure.Signals;

namespace Game.Altars;

/// The building on the kingdom's map that opens the altars.
public sealed class KingdomStructureViewModelAscensionAltar(IUnlockConditionsManager unlocks, IProjectContextSignalBus signals)
    : KingdomStructureViewModelBase(KingdomStructureType.Altar, unlocks)
{
    protected override UnlockItemType? UnlockItemType => Campaign.UnlockItemType.RankUpAltar;

    public override void HandleStructureClick() => signals.TryFire(new AltarOpenSignal());
}
