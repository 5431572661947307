/*
 * Turns a summon's rarity percentages and reward weights into the rows of the dialog with the drop
 * chances. The constructor does the work in a fixed order: it fills chancePerRarity, from which
 * Entries joins each possible character with the odds and total weight of its rarity, and then
 * builds the rarity rows, the rows per character and the text. Heroes, dragons and hero pools
 * differ in how a character's share is split into rows. Chances are fractions from 0 to 1, while
 * the configuration contains percentages.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Rewards.Probabilities;
using Game.StaticData;
using Game.StaticData.Icons;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Summons.Odds;

/// The drop chances of a summon, per rarity and per character. Calculated once, so a new instance is needed when the chances change.
public sealed class SummonStatsDialogViewModel : ISummonStatsDialogViewModel
{
    /// <summary>
    /// In percentage points. Smaller differences between the current and the configured chance
    /// count as no boost, so float inaccuracy doesn't look like one.
    /// </summary>
    const float MinBoost = .001f;

    readonly Dictionary<ObjectRarity, Odds> chancePerRarity = [];
    readonly IReadOnlyList<Entry> entries;

    public SummonStatsDialogViewModel(SummonInstanceData summonInstanceData, IPlayerSummonManager summonManager)
    {
        SummonInstanceData = summonInstanceData;
        var config = summonInstanceData.Config;
        var multiplierOf = summonManager.GetNewLegendaryWeightMultiplier(summonInstanceData);
        var isBoosted = summonInstanceData.featuredSummonEventData?.IsRarityBoostedEvent == true;
        foreach (var (rarity, percent) in summonInstanceData.CategoryProbabilityMap)
        {
            var usual = config.categoryProbabilityMap?[rarity] ?? 0;
            // With a boosted 6 percent and a usual 3, the odds are .06 and .03. Rarities at 0 get
            // no entry, and so neither rows nor characters.
            if (percent > 0) chancePerRarity[rarity] = new(percent / 100, isBoosted && Math.Abs(percent - usual) > MinBoost ? usual / 100 : null);
        }
        entries = [.. Entries(summonManager.GetPossibleRewards(summonInstanceData), multiplierOf)];

        ItemViewModels = [.. ObjectRarityExtension.OBJECT_RARITY_ORDER.Where(chancePerRarity.ContainsKey).Select(RarityRow)];
        DetailedItemViewModels = config.isHeroPoolSummon ? HeroPoolRows() : config.IsDragonSummon ? DragonRows() : HeroRows();
        TextComponentText = config.isHeroPoolSummon ? HeroPoolText()
            : !config.IsDragonSummon && entries.Any(entry => entry.Times > 1) ? "SummonInfo.NewHeroChance".Translate()
            : null;
    }

    public SummonInstanceData SummonInstanceData { get; }
    public IReadOnlyList<ChanceStatsCellViewModel> ItemViewModels { get; }
    public IReadOnlyList<ChanceStatsCellViewModel> DetailedItemViewModels { get; }
    public string DetailedSectionHeader => (SummonInstanceData.IsDragonSummon ? "SummonInfo.PerDragonChances" : "SummonInfo.PerHeroChances").Translate();
    public string? TextComponentText { get; }
    public bool ShouldShowEventCell => SummonInstanceData is { IsDragonSummon: false, featuredSummonEventData.IsBoostedEvent: true };
    public bool ShouldShowRoundingDisclaimer => DetailedItemViewModels.Count > 0;

    /// <summary>
    /// Empty if the configuration has no amounts. DragonRows then assumes whole dragons, while
    /// HeroPoolRows logs an error and leaves the character out.
    /// </summary>
    Weighted<int>[] AmountsOf(ObjectRarity rarity) => SummonInstanceData.Config.dragonShardsPerRarity?[rarity] ?? [];

    /// All characters that the summon can give, each with the total weight of its rarity. `multiplierOf` returns the factor by which an event increases a
    /// character's chance. Null without an event.
    IEnumerable<Entry> Entries(RewardBundle pool, Func<PlayerReward, int>? multiplierOf)
    {
        // Two passes are needed, since a share depends on the total of its rarity. Rewards that
        // aren't supported characters are logged and left out of the totals too, so the others'
        // shares still add up to the whole rarity.
        var known = new List<(PlayerReward Reward, CharacterBaseData Character, int Weight, int Times)>();
        foreach (var entry in (pool.rewardProbabilities ?? []).Where(entry => entry is { playerReward: not null, weight: > 0 }))
        {
            var reward = entry.playerReward!;
            if (reward.AsCharacterBaseData is not { IsSupported: true } character)
            {
                var where = SummonInstanceData.Config.isHeroPoolSummon
                    ? $" in hero pool stats ({reward.NameWithoutQuantity})" : $" {reward.NameWithoutQuantity}";
                VududuzLogger.LogError($"Found reward that can't be converted to character{where}");
            }
            else known.Add((reward, character, entry.weight, multiplierOf?.Invoke(reward) ?? 1));
        }
        // Weights 10 with factor 3 and 20 with factor 1 give a total of 50.
        var totals = known.GroupBy(one => one.Character.Rarity, one => one.Weight * one.Times).ToDictionary(weights => weights.Key, weights => weights.Sum());
        foreach (var (reward, character, weight, times) in known)
        {
            if (chancePerRarity.TryGetValue(character.Rarity, out var odds)) yield return new(reward, character, weight, times, totals[character.Rarity], odds);
            else if (!SummonInstanceData.Config.isHeroPoolSummon)
                VududuzLogger.LogError($"Found reward in a rarity with no chance: {reward.NameWithoutQuantity}");
        }
    }

    ChanceStatsCellViewModel RarityRow(ObjectRarity rarity)
    {
        var (config, odds) = (SummonInstanceData.Config, chancePerRarity[rarity]);
        var sprites = config.IsDragonSummon ? TavernSprites.Dragons : TavernSprites.Heroes;
        var label = config.isHeroPoolSummon ? "SummonInfo.HeroShards" : config.IsDragonSummon ? "SummonInfo.Dragon" : "SummonInfo.Hero";
        return new(GameConsts.GeneralStrings.Pair(rarity.Translate(), label.Translate()), odds.Chance)
        {
            OriginalChance = odds.Original,
            Sprite = config.isHeroPoolSummon ? sprites.HeroShards : sprites.EmptyHero,
            Rarity = rarity,
        };
    }

    /// Creates the rows with the chances of getting each hero from a summon. For a hero boosted by an event, also shows his chance without the boost.
    List<ChanceStatsCellViewModel> HeroRows()
    {
        // Null without a boosted hero. No id equals null, so the rows are then sorted by rarity
        // and name alone.
        var boosted = SummonInstanceData.featuredSummonEventData?.IsBoostedHero == true ? SummonInstanceData.FeaturedHero?.id : null;
        return
        [
            .. entries.OrderByDescending(entry => (int)entry.Character.Rarity).ThenByDescending(entry => entry.Character.id == boosted)
                .ThenBy(entry => entry.Reward.NameWithoutQuantity, StringComparer.Ordinal).Select(Row),
        ];

        static ChanceStatsCellViewModel Row(Entry entry)
        {
            var weight = (float)entry.Weight * entry.Times;
            // The chance before the boost counts the hero with a weight of 1 and leaves the other
            // weights as they are. A hero of weight 5 and factor 1 among nine of weight 1 has
            // Total 14: now 5/14 of the rarity's chance, before 1/(1 + 14 - 5), a tenth.
            return new(entry.Reward.NameWithoutQuantity, weight / entry.Total * entry.Odds.Chance)
            {
                OriginalChance = entry.Times / (entry.Times + entry.Total - weight) * entry.Odds.Before,
                ReferenceReward = entry.Reward,
            };
        }
    }

    /// Creates the rows with the chances of dragons. If a summon gives enough shards for a dragon, the player gets the dragon itself, so there can be one row
    /// for it and one for its shards.
    List<ChanceStatsCellViewModel> DragonRows()
    {
        var rows = new List<(Entry Entry, ChanceStatsCellViewModel Row)>();
        foreach (var entry in entries)
        {
            var cost = DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(entry.Character.Rarity).GetCostPerRank(1).shardsCost;
            var amounts = AmountsOf(entry.Character.Rarity);
            // Amounts below the shard cost of rank 1 stay shards, the others become the dragon.
            // With a cost of 50 and amounts of 10, 25 and 50 with weights 60, 30 and 10, shards is
            // 90 and whole is 10: nine tenths of the dragon's chance go to a row with the range 10
            // to 25, a tenth to the dragon's own.
            var few = Array.FindAll(amounts, amount => amount.Value < cost);
            var shards = few.Sum(amount => amount.Weight);
            var whole = amounts.Where(amount => amount.Value >= cost).Sum(amount => amount.Weight);
            if (amounts.Length == 0) whole = 1;                    // the summon can only give the dragon itself, not its shards
            var share = (float)entry.Weight / entry.Total * entry.Odds.Chance;
            // As in HeroRows, the chance before a boost takes the character's own weight as 1.
            var usual = 1f / (entry.Total - entry.Weight + 1) * entry.Odds.Before;
            if (whole > 0) rows.Add((entry, Row(entry.Reward, whole, (1, 1))));
            if (shards > 0)
                rows.Add((entry, Row(PlayerReward.PlayerShardReward(entry.Character.id, 2),
                    shards, (few.Min(amount => amount.Value), few.Max(amount => amount.Value)))));

            ChanceStatsCellViewModel Row(PlayerReward reward, int weight, (int, int) range)
                => new(reward.NameWithoutQuantity, share * weight / (whole + shards))
                {
                    OriginalChance = usual * weight / (whole + shards),
                    ReferenceReward = reward,
                    Range = range,
                };
        }
        // Both rows of a dragon sort by the entry's name and so stay together, with the dragon
        // before its shards because false sorts before true.
        return
        [
            .. rows.OrderByDescending(one => (int)one.Entry.Character.Rarity).ThenBy(one => one.Entry.Reward.NameWithoutQuantity, StringComparer.Ordinal)
                .ThenBy(one => one.Row.ReferenceReward!.IsShardReward).Select(one => one.Row),
        ];
    }

    /// <summary>
    /// Creates the rows with the chances of hero shards. Each row carries a range of amounts, and a
    /// hero's chance is split between partial and full amounts by their weights.
    /// </summary>
    List<ChanceStatsCellViewModel> HeroPoolRows()
    {
        var rows = new List<(ObjectRarity Rarity, ChanceStatsCellViewModel Row)>();
        foreach (var entry in entries)
        {
            var amounts = AmountsOf(entry.Character.Rarity);
            if (amounts.Length == 0) VududuzLogger.LogError($"Hero pool has no shard amounts configured for {entry.Character.Rarity}");
            var chance = entry.Odds.Chance * entry.Weight / entry.Total;
            var (part, full, least, most, whole) = (0, 0, int.MaxValue, 0, entry.Character.ShardsCost);
            foreach (var amount in amounts.Where(amount => amount.Weight > 0))
                if (amount.Value < whole) (part, least, most) = (part + amount.Weight, Math.Min(least, amount.Value), Math.Max(most, amount.Value));
                else (full, whole) = (full + amount.Weight, amount.Value);
            // Without an amount of positive weight there is nothing to show, and the divisions
            // below would be by 0.
            if (part + full < 1) continue;
            // The featured hero gets one row over his amounts, other heroes up to two. If the cost
            // is 80 and the amounts are 5 and 10 with a joint weight of 90 and 80 with weight 10,
            // the featured hero's row ranges from 5 to 80, while another hero gets 5 to 10 with .9
            // of his chance and 80 with .1.
            if (entry.Character.id == SummonInstanceData.FeaturedHero?.id) Add(part > 0 ? least : whole, full > 0 ? whole : most, 1);
            else
            {
                if (part > 0) Add(least, most, (float)part / (part + full));
                if (full > 0) Add(whole, whole, (float)full / (part + full));
            }

            void Add(int from, int to, float share)
            {
                var reward = PlayerReward.PlayerShardReward(entry.Character.id, from);
                rows.Add((entry.Character.Rarity, new(reward.NameWithoutQuantity, chance * share) { Range = (from, to), ReferenceReward = reward }));
            }
        }
        return
        [
            .. rows.OrderByDescending(one => (int)one.Rarity).ThenBy(one => one.Row.Description, StringComparer.Ordinal)
                .ThenByDescending(one => one.Row.Range.UpperBound)
                .Select(one => one.Row),
        ];
    }

    /// <summary>
    /// Describes the featured hero's shard amounts with their percentages, and the first milestone,
    /// one per line. Null without a featured hero or if neither line applies, so the dialog gets no
    /// empty text.
    /// </summary>
    string? HeroPoolText()
    {
        if (SummonInstanceData.FeaturedHero is not { } hero) return null;
        List<string> lines = [];
        var amounts = AmountsOf(hero.Rarity).Where(amount => amount.Weight > 0).ToList();
        if (amounts.Count > 0)
        {
            var total = amounts.Sum(amount => amount.Weight);
            var texts = amounts.Select(amount => $"{amount.Value.ToGameString()} ({((float)(amount.Weight * 100.0 / total)).ToGameString().InPercent()})");
            lines.Add("SummonInfo.ShardPoolFeaturedAmounts".Translate(("heroName", hero.LocalizedName), ("amounts", GameConsts.GeneralStrings.Commas(texts))));
        }
        if (SummonInstanceData.Config.milestoneRewards is [var first, ..] && SummonInstanceData.TryResolveMilestoneReward(first, out var reward))
            lines.Add("SummonInfo.ShardPoolMilestone".Translate(("pulls", first.Wins), ("amount", reward!.amount), ("heroName", hero.LocalizedName)));
        return lines.Count > 0 ? string.Join('\n', lines) : null;
    }

    /// The chance of getting a reward from a summon, from 0 to 1. Original is the chance without an event's boost, or null if there is no boost.
    readonly record struct Odds(float Chance, float? Original)
    {
        /// <summary>
        /// Lets rows calculate a former chance even if the rarity itself isn't boosted, for example
        /// when only one hero is.
        /// </summary>
        public float Before => Original ?? Chance;
    }

    /// A character that the summon can give. Times is the factor for its weight, Total the weight of its whole rarity. Odds contains its chances with and
    /// without the boost of an event.
    sealed record Entry(PlayerReward Reward, CharacterBaseData Character, int Weight, int Times, int Total, Odds Odds);
}
