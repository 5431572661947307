/*
 * Finds the view model for a building type, or substitutes one that stays locked and ignores
 * clicks.
 */
using Game.Campaign;

namespace Game.Empire.Houses;

public sealed class KingdomStructureViewModelProvider(IReadOnlyList<IKingdomStructureViewModel> viewModels, IUnlockConditionsManager unlocks)
{
    /// <summary>
    /// Two view models with the same Type make SingleOrDefault throw. The substitute is created
    /// anew on each call.
    /// </summary>
    public IKingdomStructureViewModel GetViewModel(KingdomStructureType structureType) =>
        viewModels.SingleOrDefault(building => building.Type == structureType) ?? new ComingSoon(structureType, unlocks);

    sealed class ComingSoon(KingdomStructureType type, IUnlockConditionsManager unlocks) : KingdomStructureViewModelBase(type, unlocks)
    {
        public override bool IsLocked => true;
        public override bool IsComingSoon => true;

        public override void HandleStructureClick() { }
    }
}
