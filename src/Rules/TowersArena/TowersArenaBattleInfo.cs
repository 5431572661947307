/*
 * Ties a battle's map to its cycle and active class, as an immutable value that is compared by
 * content.
 */
using Game.Characters;

namespace Game.TowersArena;

public sealed record TowersArenaBattleInfo(int mapIndex, int cycleId, CharacterClasses activeClass);
