using Game.Campaign;

namespace Game.Offers;

/// The stages that must be won before offers are available.
public sealed class OffersUnlockConditions(ISagaProgressManager saga, GameProgressMilestonesDataObject milestones)
{
    public bool AreOffersUnlocked => saga.DidCompleteStage(milestones.SaleOfferUnlockStage, SagaDifficulty.Normal);
    public string BackendOffersStageId => milestones.BackendOffersStageToUnlock;
}
