using Game.PartySelection;
using MemoryPack;

namespace Game.Campaign;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class KeyAndSagaParty
{
    [MemoryPackOrder(0)] public string? Key;
    [MemoryPackOrder(1)] public List<CharacterAssignment> Assignments { get => field ??= []; set; }

    /// The serial id of the newest hero when the party was saved. Heroes with higher ids joined later, so the player hasn't left them out on purpose.
    [MemoryPackOrder(2)] public int NewestHero;
}
