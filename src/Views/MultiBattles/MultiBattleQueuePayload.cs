using Game.Characters;
using Game.Stages;

namespace Game.MultiBattles;

/// The party that the queue is to fill up, and the rules of its battle.
public sealed record MultiBattleQueuePayload(IReadOnlyList<ICharacter> Party, FullBattleRulesPack? Rules);
