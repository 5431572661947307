/*
 * Builds the entries of the filter menus, mostly from enums, static data or the player's
 * characters, as SpriteFilterOption records. HeroFilter holds most of these methods as delegates,
 * and HeroFilterOptionsDataProvider runs them on first use and keeps the result per language,
 * because names are translated while the options are built. An option's Data is what the tests in
 * HeroFilter receive, so its type must be the one that the matching test casts to. Ids come from
 * enum numbers, ranks or positions, depending on the list, so they only tell options apart within
 * one list.
 */
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Players;
using Game.StaticData;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Wording.GameConsts.Characters;

namespace Game.Heroes.Lists;

/// The options of each filter for lists of heroes, in the current language. The first one is always "all".
public static class FilterOptions
{
    public static IEnumerable<SpriteFilterOption> Classes() =>
    [
        All("AllHeroes.Filter.AllClasses", "AllHeroes.Filter.Classes"),
        .. CharacterClassesExtensions.VALUES.Select(classId =>
            new SpriteFilterOption((int)classId, CharacterClassAndTypeIcons.GetRegularClassIcon(classId), classId.Translate(), classId)),
    ];

    /// <summary>
    /// Puts the faction groups before the single factions, each part sorted by translated name. The
    /// result is a lazy query that is rebuilt on each enumeration; HeroFilterOptionsDataProvider
    /// copies it into an array.
    /// </summary>
    public static IEnumerable<SpriteFilterOption> Factions()
    {
        // Sorts by the rules of the selected language rather than by character codes, so that
        // accented letters and capitals land where readers expect them.
        var byName = StringComparer.Create(Texts.Language.GetCulture(), ignoreCase: true);
        // The Id of 0 is only a placeholder here and for the factions below, since the final
        // position is known only after sorting.
        var groups = Enum.GetValues<FactionGroup>().Select(group =>
            new SpriteFilterOption(0, CharacterFactionIcons.GetIcon(group), group.Translate(), CharacterFactionOrGroup.Create(group)));
        var factions = CharacterFactionExtenstion.BOOK_SORTED_FACTIONS.Select(faction =>
            new SpriteFilterOption(0, CharacterFactionIcons.GetIcon(faction), faction.Translate(), CharacterFactionOrGroup.Create(faction)));
        // Numbers the options across both parts: with two groups, they get 0 and 1, and the first
        // faction gets 2. The "all" option is added after the numbering, so it keeps its Id of -1.
        // As the order depends on the language, so do these Ids.
        return groups.OrderBy(option => option.Text, byName).Concat(factions.OrderBy(option => option.Text, byName))
            .Select((option, index) => option with { Id = index }).Prepend(All("AllHeroes.Filter.AllFactions", "AllHeroes.Filter.Factions"));
    }

    /// <summary>
    /// The rank serves as Id and as Data. It must stay an int, since the rank test in HeroFilter
    /// unboxes it as one.
    /// </summary>
    public static IEnumerable<SpriteFilterOption> Ranks() =>
    [
        All("AllHeroes.Filter.AllRanks", "AllHeroes.Filter.Ranks"),
        .. Enumerable.Range(MIN_RANK, MAX_RANK).Select(rank => new SpriteFilterOption(rank, "star", $"{"General.Rank".Translate()} {rank}", rank)),
    ];

    /// <summary>
    /// Roles and role categories share one list, so the Id is the position, and Data is the
    /// combined value that can match either. Categories have no icon.
    /// </summary>
    public static IEnumerable<SpriteFilterOption> Roles() =>
    [
        All("AllHeroes.Filter.AllRoles", "AllHeroes.Filter.Roles"),
        .. CharacterRoleOrCategory.FILTERABLE_ROLES_AND_CATEGORIES_BY_ORDER.Select((role, index) => role.IsRole
            ? new SpriteFilterOption(index, CharacterClassAndTypeIcons.GetRoleIcon(role.Role), role.Role.Translate(), role)
            : new SpriteFilterOption(index, null, role.Category.Translate(), role)),
    ];

    /// <summary>
    /// Dragons have their own order of rarities. The Data is the rarity itself in both cases, so
    /// the same test serves heroes and dragons.
    /// </summary>
    public static IEnumerable<SpriteFilterOption> Rarities(bool forDragons) =>
    [
        All("AllHeroes.Filter.AllRarities", "AllHeroes.Filter.Rarities"),
        .. (forDragons ? ObjectRarityExtension.DRAGONS_OBJECT_RARITY_ORDER : ObjectRarityExtension.OBJECT_RARITY_ORDER).Select(rarity =>
            new SpriteFilterOption(rarity.RarityIndex(), $"rarity-{IconNameConverter.FromEnum(rarity)}", rarity.Translate(), rarity)),
    ];

    /// <summary>
    /// Data answers "is it locked?". False is a real choice here, unlike null, which stands for all
    /// characters.
    /// </summary>
    public static IEnumerable<SpriteFilterOption> LockStates() =>
    [
        All("AllHeroes.Filter.AllLockStates", "AllHeroes.Filter.LockStates"),
        new(0, "unlock", "AllHeroes.Filter.UnlockedState".Translate(), false),
        new(1, "lock", "AllHeroes.Filter.LockedState".Translate(), true),
    ];

