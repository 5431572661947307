/*
 * Missions about what the player owns: heroes, dragons, equipped artifacts, fusions and pillar
 * bonuses. Most derive from RosterQueryMission and pass a condition to its CountHeroes, which
 * counts the matching heroes and limits the result to the target. Optional filters such as faction
 * or role are taken from the first entry of the dto's lists when the mission is created, so they
 * don't rotate between goals. The results are computed from the current state on each call, so
 * they can also go down, for example when an artifact is taken off.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Missions.Templates;
using Game.Pillars;
using Game.Players;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

/// Base class of missions that check the player's heroes and dragons. Requirements that aren't set match all of them.
public abstract class RosterQueryMission(MissionDto definition, ILocalPlayerProvider localPlayerProvider) : Mission(definition), IQueryMission
{
    /// <summary>
    /// Implementations must cope with Player being null. Those below return 0 in that case.
    /// </summary>
    public abstract int QueryCondition();

    /// <summary>
    /// Looked up on each access and not kept, so a mission created before the player is available
    /// still finds the player later.
    /// </summary>
    protected IPlayer? Player => localPlayerProvider.LocalPlayer;

    /// The number of the player's heroes that match, limited to the mission's target.
    protected int CountHeroes(Func<ICharacter, bool> fits) => Math.Min(FirstTarget, Player?.AllCharacters.Count(fits) ?? 0);
}

/// <summary>
/// Requires heroes with a minimum ascension level, optionally of one class and one faction.
/// </summary>
public sealed class QueryAscendHero(MissionDto definition, ILocalPlayerProvider localPlayerProvider) : RosterQueryMission(definition, localPlayerProvider)
{
    /// <summary>
    /// Null if the mission lists no faction, which lets heroes of every faction count.
    /// </summary>
    readonly CharacterFaction? faction = definition.optionalCharacterFaction.At(0);

    public CharacterClasses? characterClass { get; } = definition.optionalCharacterClass.At(0);

    public override string SubdivisionId => field ??= $"{dto.level}-{FirstTarget}-{characterClass}-{faction}";

    protected override IEnumerable<PlaceholderValue> NameValues =>
        [("HeroesCount", FirstTarget), ("AscensionLevel", dto.level), ("class", characterClass?.Translate(wrapWithIconAndLink: true) ?? "")];

    /// <summary>
    /// An unset filter is replaced by the hero's own value, so the comparison is true for every
    /// hero. With a class set and no faction, only the class and the ascension level decide.
    /// </summary>
    public override int QueryCondition() => CountHeroes(hero =>
        hero.AscensionLevel >= dto.level && (characterClass ?? hero.ClassId) == hero.ClassId && (faction ?? hero.Faction) == hero.Faction);
}

public sealed class QueryGetHeroesInRank(MissionDto definition, ILocalPlayerProvider localPlayerProvider) : RosterQueryMission(definition, localPlayerProvider)
{
    readonly CharacterFaction? faction = definition.optionalCharacterFaction.At(0);

    /// <summary>
    /// An unset faction leaves the last part empty, as in "5-3-" for three heroes of rank 5.
    /// </summary>
    public override string SubdivisionId => field ??= $"{dto.heroRank}-{FirstTarget}-{faction}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("Rank", dto.heroRank), ("Amount", FirstTarget)];

    /// <summary>
    /// The rank is a minimum, so heroes above it count as well.
    /// </summary>
    public override int QueryCondition() => CountHeroes(hero => hero.Rank >= dto.heroRank && (faction ?? hero.Faction) == hero.Faction);
}

public sealed class QueryGetDragonsInRank(MissionDto definition, ILocalPlayerProvider localPlayerProvider) : RosterQueryMission(definition, localPlayerProvider)
{
    public override string SubdivisionId => field ??= $"{dto.heroRank}-{dto.level}-{FirstTarget}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("Rank", dto.heroRank), ("Level", dto.level), ("Amount", FirstTarget)];

    /// <summary>
    /// One dragon must meet both the rank and the level. CountHeroes only looks at heroes, so the
    /// limit to the target and the case of no player are handled here again.
    /// </summary>
    public override int QueryCondition() =>
        Math.Min(FirstTarget, Player?.AllDragons.Count(dragon => dragon.Rank >= dto.heroRank && dragon.Level >= dto.level) ?? 0);
}

/// Requires heroes with a certain level. The required rank is only used to display the level.
public sealed class QueryMissionUpgradeHeroesToLevel(MissionDto definition, ILocalPlayerProvider localPlayerProvider)
    : RosterQueryMission(definition, localPlayerProvider)
{
    readonly ObjectRarity? rarity = definition.rarity.Count == 0 ? null : definition.rarity[0];

    public CharacterRole? heroRole { get; } = definition.heroRole.At(0);

    public override string SubdivisionId => field ??= $"{dto.level}-{FirstTarget}-{heroRole}-{rarity}";

    /// <summary>
    /// The name shows a level computed from the required level and rank, while QueryCondition
    /// compares heroes with the plain dto.level. The two numbers needn't be equal.
    /// </summary>
    protected override IEnumerable<PlaceholderValue> NameValues =>
        [("HeroesCount", FirstTarget),
            ("Level", CharacterGrowthExtensions.ComputeDisplayLevel(dto.level, dto.heroRank, isDragon: false)), ("Rank", dto.heroRank)];

    /// <summary>
    /// Compares the level stored in the hero's data, not the displayed one. Role and rarity only
    /// restrict the heroes if they are set.
    /// </summary>
    public override int QueryCondition() => CountHeroes(hero =>
        hero.Data.level >= dto.level && (heroRole ?? hero.Role) == hero.Role && (rarity ?? hero.Rarity) == hero.Rarity);
}

/// <summary>
/// Requires heroes who have reached a certain talent tier, optionally of one role category.
/// </summary>
public sealed class QueryMissionUnlockTalentTier(MissionDto definition, ILocalPlayerProvider localPlayerProvider)
    : RosterQueryMission(definition, localPlayerProvider)
{
    readonly CharacterRoleCategory? heroCategory = definition.optionalCharacterCategory.At(0);

    protected override IEnumerable<PlaceholderValue> NameValues =>
    [
        .. Counted("heroesCount", FirstTarget, "heroesAmount", "General.CountHeroes"),
        ("Tier", dto.level), ("Amount", FirstTarget), ("heroCategory", heroCategory?.Translate() ?? ""),
    ];

    /// <summary>
    /// The tier is measured by the number of talents the hero has: three talents satisfy tier 3.
    /// Heroes have no category of their own, so it is derived from their role.
    /// </summary>
    public override int QueryCondition() => CountHeroes(hero =>
        hero.ContextData.CharacterTalents.Count >= dto.level && (heroCategory is null || hero.Role.ToCategory() == heroCategory));
}

/// A mission that is completed when any hero of a certain rarity has an upgraded ability.
public sealed class QueryMissionUpgradeAbility(MissionDto definition, ILocalPlayerProvider localPlayerProvider)
    : RosterQueryMission(definition, localPlayerProvider)
{
    /// <summary>
    /// Without a listed rarity the mission is about common heroes, not about heroes of any rarity.
    /// </summary>
    readonly ObjectRarity rarity = definition.rarity.At(0) ?? ObjectRarity.Common;

    public override string SubdivisionId => $"{rarity}";

    /// <summary>
    /// The rarity must match exactly, and one upgraded ability on one hero is enough. More of them
    /// don't raise the result above 1.
    /// </summary>
    public override int QueryCondition() => Player?.AllCharacters.Any(hero => hero.Rarity == rarity && hero.Data.AbilityUpgrades.Count > 0) == true ? 1 : 0;
}

/// Requires heroes with a certain number of matching artifacts. If an attribute is required, the artifacts can belong to any set.
public sealed class QueryMissionEquipHeroWithArtifacts(MissionDto definition, ILocalPlayerProvider localPlayerProvider, IPlayerArtifactsManager artifacts)
    : RosterQueryMission(definition, localPlayerProvider)
{
    /// <summary>
    /// If unset, artifacts of every rank from 0 up fit, and the mission's name shows rank 1.
    /// </summary>
    readonly int? artifactRank = definition.optionalMinRank.At(0);

    public CharacterRole? heroRole { get; } = definition.heroRole.At(0);
    public CharacterStatType? statType { get; } = definition.statType.At(0);
    /// <summary>
    /// 0 stands for any set. A required attribute forces it to 0, even if the definition names a
    /// set.
    /// </summary>
    public int artifactSetId { get; } = definition.statType.Count == 0 ? definition.artifactSetId : 0;
    public IReadOnlyList<ArtifactType> artifactTypes => dto.artifactTypes;
    public int artifactsAmount => dto.artifactsAmount;
    public int artifactMinLevel => dto.artifactMinLevel;

    /// The hero that is shown first when the player follows the mission's button.
    public int prioritizedCharacterId => dto.characterId;

    public override string SubdivisionId => field ??= $"{heroRole}-{artifactSetId}-{artifactsAmount}-{artifactMinLevel}-{FirstTarget}-{statType}";

    protected override IEnumerable<PlaceholderValue> NameValues =>
    [
        .. Counted("artifactCount", artifactsAmount, "artifactAmount", "General.CountArtifacts"),
        .. Counted("heroesCount", FirstTarget, "heroesAmount", "General.CountHeroes"),
        ("ArtifactCount", artifactsAmount), ("HeroesCount", FirstTarget), ("ArtifactLevel", artifactMinLevel), ("rank", artifactRank ?? 1),
        .. base.NameValues,
    ];

    /// <summary>
    /// The artifacts are counted per hero and not added up across heroes. With 4 artifacts and a
    /// target of 2, two heroes need 4 fitting artifacts each; a hero with 3 adds nothing.
    /// </summary>
    public override int QueryCondition() => CountHeroes(hero => (heroRole ?? hero.Role) == hero.Role && CountFitting(hero) >= artifactsAmount);

    /// The number of the hero's equipped artifacts that fulfil the quest's conditions.
    public int CountFitting(ICharacter hero) => hero.Data.equippedArtifacts?.Count(id => artifacts.GetArtifact(id) is { } artifact && Fits(artifact)) ?? 0;

    /// <summary>
    /// A single artifact has to meet all the conditions. A set id of 0, an empty type list and an
    /// unset attribute each accept everything. If an attribute is required, an artifact without a
    /// primary modifier doesn't fit, because null never equals the required value.
    /// </summary>
    bool Fits(ArtifactInstanceData artifact) =>
        (artifactSetId == 0 || artifact.artifactSetId == artifactSetId)
        && (artifactTypes.Count == 0 || artifactTypes.Contains(artifact.artifactType))
        && (statType is null || artifact.primaryModifier?.ModifierType.ToStatType() == statType)
        && artifact.level >= artifactMinLevel && artifact.rank >= (artifactRank ?? 0);
}

public sealed class QueryMissionFuseHero(MissionDto definition, ILocalPlayerProvider localPlayerProvider) : RosterQueryMission(definition, localPlayerProvider)
{
    public int CharacterId => dto.characterId;

    public override string SubdivisionId => $"{CharacterId}";

    protected override IEnumerable<PlaceholderValue> NameValues
        => [.. base.NameValues, ("heroName", DataLoader.GetCharactersBaseDataByID(CharacterId).LocalizedName)];

    /// <summary>
    /// Returns the full number of recorded fusions of this hero without limiting it to the target.
    /// A hero without an entry gives 0.
    /// </summary>
    public override int QueryCondition() => Player?.data.FusedAmountPerCharacterId.GetValueOrDefault(CharacterId) ?? 0;
}

public sealed class QueryCompleteDragonFusionLevel(MissionDto definition, ILocalPlayerProvider localPlayerProvider)
    : RosterQueryMission(definition, localPlayerProvider)
{
    public int FusionEventId => dto.fusionEventId;

    public override string SubdivisionId => field ??= $"{FusionEventId}-{dto.level}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("Level", dto.level)];

    /// <summary>
    /// The limit is dto.level and not the first target, because progress is measured in completed
    /// sub-fusions. With level 3 and 5 completed ones the result is 3. It is 0 if the player has no
    /// entry for this event.
    /// </summary>
    public override int QueryCondition() =>
        Math.Min(dto.level, Player?.data.DragonFusionEventInstances.Find(fusion => fusion.eventId == FusionEventId)?.timesSubFusionsCompleted ?? 0);
}

/// <summary>
/// Requires a number of pillar bonuses with a minimum level. It derives directly from Mission
/// because it asks the pillar manager and not the player's roster.
/// </summary>
public sealed class QueryMissionUpgradeAnyPillarsOfPowerBonusToLevel(MissionDto definition, IPillarsOfPowerManager? pillars = null)
    : Mission(definition), IQueryMission
{
    protected override IEnumerable<PlaceholderValue> NameValues => [("Amount", FirstTarget), ("Level", dto.level)];

    /// <summary>
    /// The bonuses of all classes are pooled before counting. With a target of 3 and level 10, two
    /// bonuses of one class and one of another are enough. Without a manager each class contributes
    /// an empty list, so the result is 0.
    /// </summary>
    public int QueryCondition() => Math.Min(FirstTarget,
        Enum.GetValues<CharacterClasses>().SelectMany(characterClass => pillars?.GetItemsForClass(characterClass) ?? [])
            .Count(bonus => bonus.level >= dto.level));
}
