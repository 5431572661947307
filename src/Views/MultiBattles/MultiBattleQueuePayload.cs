using Game.Characters;
using Game.Stages;

namespace Game.MultiBattles;

/// The party of a series of battles, whose free places are filled with heroes from a queue, and the rules of the battle.
public sealed record MultiBattleQueuePayload(IReadOnlyList<ICharacter> Party, FullBattleRulesPack? Rules);
