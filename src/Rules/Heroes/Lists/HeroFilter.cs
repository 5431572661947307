/*
 * Connects each filter menu with the options it offers and the test that decides whether a
 * character matches the chosen one. HeroFilterSelection goes through ForHeroes or ForDragons,
 * depending on the character, and calls Test only for filters with a selected option, passing that
 * option's Data. HeroFilterOptionsDataProvider finds a filter by its type and runs its Options,
 * which are delegates so that nothing is translated before it is needed. For translates a battle
 * rule into the same kind of data, so its values must equal those in the options to be found
 * there.
 */
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Empire;
using Game.Stages;
using static Game.Characters.Statuses.CharacterStatusBaseData;
using static Game.Heroes.Lists.HeroFilterType;

namespace Game.Heroes.Lists;

/// A filter for lists of characters: its options, and which characters match a selected one.
public sealed record HeroFilter(HeroFilterType Type, Func<IEnumerable<SpriteFilterOption>> Options, Func<ICharacter, object, IEmpireManager, bool> Test)
{
    /// <summary>
    /// These filters are shared: ForDragons copies them under its own types, in part with other
    /// options. They must stay above both lists, because static initializers run in textual order
    /// and the lists would otherwise read null. The assignment filter calls the constructor
    /// directly, since its test needs the empire manager to look up a character's structure. If
    /// AssignmentOf returns null, Equals is false, so such a character is hidden whichever
    /// assignment is selected.
    /// </summary>
    static readonly HeroFilter
        classes = Of<CharacterClasses>(HeroesClassFilter, FilterOptions.Classes, (one, classId) => one.ClassId == classId),
        factions = Of<CharacterFactionOrGroup>(HeroesFactionOrGroupFilter, FilterOptions.Factions,
            (one, factionOrGroup) => factionOrGroup.DoesMatchCharacter(one.Faction)),
        ranks = Of<int>(HeroesRankFilter, FilterOptions.Ranks, (one, rank) => one.Rank == rank),
        rarities = Of<ObjectRarity>(HeroesRarityFilter, () => FilterOptions.Rarities(forDragons: false), (one, rarity) => one.Rarity == rarity),
        roles = Of<CharacterRoleOrCategory>(HeroesRoleFilter, FilterOptions.Roles, (one, role) => role.DoesMatchCharacter(one)),
        tasks = new(CharacterAssignment, () => FilterOptions.Assignments(forDragons: false), (one, task, empire) => task.Equals(AssignmentOf(one, empire)));

    /// The filters for heroes, in the order of their buttons.
    public static IReadOnlyList<HeroFilter> ForHeroes { get; } =
    [
        classes, factions, roles, rarities, ranks,
        Of<HeroTagType>(HeroesTagFilter, FilterOptions.Tags, (one, tag) => one.Data.TagType == tag),
        Of<CharacterStatusBaseData>(BuffsFilter, () => FilterOptions.Statuses(StatusEffectType.Buff), (one, status) => one.CanApplyStatus(status)),
        Of<CharacterStatusBaseData>(DebuffsFilter, () => FilterOptions.Statuses(StatusEffectType.Debuff), (one, status) => one.CanApplyStatus(status)),
        Of<AbilityTargetingType>(AttackTypeFilter, FilterOptions.Attacks, (one, attack) => one.HasAttackWithSpecificTargetType(attack)),
        tasks,
        Of<bool>(HeroesLockStateFilter, FilterOptions.LockStates, (one, isLocked) => one.IsSacrificeLocked() == isLocked),
    ];

    /// The filters for dragons. Dragons have no roles.
    public static IReadOnlyList<HeroFilter> ForDragons { get; } =
    [
        classes with { Type = DragonsClassFilter },
        factions with { Type = DragonsFactionOrGroupFilter },
        rarities with { Type = DragonsRarityFilter, Options = () => FilterOptions.Rarities(forDragons: true) },
        ranks with { Type = DragonsRankFilter },
        Of<ModifierType>(DragonsAuraFilter, FilterOptions.Auras, (one, stat) => one.ContextData.CharacterAuras.Any(aura => aura.Modifier.ModifierType == stat)),
        tasks with { Type = DragonsAssignmentFilter, Options = () => FilterOptions.Assignments(forDragons: true) },
    ];

    /// <summary>
    /// Finds a filter in either list. Null for types that have no entry there, such as HeroesSort,
    /// HeroesTypeFilter or DragonsRoleFilter. For those, HeroFilterSelection.Select stores the data
    /// without checking it against options, while HeroFilterOptionsDataProvider.OptionsOf throws.
    /// </summary>
    public static HeroFilter? Of(HeroFilterType type) => ForHeroes.Concat(ForDragons).FirstOrDefault(filter => filter.Type == type);

    /// The filters of the hero list and the dragon list that correspond to a battle rule, and the option to select in them. Null if no filter corresponds to
    /// the rule.
    public static (HeroFilterType Heroes, HeroFilterType Dragons, object Data)? For(BattleRule rule) => rule.Type switch
    {
        BattleRuleType.Class => (HeroesClassFilter, DragonsClassFilter, rule.ClassId),
        BattleRuleType.Faction => (HeroesFactionOrGroupFilter, DragonsFactionOrGroupFilter, CharacterFactionOrGroup.Create(rule.Faction)),
        BattleRuleType.FactionGroup => (HeroesFactionOrGroupFilter, DragonsFactionOrGroupFilter, CharacterFactionOrGroup.Create(rule.FactionGroup)),
        BattleRuleType.RoleCategory => (HeroesRoleFilter, DragonsRoleFilter, new CharacterRoleOrCategory(rule.RoleCategory)),
        BattleRuleType.Role => (HeroesRoleFilter, DragonsRoleFilter, new CharacterRoleOrCategory(rule.Role)),
        BattleRuleType.Rarity => (HeroesRarityFilter, DragonsRarityFilter, rule.Rarity),
        BattleRuleType.Rank => (HeroesRankFilter, DragonsRankFilter, rule.Rank),
        _ => null,
    };

    /// <summary>
    /// Wraps a typed test for filters that don't need the empire manager. The cast requires Data to
    /// be exactly a T: a rank boxed as a long would throw instead of being converted.
    /// HeroFilterSelection.Select keeps to this by storing the Data of an option that the filter
    /// itself offers.
    /// </summary>
    static HeroFilter Of<T>(HeroFilterType type, Func<IEnumerable<SpriteFilterOption>> options, Func<ICharacter, T, bool> test)
        => new(type, options, (one, data, _) => test(one, (T)data));

    /// The character's task, by which lists of characters can be filtered. Null for characters in the party or in training, who have none of these tasks but
    /// aren't available either.
    static CharacterAssignmentType? AssignmentOf(ICharacter character, IEmpireManager empire) => character.Status switch
    {
        CharacterWorldStatus.Reserves => CharacterAssignmentType.NotAssigned,
        CharacterWorldStatus.RuzOriArena => CharacterAssignmentType.RuzOriDefenseTeam,
        CharacterWorldStatus.AssignedToStructure when character.AssignedStructureId is [_, ..] id =>
            empire.GetOrCreateStructureManager(id)?.StructureType switch
            {
                EmpireStructureType.GoldMine => CharacterAssignmentType.GoldMine,
                EmpireStructureType.IronFoundry => CharacterAssignmentType.IronFoundry,
                EmpireStructureType.WoodMill => CharacterAssignmentType.WoodMill,
                EmpireStructureType.DefenseTower => CharacterAssignmentType.Tower,
                _ => null,
            },
        _ => null,
    };
}
