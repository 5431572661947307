using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Stages;

public enum BattleRuleType { Class, Faction, RoleCategory, Rarity, Rank, Role, CharacterType, FactionGroup }

/// What a character must be to take part. Of the values only the one that Type names counts.
public sealed record BattleRule
{
    public BattleRuleType Type { get; init; }
    public CharacterClasses ClassId { get; init; }
    public CharacterFaction Faction { get; init; }
    public FactionGroup FactionGroup { get; init; }
    public CharacterRoleCategory RoleCategory { get; init; }
    public CharacterRole Role { get; init; }
    public ObjectRarity Rarity { get; init; }
    public CharacterTypes CharacterType { get; init; }
    public int Rank { get; init; }

    public string StringValue => Type switch
    {
        BattleRuleType.Class => $"{ClassId}",
        BattleRuleType.Faction => $"{Faction}",
        BattleRuleType.RoleCategory => $"{RoleCategory}",
        BattleRuleType.Rarity => $"{Rarity}",
        BattleRuleType.Rank => $"{Rank}",
        BattleRuleType.Role => $"{Role}",
        BattleRuleType.CharacterType => $"{CharacterType}",
        BattleRuleType.FactionGroup => $"{FactionGroup}",
        _ => "Unknown Type?",
    };

    public static BattleRule CreateClassRequirement(CharacterClasses classId) => new() { Type = BattleRuleType.Class, ClassId = classId };
    public static BattleRule CreateFactionRequirement(CharacterFaction faction) => new() { Type = BattleRuleType.Faction, Faction = faction };
    public static BattleRule CreateFactionGroupRequirement(FactionGroup factionGroup)
        => new() { Type = BattleRuleType.FactionGroup, FactionGroup = factionGroup };
    public static BattleRule CreateRoleCategoryRequirement(CharacterRoleCategory roleCategory)
        => new() { Type = BattleRuleType.RoleCategory, RoleCategory = roleCategory };
    public static BattleRule CreateRoleRequirement(CharacterRole role) => new() { Type = BattleRuleType.Role, Role = role };
    public static BattleRule CreateRarityRequirement(ObjectRarity rarity) => new() { Type = BattleRuleType.Rarity, Rarity = rarity };
    public static BattleRule CreateRankRequirement(int rank) => new() { Type = BattleRuleType.Rank, Rank = rank };
    public static BattleRule CreateCharacterTypeRequirement(CharacterTypes characterType)
        => new() { Type = BattleRuleType.CharacterType, CharacterType = characterType };

    /// Dragons have no role; they pass where nobody insists.
    public bool IsCharacterValid(ICharacter character, bool forceDragonRoleFilters = false) => Type switch
    {
        BattleRuleType.Class => character.ClassId == ClassId,
        BattleRuleType.Faction => character.Faction == Faction,
        BattleRuleType.RoleCategory => character.Role.ToCategory() == RoleCategory || character.IsDragon && !forceDragonRoleFilters,
        BattleRuleType.Rarity => character.Rarity == Rarity,
        BattleRuleType.Rank => character.Rank == Rank,
        BattleRuleType.Role => character.Role == Role || character.IsDragon && !forceDragonRoleFilters,
        BattleRuleType.CharacterType => character.Type == CharacterType,
        BattleRuleType.FactionGroup => character.Faction.ToFactionGroup() == FactionGroup,
        _ => throw new InvalidOperationException($"No such rule: {Type}"),
    };

    /// Whether a hero who has yet to grow can ever pass.
    public bool IsHeroValid(CharacterBaseData hero) => Type switch
    {
        BattleRuleType.Class => hero.classId == ClassId,
        BattleRuleType.Faction => hero.faction == Faction,
        BattleRuleType.RoleCategory => hero.Role.ToCategory() == RoleCategory,
        BattleRuleType.Rarity => hero.Rarity == Rarity,
        BattleRuleType.Role => hero.Role == Role,
        BattleRuleType.CharacterType => hero.type == CharacterType,
        BattleRuleType.FactionGroup => hero.faction.ToFactionGroup() == FactionGroup,
        _ => true,
    };

    /// Parties are saved under it, so it never changes.
    public override string ToString() => $"rule-{Type}-{StringValue}";
}
