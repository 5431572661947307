/*
 * Binds the manager of daily diamonds, and checks the content that it relies on: the levels of the
 * mine and the diamond packs.
 */
using Game.Rewards;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Content;
using Infrastructure.Wiring;

namespace Game.DailyDiamonds;

sealed class DailyDiamondsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<DailyDiamondsManager>().NonLazy();
}

sealed class DailyDiamondsValidator(GameEconomyDataObject economy, PlayerRewardsPacksData packs) : IContentValidator
{
    public IEnumerable<string> Mistakes()
    {
        // The mine's level is an index into this list, with the locked mine at 0. The minutes must
        // be positive because the manager divides by the time per diamond.
        var levels = economy.DailyDiamondsEconomy.levelDatas;
        if (levels.Count != GameConsts.DailyDiamonds.MAX_DIAMOND_MINE_LEVEL + 1)
            yield return "players/economy.json: the diamond mine needs a row for the locked one, and one for each level";
        else if (levels[0].capacity != 0 || levels.Any(level => level.minutesPerDiamond < 1))
            yield return "players/economy.json: a locked mine holds nothing, and every diamond takes a minute or more";
        // A pack that isn't found fails the first pattern just like one with too few tiers, so it
        // gets the same message.
        foreach (var id in GameConsts.DailyDiamonds.ORDERED_PACK_IDS)
            if (packs.GetPackBySerialId(GameConsts.DailyDiamonds.PackIdToSerialId(id))?.tiers is not { Count: >= 3 } tiers
                || tiers.Exists(tier => tier.rewards is not [{ rewardType: RewardType.diamond }, ..]))
                yield return $"rewards/reward-packs.json: {id} needs three days or more, with diamonds first in each";
    }
}
