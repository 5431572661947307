namespace Game.Stages;

/// The conditions for the characters that a player can use in a battle.
public sealed record FullBattleRulesPack
{
    /// All of these conditions must be met by every single character who is selected, for example for a battle. PartyRules are about the party as a whole.
    public IReadOnlyList<BattleRule>? IndividualRules { get; init; }
    public IReadOnlyList<PartyBattleRule>? PartyRules { get; init; }

    /// Characters with a higher rank fight as if they had this rank. Values outside of 1 to 6 mean no limit.
    public int RankCap { get; init; }

    public bool HasRules => IndividualRules is [_, ..] || PartyRules is [_, ..];
}
