using Game.PartySelection;
using MemoryPack;

namespace Game.Campaign;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class KeyAndSagaParty
{
    [MemoryPackOrder(0)] public string? Key;
    [MemoryPackOrder(1)] public List<CharacterAssignment> Assignments { get => field ??= []; set; }
}
