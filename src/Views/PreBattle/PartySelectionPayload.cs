using Game.Characters;

namespace Game.PreBattle;

/// Who could go into battle, and who is chosen already.
public sealed record PartySelectionPayload(IReadOnlyList<ICharacter> Candidates, IReadOnlyList<ICharacter> Chosen)
{
    /// They are seen, but can't come along.
    public IReadOnlyList<ICharacter> Locked { get; init; } = [];
}
