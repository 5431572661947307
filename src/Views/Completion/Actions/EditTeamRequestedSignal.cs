using Game.Battles;
using Game.Characters;

namespace Game.Completion.Actions;

/// The player wants to fight this battle again, with other heroes. These take the places that are free.
public readonly record struct EditTeamRequestedSignal(BattleInfo Fought, IReadOnlyList<ICharacter>? Joining = null);
