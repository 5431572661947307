using Game.Characters;

namespace Game.Arena;

/// Another player's party, as it can be challenged.
public sealed record BattleCardModel(long id, IReadOnlyList<ICharacter> party, ICharacter? dragon, int selectedMapIndex);
