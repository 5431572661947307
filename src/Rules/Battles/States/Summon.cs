/*
 * Ties a summoned character to its summoner, compared by value.
 */
using Game.Characters;

namespace Game.Battles.States;

public readonly record struct Summon(ICharacter Summoner, ICharacter Spawned);
