using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Stages;

public enum BattleRuleType { Class, Faction, RoleCategory, Rarity, Rank, Role, CharacterType, FactionGroup }

/// A condition that characters must meet to take part in a battle. Only the property that belongs to Type is used.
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

    /// True if the character meets the condition. Dragons have no role, so they meet all role conditions unless forceDragonRoleFilters is true.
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

    /// True if the hero can ever meet this condition for taking part in a battle, for example after gaining ranks.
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

    /// Returns a text that must never change, since it is part of the keys under which parties are saved.
    public override string ToString() => $"rule-{Type}-{StringValue}";
}
