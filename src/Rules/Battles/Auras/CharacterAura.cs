using Game.Characters;
using Infrastructure.Content;

namespace Game.Battles.Auras;

/// A dragon's bonus for its side. The condition can limit it to some characters or to a game mode.
public sealed class CharacterAura
{
    public CharacterAuraCondition? Condition { get; init; }
    public required CharacterModifier Modifier { get; init; }
    [AllowedRange(0, 6)] public int UnlockAtRank { get; init; }

    public bool IsLocked(ICharacter owner) => owner.Rank < UnlockAtRank;
}
