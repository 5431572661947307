/*
 * Ties a battle to its raids arena cycle; TowersArenaRules.Describe fills it.
 */
using Game.Characters;

namespace Game.Arena;

public sealed record TowersArenaBattleInfo(int mapIndex, int cycleId, CharacterClasses activeClass);
