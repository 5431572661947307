using MemoryPack;

namespace Game.Missions;

/// The condition for completing a quest. Two conditions are equal if they only differ in the required amount.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class QuestVictoryCondition : IEquatable<QuestVictoryCondition>
{
    [MemoryPackOrder(1)] public VictoryConditionType conditionType;
    [MemoryPackOrder(2)] public int expectedPartyMember;
    [MemoryPackOrder(3)] public int variableData1;
    [MemoryPackOrder(4)] public int variableData2;

    public bool Equals(QuestVictoryCondition? other)
        => other != null && conditionType == other.conditionType && expectedPartyMember == other.expectedPartyMember;
    public override bool Equals(object? other) => Equals(other as QuestVictoryCondition);
    public override int GetHashCode() => (int)conditionType ^ expectedPartyMember;
}
