using MemoryPack;

namespace Game.Missions;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class QuestVictoryCondition
{
    [MemoryPackOrder(1)] public VictoryConditionType conditionType;
    [MemoryPackOrder(2)] public int expectedPartyMember;
    [MemoryPackOrder(3)] public int variableData1;
    [MemoryPackOrder(4)] public int variableData2;
}
