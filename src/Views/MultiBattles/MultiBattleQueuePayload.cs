using Game.Characters;
using Game.Stages;

namespace Game.MultiBattles;

/// The party that the queue fills up, and the rules of the battle.
public sealed record MultiBattleQueuePayload(IReadOnlyList<ICharacter> Party, FullBattleRulesPack? Rules);
