namespace Game.Stages;

public enum PartyRuleType { AtLeast, AtMost }

/// A condition for the whole party: how many members must meet all rules.
public sealed record PartyBattleRule
{
    public IReadOnlyList<BattleRule>? Rules { get; init; }
    public PartyRuleType Type { get; init; }
    public int RequiredCount { get; init; } = 1;

    /// Returns a text that must never change, since it is part of the keys under which parties are saved.
    public override string ToString() => $"party-{Type}-{RequiredCount}-{(Rules is [_, ..] ? $"[{string.Join(';', Rules)}]" : "empty-rules")}";
}
