using Game.Art;
using Game.Campaign;
using Game.Empire;
using Game.Empire.Houses;
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Workshops.TrainingGrounds;

/// The yard on the map. Its bubble calls the player to a hero who has earned his level, else to a place where nobody learns.
public sealed class KingdomStructureViewModelTrainingGrounds(IUnlockConditionsManager unlocks,
    ITrainingGroundsManager training, TrainingGroundsUIController screen)
    : KingdomStructureViewModelBase(KingdomStructureType.TrainingGrounds, unlocks)
{
    /// The straw man at a place where nobody learns is but a shadow.
    static readonly Tone nobody = 0xB9A6C4;

    public override IEnumerable<KingdomStructureBubble> Bubbles => training.IsAnyCharacterReadyForLevelUp ? calls : training.HasUnproductiveSlot ? idles : [];

    KingdomStructureBubble[] calls => field ??= [new(new("up", 0xFFE27A), HandleStructureClick)];
    KingdomStructureBubble[] idles => field ??= [new(new("dummy", Kit.Palette.Cream, IconTint: nobody), HandleStructureClick)];

    protected override UnlockItemType? UnlockItemType => Campaign.UnlockItemType.TrainingGrounds;

    public override void HandleStructureClick() => screen.Show(new VoidPayload()).Forget();
}
