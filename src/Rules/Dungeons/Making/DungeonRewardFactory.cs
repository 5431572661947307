using Game.Artifacts;
using Game.Characters;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.StaticData.Tables;
using static Game.Rewards.Items.ConsumableItemSystem;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Dungeons.Making;

/// Creates the rewards of the levels. All dungeons of a category share the same reward bundles, and each adapts the rewards to itself.
sealed class DungeonRewardFactory
{
    const int FIRST_WITH_GLYPHS = 6, GLYPH_CHANCE = 12, LEVELS_PER_RANK = 40, DIAMONDS_AT_FIRST = 10, TOMES_AT_FIRST = 5;

    /// Potions by increasing value. Three potions are worth one of the next size.
    static readonly (PlayerReward Find, float Worth)[] potions =
    [
        (Potion(PotionType.Lesser), 1), (Potion(PotionType.Lesser, 2), 2), (Potion(PotionType.Greater), 3), (Potion(PotionType.Greater, 2), 6),
        (Potion(PotionType.Superior), 9), (Potion(PotionType.Superior, 2), 18),
    ];

    static readonly (PlayerReward Find, float Worth)[] food =
    [
        (Food(DragonFoodSize.Tiny), 20), (Food(DragonFoodSize.Small), 60), (Food(DragonFoodSize.Small, 2), 120), (Food(DragonFoodSize.Medium), 180),
        (Food(DragonFoodSize.Medium, 2), 360), (Food(DragonFoodSize.Large), 540),
    ];

    static readonly ArtifactType[] accessories = [ArtifactType.Ring, ArtifactType.Amulet, ArtifactType.Banner];

    readonly Dictionary<string, RewardBundle> bundles = [];

    public IEnumerable<RewardBundle> Bundles => bundles.Values;

    /// The number of enemy waves in a dungeon level, from 3 in the first level to 6 in the last ones.
    public static int WavesAt(int level, int levels) => 3 + 4 * (level - 1) / levels;

    public StageRewardsConfiguration Of(DungeonConfig config, DungeonLevelBalance level) => new()
    {
        XpReward = level.Xp,
        GoldReward = level.Gold,
        RewardBundles = [.. Finds(config, level)],
        ArtifactRewardMutationData = Gear(config, level),
        FirstTimeOnlyRewards = [new(RewardType.diamond, DIAMONDS_AT_FIRST), Tomes(level.Category, TOMES_AT_FIRST)],
    };

    /// The rewards that are shown for the dungeon in the list of dungeons.
    public static IReadOnlyList<PlayerReward> GetDisplayedRewards(DungeonConfig config)
    {
        IEnumerable<PlayerReward> kinds = config.Type.ToCategory() switch
        {
            RovuvodeCategory.Potions => Enum.GetValues<PotionType>().Select(type => Potion(type)),
            RovuvodeCategory.DragonFood => [Food(DragonFoodSize.Small), Food(DragonFoodSize.Medium), Food(DragonFoodSize.Large)],
            RovuvodeCategory.Phantom => Enum.GetValues<TalentItemType>().Select(Rune),
            RovuvodeCategory.Artifacts =>
                config.Sets.Select(set => PlayerReward.PlayerArtifactReward(set.Id, rank: 1, ArtifactType.RandomArtifact, extraSubModifiers: 0)),
            RovuvodeCategory.Accessories =>
                accessories.Select(type => PlayerReward.PlayerArtifactReward(AccessoriesOf(config)[0].Value, rank: 1, type, extraSubModifiers: 0)),
            _ => config.Prizes,
        };
        return [.. kinds.Select(reward => reward.AdjustedTo(config.Type))];
    }

    /// The rewards for the waves in portal dungeons: tomes for the first ones, runes for the last ones, and better ones on higher levels.
    public static PortalSummonConfiguration Portals(int levels)
    {
        const int TURNS_BETWEEN = 3;
        return new()
        {
            Stages =
            [
                .. Enumerable.Range(1, levels).Select(level => new PortalSummonConfiguration.StageConfig
                {
                    WavesConfig = [.. Enumerable.Range(0, WavesAt(levels, levels))
                        .Select(wave => Wave(1 + TURNS_BETWEEN * wave, WavesAt(level, levels) - 1 - wave, level, levels))],
                }),
            ],
        };
    }

    static PortalWaveConfig Wave(int turn, int wavesAfterIt, int level, int levels)
    {
        var (reward, most) = (wavesAfterIt, depth: (float)level / levels) switch
        {
            (0, > .85f) => (Rune(TalentItemType.Expert), 1),
            (0, > .5f) => (Rune(TalentItemType.Advanced), 2),
            (0 or 1, > .25f) => (Rune(TalentItemType.Basic), 2),
            (0, _) => (Rune(TalentItemType.Basic), 1),
            _ => (Tomes(RovuvodeCategory.Phantom, 1), 1 + level / 5),
        };
        return new()
        {
            TurnIndex = turn,
            Reward = reward,
            WeightedAmounts = [.. Enumerable.Range(1, most).Select(amount => new Weighted<int> { Value = amount, Weight = 1 + most - amount })]
        };
    }

