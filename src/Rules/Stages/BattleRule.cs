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
}
