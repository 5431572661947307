using Game.Art;
using Game.Campaign;
using Game.Empire;
using Game.Empire.Houses;
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Workshops.TrainingGrounds;

/// The training grounds on the kingdom's map. The bubble shows a hero who can level up, otherwise a free place.
public sealed class KingdomStructureViewModelTrainingGrounds(IUnlockConditionsManager unlocks,
    ITrainingGroundsManager training, TrainingGroundsUIController screen)
    : KingdomStructureViewModelBase(KingdomStructureType.TrainingGrounds, unlocks)
{
    /// The colour of the training dummy icon. It is shown above the training grounds while a slot is empty, or while its hero can't gain any more levels.
    static readonly RgbColor emptyColor = 0xB9A6C4;

    public override IEnumerable<KingdomStructureBubbleData> Bubbles => training.IsAnyCharacterReadyForLevelUp ? levelUpBubbles
        : training.HasUnproductiveSlot ? idleBubbles : [];

    KingdomStructureBubbleData[] levelUpBubbles => field ??= [new(new("up", 0xFFE27A), HandleStructureClick)];
    KingdomStructureBubbleData[] idleBubbles => field ??= [new(new("dummy", Kit.Palette.Cream, IconTint: emptyColor), HandleStructureClick)];

    protected override UnlockItemType? UnlockItemType => Campaign.UnlockItemType.TrainingGrounds;

    public override void HandleStructureClick() => screen.Show(new VoidPayload()).Forget();
}
