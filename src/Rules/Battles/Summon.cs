/*
 * Pairs summoner and summoned; inside Game.Battles.States, the simple name means that namespace's
 * own type.
 */
using Game.Characters;

namespace Game.Battles;

public readonly record struct Summon(ICharacter Summoner, ICharacter Spawned);
