using Game.PartySelection;
using MemoryPack;

namespace Game.Campaign;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class KeyAndSagaParty
{
    [MemoryPackOrder(0)] public string? Key;
    [MemoryPackOrder(1)] public List<CharacterAssignment> Assignments { get => field ??= []; set; }

    /// The number of the newest hero who could be chosen when it was saved. Who has joined since isn't missing on purpose.
    [MemoryPackOrder(2)] public int NewestHero;
}
