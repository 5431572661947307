using Game.Characters;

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
}
