using Game.Arena;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Dungeons;
using Game.GuildBosses;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Tutorials;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Missions.Templates;

/// The definition of a mission, which is a task in a quest or an event. Each type of mission only uses the properties that concern it.
public sealed record MissionDto
{
    public MissionType missionType { get; init; }
    public int counter { get; init; }
    public IReadOnlyList<MissionGoal> goals { get; init; } = [];

    /// The localization key of the mission's name. By default it depends on the type.
    public string name { get => field ?? $"Missions.{missionType}"; init; }
    public string? description { get; init; }

    /// The condition for offering the mission. In most cases only the player's level.
    public QuestAvailability? unlockCondition { get => field ?? (levels is null ? null : ForLevels()); init; }
    public IntRange? levels { get; init; }
    public DailyAvailability days { get; init; }

    public string? subdivisionId { get; init; }
    public bool flag { get; init; }
    public bool shouldShowTutorialHand { get; init; }
    public IReadOnlyList<StoryState> startedDialog { get; init; } = [];
    public IReadOnlyList<StoryState> completedDialog { get; init; } = [];

    // The places that the mission is about
    public string? stageId { get; init; }
    public SagaDifficulty difficulty { get; init; }
    public int episode { get; init; }
    public int level { get; init; }
    public int minDungeonLevel { get; init; }
    public RovuvodeType dungeonType { get; init; }
    public IReadOnlyList<RovuvodeType> optionalDungeonType { get; init; } = [];
    public IReadOnlyList<RovuvodeCategory> optionalDungeonCategory { get; init; } = [];
    public GuildBossDifficulty guildBossDifficulty { get; init; }
    public GuildBossCategory guildBossCategory { get; init; }
    public GuildBossType guildBossType { get; init; }
    public TierType tierType { get; init; }
    public IReadOnlyList<string> uniqueIds { get; init; } = [];
    public int fusionEventId { get; init; }

    /// The id of the building site that the mission is about.
    public string? structureInstance { get; init; }

    // The heroes that the mission is about
    public int characterId { get; init; }
    public int heroRank { get; init; }
    public IReadOnlyList<CharacterRole> heroRole { get; init; } = [];
    public IReadOnlyList<ObjectRarity> rarity { get; init; } = [];
    public IReadOnlyList<CharacterStatType> statType { get; init; } = [];
    public IReadOnlyList<CharacterClasses> optionalCharacterClass { get; init; } = [];
    public IReadOnlyList<CharacterRoleCategory> optionalCharacterCategory { get; init; } = [];
    public IReadOnlyList<CharacterFaction> optionalCharacterFaction { get; init; } = [];

    // The enemies and attacks that the mission is about
    public IReadOnlyList<CharacterFaction> optionalEnemyFaction { get; init; } = [];
    public IReadOnlyList<CharacterClasses> optionalEnemyClass { get; init; } = [];
    public IReadOnlyList<CharacterRoleCategory> optionalEnemyCategory { get; init; } = [];
    public IReadOnlyList<ObjectRarity> optionalEnemyRarity { get; init; } = [];
    public IReadOnlyList<CharacterRole> optionalEnemyRole { get; init; } = [];
    public IReadOnlyList<AbilityTargetingType> rangeType { get; init; } = [];
    public IReadOnlyList<AttackType> attackType { get; init; } = [];
    public BossType bossType { get; init; }
    public StatusEffectType statusEffect { get; init; }
    public IReadOnlyList<CharacterStatusBaseData> status { get; init; } = [];

    // The rewards and items that the mission is about
    public IReadOnlyList<PlayerReward> rewards { get; init; } = [];
    public PotionType potionType { get; init; }
    public DragonFoodSize dragonFoodSize { get; init; }
    public int artifactLevel { get; init; }
    public int artifactSetId { get; init; }
    public int artifactsAmount { get; init; } = 6;
    public int artifactMinLevel { get; init; }
    public ArtifactSetType artifactSetType { get; init; }
    public IReadOnlyList<ArtifactType> artifactTypes { get; init; } = [];
    public IReadOnlyList<ArtifactType> optionalArtifactType { get; init; } = [];
    public IReadOnlyList<int> optionalMinRank { get; init; } = [];
    public IReadOnlyList<int> optionalMaxRank { get; init; } = [];
    public int minHammers { get; init; }

    QuestAvailability ForLevels() => new()
    {
        dailyAvailability = days,
        isConditional = true,
        targetCount = ConditionTargetCount.PlayerLevelRange,
        comparator = Comparator.Equals,
        desiredCount = 1,
        levelsRange = levels,
    };
}
