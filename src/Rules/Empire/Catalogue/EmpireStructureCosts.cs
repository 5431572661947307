using Game.Rewards;

namespace Game.Empire.Catalogue;

public sealed record EmpireStructureCosts(int GoldCost = 0, int WoodCost = 0, int IronCost = 0, int SecondsCost = 0)
{
    /// Adds the resources that the player gets back to the buffer when he cancels a construction or a workshop's job.
    public void FillRefundRewards(List<PlayerReward> buffer) =>
        buffer.AddRange(
            new[] { KingdomResourceExtensions.Gold(GoldCost), KingdomResourceExtensions.Iron(IronCost), KingdomResourceExtensions.Wood(WoodCost) }
                .Where(goods => goods.amount > 0));
}
