using Game.Campaign;

namespace Game.Offers;

/// From which victory on there are offers.
public sealed class OffersUnlockConditions(ISagaProgressManager saga, GameProgressMilestonesDataObject milestones)
{
    public bool AreOffersUnlocked => saga.DidCompleteStage(milestones.SaleOfferUnlockStage, SagaDifficulty.Normal);
    public string BackendOffersStageId => milestones.BackendOffersStageToUnlock;
}
