namespace Game.Stages;

/// Whom a player may bring into a battle.
public sealed record FullBattleRulesPack
{
    /// Every fighter must meet all of these.
    public IReadOnlyList<BattleRule>? IndividualRules { get; init; }
    public IReadOnlyList<PartyBattleRule>? PartyRules { get; init; }

    /// Fighters of a higher rank fight as if they had this one; other numbers than 1 to 6 mean no cap.
    public int RankCap { get; init; }

    public bool HasRules => IndividualRules is [_, ..] || PartyRules is [_, ..];
}