    /// <summary>
    /// Wraps each tag in HeroTagData first, because that knows whether the tag can be filtered by,
    /// and its icon and name.
    /// </summary>
    public static IEnumerable<SpriteFilterOption> Tags() =>
    [
        All("AllHeroes.Filter.AllTags", "AllHeroes.Filter.Tags"),
        .. Enum.GetValues<HeroTagType>().Select(tag => new HeroTagData(tag)).Where(tag => tag.IsFilterable)
            .Select(tag => new SpriteFilterOption((int)tag.Tag, tag.Sprite, tag.Name, tag.Tag)),
    ];

    /// <summary>
    /// Ids are positions within one effect type, so a buff and a debuff can have the same Id. An
    /// effect other than Buff gets the debuff captions.
    /// </summary>
    public static IEnumerable<SpriteFilterOption> Statuses(CharacterStatusBaseData.StatusEffectType effect) =>
    [
        effect == CharacterStatusBaseData.StatusEffectType.Buff
            ? All("AllHeroes.Filter.AllBuffsDisplay", "AllHeroes.Filter.BuffsDisplay")
            : All("AllHeroes.Filter.AllDebuffsDisplay", "AllHeroes.Filter.DebuffsDisplay"),
        .. DataLoader.gamesStaticData.CharacterStatusesBaseData.SortedStatusesByType[effect].Select((status, index) =>
            new SpriteFilterOption(index, IconNameConverter.FromInlineSprite(status.iconName), status.LocalizedName, status)),
    ];

    /// The options for filtering characters by type of attack. They have no icons, since the views draw the affected tiles instead.
    public static IEnumerable<SpriteFilterOption> Attacks() =>
    [
        All("AllHeroes.Filter.AllAttackTypesDisplay", "AllHeroes.Filter.AttackTypesDisplay"),
        .. Enum.GetValues<AbilityTargetingType>().Except([AbilityTargetingType.Unknown, AbilityTargetingType.Self])
            .Select(attack => new SpriteFilterOption((int)attack, null, GameConsts.AbilityDesc.GetTargetTypeTitle(attack), attack)),
    ];

    /// <summary>
    /// The Id and texts come from the character stat, but Data is the modifier type, because the
    /// aura test compares it with the modifiers of a dragon's auras.
    /// </summary>
    public static IEnumerable<SpriteFilterOption> Auras() =>
    [
        All("AllHeroes.Filter.AllAuras", "AllHeroes.Filter.Auras"),
        .. from stat in new[] { CharacterStatType.MaxHealth, CharacterStatType.Attack, CharacterStatType.Defense }
           select new SpriteFilterOption((int)stat, CharacterStatsConfig.GetStatSprite(stat), CharacterCard.StatToShortString(stat), stat.ToModifierType()),
    ];

    /// <summary>
    /// For dragons, leaves out the tasks that don't support them.
    /// </summary>
    public static IEnumerable<SpriteFilterOption> Assignments(bool forDragons) =>
    [
        All("AllHeroes.Filter.Assignments.All", "AllHeroes.Filter.Assignments"),
        .. Enum.GetValues<CharacterAssignmentType>().Where(task => !forDragons || task.SupportsDragon()).Select(Assignment),
    ];

    /// <summary>
    /// Borrows icon and name from the corresponding assignment, but replaces Data with the world
    /// status and Id with the position, 0 or 1.
    /// </summary>
    public static IReadOnlyList<SpriteFilterOption> WorldStatuses() =>
    [
        All("AllHeroes.Filter.AllTypesDisplay", "AllHeroes.Filter.AllTypes"),
        .. new[] { (CharacterWorldStatus.Reserves, CharacterAssignmentType.NotAssigned),
            (CharacterWorldStatus.RuzOriArena, CharacterAssignmentType.RuzOriDefenseTeam) }
            .Select((row, index) => Assignment(row.Item2) with { Id = index, Data = row.Item1 }),
    ];

    /// The options of the filter for one particular hero: each hero of this faction and class that the player has. Without a faction, there is only the
    /// option for all heroes.
    public static IReadOnlyList<SpriteFilterOption> HeroTypes(IPlayer player, CharacterClasses? classId, CharacterFactionOrGroup? factionOrGroup) =>
    [
        All("AllHeroes.Filter.AllTypesDisplay", "AllHeroes.Filter.AllTypes"),
        .. from kind in player.AllCharacters.Select(hero => hero.BaseData).Distinct()
           where factionOrGroup?.DoesMatchCharacter(kind.faction) == true && (classId ?? kind.classId) == kind.classId
           orderby kind.LocalizedName
           select new SpriteFilterOption(kind.id, null, kind.LocalizedName, kind),
    ];

    static SpriteFilterOption Assignment(CharacterAssignmentType task)
        => new((int)task, CharacterAssignmentsFiltersData.GetFilterIcon(task), CharacterAssignmentsFiltersData.GetDisplayName(task), task);

    /// <summary>
    /// Leaves Data null, by which DefaultOption recognizes this option and which filters treat as
    /// no restriction.
    /// </summary>
    static SpriteFilterOption All(string key, string collapsedKey)
        => new(SpriteFilterOption.All, null, key.Translate(), CollapsedText: collapsedKey.Translate());
}