    IEnumerable<RewardBundleWithDrawAmount> Finds(DungeonConfig config, DungeonLevelBalance level)
    {
        var (number, rank) = (level.Number, RankOf(level));
        if (level.Category == RovuvodeCategory.Phantom) return [];
        if (level.Category == RovuvodeCategory.SeasonalBoss)
        {
            // Every other level gives an item that is only available in this season, alternating between them.
            var turn = (number / 2 - 1 + (int)level.Difficulty) % config.Prizes.Count;
            return [number % 2 == 0 ? Draw($"{config.Type}-{turn}", (1, config.Prizes[turn])) : Draw("brews",
                (1, new(RewardType.item, 2, ITEM_ID_COMMON_SUMMON_CURRENCY, PurchaseableItemTypes.Collectible)))];
        }

        var own = level.Category switch
        {
            RovuvodeCategory.Potions => Draw($"potions-{number}", Between(potions, .9f + .15f * number + .03f * number * number)),
            RovuvodeCategory.DragonFood => Draw($"food-{number}", Between(food, 19 + 2.5f * number + .6f * number * number)),
            _ => Draw("gear", (1, new(RewardType.Artifact, 1, 1))),
        };
        var isGear = Gear(config, level) != null;
        var tomeCount = 1 + number / 5;
        return
        [
            own,
            .. isGear && number >= FIRST_WITH_GLYPHS
                ? [Draw($"glyphs-{rank}", (100 - GLYPH_CHANCE, ConsolationGold()), (GLYPH_CHANCE, PlayerReward.PlayerGlyphReward(GlyphType.RandomGlyph, rank)))]
                : (RewardBundleWithDrawAmount[])[],
            Draw($"tomes-{tomeCount}{(isGear ? "-of-any-class" : "")}", (3, ConsolationGold()), (2, Tomes(level.Category, tomeCount))),
        ];
    }

    RewardBundleWithDrawAmount Draw(string name, params IEnumerable<(int Weight, PlayerReward Find)> entries)
    {
        var label = $"dungeon-{name}";
        bundles.TryAdd(label, new()
        {
            label = label,
            rewardProbabilities = [.. entries.Select(entry => new RewardProbability { weight = entry.Weight, playerReward = entry.Find })]
        });
        return new(label, 1);
    }

    /// Two of a dungeon's possible rewards, weighted so that the average value of a random draw is exactly `worth`.
    static IEnumerable<(int, PlayerReward)> Between((PlayerReward Find, float Worth)[] finds, float worth)
    {
        const int ALL = 1000;
        var next = Array.FindIndex(finds, find => find.Worth > worth);
        var (low, high) = (finds[next - 1], finds[Math.Min(next + 1, finds.Length - 1)]);
        var chance = (int)MathF.Round(ALL * (worth - low.Worth) / (high.Worth - low.Worth));
        return [(ALL - chance, low.Find), (chance, high.Find)];
    }

    /// The artifacts that a dungeon's level can give. They have the usual rank for this level, or one rank higher. Higher levels and difficulties give more
    /// extra sub-stats. Null for dungeons without artifacts.
    static ArtifactRewardMutationData? Gear(DungeonConfig config, DungeonLevelBalance level)
    {
        var isAccessory = level.Category == RovuvodeCategory.Accessories;
        if (!isAccessory && level.Category != RovuvodeCategory.Artifacts) return null;
        var (rank, luck) = (RankOf(level), level.Number / 5 + 3 * (int)level.Difficulty);
        int[] hammers = [70 - 6 * luck, 20 + 2 * luck, 7 + 2 * luck, 2 + luck, 1 + luck];
        return ArtifactRewardMutationData.Of(
            isAccessory ? AccessoriesOf(config) : [.. config.Sets.Select(set => new Weighted<int> { Value = set.Id, Weight = 1 })],
            rank, isAccessory ? accessories : ArtifactTypeExtensions.AllValidArtifactValues, hammers);
    }

    /// The artifact sets of accessories, weighted so that most accessories belong to no set.
    static List<Weighted<int>> AccessoriesOf(DungeonConfig config) =>
    [
        .. from faction in config.Type.ToFactionGroup()!.Value.GetFactions()
           from groupId in Enum.GetValues<ArtifactGroupId>()
           select new Weighted<int> { Value = AccessorySetFactory.IdOf(faction, groupId), Weight = groupId == ArtifactGroupId.NoGroup ? 16 : 1 },
    ];

    static int RankOf(DungeonLevelBalance level) => Math.Min(MAX_RANK, 1 + level.HeroLevel / LEVELS_PER_RANK);

    /// A small amount of gold, which the player gets if a random draw in a dungeon doesn't give the better reward.
    static PlayerReward ConsolationGold() => new(RewardType.gold, 10);

    /// Creates a reward of experience tomes for heroes. In dungeons that aren't for a certain hero class, these are tomes whose class is only determined when
    /// the player gets them.
    static PlayerReward Tomes(RovuvodeCategory category, int amount) => category is RovuvodeCategory.Potions or RovuvodeCategory.DragonFood
        ? new(RewardType.item, amount, ITEM_ID_XP_TOME_FAITH, PurchaseableItemTypes.XpTome)
        : new(RewardType.item, amount, ITEM_ID_XP_TOME_MYSTERY, PurchaseableItemTypes.InstantItem);

    static PlayerReward Potion(PotionType type, int amount = 1)
        => new(RewardType.item, amount, PotionClassAndTypeToItemId(type, PotionClass.Wisdom), PurchaseableItemTypes.Potion);
    static PlayerReward Food(DragonFoodSize size, int amount = 1)
        => new(RewardType.item, amount, ColorAndSizeToDragonFoodItemId(DragonFoodColor.Red, size), PurchaseableItemTypes.DragonFood);
    static PlayerReward Rune(TalentItemType type)
        => new(RewardType.item, 1, RoleCategoryAndTypeToItemId(type, CharacterRoleCategory.Melee), PurchaseableItemTypes.TalentItem);
}
