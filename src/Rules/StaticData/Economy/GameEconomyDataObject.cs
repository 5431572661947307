using Game.Arena;
using Game.Artifacts;
using Game.Characters.Growth;
using Game.Characters.Talents;
using Game.Dragons;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.StaticData.Economy;

/// The prices and rates of the game, from economy.json.
[Table("players/economy.json")]
public sealed class GameEconomyDataObject
{
    // Settings for currencies
    public int newGameGold { get; init; } = 3000;
    public int goldPerDiamond { get; init; } = 100;

    /// The price in diamonds for each price tier of the shop's offers.
    public IReadOnlyList<int> diamondsCostPerOfferTier { get; init; } = [];
    public int diamondsCostPerInstantTraining { get; init; } = 10;
    public IReadOnlyList<ChestDiamondCostPerSecond> chestDiamondCost { get; init; } = [];
    public WelcomeBackData welcomeBackData { get; init; } = new();
    public DailyDiamondsEconomy DailyDiamondsEconomy { get; init; } = new();
    public DeckOfFateEconomy DeckOfFateEconomy { get; init; } = new();

    // Settings for heroes
    public ArmyCapDataObject armyCapData { get; init; } = new();

    /// The rank with which heroes of each rarity start, at least 1.
    public PerRarityData<int> characterInitialRankPerRarity { get; init; } = new();
    public PerRarityData<float> rankUpGoldCostMultiplierPerRarityMap { get; init; } = new();
    public PerRarityData<float> trainingGoldCostMultiplierPerRarityMap { get; init; } = new();

    /// The gold price of a hero's next training point, by the number of points that he already has. Points beyond the list cost as much as the last one.
    public IReadOnlyList<int> upgradePointsGoldCosts { get; init; } = [];
    public IReadOnlyList<int> heroPointsGoldCosts { get; init; } = [];
    public HeroPointsCostConfig HeroPointsCostConfig { get; init; } = new();
    public TalentTreeCostData TalentTreeCosts { get; } = new();
    public PerRarityData<int> abilityUpgradeCostPerCharacterRarity { get; init; } = new();
    public GameEconomyLevelUpAltarData levelUpAltarData { get; init; } = new();
    public int goldCostForMegaHeroSoulUse { get; init; }

    /// The number of potions or runes of the lowest type that are combined to one of the next type.
    public int lesserToGreaterPotionsCost { get; init; } = 3;
    public int greaterToSuperiorPotionsCost { get; init; } = 3;
    public int lesserToGreaterGoldCost { get; init; } = 200;
    public int greaterToSuperiorGoldCost { get; init; } = 1000;
    public BookOfHeroesEconomyData bookOfHeroesData { get; init; } = new();
    public FusionEconomy FusionEconomy { get; init; } = new();

    // Settings for dragons
    public DragonUpgradeCosts dragonUpgradeCosts { get; init; } = new();
    public PerRarityData<int> dragonAbilityUpgradeCostPerCharacterRarity { get; init; } = new();
    public GameEconomyDragonLevelUpAltarData dragonLevelUpAltarData { get; init; } = new();
    public DragonFoodXpValues DragonFoodXpValues { get; init; } = new();
    public PerRarityData<int> DragonShardCostPerRarity { get; init; } = new();
    public int LegendaryDragonShardsStock { get; init; }
    public IReadOnlyList<DragonShopCategoryData> DragonShopCategories { get; init; } = [];
    public PerRarityData<CoinsPerRarity?> DragonSummonCoinsConfig { get; init; } = new();

    // Settings for battles
    /// The experience of heroes who have died in the battle is multiplied by this factor.
    public float deadHeroXpPenaltyModifier { get; init; } = .5f;

    /// The factor by which a campaign stage's experience is multiplied before it counts for the player's own level.
    public float playerLevelCampaignMultiplier { get; init; } = .14f;
    public float playerLevelDungeonsMultiplier { get; init; } = .33f;
    public IReadOnlyList<float> VazovidiEnemiesWaveLevelMultipliers { get; init; } = [.8f, .9f, 1];
    public int rovuvodeUnlockDiamondsCost { get; init; } = 200;
    public int rovuvodeUnlockDurationHours { get; init; } = 24;
    public int generalRovuvodeGracePeriodHours { get; init; } = 168;
    public int accessoriesRovuvodeGracePeriodHours { get; init; } = 24;
    public int SeasonalBattleCurrencyCap { get; init; } = 5;

    /// The gold for each dragon egg that is left when its season ends.
    public int MissedSeasonalEggsToGoldRatio { get; init; } = 500;

    // Settings for the arena
    public PerRuzOriTierData<RuzOriVictoryMilestonesConfiguration?> milestonesPerTier { get; init; } = new();
    public RuzOriBotSelectionConfiguration arenaBotSelectionConfiguration { get; init; } = new();

    // Settings for artifacts
    public GameEconomyArtifactsData artifactsData { get; init; } = new();

    /// The base price of artifacts in the guild shop. It is multiplied by factors for the artifact's type, its rank and the number of its additional
    /// attributes.
    public float ArtifactCostMultConst { get; init; } = 100;
    public PerArtifactTypeData<float> ArtifactCostMultPerType { get; init; } = new();
    public IReadOnlyList<float> ArtifactCostMultPerRank { get; init; } = [1, 1, 2, 4, 8, 14, 24];
    public IReadOnlyList<float> ArtifactCostMultPerHammer { get; init; } = [1, 1.3f, 1.7f, 2.2f, 3];
}
