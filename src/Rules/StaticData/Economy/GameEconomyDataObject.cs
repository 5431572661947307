using Game.Arena;
using Game.Artifacts;
using Game.Characters.Growth;
using Game.Characters.Talents;
using Game.Dragons;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.StaticData.Economy;

/// The prices and rates of the game: economy.json.
[Table("players/economy.json")]
public sealed class GameEconomyDataObject
{
    // The purse
    public int newGameGold { get; init; } = 3000;
    public int goldPerDiamond { get; init; } = 100;

    /// By the tier of an offer.
    public IReadOnlyList<int> diamondsCostPerOfferTier { get; init; } = [];
    public int diamondsCostPerInstantTraining { get; init; } = 10;
    public IReadOnlyList<ChestDiamondCostPerSecond> chestDiamondCost { get; init; } = [];
    public WelcomeBackData welcomeBackData { get; init; } = new();
    public DailyDiamondsEconomy DailyDiamondsEconomy { get; init; } = new();
    public DeckOfFateEconomy DeckOfFateEconomy { get; init; } = new();

    // Heroes
    public ArmyCapDataObject armyCapData { get; init; } = new();

    /// The rank at which a hero joins; nobody begins below the first.
    public PerRarityData<int> characterInitialRankPerRarity { get; init; } = new();
    public PerRarityData<float> rankUpGoldCostMultiplierPerRarityMap { get; init; } = new();
    public PerRarityData<float> trainingGoldCostMultiplierPerRarityMap { get; init; } = new();

    /// The first entry is the price of the first point; beyond the last one the price stays.
    public IReadOnlyList<int> upgradePointsGoldCosts { get; init; } = [];
    public IReadOnlyList<int> heroPointsGoldCosts { get; init; } = [];
    public HeroPointsCostConfig HeroPointsCostConfig { get; init; } = new();
    public TalentTreeCostData TalentTreeCosts { get; } = new();
    public PerRarityData<int> abilityUpgradeCostPerCharacterRarity { get; init; } = new();
    public GameEconomyLevelUpAltarData levelUpAltarData { get; init; } = new();
    public int goldCostForMegaHeroSoulUse { get; init; }

    /// How many potions make one of the next strength, and the gold for it. Runes cost the same.
    public int lesserToGreaterPotionsCost { get; init; } = 3;
    public int greaterToSuperiorPotionsCost { get; init; } = 3;
    public int lesserToGreaterGoldCost { get; init; } = 200;
    public int greaterToSuperiorGoldCost { get; init; } = 1000;
    public BookOfHeroesEconomyData bookOfHeroesData { get; init; } = new();
    public FusionEconomy FusionEconomy { get; init; } = new();

    // Dragons
    public DragonUpgradeCosts dragonUpgradeCosts { get; init; } = new();
    public PerRarityData<int> dragonAbilityUpgradeCostPerCharacterRarity { get; init; } = new();
    public GameEconomyDragonLevelUpAltarData dragonLevelUpAltarData { get; init; } = new();
    public DragonFoodXpValues DragonFoodXpValues { get; init; } = new();
    public PerRarityData<int> DragonShardCostPerRarity { get; init; } = new();
    public int LegendaryDragonShardsStock { get; init; }
    public IReadOnlyList<DragonShopCategoryData> DragonShopCategories { get; init; } = [];
    public PerRarityData<CoinsPerRarity?> DragonSummonCoinsConfig { get; init; } = new();

    // Battles
    /// How much less a hero learns who fell.
    public float deadHeroXpPenaltyModifier { get; init; } = .5f;

    /// The player's own share of the experience of a stage.
    public float playerLevelCampaignMultiplier { get; init; } = .14f;
    public float playerLevelDungeonsMultiplier { get; init; } = .33f;
    public IReadOnlyList<float> VazovidiEnemiesWaveLevelMultipliers { get; init; } = [.8f, .9f, 1];
    public int rovuvodeUnlockDiamondsCost { get; init; } = 200;
    public int rovuvodeUnlockDurationHours { get; init; } = 24;
    public int generalRovuvodeGracePeriodHours { get; init; } = 168;
    public int accessoriesRovuvodeGracePeriodHours { get; init; } = 24;
    public int SeasonalBattleCurrencyCap { get; init; } = 5;

    /// For eggs that the player still has when their season ends.
    public int MissedSeasonalEggsToGoldRatio { get; init; } = 500;

    // The arena
    public PerRuzOriTierData<RuzOriVictoryMilestonesConfiguration?> milestonesPerTier { get; init; } = new();
    public RuzOriBotSelectionConfiguration arenaBotSelectionConfiguration { get; init; } = new();

    // Artifacts
    public GameEconomyArtifactsData artifactsData { get; init; } = new();

    /// The guild shop multiplies these: a constant, by kind, by rank, by the number of extra attributes.
    public float ArtifactCostMultConst { get; init; } = 100;
    public PerArtifactTypeData<float> ArtifactCostMultPerType { get; init; } = new();
    public IReadOnlyList<float> ArtifactCostMultPerRank { get; init; } = [1, 1, 2, 4, 8, 14, 24];
    public IReadOnlyList<float> ArtifactCostMultPerHammer { get; init; } = [1, 1.3f, 1.7f, 2.2f, 3];
}
