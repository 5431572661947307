/*
 * Carries what a battle card shows about one battle, where the dragon and the war machine may be
 * missing.
 */
using Game.Characters;

namespace Game.TowersArena;

public sealed record TowersArenaBattleCardModel(
    long id, IReadOnlyList<ICharacter> party, ICharacter? dragon, ICharacter? warMachine, int selectedMapIndex, CharacterClasses partyClass);
