using System.Numerics;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.StaticData.Tables;
using Infrastructure.Localization;
using MemoryPack;

namespace Game.Summons;

/// The definition of a summon: its price, the possible rewards and their chances.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SummonConfigData
{
    RewardBundle? bundle;

    [MemoryPackOrder(0)] public int fixedId;
    [MemoryPackOrder(1)] public int sortingOrder;
    [MemoryPackOrder(4)] public PerRarityData<float>? categoryProbabilityMap;
    [MemoryPackOrder(5)] public List<CharacterClasses>? desiredClasses = [CharacterClasses.Faith, CharacterClasses.Force, CharacterClasses.Wisdom];
    [MemoryPackOrder(6)] public List<int>? predefinedDisplayCharacters;
    [MemoryPackOrder(7)] public PredefinedCharactersDisplayMode predefinedCharactersDisplayMode;
    [MemoryPackOrder(8)] public int guaranteedHeroEvery;
    [MemoryPackOrder(9)] public PerRarityData<int>? guaranteedHeroEveryPerRarityMap;
    [MemoryPackOrder(10)] public PerRarityData<int>? guaranteedFeaturedHeroEveryPerRarityMap;
    [MemoryPackOrder(12)] public bool isSeasonalSummon;
    [MemoryPackOrder(13)] public Cost? cost;
    [MemoryPackOrder(18)] public int amountOfMultiSummon = 10;
    [MemoryPackOrder(19)] public float discount = 0.1f;
    [MemoryPackOrder(21)] public bool shouldIgnoreArmyCap;
    [MemoryPackOrder(22)] public UnlockCondition? unlockCondition;
    [MemoryPackOrder(23)] public int iconSpriteIndex;
    [MemoryPackOrder(24)] public string? displayName;
    [MemoryPackOrder(25)] public string? descriptionText;
    [MemoryPackOrder(26)] public string? detailedDescriptionText;
    [MemoryPackOrder(27)] public string? disclaimerText;
    [MemoryPackOrder(28)] public BattleScenery backgroundsScenery = BattleScenery.Inn;
    [MemoryPackOrder(29)] public Vector4 outlineShadowAndTimerTint = new(243 / 255f, 134 / 255f, 25 / 255f, 1);
    [MemoryPackOrder(30)] public int firstSummonReward;
    [MemoryPackOrder(31)] public bool isTutorialSummon;
    [MemoryPackOrder(33)] public ObjectRarity[]? premiumRarities;
    [MemoryPackOrder(34)] public string? displayNameLocKey;
    [MemoryPackOrder(35)] public string? descriptionTextLocKey;
    [MemoryPackOrder(36)] public CharacterTypes type;
    [MemoryPackOrder(37)] public bool useCustomMaxCharactersInPartyForDupePrevention;
    [MemoryPackOrder(38)] public PerRarityData<int>? maxCharactersInPartyForDupePrevention;
    [MemoryPackOrder(39)] public bool shouldAllowConsecutiveDupesInRarity;
    [MemoryPackOrder(40)] public string? analyticsName;
    [MemoryPackOrder(41)] public PerRarityData<Weighted<int>[]?>? dragonShardsPerRarity;
    [MemoryPackOrder(42)] public PlayerReward[]? predefinedSummonRewards;
    [MemoryPackOrder(43)] public DragonSummonBackgroundType dragonBackgroundType;
    [MemoryPackOrder(44)] public int[]? specificallyAllowedCharacters;
    [MemoryPackOrder(45)] public PerRarityData<CharacterIdWrapper[]?>? exclusiveCharactersPerRarity;
    [MemoryPackOrder(46)] public List<MilestoneReward>? milestoneRewards;
    [MemoryPackOrder(47)] public int uiFeaturedCharacterId;
    [MemoryPackOrder(48)] public bool shouldHideInTavern;
    [MemoryPackOrder(49)] public bool isHeroPoolSummon;

    /// The colour of the summon's panel, badge and tooltips. The content sets this property; it is serialized as the vector outlineShadowAndTimerTint.
    [MemoryPackIgnore]
    public RgbaColor Tint
    {
        get => new((byte)(outlineShadowAndTimerTint.X * 255), (byte)(outlineShadowAndTimerTint.Y * 255),
            (byte)(outlineShadowAndTimerTint.Z * 255), byte.MaxValue);
        set => outlineShadowAndTimerTint = new Vector4(value.R, value.G, value.B, value.A) / byte.MaxValue;
    }

    [MemoryPackIgnore] public bool HasTimeLimit => isSeasonalSummon || isHeroPoolSummon;
    [MemoryPackIgnore] public bool IsDragonSummon => type == CharacterTypes.CharacterTypeDragon;
    [MemoryPackIgnore] public string DisplayName => (displayNameLocKey ?? "").Translate();
    [MemoryPackIgnore] public string DescriptionText => (descriptionTextLocKey ?? "").Translate();

    /// All characters that the summon can give, with equal weights within a rarity. The result is cached, so a copy of the definition is needed when the
    /// seasonal heroes change.
    public RewardBundle GetPossibleRewards(IReadOnlyCollection<int>? seasonalHeroes)
    {
        if (bundle is { rewardProbabilities.Length: > 0 }) return bundle;
        return bundle = new()
        {
            rewardProbabilities =
            [
                .. from character in DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
                   where character.type == type && categoryProbabilityMap?[character.Rarity] > 0
                       && (isHeroPoolSummon ? character.IsShardCharacter : CanSummon(character, seasonalHeroes ?? []))
                   select new RewardProbability { playerReward = AsReward(character.id), weight = 1 },
            ],
        };
    }

    /// True if a hero or a rarity is guaranteed after a number of summons, which changes the chances.
    [MemoryPackIgnore]
    public bool MakesPromises
        => guaranteedHeroEvery > 0 || ObjectRarityExtension.OBJECT_RARITY_ORDER.Any(rarity => SafeGuaranteeHeroEveryPerRarity(rarity) > 0);

    /// True if the chances depend on previous results, because of guarantees or excluded duplicates.
    [MemoryPackIgnore] public bool DoChancesShift => MakesPromises || !shouldAllowConsecutiveDupesInRarity;

    public int SafeGuaranteeHeroEveryPerRarity(ObjectRarity objectRarity) => guaranteedHeroEveryPerRarityMap?[objectRarity] ?? 0;
    public int SafeGuaranteeFeaturedHeroEveryPerRarity(ObjectRarity objectRarity) => guaranteedFeaturedHeroEveryPerRarityMap?[objectRarity] ?? 0;

    /// Creates a copy for the player's data, where some values differ. Its lists and tables are shared, since they are never modified.
    public SummonConfigData GetCopy()
    {
        var copy = (SummonConfigData)MemberwiseClone();
        copy.bundle = null;
        return copy;
    }

    bool CanSummon(CharacterBaseData character, IReadOnlyCollection<int> seasonalHeroes) =>
        !character.IsShardCharacter && desiredClasses?.Contains(character.classId) == true
        && (!character.shouldExcludeFromSummon || seasonalHeroes.Contains(character.id) || specificallyAllowedCharacters?.Contains(character.id) == true)
        && (exclusiveCharactersPerRarity?[character.Rarity] is not { Length: > 0 } chosen || chosen.Any(one => one.characterId == character.id));

    /// The entry for a character in the list of possible rewards. Its level is the maximum for display, except for shards; new characters start at their
    /// initial level.
    PlayerReward AsReward(int characterId) => isHeroPoolSummon
        ? PlayerReward.PlayerRewardHero(characterId)
        : PlayerReward.PlayerRewardHero(characterId, heroLevel: IsDragonSummon ? 100 : 210, heroRank: 6);
}
