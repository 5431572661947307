using Game.Characters;
using Game.Missions.Templates;
using Game.Stages;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Missions.Kinds;

/// The roles, classes and other properties among which a mission selects what it requires of the heroes or the enemies in a battle.
readonly record struct Options(
    IReadOnlyList<CharacterRole> Roles, IReadOnlyList<CharacterClasses> Classes, IReadOnlyList<CharacterRoleCategory> Categories,
    IReadOnlyList<ObjectRarity> Rarities, IReadOnlyList<CharacterFaction> Factions)
{
    public bool Rotate => Roles.Count > 1 || Classes.Count > 1 || Categories.Count > 1 || Rarities.Count > 1 || Factions.Count > 1;

    /// The number of different kinds of requirements that the mission has for the characters in a battle, such as role or faction.
    public int Count => new[] { Roles.Count, Classes.Count, Categories.Count, Rarities.Count, Factions.Count }.Count(count => count > 0);

    public static Options OfHeroes(MissionDto dto) =>
        new(dto.heroRole, dto.optionalCharacterClass, dto.optionalCharacterCategory, dto.rarity, dto.optionalCharacterFaction);

    public static Options OfEnemies(MissionDto dto) =>
        new(dto.optionalEnemyRole, dto.optionalEnemyClass, dto.optionalEnemyCategory, dto.optionalEnemyRarity, dto.optionalEnemyFaction);

    /// Selects what the mission requires of the heroes or enemies for its goal with the index `offset`: a role, class, category, rarity or faction. Only one
    /// of them is supported at a time, so further ones are reported as errors. `side` is only used in these reports.
    public Wanted Choose(int offset, MissionType mission, string side)
    {
        var wanted = new Wanted(Roles.At(offset), Classes.At(offset), Categories.At(offset), Rarities.At(offset), Factions.At(offset));
        foreach (var name in wanted.Given.Skip(1))
        {
            VududuzLogger.LogReportedError(
                $"Unexpected, mission {mission} attempted to override battle rule with {side}{name} requirement current battle rule: {wanted.Rule?.Type}");
        }
        return wanted;
    }
}

/// What a mission currently requires of the heroes or the enemies of a battle. Only one of the values should be set.
readonly record struct Wanted(CharacterRole? Role, CharacterClasses? Class, CharacterRoleCategory? Category, ObjectRarity? Rarity, CharacterFaction? Faction)
{
    public BattleRule? Rule { get; } =
        Role is { } role ? BattleRule.CreateRoleRequirement(role)
        : Class is { } characterClass ? BattleRule.CreateClassRequirement(characterClass)
        : Category is { } category ? BattleRule.CreateRoleCategoryRequirement(category)
        : Rarity is { } rarity ? BattleRule.CreateRarityRequirement(rarity)
        : Faction is { } faction ? BattleRule.CreateFactionRequirement(faction)
        : null;

    public IEnumerable<string> Given
    {
        get
        {
            if (Role is not null) yield return "Role";
            if (Class is not null) yield return "Class";
            if (Category is not null) yield return "Category";
            if (Rarity is not null) yield return "Rarity";
            if (Faction is not null) yield return "Faction";
        }
    }

    public IEnumerable<PlaceholderValue> Values(string classKey, string roleKey, string categoryKey, string rarityKey, string factionKey)
    {
        if (Class is { } characterClass) yield return (classKey, characterClass.Translate(wrapWithIconAndLink: true));
        if (Role is { } role) yield return (roleKey, role.Translate(wrapWithIconAndLink: true));
        if (Category is { } category) yield return (categoryKey, category.Translate(prefixWithIcon: true));
        if (Rarity is { } rarity) yield return (rarityKey, rarity.Translate(DataLoader.Table<ColorsLibraryObject>()));
        if (Faction is { } faction) yield return (factionKey, faction.Translate(wrapWithIconAndLink: true));
    }
}

static class RotatingListExtensions
{
    /// Returns the option at this offset, and starts again with the first one after the last. Null if there are none.
    public static T? At<T>(this IReadOnlyList<T> options, int offset) where T : struct => options.Count == 0 ? null : options[offset % options.Count];
}
