/*
 * Finds entries in an offer schedule with which OnlineOfferScheduler would fail or show incomplete
 * offers. Mistakes first checks the schedule as a whole, then flattens separate offers and the
 * parts of composite ones into tuples of one shape, so that a single loop can check their stock,
 * tiers and goods. The messages are produced lazily, and a reported mistake doesn't end the
 * checks, so one pass can list several.
 */
using Game.Wording;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Offers.Online;

/// Checks that there are offers for every player level on every day, and that they can be bought and displayed.
sealed class OnlineOfferScheduleValidator(OnlineOfferScheduleConfig config) : IContentValidator
{
    /// <summary>
    /// FewestOpen equals OffersInDay in OnlineOfferScheduler, which takes that many successive
    /// kinds a day. With fewer open kinds, one would appear twice on the same day.
    /// </summary>
    const int MaxRewardsInPart = 8, FewestOpen = 3;

    public IEnumerable<string> Mistakes()
    {
        if (config.Free.Count == 0) yield break;                    // the server may have no offers
        if (config.FreeWorth.Count != config.Levels.Count) yield return "online/offers.json: freeWorth needs a value for each of the levels";
        if (config.Daily.Count(offerConfig => offerConfig.FromLevel <= config.Levels[0]) < FewestOpen)
            yield return $"online/offers.json: fewer than {FewestOpen} daily kinds are open from the start";
        foreach (var missing in Enum.GetValues<CompositeOfferType>().Except(config.Composites.Select(offerTemplate => offerTemplate.Type)))
            yield return $"online/offers.json: there is no {missing}";
        foreach (var name in config.Free.Concat(config.Daily).Concat(config.PackBuilders).Select(offerConfig => offerConfig.Name)
            .Concat(config.Composites.Select(offerTemplate => offerTemplate.Name)).Where(name => OnlineOfferGenerator.NameKey(name).TryTranslate() == null))
            yield return $"online/offers.json: {name} has no name among the texts";
        // Without tiers, the scheduler's TierOf returns 0, and the offer would be given away as a
        // free one.
        foreach (var offerConfig in config.Daily.Concat(config.PackBuilders).Where(offerConfig => offerConfig.Tiers.Count == 0))
            yield return $"online/offers.json: {offerConfig.Name} costs nothing";

        // A slot counts as one thing, since the player gets one reward from it, but all its
        // alternatives are checked by name. An offer with 2 goods and 3 slots of 4 alternatives
        // has a Count of 5 and 14 names in Goods.
        var singles = config.Free.Concat(config.Daily).Concat(config.PackBuilders)
            .Select(offerConfig => (offerConfig.Name, offerConfig.Stock, offerConfig.Tiers,
                Goods: offerConfig.Goods.Concat(offerConfig.Slots.SelectMany(slot => slot)), Count: offerConfig.Goods.Count + offerConfig.Slots.Count));
        var parts = config.Composites.SelectMany(offerTemplate => offerTemplate.Parts,
            (offerTemplate, part) => (offerTemplate.Name, part.Stock, Tiers: part.Tiers ?? [], Goods: part.Goods.AsEnumerable(), part.Goods.Count));
        foreach (var (name, stock, tiers, goods, count) in singles.Concat(parts))
        {
            if (stock < 1 || count is < 1 or > MaxRewardsInPart)
                yield return $"online/offers.json: {name} has no stock, or doesn't hold 1 to {MaxRewardsInPart} things";
            foreach (var tier in tiers.Where(tier => !GameConsts.Shop.Offers.DoesServerBundleExist(tier)))
                yield return $"online/offers.json: {name} costs {tier}, which the store doesn't know";
            // The reward factory looks names up with the dictionary's indexer, which throws if the
            // name is missing.
            foreach (var rewardName in goods.Where(rewardName => !config.Goods.ContainsKey(rewardName)))
                yield return $"online/offers.json: {name} sells {rewardName}, and there is no such good";
        }
    }
}
