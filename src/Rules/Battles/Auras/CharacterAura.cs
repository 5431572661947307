using Game.Characters;
using Infrastructure.Content;

namespace Game.Battles.Auras;

/// What a dragon does for its whole side, where the condition holds.
public sealed class CharacterAura
{
    public CharacterAuraCondition? Condition { get; init; }
    public required CharacterModifier Modifier { get; init; }
    [AllowedRange(0, 6)] public int UnlockAtRank { get; init; }

    public bool IsLocked(ICharacter owner) => owner.Rank < UnlockAtRank;
}
