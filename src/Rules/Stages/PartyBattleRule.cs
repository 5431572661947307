namespace Game.Stages;

public enum PartyRuleType { AtLeast, AtMost }

/// How many of the party must meet all of the rules.
public sealed class PartyBattleRule
{
    public IReadOnlyList<BattleRule>? Rules { get; init; }
    public PartyRuleType Type { get; init; }
    public int RequiredCount { get; init; } = 1;
}
