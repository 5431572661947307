namespace Game.Stages;

public enum PartyRuleType { AtLeast, AtMost }

/// How many of the party must meet all of the rules.
public sealed record PartyBattleRule
{
    public IReadOnlyList<BattleRule>? Rules { get; init; }
    public PartyRuleType Type { get; init; }
    public int RequiredCount { get; init; } = 1;

    /// Parties are saved under it, so it never changes.
    public override string ToString() => $"party-{Type}-{RequiredCount}-{(Rules is [_, ..] ? $"[{string.Join(';', Rules)}]" : "empty-rules")}";
}
